/*
 * Sweeps a passed level and shows the runs while they are told. A click checks energy, VIP level
 * and money, then sends the free or the paid request; OnSwept hands the runs to the list. From
 * then on the buttons are blocked until the list calls PlayRoundCompleteCallback, so the list has
 * to make that call for the player to go on.
 */
#include "data/cache/YRStrengthAndEnergyCacheModel.h"
#include "data/cache/YRVipCacheModel.h"
#include "data/config/Travel.h"
#include "engine/nodes/CZAVSWFNode.h"
#include "engine/nodes/Effects.h"
#include "module/travel/TravelMap.h"
#include "module/travel/TravelSweep.h"
#include "protocol/requests/Travel.h"
#include "protocol/YRNetFactory.h"
#include "util/payment/BuyChecks.h"
#include "util/payment/Payment.h"
#include "util/Screen.h"

namespace {

/// Dust behind a horse's hooves.
constexpr Colour dust{190, 150, 100};
const Effects sweepEffects{{"swf_travel_sweep",
                            0.8,
                            {{.picture = "smoke",
                              .time = {0, 0.6},
                              .size = {10, 30},
                              .way = {0, -44},
                              .colour = dust,
                              .adds = false},
                             {.picture = "smoke",
                              .time = {0.3, 1},
                              .size = {8, 24},
                              .way = {-4, -56},
                              .colour = dust,
                              .adds = false}}}};

}  // namespace

/// The player runs through a level that she has passed until she is tired, and watches what each run brings.
class YRTravelSweepLogic final : public ZAVUILogicExtend, public TravelSweepWindow {
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVBtn> sweep{*this, "btn_sweep"}, supply{*this, "btn_supply"}, wayOut{*this, "btn_return"};
  Child<CZAVSWFNode> onTheWay{*this, "swf_travel_sweep"};
  const TravelPlace place = YRUtils::Given(*this, YRDefine::Param::curr_sweep_travel_info);

  void RegisterCallback() override {
    OnClick("btn_sweep", &YRTravelSweepLogic::OnSweepClick);
    OnClick("btn_supply", [this] { YRUtils::ShowJingliPoorHandler(this); });
    OnMessage(YRBridge::SendTravelSweep_1189, &YRTravelSweepLogic::OnSwept);
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    // Without a level there is nothing to sweep, so the window closes at once.
    if (place.levelId == 0) ZAVLogicUtil::CloseLogic(this);
  }

  void OnSweepClick() {
    constexpr int freeFromVipLevel = 4, price = 5;
    // Energy is checked before the price, so a tired player is not asked to pay.
    if (YRCacheManager::GetStrengthAndEnergyCacheModel().GetCurJingli() < 1)
      return YRUtils::ShowJingliPoorHandler(this);
    // These are functions and not values, so that the dialogs can take them along and ask again
    // with the numbers of that moment.
    const auto hasToPay = [] { return YRCacheManager::GetVipCacheModel().GetVIPLevel() < freeFromVipLevel; };
    const auto isPoor = [] { return YRCacheManager::GetRoleInfoModel().GetYuanbaoNum() < price; };
    // VIP level 4 sweeps without paying. At level 3, 5 yuanbao lead to the question whether to
    // pay, and 4 to the offer to charge.
    if (!hasToPay()) return Sweep(YRBridge::SendTravelSweep_1189);
    if (isPoor())
      return YRUtils::OpenWormTipsLogic(*this, {.text = TextWith("yuanbao_poor_2", price),
                                                .stands = [=] { return hasToPay() && isPoor(); },
                                                .answer = [this] { YRUtils::OpenChargeWinHandler(this); }});
    YRUtils::OpenConfirmBuyLogic(*this, {.text = XMLManager::GetString("travel_sweep_consume_tip"),
                                         .stands = hasToPay,
                                         .answer = [this] { Sweep(YRBridge::SendPaidTravelSweep_1189); }});
  }

  template <class Request>
  void Sweep(const Request& request) {
    const int kind = ModelManager::GetJsonModel(YRDefine::JSON::journeyMap).GetMapTypeByMapId(place.mapId);
    Ask(request, kind, place.mapId, place.levelId);
  }

  void OnSwept(ZAVByteArray& pack) {
    constexpr int tooTired = 5902;
    // Taken out before ReplyOf, so that she is led to the energy dialog and the buttons stay
    // usable.
    if (pack.GetErrCode() == tooTired) return YRUtils::ShowJingliPoorHandler(this);
    const auto* swept = ReplyOf<YRBridge::TravelSweep_1189>(pack);
    auto* const list = FindLogic<TravelSweepList>();
    // Without the list there would be no call to end the show, and the buttons would stay blocked.
    if (!swept || !list) return;
    // Comes before the list is given the runs: if it called back from within RefreshViewHandler,
    // the reverse order would block the buttons again afterwards.
    ShowOnTheWay(true);
    list->RefreshViewHandler(swept->runs, swept->hasArrived != 0);
  }

  void PlayRoundCompleteCallback() override { ShowOnTheWay(false); }

  /// Until all is told, the player can only watch.
  void ShowOnTheWay(bool on) {
    sweep->Enable(!on);
    supply->Enable(!on);
    wayOut->SetVisible(!on);
    onTheWay->SetVisible(on);
    on ? onTheWay->Play() : onTheWay->End();
  }
};
REGISTER_LOGIC(YRTravelSweepLogic);
