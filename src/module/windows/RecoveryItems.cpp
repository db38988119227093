/*
 * Describes in one table what can be refilled, and reckons stock and purchase limit for an item
 * that does it. The table holds functions instead of values, so `fullAt` and `buff` read the
 * caches anew at each call. `FindRecoveryKind` hands out references into this table, which stay
 * valid for the whole run.
 */
#include "module/windows/RecoveryItems.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>

#include "data/cache/YRBufferCacheModel.h"
#include "data/cache/YRItemBagCacheModel.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/cache/YRStrengthAndEnergyCacheModel.h"
#include "data/config/Items.h"
#include "data/config/Levels.h"
#include "define/Values.h"
#include "engine/base/Log.h"
#include "module/mall/Purchase.h"

namespace {

auto& PlayersMeters() { return YRCacheManager::GetStrengthAndEnergyCacheModel(); }
auto& PlayersBuffs() { return YRCacheManager::GetBufferCacheModel(); }

// The first row is also the fallback of `FindRecoveryKind`, so its place matters. `NextPointIn`
// uses `secondsPerPoint` and `buff` without a check and must not be called for the truce, where
// both are null.
constexpr RecoveryKind recoveryKinds[]{
    {.kind = YRDefine::recoveryPropConfig::strength,
     .textNumber = 1,
     .fullAt = []() -> std::int64_t { return PlayersMeters().GetStregthCDTimeHandler(); },
     .secondsPerPoint = &LevelRow::strenRcv,
     .buff = [] { return PlayersBuffs().GetStrengthBuffer(); },
     .usedToast = "strength_complete"},
    {.kind = YRDefine::recoveryPropConfig::energy,
     .textNumber = 2,
     .fullAt = []() -> std::int64_t { return PlayersMeters().GetEnergyCDTimeHanlder(); },
     .secondsPerPoint = &LevelRow::energyRcv,
     .buff = [] { return PlayersBuffs().GetEnergyBuffer(); },
     .usedToast = "energy_complete"},
    {.kind = YRDefine::recoveryPropConfig::jingli,
     .textNumber = 3,
     .fullAt = []() -> std::int64_t { return PlayersMeters().GetJingliCDTimeHandler(); },
     .secondsPerPoint = &LevelRow::journeyEgyRcv,
     .buff = [] { return PlayersBuffs().GetJingliBuffer(); },
     .usedToast = "jingli_complete"},
    {.kind = YRDefine::recoveryPropConfig::noBattle,
     .textNumber = 4,
     .fullAt = []() -> std::int64_t {
       return YRCacheManager::GetRoleInfoModel().GetCDInfoByType(YRDefine::CDType::truce).ctime;
     },
     .secondsPerPoint = nullptr,
     .buff = nullptr,
     .usedToast = ""}};

}  // namespace

std::int64_t RecoveryKind::NextPointIn(std::int64_t fullIn, const LevelRow& level) const {
  // With 300 seconds a point and a buff of 0.2 the period is 240000 ms; if the meter is full in
  // 500000 ms, the next point comes in 500000 % 240000 = 20000 ms.
  const std::int64_t period = std::llround(level.*secondsPerPoint * (1 - buff()) * 1000);
  // A buff of 1 or a row with 0 seconds leaves nothing to divide by.
  if (period <= 0) return fullIn;
  const std::int64_t rest = fullIn % period;
  return rest == 0 ? period : rest;
}

const RecoveryKind& FindRecoveryKind(int kind) {
  const auto* found = std::ranges::find(recoveryKinds, kind, &RecoveryKind::kind);
  return found == std::end(recoveryKinds) ? recoveryKinds[0] : *found;
}

RecoveryOffer::RecoveryOffer(const ItemRow& item)
    : item(item),
      good(ModelManager::GetJsonModel(YRDefine::JSON::mall_item_define).Find(item.id)),
      ownNum(YRCacheManager::GetItemBagDataModel().GetItemCount(item.id)) {
  // `left` stays empty here, so `IsSoldOut` is false for an item that is not sold too; `good`
  // tells the two cases apart.
  if (!good) {
    WriteLog(fmt::format("Not Found propInfo in mall json config. propId : {}", item.id));
    return;
  }
  left = Mall::LeftToBuy(*good);
}

int RecoveryOffer::PriceType() const { return good ? good->type : 0; }
