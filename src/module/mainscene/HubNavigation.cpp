/*
 * Leads clicks and events on the main scene to the windows they open. The constructor registers
 * all handlers, which either open a window at once, go back to the main scene first, or wait a
 * moment before opening. The reply with a recharge order also ends here and is handed on to the
 * payment. Windows that may not be open are looked up and checked before use.
 */
#include "module/mainscene/HubNavigation.h"

#include "common/Notices.h"
#include "common/ScreenStack.h"
#include "data/cache/YRRoleCacheModel.h"
#include "define/Events.h"
#include "define/Logics.h"
#include "define/Values.h"
#include "define/Views.h"
#include "define/WebRequests.h"
#include "framework/lists/ZAVListLogicExtend.h"
#include "framework/LogicManager.h"
#include "module/activities/Doors.h"
#include "module/binding/Doors.h"
#include "module/kitchen/Doors.h"
#include "module/mainscene/BottomBar.h"
#include "module/mainscene/HubExtraButtons.h"
#include "module/mainscene/HubScene.h"
#include "module/task/Doors.h"
#include "module/trade/Doors.h"
#include "module/tribute/Doors.h"
#include "module/tribute/Events.h"
#include "module/tribute/PalaceTribute.h"
#include "platform/texts/XMLManager.h"
#include "protocol/requests/Kitchen.h"
#include "protocol/YRHttpBridge.h"
#include "util/Fight.h"
#include "util/payment/Payment.h"
#include "util/screens/Dialogs.h"
#include "util/screens/Jumps.h"
#include "util/server/Connections.h"
#include "util/ui/ListSteps.h"

namespace {

namespace View = YRDefine::UIView;

constexpr auto moment = 0.1s;

void OnTributeClick() {
  // Checked again at the click, so a button still on show does not open the tribute for a player
  // whose level and rank do not allow it.
  if (!HubExtraButtons::GivesTribute()) return;
  YRUtils::OpenFromMainScene(View::UIPalaceTribute);
  // The board can be told where it was opened from only once it exists, so the flag follows the
  // opening.
  if (auto* board = FindLogic<PalaceTribute>()) board->opened_from_mainscene = true;
}

ZAVListLogicExtend* Menu() { return FindLogic<ZAVListLogicExtend>("YRMainSceneMeneLogic"); }

/// The payment at the account's web server has its order.
void OnReceiveRechargeOrderIdCallback(std::string_view reply) {
  YRUtils::HideLoadingAnimation();
  // There are three outcomes: no value clears the order without a notice from here, a JSON null
  // shows the notice and clears it, and anything else goes on to the payment.
  const auto order = YRHttpBridge::checkMsgCode(reply);
  if (order && order->is_null()) YRUtils::ShowNotice("socket_open_fail");
  if (!order || order->is_null()) return YRUtils::ClearOrderInfo();
  // A JSON string is passed without its quotes; any other value is passed as JSON text, so an
  // object {"id":7} arrives as those same characters.
  YRUtils::CallPaymentByThirdSdk(order->is_string() ? order->get<std::string>() : order->dump());
}

}  // namespace

HubNavigation::HubNavigation(HubScene& scene) : scene(scene) {
  RegisterButtons();
  RegisterEvents();
}

void HubNavigation::RegisterButtons() {
  // The returned handler keeps its own copy of the view, since it runs long after this call has
  // ended.
  const auto opens = [](const YRDefine::View& view) { return [view] { YRUtils::Open(view); }; };
  scene.OnClick("btn_activity", opens(View::UIExcitingActivity));
  scene.OnClick("btn_mansion_trade", opens(View::UIMansionTrade));
  scene.OnClick("btn_tribute", [] { OnTributeClick(); });
  for (const char* name : {"btn_first_recharge", "btn_first_recharge_around"})
    scene.OnClick(name, [] { YRUtils::OpenChargeWinHandler(); });
  scene.OnClick("datagrid_task", [this] { OnTaskNodeClicked(); });
  // The list moves against the arrow: to see what lies further left, its content has to slide to
  // the right.
  scene.OnClick("spt_arrow_left", [] { YRUIUtils::MoveHorListToRight(Menu()); });
  scene.OnClick("spt_arrow_right", [] { YRUIUtils::MoveHorListToLeft(Menu()); });

  scene.OnClick("btn_weal_woe", [this] { AskForFortunes(); });
}

