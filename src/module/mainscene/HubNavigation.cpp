#include "module/mainscene/HubNavigation.h"

#include "common/Notices.h"
#include "common/ScreenStack.h"
#include "data/cache/YRRoleCacheModel.h"
#include "define/Events.h"
#include "define/Features.h"
#include "define/Logics.h"
#include "define/Values.h"
#include "define/Views.h"
#include "define/WebRequests.h"
#include "framework/lists/ZAVListLogicExtend.h"
#include "framework/LogicManager.h"
#include "module/mainscene/HubScene.h"
#include "module/team/PlayerTeam.h"
#include "module/tribute/PalaceTribute.h"
#include "platform/texts/XMLManager.h"
#include "protocol/requests/Kitchen.h"
#include "protocol/YRHttpBridge.h"
#include "util/Connections.h"
#include "util/Dialogs.h"
#include "util/Fight.h"
#include "util/Jumps.h"
#include "util/Payment.h"

namespace {

namespace View = YRDefine::UIView;
namespace Config = YRDefine::UIConfig;

constexpr auto moment = 0.1s;

void OnTributeClick() {
  constexpr int neededRank = 3;
  const YRRoleCacheModel& role = YRCacheManager::GetRoleInfoModel();
  if (role.GetRoleLv() < YRDefine::FunctionsOpenedByLevel::YR_GongWu || role.GetOfficerRank() < neededRank)
    return;
  YRUtils::OpenFromMainScene(View::UIPalaceTribute, Config::UIPalaceFight);
  if (auto* board = FindLogic<PalaceTribute>(YRDefine::Logic::YRPalaceTributeLogic))
    board->opened_from_mainscene = true;
}

/// Moves the menu by one of its buttons.
void StepMenu(int direction) {
  auto* menu = FindLogic<ZAVListLogicExtend>("YRMainSceneMeneLogic");
  if (!menu) return;
  ScrollView& view = menu->GetMoveView();
  const auto& buttons = view.GetPage().GetChildren();
  if (buttons.empty()) return;
  const float step = buttons.front()->GetContentSize().width;
  view.MoveTo(view.GetOffset() + static_cast<float>(direction) * step, true);
}

/// The payment at the account's web server has its order.
void OnReceiveRechargeOrderIdCallback(std::string_view reply) {
  YRUtils::HideLoadingAnimation();
  const auto order = YRHttpBridge::checkMsgCode(reply);
  if (!order) return YRUtils::ClearOrderInfo();
  YRUtils::CallPaymentByThirdSdk(order->is_string() ? order->get<std::string>() : order->dump());
}

}  // namespace

HubNavigation::HubNavigation(HubScene& scene) : scene(scene) {
  RegisterButtons();
  RegisterEvents();
}

void HubNavigation::RegisterButtons() {
  const auto openOver = [this](std::string_view view, std::string_view configuration) {
    return [this, view, configuration] { ZAVLogicUtil::OpenLogic(view, configuration, &scene); };
  };
  scene.OnClick("btn_activity", openOver(View::UIExcitingActivity, View::UIExcitingActivity));
  scene.OnClick("btn_mansion_trade", openOver(View::UIMansionTrade, Config::UITips));
  scene.OnClick("btn_tribute", [] { OnTributeClick(); });
  scene.OnClick("btn_first_recharge", [] { YRUtils::OpenChargeWinHandler(); });
  scene.OnClick("datagrid_task", [this] { OnTaskNodeClicked(); });
  scene.OnClick("spt_arrow_left", [] { StepMenu(-1); });
  scene.OnClick("spt_arrow_right", [] { StepMenu(1); });

  scene.OnClick("btn_weal_woe", [this] { scene.Ask(YRBridge::SendMessage_1515); });
  // The screen reads the state of the buffs itself, also that there are none.
  scene.OnMessage(1515, openOver(View::UIWealAndWoe, Config::UIWealAndWoe));
}

void HubNavigation::RegisterEvents() {
  using namespace YRDefine::Event;
  scene.OnEvent("TaskNodeClicked", [this] { OnTaskNodeClicked(); });
  scene.OnEvent(PlayLvUpEvent, [] { LevelUp(); });
  scene.OnEvent(openActivityWin, [] { YRUtils::OpenFromMainScene(View::UIActivity, Config::UIActivity); });
  scene.OnEvent(remind_bind_acc_event, [this] { OnBindAccountHandler(); });
  scene.OnEvent(open_charge_win_event, [] { YRUtils::OpenChargeWinHandler(); });
  scene.OnEvent(ChargeCompleteEvent, [this] { OnChargeCompleteEvent(); });
  scene.RegisterMessageFunc(YRDefine::ServerCode::getRechargeOrderId, MFT_HttpEventReceived,
                            [](std::string_view reply) { OnReceiveRechargeOrderIdCallback(reply); });
}

void HubNavigation::OnSptHaremClick() {
  YRUtils::BackToMainLogic();
  ZAVAppUtil::DispatchEventNow();
  YRUtils::AddParam(YRDefine::Param::IsShowingTeamInfoOfPlayerSelf, true);
  ZAVLogicUtil::OpenLogic(View::lineup, Config::lineup, YRUtils::GetMainLogic());
}

void HubNavigation::DelayOpenTaskWin(std::string_view view, std::string_view configuration) {
  scene.After(moment, [this, view = std::string(view), configuration = std::string(configuration)] {
    ZAVLogicUtil::OpenLogic(view, configuration, &scene);
  });
}

void HubNavigation::LevelUp() { YRUtils::LevelUp(YRCacheManager::GetRoleInfoModel().GetRoleLv()); }

void HubNavigation::OnTaskNodeClicked() {
  ZAVLogicUtil::OpenLogic(View::task, Config::UITips, YRUtils::GetLastOpenedLogic());
}

/// Who plays on trial would lose everything with the device.
void HubNavigation::OnBindAccountHandler() {
  const bool isDue = YRCacheManager::GetRoleInfoModel().GetRoleLv() >= YRDefine::TipBindAccountLevel;
  if (!isDue || YRUtils::GetLoginIsAcc()) return;
  YRUtils::BackToMainLogic();
  DelayOpenTaskWin(View::UIAccBindTip, Config::login);
}

void HubNavigation::OnChargeCompleteEvent() {
  ZAVLogicExtend* recharge = LogicManager::FindLogic("YRChargeLogic");
  YRUtils::OpenCommonTipsLogic(recharge ? recharge : &scene, &scene, XMLManager::GetString("cash_success"),
                               "");
}
