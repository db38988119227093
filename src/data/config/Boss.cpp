/*
 * Finds bosses and their times of day by boss id. GetBossTimerInfo splits the text of each window
 * and lets GetIsStartTimer place the server clock before, inside or after it. Times are compared
 * as seconds since midnight.
 */
#include "data/config/Boss.h"

#include <fmt/format.h>

#include <algorithm>

#include "common/Fields.h"
#include "common/ServerTime.h"
#include "engine/base/Log.h"
#include "platform/tables/TableReader.h"

template struct TableName<YRBossMonsterModel>;
template struct TableName<YRBossTimerModel>;

namespace {

/// Of "12:30" or "12:30:05".
std::int64_t SecondOfDay(std::string_view time) {
  const Fields fields{time, ":"};
  // "12:30" gives 12 x 3600 + 30 x 60 = 45000, as the absent seconds add 0.
  return fields.Number(0) * 3600 + fields.Number(1) * 60 + fields.Number(2);
}

}  // namespace

const BossRow* YRBossMonsterModel::GetBossMonsterTab(int bossId) const {
  const BossRow* boss = Find(bossId);
  if (!boss) WriteLog(fmt::format("[Error] comb nbossid : {} not found!", bossId));
  return boss;
}

const BossTimeRow* YRBossTimerModel::GetBossTimerModel(int bossId) const {
  const auto found = std::ranges::find(*this, bossId, &BossTimeRow::nbossid);
  return found == end() ? nullptr : &*found;
}

const BossTimeRow* YRBossTimerModel::GetBossTimerInfo(int bossId) const {
  const auto found = std::ranges::find_if(*this, [bossId](const BossTimeRow& time) {
    if (time.nbossid != bossId) return false;
    const Fields window{time.stime, "-"};
    const auto [isOpen, toCome] = GetIsStartTimer(window[0], window[1]);
    // A window that is over yields false and an empty text, so either of the two shows that it is
    // open or still to come.
    return isOpen || !toCome.empty();
  });
  return found == end() ? nullptr : &*found;
}

BossWindow YRBossTimerModel::GetIsStartTimer(std::string_view start, std::string_view end) {
  const std::string time = YRUtils::FormatDate(YRUtils::GetCurrServerTime() / 1000, "%H:%M:%S");
  const std::int64_t now = SecondOfDay(time);
  if (now < SecondOfDay(start)) return {false, fmt::format("{}-{}", start, end)};
  // The end itself belongs to the window: "12:00-12:30" is open at 12:30:00 and over at 12:30:01.
  return {now <= SecondOfDay(end), ""};
}
