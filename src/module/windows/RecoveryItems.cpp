#include "module/windows/RecoveryItems.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <cmath>

#include "data/cache/YRBufferCacheModel.h"
#include "data/cache/YRItemBagCacheModel.h"
#include "data/cache/YRMallCacheModel.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/cache/YRStrengthAndEnergyCacheModel.h"
#include "data/cache/YRVipCacheModel.h"
#include "data/config/Items.h"
#include "data/config/Levels.h"
#include "define/Events.h"
#include "define/Values.h"
#include "engine/base/Log.h"

namespace {

const std::array recoveryKinds{
    RecoveryKind{
        YRDefine::recoveryPropConfig::strength, 1,
        [] {
          return std::int64_t{YRCacheManager::GetStrengthAndEnergyCacheModel().GetStregthCDTimeHandler()};
        },
        &LevelRow::strenRcv, [] { return YRCacheManager::GetBufferCacheModel().GetStrengthBuffer(); },
        YRDefine::Event::updateStrengthEvent, "strength_complete"},
    RecoveryKind{YRDefine::recoveryPropConfig::energy, 2,
                 [] {
                   return std::int64_t{
                       YRCacheManager::GetStrengthAndEnergyCacheModel().GetEnergyCDTimeHanlder()};
                 },
                 &LevelRow::energyRcv, [] { return YRCacheManager::GetBufferCacheModel().GetEnergyBuffer(); },
                 YRDefine::Event::updateEnergyEvent, "energy_complete"},
    RecoveryKind{
        YRDefine::recoveryPropConfig::jingli, 3,
        [] {
          return std::int64_t{YRCacheManager::GetStrengthAndEnergyCacheModel().GetJingliCDTimeHandler()};
        },
        &LevelRow::journeyEgyRcv, [] { return YRCacheManager::GetBufferCacheModel().GetJingliBuffer(); },
        YRDefine::Event::updateJingliEvent, "jingli_complete"},
    RecoveryKind{YRDefine::recoveryPropConfig::noBattle, 4,
                 [] {
                   return std::int64_t{
                       YRCacheManager::GetRoleInfoModel().GetCDInfoByType(YRDefine::CDType::type_4).ctime};
                 },
                 nullptr, nullptr, YRDefine::Event::updateNoBattleCDEvent, ""}};

int AlreadyBought(int itemId) {
  for (const MallLimitItem& bought : YRCacheManager::GetMallCacheModel().GetLimitInfo())
    if (bought.prop_id == itemId) return bought.prop_has_buy;
  return 0;
}

}  // namespace

std::int64_t RecoveryKind::NextPointIn(std::int64_t fullIn, const LevelRow& level) const {
  const std::int64_t period = std::llround(level.*secondsPerPoint * (1 - buff()) * 1000);
  if (period <= 0) return fullIn;
  const std::int64_t rest = fullIn % period;
  return rest == 0 ? period : rest;
}

const RecoveryKind& FindRecoveryKind(int kind) {
  const auto* found = std::ranges::find(recoveryKinds, kind, &RecoveryKind::kind);
  return found == recoveryKinds.end() ? recoveryKinds.front() : *found;
}

RecoveryOffer::RecoveryOffer(const ItemRow& item)
    : item(item),
      good(ModelManager::GetJsonModel(YRDefine::JSON::mall_item_define).Find(item.id)),
      ownNum(YRCacheManager::GetItemBagDataModel().GetItemCount(item.id)) {
  if (!good) {
    WriteLog(fmt::format("Not Found propInfo in mall json config. propId : {}", item.id));
    return;
  }
  limitNum = good->limit;
  const int privilege = YRCacheManager::GetVipCacheModel().GetCurVipLevelConfigData().count;
  if (limitNum > 0) canBuy = std::max(0, limitNum + privilege - AlreadyBought(item.id));
}

int RecoveryOffer::PriceType() const { return good ? good->type : 0; }
