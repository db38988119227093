/*
 * Stores cooldowns, daily limits and reward claims, and answers questions about them. Updates
 * overwrite by type or id and leave other entries alone. The getters return copies, with defaults
 * for what was never told, so asking adds nothing to the tables.
 */
#include <algorithm>

#include "common/Fields.h"
#include "data/cache/YRRoleCacheModel.h"
#include "engine/base/Log.h"

// Cooldowns and daily limits.

void YRRoleCacheModel::UpdateCDInfo(const std::vector<CDInfo>& records) {
  for (const CDInfo& record : records) table.CD[record.ctype] = record;
}

CDInfo YRRoleCacheModel::GetCDInfoByType(int type) const {
  if (const auto found = table.CD.find(type); found != table.CD.end()) return found->second;
  // An unknown type gets a record with time 0 and `enable` 1.
  return {.ctype = static_cast<std::int16_t>(type)};
}

void YRRoleCacheModel::UpdateLimitInfo(const std::vector<LimitInfo>& records) {
  for (const LimitInfo& record : records) table.limit[record.ltype] = record;
}

LimitInfo YRRoleCacheModel::GetLimitInfoByType(int type) const {
  if (const auto found = table.limit.find(type); found != table.limit.end()) return found->second;
  return {.ltype = static_cast<std::int16_t>(type)};
}

void YRRoleCacheModel::UpdateGuanquanLimitInfo(int id, const GuanquanLimitInfo& record) {
  // Ids of 0 and below are dropped. The key is the argument, not the `id` inside the record.
  if (id > 0) GuanquanLimit[id] = record;
}

GuanquanLimitInfo YRRoleCacheModel::GetGuanquanLimitInfo(int id) const {
  const auto found = GuanquanLimit.find(id);
  return found == GuanquanLimit.end() ? GuanquanLimitInfo{} : found->second;
}

// Claims and chances.

int YRRoleCacheModel::GetCanPartakeActivityNum() const {
  const ActivityPartakeInfo& chances = table.activity_partake_info;
  // Widening the first count makes the whole sum run in 64 bits, so adding the four cannot
  // overflow on the way.
  return static_cast<int>(std::int64_t{chances.zhuanpan} + chances.ggk + chances.recess + chances.signIn);
}

bool YRRoleCacheModel::CheckIsRewardsGetAll() const {
  if (!table.loginrewards_table) return false;
  const std::vector<std::string>& info = table.loginrewards_table->info;
  // Seven days take 14 entries, a day and its state in turn. A shorter list counts as all taken,
  // unlike a table that has not come, which gives false.
  if (info.size() < 14) return true;
  // Only the last day decides: "7" followed by "1" means a reward is still open, while "7"
  // followed by any other state does not. Testing `day + 1` keeps an odd last entry from being
  // read as a pair.
  for (std::size_t day = 0; day + 1 < info.size(); day += 2)
    if (info[day] == "7" && info[day + 1] == "1") return false;
  return true;
}

void YRRoleCacheModel::UpdateReceivedLevelUpReward(std::vector<std::string> levels) {
  table.received_levelup_reward = std::move(levels);
  std::string line = "level-up rewards taken:";
  for (const std::string& level : table.received_levelup_reward) line += " " + level;
  WriteLog(line);
}

void YRRoleCacheModel::NewLevelUpRewardReceived(int level) {
  table.received_levelup_reward.push_back(std::to_string(level));
}

bool YRRoleCacheModel::CheckLevelUpRewardReceived(int level) const {
  // Levels are held as text, both from the list and from `NewLevelUpRewardReceived`, but compared
  // as numbers.
  return std::ranges::any_of(table.received_levelup_reward,
                             [&](const std::string& taken) { return YRUtils::ToNumber(taken) == level; });
}
