#include "common/Notices.h"
#include "data/cache/YRLoginCacheModel.h"
#include "data/cache/YRRoleCacheModel.h"
#include "define/Logics.h"
#include "define/Values.h"
#include "define/Views.h"
#include "engine/base/Log.h"
#include "framework/LogicManager.h"
#include "framework/ReplyWait.h"
#include "framework/ScheduleManager.h"
#include "framework/StateChanges.h"
#include "module/login/DisconnectionDialog.h"
#include "module/mainscene/MainScene.h"
#include "net/ZAVSockets.h"
#include "protocol/requests/Session.h"
#include "protocol/YRNetFactory.h"
#include "session/ServerClock.h"
#include "session/YRServerLogic.h"
#include "util/chat/YRChatWhisperManager.h"
#include "util/payment/OwedPrizes.h"
#include "util/payment/Payment.h"
#include "util/server/Connections.h"

/// The server logic's part in logins and reconnects. The login screen and the choice of the first retinue
/// send their own login when the connection is there; after that everything goes on here.
namespace {

constexpr auto patienceWithEntry = 15s;

bool IsLoginScreenOpen() { return LogicManager::FindLogic("YRLoginLogic") != nullptr; }
/// One of the two screens that send their own login is there.
bool IsEntering() { return IsLoginScreenOpen() || LogicManager::FindLogic("YRChoseRetinueLogicNew"); }

void OpenMainScene() { SceneManager::ReplaceSceneWithNewUI(YRDefine::UIView::mainscene); }

}  // namespace

void YRServerLogic::OnLoginAnswered(ZAVByteArray& pack) {
  WriteLog("receive msg 1000 ...");
  YRUtils::SetIsReconnectingServer(false);
  YRUtils::HideLoadingAnimation();
  const bool isLoggedIn = pack.GetErrCode() == 0;
  if (isLoggedIn) YRUtils::SetIsAppStorePay(false);  // the answer was lost with the old connection

  if (IsEntering()) {
    if (isLoggedIn) {
      // She sees what she has, and may be another player.
      The<ReplyWait>().ForgetPayments();
      The<ReplyWait>().ForgetWaiting();
      YRChatManager::ctor();
      YRChatWhisperManager::ctor();
      YRNetFactory::ParseAndUpdateRoleInfoData(pack);
      EnterGame();
    } else if (pack.GetErrCode() == YRDefine::SpecialErrorCode::login && IsLoginScreenOpen()) {
      SceneManager::ReplaceSceneWithNewUI(YRDefine::UIView::role_retinue);
    } else {
      YRNetFactory::CheckMsgCode(pack);
    }
  } else if (auto* dialog = FindLogic<DisconnectionDialog>()) {
    dialog->LoginGameServerCallback(pack);
    The<ServerClock>().SyncServerTime();
  } else if (isLoggedIn) {
    YRNetFactory::ParseAndUpdateRoleInfoData(pack);
    ScheduleManager::UnSchedule(YRUtils::OpenSessionExpiredLogic);  // the reply may be faster than the dialog
    if (auto* scene = FindLogic<MainScene>()) {
      The<StateChanges>().WaitForServer();
      scene->EnterGame();
      scene->BeginHeartbeatScheduler();
    }
  } else {
    YRUtils::ShowNetWorkDisconnected(YRUtils::Disconnection::LoginAgain);
  }
}

// Entering the game.

void YRServerLogic::EnterGame() {
  if (!YRUtils::CheckMainConnectionValid()) return;  // gone since the answer came
  YRUtils::ShowLoadingAnimation();
  After(patienceWithEntry, &YRServerLogic::OnEntryLate);
  YRBridge::SendEnterGame_1003();
}

void YRServerLogic::OnEntryLate() {
  YRUtils::HideLoadingAnimation();
  isEntryLate = true;
  OpenMainScene();
}

void YRServerLogic::OnGameEntered(ZAVByteArray& pack) {
  if (pack.GetErrCode() == 0) {
    The<OwedPrizes>().ClaimAgain();
    The<EventQueue>().Post([] { The<LiveLogics>().TellLogin(); });
  }
  if (isEntryLate) return;  // the main scene asks again
  YRUtils::HideLoadingAnimation();
  StopTimer(&YRServerLogic::OnEntryLate);
  YRNetFactory::CheckMsgCode(pack);
  if (IsEntering()) {
    if (YRUtils::CheckMainConnectionValid()) OpenMainScene();  // it may have gone since the answer came
  } else if (auto* scene = FindLogic<MainScene>()) {
    scene->OnGameEntered(pack);
    The<EventQueue>().Post([] { The<ReplyWait>().CatchUp(); });  // the screens have asked anew by then
  }
}

// The connection.

void YRServerLogic::OnSocketConnected(std::string_view connection) {
  if (connection != YRUtils::gameConnection || IsEntering()) return;
  YRUtils::ShowLoadingAnimation();
  YRUtils::SetIsReconnectingServer(true);
  // Neither of the two is ever logged.
  const std::string& session = YRCacheManager::GetLoginInfoModel().GetLoginSession();
  YRBridge::SendLogin_1000(session + "#" + YRCacheManager::GetRoleInfoModel().GetEncryptKey(), 0);
}

void YRServerLogic::OnSocketConnectFail(std::string_view connection) {
  if (connection != YRUtils::gameConnection || IsEntering()) return;
  YRUtils::HideLoadingAnimation();
  YRUtils::ShowNetWorkDisconnected(YRUtils::Disconnection::LoginAgain);
}

/// Before the main scene is there, the player logs in anew: without a connection there is no game to enter.
void YRServerLogic::OnSocketClose(std::string_view connection) {
  if (connection == YRUtils::gameConnection) StopTimer(&YRServerLogic::OnEntryLate);
}

void YRServerLogic::OnSocketLost(std::string_view connection) {
  const bool isAwaited = connection == YRUtils::gameConnection && YRUtils::GetIsReconnectingServer();
  if (isAwaited) NetConnectionTimeOut();  // no answer will come
}

void YRServerLogic::NetConnectionTimeOut() {
  YRUtils::SetIsReconnectingServer(false);
  YRUtils::SetIsAppStorePay(false);
  YRUtils::HideLoadingAnimation();
  if (LogicManager::FindLogic(YRDefine::Logic::main))
    return YRUtils::ShowNetWorkDisconnected(YRUtils::Disconnection::TimeOut);
  YRUtils::ShowNotice("msg_1003_notreceived_intime");
  if (IsEntering()) The<ZAVSockets>().CloseGameServerSocket();  // she may choose another server now
}
