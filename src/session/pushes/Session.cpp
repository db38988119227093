#include "common/Notices.h"
#include "common/ScreenStack.h"
#include "common/ServerTime.h"
#include "data/cache/GuideProgress.h"
#include "data/cache/YRRoleCacheModel.h"
#include "define/Events.h"
#include "define/Logics.h"
#include "define/Views.h"
#include "framework/LogicManager.h"
#include "framework/ScheduleManager.h"
#include "module/windows/Events.h"
#include "net/ZAVSockets.h"
#include "platform/Events.h"
#include "platform/texts/XMLManager.h"
#include "session/Pushes.h"
#include "util/Fight.h"
#include "util/screens/Dialogs.h"
#include "util/server/Connections.h"

/// The session as a whole: the server's clock, and what ends it.
namespace YRServerBridge {
namespace {

void OnServerTime(std::int64_t milliseconds) { YRUtils::UpdateCurrServerTime(milliseconds); }

/// On the way into the game there is no main scene for the notice yet.
void LeadBackToLogin() {
  The<ZAVSockets>().CloseGameServerSocket();  // a late answer would open the game
  SceneManager::ReplaceSceneWithNewUI(YRDefine::UIView::login);
  // Last: when the server has hung up too, the screen that goes tells of a lost connection first.
  The<EventQueue>().Post([] {
    constexpr double timeToRead = 4;
    YRUtils::ShowNotificationNormal(XMLManager::GetString("remote_login_text"), timeToRead);
  });
}

/// The account has logged in elsewhere.
void OnLoginElsewhere() {
  if (YRNewUserGuideManager::GetIsInUserGuideState()) YRNewUserGuideManager::StopGuide();
  if (YRUtils::IsShowLoadingAnimation()) YRUtils::HideLoadingAnimation();
  if (!YRUtils::GetMainLogic()) return LeadBackToLogin();
  YRUtils::BackToMainLogic();
  ZAVAppUtil::DispatchEventNow();  // the screens are gone before the notice opens
  ScheduleManager::Schedule(YRUtils::DelayOpenRomoteLoginLogic, 0.1);
}

/// The server stops soon. A notice that is open already counts on from the new time.
void OnServerStop(std::int32_t seconds) {
  YRCacheManager::GetRoleInfoModel().UpdateStopServiceTime(seconds);
  if (LogicManager::FindLogic(YRDefine::Logic::YRStopServiceNoticeLogic))
    return ZAVAppUtil::CreateAndSendUserDefinedEvent(YRDefine::Event::updateStopServiceTimeEvent);
  if (auto* overlay = LogicManager::FindLogic(YRDefine::Logic::notification))
    ZAVLogicUtil::OpenLogic(YRDefine::UIView::UIStopServiceNotice, overlay);
}

struct UpdateOffer {
  std::weak_ptr<ZAVLogicExtend> question;
};

void AllowTouchAgain() {
  // The disconnection dialog may have undone every lock before.
  if (YRUtils::GetTouchLockDepth() > 0) YRUtils::SetAllLogicsRespondTouch(true);
}

/// There are new resources, which a new login fetches. The server tells it again when nobody heard it.
void OnNewResources() {
  auto* overlay = LogicManager::FindLogic(YRDefine::Logic::notification);
  auto* scene = YRUtils::GetMainLogic();
  if (!overlay || !scene || YRUtils::GetFightState() || YRNewUserGuideManager::GetIsInUserGuideState())
    return;
  if (const auto asked = The<UpdateOffer>().question.lock(); asked && !asked->GetWaitForDestroy()) return;
  YRUtils::SetAllLogicsRespondTouch(false);
  YRUtils::OpenWormTipsLogic(
      *scene,
      {.text = XMLManager::GetString("new_res_update"), .answer = YRUtils::ReLoginGame, .parent = overlay});
  // The window may also close without an answer, on a way back to the main scene.
  auto* question = LogicManager::FindLogic("YRWarmTips");
  if (!question) return AllowTouchAgain();
  question->AtClose(AllowTouchAgain);
  The<UpdateOffer>().question = question->weak_from_this();
}

const Pushes sessionPushes{
    {1004, OnServerTime},  {3000, OnLoginElsewhere}, {300, OnServerStop},
    {301, OnNewResources}, {3034, PushEffects{}},  // says nothing that the client needs
};

}  // namespace
}  // namespace YRServerBridge
