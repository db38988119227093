/*
 * Decides whether the player can afford something and opens the window that helps when she cannot.
 * The checks compare cached amounts with the need and take nothing away; on a shortage they call
 * the matching handler and return false. The refill handlers share one opener and differ in the
 * meter and in how a null parent is treated. The quantity openers each fill a different part of
 * one request and send it through a common helper.
 */
#include "util/payment/BuyChecks.h"

#include "common/Notices.h"
#include "common/Numbers.h"
#include "common/Texts.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/cache/YRStrengthAndEnergyCacheModel.h"
#include "data/cache/YRVipCacheModel.h"
#include "data/config/Levels.h"
#include "define/Events.h"
#include "define/Logics.h"
#include "define/Values.h"
#include "define/Views.h"
#include "framework/LogicManager.h"
#include "module/mall/BuyNumber.h"
#include "util/screens/Jumps.h"

namespace {

void OpenRefill(int meter, ZAVLogicExtend* parent, std::int64_t composedAt = 0) {
  YRUtils::OpenScreen(
      parent, YRDefine::UIView::UICommonRepairAttribute,
      {YRDefine::Param::recovery_prop_type(meter), YRDefine::Param::compose_cd_time(composedAt)});
}

// Gives a window without a parent the notification layer to hang on.
ZAVLogicExtend* OrOverlay(ZAVLogicExtend* parent) {
  return parent ? parent : LogicManager::FindLogic(YRDefine::Logic::notification);
}

void OpenBuyNumber(BuyNumberRequest request, ZAVLogicExtend* parent) {
  // The request holds the parent weakly, so a waiting window does not keep a closed screen alive.
  if (parent) request.parent_logic = parent->weak_from_this();
  YRUtils::OpenScreen(parent, YRDefine::UIView::mall_buynum,
                      {YRDefine::Param::mall_buy_item(std::move(request))});
}

}  // namespace

namespace YRUtils {

// Money.

bool CheckBuyHandler(std::int64_t price, int currency, std::int64_t count) {
  const YRRoleCacheModel& role = YRCacheManager::GetRoleInfoModel();
  // The whole quantity must be covered, and an exact amount is enough: a price of 30 and a count
  // of 4 need 120.
  const std::int64_t needed = price * count;
  switch (currency) {
    case Currency::yuanbao:
      if (role.GetYuanbaoNum() >= needed) return true;
      ShowNotice("yuanbao_poor", needed);
      YuanbaoPoorHandler();
      return false;
    case Currency::silver:
      if (role.GetYinliangNum() >= needed) return true;
      YinLiangPoorHandler();
      return false;
    default:
      // An unknown currency is refused without a notice.
      return false;
  }
}

void YinLiangPoorHandler() { ShowNotice("yingliang_poor"); }
void YuanbaoPoorHandler() {
  ZAVAppUtil::CreateAndSendUserDefinedEvent(YRDefine::Event::open_charge_win_event);
}

// Meters.

void ShowStengthPoorHandler(ZAVLogicExtend* parent) {
  OpenRefill(YRDefine::recoveryPropConfig::strength, OrOverlay(parent));
}
void ShowJingliPoorHandler(ZAVLogicExtend* parent) {
  OpenRefill(YRDefine::recoveryPropConfig::jingli, OrOverlay(parent));
}
void PalaceFightPoorHandler(ZAVLogicExtend* parent) {
  OpenRefill(YRDefine::recoveryPropConfig::energy, parent);
}
void OpenTruceItems(ZAVLogicExtend* parent, std::int64_t composedAt) {
  OpenRefill(YRDefine::recoveryPropConfig::noBattle, parent, composedAt);
}

// One point of energy is enough; at 0 the refill window opens before false is returned.
bool CheckEnergyHandler(ZAVLogicExtend* parent) {
  if (YRCacheManager::GetStrengthAndEnergyCacheModel().GetCurEnergy() >= 1) return true;
  PalaceFightPoorHandler(parent);
  return false;
}

// How many?

void OpenBuyLogic(int mallItemId, ZAVLogicExtend* parent, std::function<void(int)> callback) {
  OpenBuyNumber({.id = mallItemId, .callbackFn = std::move(callback)}, parent);
}

// Exactly one of the two modes is set: useOnly spends what is held, otherwise buying and using go
// together.
void OpenBuyOrUseSelector(int mallItemId, std::int64_t prince, std::function<void(int)> callback,
                          ZAVLogicExtend* parent, bool useOnly) {
  OpenBuyNumber({.id = mallItemId,
                 .isUse = useOnly,
                 .isBuyAndUse = !useOnly,
                 .prince = prince,
                 .callbackFn = std::move(callback)},
                parent);
}

// No item id is passed; the window learns what is sold by calling the function.
void OpenBuyLogicByPloy(SaleNow good, std::function<void(int)> callback, ZAVLogicExtend* parent) {
  OpenBuyNumber({.sale = std::move(good), .callbackFn = std::move(callback)}, parent);
}
void OpenBuyLogicBySpikePloy(SaleNow good, std::function<void(int)> callback, ZAVLogicExtend* parent) {
  OpenBuyNumber({.sale = std::move(good), .isSpike = true, .callbackFn = std::move(callback)}, parent);
}

// Adds the VIP extra and the bought challenges to the free ones and subtracts those used. With fh
// 2, 1 bought and 6 used, 5 + 2 + 1 - 6 leaves 2. The sum starts in 64 bits and is narrowed only
// at the end.
int GetChallengePalaceOwnerNumHandler() {
  constexpr int free = 5;
  const YRRoleCacheModel& role = YRCacheManager::GetRoleInfoModel();
  return ToInt(std::int64_t{free} + YRCacheManager::GetVipCacheModel().GetCurVipLevelConfigData().fh +
               role.GetHasBuyChallengePalaceNPCNum() - role.GetChallengePalaceNPCNum());
}

}  // namespace YRUtils