/// The buffs are cleared before the request. On a refusal they are restored, and the window shows those.
void HubNavigation::AskForFortunes() {
  auto& known = YRCacheManager::GetRoleInfoModel().table.buff_info;
  const auto open = [] { YRUtils::Open(View::UIWealAndWoe); };
  // The copy of the buffs is taken here, before Ask, while known stays a reference to the cache
  // entry. That lets the refusal handler write the old buffs back before it opens the window.
  scene.OnReply(YRBridge::SendBuffsQuery_1515, open, [before = known, &known, open] {
    known = before;
    open();
  });
  scene.Ask(YRBridge::SendBuffsQuery_1515);
}

void HubNavigation::RegisterEvents() {
  using namespace YRDefine::Event;
  scene.OnEvent("TaskNodeClicked", [this] { OnTaskNodeClicked(); });
  scene.OnEvent(PlayLvUpEvent, [] { LevelUp(); });
  scene.OnEvent(openActivityWin, [] { YRUtils::OpenFromMainScene(View::UIActivity); });
  scene.OnEvent(remind_bind_acc_event, [this] { OnBindAccountHandler(); });
  scene.OnEvent(open_charge_win_event, [this] {
    // The order counts: the other screens are left and events dispatched first, so that the charge
    // window opens last, over the main scene.
    YRUtils::BackToMainLogic();
    ZAVAppUtil::DispatchEventNow();
    YRUtils::OpenChargeWinHandler(&scene);
  });
  scene.OnEvent(ChargeCompleteEvent, [this] { OnChargeCompleteEvent(); });
  scene.RegisterMessageFunc(YRDefine::ServerCode::getRechargeOrderId, MFT_HttpEventReceived,
                            [](std::string_view reply) { OnReceiveRechargeOrderIdCallback(reply); });
}

void HubNavigation::OnSptHaremClick() {
  if (auto* bar = FindLogic<BottomBar>()) bar->OnSptHaremClick();
}

void HubNavigation::DelayOpenTaskWin(const YRDefine::View& view) {
  // Name and layout are copied into strings of the closure's own, because the view is passed by
  // reference and may be gone when the delay ends.
  scene.After(moment, [name = std::string(view), layout = std::string(view.layout)] {
    YRUtils::Open({name, layout});
  });
}

void HubNavigation::LevelUp() { YRUtils::LevelUp(YRCacheManager::GetRoleInfoModel().GetRoleLv()); }

void HubNavigation::OnTaskNodeClicked() {
  // Opened over whichever window was opened last, not over the main scene.
  ZAVLogicUtil::OpenLogic(View::task, YRUtils::GetLastOpenedLogic());
}

/// A trial account is lost with the device.
void HubNavigation::OnBindAccountHandler() {
  const bool isDue = YRCacheManager::GetRoleInfoModel().GetRoleLv() >= YRDefine::TipBindAccountLevel;
  // Players below the level, and those already logged in with an account, are not interrupted.
  if (!isDue || YRUtils::GetLoginIsAcc()) return;
  YRUtils::BackToMainLogic();
  DelayOpenTaskWin(View::UIAccBindTip);
}

void HubNavigation::OnChargeCompleteEvent() {
  ZAVLogicExtend* recharge = LogicManager::FindLogic("YRChargeLogic");
  // The tip lies over the recharge window if that is still open, otherwise over the main scene.
  YRUtils::OpenCommonTipsLogic(recharge ? recharge : &scene, &scene, XMLManager::GetString("cash_success"),
                               "");
}
