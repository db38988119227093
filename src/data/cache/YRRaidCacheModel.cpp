/*
 * Keeps one progress record per raid chapter and works out reset costs, gate and chapter states,
 * and the right to sweep from it. Costs and states are computed when asked for, from the records
 * and the config tables, so a new record takes effect at once. Gate ids carry their chapter, which
 * lets plain arithmetic compare them.
 */
#include "data/cache/YRRaidCacheModel.h"

#include <algorithm>

#include "common/Numbers.h"
#include "data/cache/FindIn.h"
#include "define/Values.h"
#include "platform/texts/XMLManager.h"

YRRaidCacheModel& YRCacheManager::GetRaidModel() { return Model<YRRaidCacheModel>(); }

namespace raidState = YRDefine::raidState;
using ModelManager::GetJsonModel;

namespace {
constexpr int bossGate = 5;
constexpr int dearerWithEachReset = 25;
}  // namespace

void YRRaidCacheModel::UpdateInfo(int raidId, int curMaxGateId, int historyMaxGateId, bool cleared,
                                  int resetCount) {
  info[raidId] = {raidId, curMaxGateId, historyMaxGateId, cleared, resetCount};
}

const RaidInfo* YRRaidCacheModel::GetInfoByRaidID(int raidId) const { return FindIn(info, raidId); }

int YRRaidCacheModel::GetMaxRaidID() const { return info.empty() ? 0 : info.rbegin()->first; }

static bool HasPassedGate(const RaidInfo& raid) { return raid.curMaxGateID != 0; }
// With money 50 and 2 resets this gives 50 + 2 * 25 = 100. The 64-bit sum can't overflow before it
// is narrowed.
static std::int64_t CostOf(const RaidChapterRow& chapter, int resets) {
  return chapter.money + std::int64_t{resets} * dearerWithEachReset;
}

int YRRaidCacheModel::GetResetCost(const RaidChapterRow& chapter) const {
  const RaidInfo* raid = GetInfoByRaidID(chapter.cid);
  return raid && HasPassedGate(*raid) ? YRUtils::ToInt(CostOf(chapter, raid->resetCount)) : 0;
}

int YRRaidCacheModel::GetResetAllCost() const {
  // One chapter with a passed gate is enough for the sum to run over all known chapters that have
  // a table row.
  if (std::ranges::none_of(info, [](const auto& entry) { return HasPassedGate(entry.second); })) return 0;
  std::int64_t cost = 0;
  for (const auto& [id, raid] : info)
    if (const RaidChapterRow* chapter = GetChapterInfoByChapterID(id))
      cost += CostOf(*chapter, raid.resetCount);
  return YRUtils::ToInt(cost);
}

// With curMaxGateID 100302 and historyMaxGateID 100304, gate 100301 is success, 100303 current,
// 100304 canbeat and 100305 lock. An unknown chapter counts as all zeros: its first gate is
// current, the others are locked.
int YRRaidCacheModel::GetGateState(int raidId, int gateId) const {
  const RaidInfo* known = GetInfoByRaidID(raidId);
  const RaidInfo raid = known ? *known : RaidInfo{};
  if (raid.curMaxGateID == 0 && GetGateIndex(gateId) == 1) return raidState::current;
  const std::int64_t next = std::int64_t{raid.curMaxGateID} + 1;
  // Must come before the lock test: when both maxima are 100302, gate 100303 lies above the
  // history and is still the one to fight.
  if (gateId == next && gateId - 1 <= raid.historyMaxGateID) return raidState::current;
  if (gateId > raid.historyMaxGateID) return raidState::lock;
  return gateId < next ? raidState::success : raidState::canbeat;
}

int YRRaidCacheModel::GetRaidState(int raidId) const {
  const RaidInfo* raid = GetInfoByRaidID(raidId);
  if (!raid) return GetRaidIndex(raidId) == 1 ? raidState::current : raidState::lock;
  return GetGateIndex(raid->curMaxGateID) == bossGate ? raidState::success : raidState::current;
}

std::string_view YRRaidCacheModel::CheckCanbeFastRaid() const {
  const auto any = [this](auto test) {
    return std::ranges::any_of(info, [&test](const auto& entry) { return test(entry.second); });
  };
  if (!any([](const RaidInfo& raid) { return raid.bClearance; })) return XMLManager::GetString("s_5404");
  // A cleared chapter can be swept only while its current progress is behind its history, as after
  // a reset, when curMaxGateID is 0.
  if (!any([](const RaidInfo& raid) { return raid.bClearance && raid.curMaxGateID < raid.historyMaxGateID; }))
    return XMLManager::GetString("s_5405");
  return "";
}

const RaidGateRow* YRRaidCacheModel::GetGateTable(int raidId, int gateIndex) {
  return GetGateInfoByGateID(raidId * 100 + gateIndex);
}

const RaidGateRow* YRRaidCacheModel::GetGateInfoByGateID(int gateId) {
  return GetJsonModel(YRDefine::JSON::copy_level).GetInfoByGateID(gateId);
}

const RaidChapterRow* YRRaidCacheModel::GetChapterInfoByChapterID(int raidId) {
  return GetJsonModel(YRDefine::JSON::copy_define).Find(raidId);
}
