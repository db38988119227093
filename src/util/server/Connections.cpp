/*
 * Connects to the game and chat servers and leads the player through the breaks of a session. A
 * lost connection clears the screens and schedules the dialog; a return from the background is
 * checked by LookAfterSession, which reconnects or shows that dialog. A restart ends in the
 * platform's restart when there is a main scene, else in the login view. These steps share
 * SessionState, and the delayed ones are timer callbacks that take themselves off the schedule.
 */
#include "util/server/Connections.h"

#include <fmt/format.h>

#include <utility>

#include "common/Notices.h"
#include "common/Platform.h"
#include "common/ScreenStack.h"
#include "data/cache/GuideProgress.h"
#include "data/cache/YRLoginAccountModel.h"
#include "data/cache/YRLoginCacheModel.h"
#include "define/Logics.h"
#include "define/Views.h"
#include "engine/base/Log.h"
#include "framework/LogicManager.h"
#include "framework/ReplyWait.h"
#include "framework/ScheduleManager.h"
#include "module/chat/ChatRoll.h"
#include "module/mainscene/MainScene.h"
#include "net/ZAVSockets.h"
#include "platform/device/ZAVPlatformUtil.h"
#include "platform/proxy/ZAVProxyUtil.h"
#include "protocol/YRHttpBridge.h"
#include "util/Fight.h"

namespace {

struct SessionState {
  // Set by RestartGame and cleared at either of its two ends.
  bool isRestarting = false;
  bool hasSdkLoginStarted = false;
  bool isAccountLogin = true;
  bool isReconnecting = false;
  // Waits here while the dialog is delayed; a later loss overwrites it, so the dialog opens with
  // the latest kind.
  YRUtils::Disconnection disconnection = YRUtils::Disconnection::NoNetwork;
};

constexpr double delayOfDialog = 0.1, delayOfRestart = 0.3;

// The open window is itself the record of this; there is no flag beside it.
bool IsLoggedInElsewhere() { return LogicManager::FindLogic("YRLoginRemoteCheckLogic") != nullptr; }

void OpenOverMainScene(const YRDefine::View& view) {
  if (auto* scene = YRUtils::GetMainLogic()) ZAVLogicUtil::OpenLogic(view, scene);
}

void LookAfterSession() {
  ScheduleManager::UnSchedule(LookAfterSession);
  if (!YRUtils::GetMainLogic() || IsLoggedInElsewhere() || YRUtils::GetDisConnectionLogic()) return;
  // Asked before the socket, which may still count as connected although the network has gone.
  if (!ZAVPlatformUtil::GetIsNetworkAvailable())
    return YRUtils::ShowNetWorkDisconnected(YRUtils::Disconnection::NoNetwork);
  if (YRUtils::CheckMainConnectionValid()) return;
  // Whether it works, the session hears soon enough; until then the main scene misses no connection.
  if (auto* scene = FindLogic<MainScene>()) scene->BeginHeartbeatScheduler();
  YRUtils::HideLoadingAnimation();  // what it waits for is lost
  YRUtils::ShowLoadingAnimation();  // she can buy nothing before the game knows what she has
  if (!YRUtils::TryReconnect()) YRUtils::ShowNetWorkDisconnected(YRUtils::Disconnection::LoginAgain);
}

/// An address that nobody can connect to fails like a server that does not answer.
bool CheckAddress(const ServerAddress& address, std::string_view connection) {
  // Both parts are needed: port 0 is refused with a host, and so is a good port with an empty
  // host.
  if (address.port != 0 && !address.host.empty()) return true;
  WriteLog(fmt::format("{} has no port", connection));
  ZAVAppUtil::PushCustomEvent(ZAVSocketTCP::EVENT_CONNECT_FAILURE, std::string(connection));
  return false;
}

}  // namespace

namespace YRUtils {

void CreateMainThread() {
  const ServerAddress address(YRCacheManager::GetLoginInfoModel().GetConnGameServerUrl());
  if (CheckAddress(address, gameConnection))
    The<ZAVSockets>().ConnectGameServer(gameConnection, address.host, std::to_string(address.port), false);
}
void CreateChatThread() {
  const ServerAddress address = YRCacheManager::GetLoginInfoModel().GetChatServerIPAndPort();
  if (CheckAddress(address, chatConnection))
    The<ZAVSockets>().ConnectChatServer(chatConnection, address.host, std::to_string(address.port), false);
}
bool CheckMainConnectionValid() { return The<ZAVSockets>().CheckIsGameSocketConnected(); }
bool CheckChatConnectionValid() { return The<ZAVSockets>().CheckIsChatSocketConnected(); }

// The login.

void SetLoginByAcc() { The<SessionState>().isAccountLogin = true; }
void SetLoginByIden() { The<SessionState>().isAccountLogin = false; }
bool GetLoginIsAcc() { return The<SessionState>().isAccountLogin; }
void SetSdkIsLoginGame(bool started) { The<SessionState>().hasSdkLoginStarted = started; }
bool GetSdkIsLoginGame() { return The<SessionState>().hasSdkLoginStarted; }

void OnSdkLoginGame() {
  if (!IsUseThirdSDKLogin()) return;
  if (ZAVPlatformUtil::GetIsNetworkAvailable())
    ZAVProxyUtil::OnGameToProxyEvent("event_login",
                                     {{"server_id", YRCacheManager::GetAccountInfoModel().GetServerId()}});
  else
    ShowNotice("network_exception");
}

void LogInOnTrial() {
  SetLoginByIden();
  const std::string mac = ZAVPlatformUtil::GetDeviceMac();
  YRHttpBridge::tryPlayGameHandler({{"m", "tries"},
                                    {"pOPR", GetOprId()},
                                    {"pSID", YRCacheManager::GetAccountInfoModel().GetServerId()},
                                    {"pPortTry", mac},
                                    {"pDevice", ZAVPlatformUtil::GetDeviceID()},
                                    {"pMac", mac}});
}

// Without an SDK logout the game restarts itself, except on the login screen, where the player can
// log in already.
void ReLoginGame() {
  if (IsSupportSDKLogout())
    ZAVProxyUtil::OnGameToProxyEvent("event_logout");  // the SDK answers, and that restarts the game
  else if (!LogicManager::FindLogic("YRLoginLogic"))
    RestartGame();
}

// A lost connection.

void ShowNetWorkDisconnected(Disconnection kind) {
  if (!GetMainLogic() || IsLoggedInElsewhere()) return;
  The<SessionState>().disconnection = kind;
  // The screens were cleared when the dialog opened, so a further loss only changes what it says.
  if (auto* dialog = FindLogic<DisconnectionDialog>()) {
    dialog->InitView(kind);
    return;
  }
  HideLoadingAnimation();
  if (YRNewUserGuideManager::GetIsInUserGuideState()) {
    YRNewUserGuideManager::StopGuide();
    ZAVAppUtil::DispatchEventNow();
  }
  BackToMainLogic();
  ZAVAppUtil::DispatchEventNow();
  The<ReplyWait>().ForgetWaiting();
  // The loop after this unlocks until the depth is 0, since locks can be nested and the dialog has
  // to take touches.
  SetFightState(false);  // no result screen will come to do it
  while (GetTouchLockDepth() > 0) SetAllLogicsRespondTouch(true);
  DelayOpenSessionExpiredLogic();
}

void DelayOpenSessionExpiredLogic() { ScheduleManager::Schedule(OpenSessionExpiredLogic, delayOfDialog); }

void OpenSessionExpiredLogic() {
  ScheduleManager::UnSchedule(OpenSessionExpiredLogic);
  if (IsLoggedInElsewhere()) return;  // the player has learnt so since
  OpenOverMainScene(YRDefine::UIView::session_expired);
  // Finds nothing when there was no main scene to open it over.
  if (auto* dialog = FindLogic<DisconnectionDialog>()) dialog->InitView(The<SessionState>().disconnection);
}

void DelayOpenRomoteLoginLogic() {
  ScheduleManager::UnSchedule(DelayOpenRomoteLoginLogic);
  if (IsLoggedInElsewhere()) return;  // told twice
  OpenOverMainScene(YRDefine::UIView::login_remote_check);
  ZAVLogicUtil::CloseLogic(GetDisConnectionLogic());  // it offers a way on that there is no longer
}

void SetIsReconnectingServer(bool reconnecting) { The<SessionState>().isReconnecting = reconnecting; }
bool GetIsReconnectingServer() { return The<SessionState>().isReconnecting; }

bool TryReconnect() {
  // A reconnect is under way, so no second connection is started beside it.
  if (The<SessionState>().isReconnecting) return true;
  The<ZAVSockets>().SetKey("");
  CreateMainThread();
  // Tells only that there is a socket to wait for; whether it connects is learnt later.
  return The<ZAVSockets>().GetGameSocket() != nullptr;
}

/// At the first turn of the timers: by then the connections have been read, and know whether they still
/// stand.
void applicationWillEnterForeground() { ScheduleManager::Schedule(LookAfterSession, 0); }

// A restart.

bool GetIsRestart() { return The<SessionState>().isRestarting; }

void RestartGame() {
  // The flag is set and its old value tested in one step: a second call finds true and schedules
  // nothing more.
  if (std::exchange(The<SessionState>().isRestarting, true)) return;
  // Has to come before the restart's own timer is scheduled, which it would remove as well.
  ScheduleManager::UnScheduleAll();
  auto* scene = FindLogic<MainScene>();
  if (!scene) {
    ScheduleManager::Schedule(BackToLoginViewByLogout, delayOfRestart);
    return;
  }
  // Nothing can be pressed between here and the delayed restart.
  SetAllLogicsRespondTouch(false);
  scene->ClearEffectHandler();
  if (auto* lines = FindLogic<ChatRoll>()) lines->CleanScrollHandler();
  ScheduleManager::Schedule(TriggerRestartGame, delayOfRestart);
}

void TriggerRestartGame() {
  The<ZAVSockets>().SetKey("");
  if (IsUseThirdSDKPay()) ZAVProxyUtil::Reset();
  // Also removes the timer that called this function.
  ScheduleManager::UnScheduleAll();
  ZAVPlatformUtil::RestartGame();
  // Lowered last, so that messages are still ignored while the platform is asked to restart.
  The<SessionState>().isRestarting = false;
}

void BackToLoginViewByLogout() {
  ScheduleManager::UnSchedule(BackToLoginViewByLogout);
  // Without this, the next RestartGame would return at once.
  The<SessionState>().isRestarting = false;
  The<ZAVSockets>().CloseGameServerSocket();  // a late answer would lead into the game that was left
  HideLoadingAnimation();                     // the screen that waited for an answer goes
  // Cleared before the login view is put in place, which thus starts without the old account's
  // data.
  YRCacheManager::GetAccountInfoModel().ClearAllData();
  SceneManager::ReplaceSceneWithNewUI(YRDefine::UIView::login);
}

}  // namespace YRUtils
