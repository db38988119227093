/*
 * Leads an entry into the game on to the loading of the client's state. Begin and OnGameEntered
 * both sync the clock and end in ScheduleStart, whose timer calls StartReceivedMessage; that
 * begins the heartbeat and either hands over to HubStates::Load or, while the guide comes first,
 * only releases the taps. A late first entry leaves this path: Begin just shows a notice, and
 * closing it sends the entry request again.
 */
#include "module/mainscene/HubStartUp.h"

#include "common/Platform.h"
#include "common/ScreenStack.h"
#include "define/Events.h"
#include "define/Logics.h"
#include "framework/LogicManager.h"
#include "module/guide/YRNewUserGuideManager.h"
#include "module/mainscene/HubScene.h"
#include "module/mainscene/HubStates.h"
#include "platform/device/ZAVPlatformUtil.h"
#include "platform/texts/XMLManager.h"
#include "protocol/requests/Session.h"
#include "session/ServerClock.h"
#include "session/YRServerLogic.h"
#include "util/Guide.h"
#include "util/screens/Dialogs.h"
#include "util/server/Connections.h"

namespace {

constexpr std::string_view lateEntry = "msg_1003_notreceived_intime";
constexpr auto delayOfStart = 0.1s;
constexpr int lastStepShownAtOnce = 5;
constexpr int firstStepBesideTheStart = 100;  // before it the guide keeps the start waiting

// Both must hold: the guide is running and its step is below 100. At step 99 the state waits; at
// step 100 it loads beside the guide.
bool GuideComesFirst() {
  return YRNewUserGuideManager::GetIsInUserGuideState() &&
         YRNewUserGuideManager::GetCurStep() < firstStepBesideTheStart;
}

}  // namespace

HubStartUp::HubStartUp(HubScene& scene, HubStates& states)
    : scene(scene), states(states), start(scene), guide(scene), news(scene) {}

void HubStartUp::Begin() {
  YRNewUserGuideManager::Prepare();
  const auto* session = FindLogic<YRServerLogic>();
  // Returns before the clock sync and ScheduleStart, so Begin itself loads nothing here. The key
  // given with the notice is the one OnNoticeClosed compares.
  if (session && session->isEntryLate)
    return YRUtils::OpenCommonTipsLogic(&scene, &scene, XMLManager::GetString(lateEntry), lateEntry);

  The<ServerClock>().SyncServerTime();
  if (const std::optional<int> step = YRUtils::CheckNeedNewUserGuide()) {
    // Step 5 still opens within this call; step 6 goes through the timer, and DelayStartUserGuide
    // then asks again which step is needed.
    if (*step <= lastStepShownAtOnce)
      ShowGuide(*step);
    else
      guide.After(0s, DelayStartUserGuide);
  } else {
    ZAVAppUtil::CreateAndSendUserDefinedEvent(YRDefine::Event::remind_bind_acc_event);
    if (ZAVPlatformUtil::GetDeviceType() != "android" && YRUtils::GetLoginIsAcc())
      news.After(0s, [this] { DelayOpenActivityLogic(); });
  }
  ScheduleStart();
}

void HubStartUp::OnNoticeClosed(std::string_view key) {
  if (key != lateEntry) return;
  EnterGame();
  // The heartbeat, which would find out, begins with the start.
  if (!YRUtils::CheckMainConnectionValid())
    YRUtils::ShowNetWorkDisconnected(YRUtils::Disconnection::NoNetwork);
}

void HubStartUp::EnterGame() {
  // The session listens to the reply again.
  if (auto* session = FindLogic<YRServerLogic>()) session->isEntryLate = false;
  scene.Ask(YRBridge::SendEnterGame_1003);
}

void HubStartUp::OnGameEntered() {
  The<ServerClock>().SyncServerTime();  // it has stopped with the connection, or never run
  // Taken before the delay of the start, so that taps are held during those 0.1 s too.
  states.HoldTaps();
  ScheduleStart();
}

// The guide.

void HubStartUp::ShowGuide(int step) {
  YRNewUserGuideManager::SetCurStep(step);
  YRNewUserGuideManager::StartGuide();
}

void HubStartUp::DelayStartUserGuide() {
  const std::optional<int> step = YRUtils::CheckNeedNewUserGuide();
  if (!step) return;
  YRUtils::BackToMainLogic();
  ShowGuide(*step);
}

/// The news of the day, as a web page.
void HubStartUp::DelayOpenActivityLogic() {
  if (YRUtils::CheckIsInReViewStatus()) return;
  YRUtils::BackToMainLogic();
  ZAVAppUtil::DispatchEventNow();
  YRUtils::Open({"UIActivity2", "UICustomerService"});
}

// The start.

void HubStartUp::ScheduleStart() {
  start.After(delayOfStart, [this] { StartReceivedMessage(); });
}

void HubStartUp::StartReceivedMessage() {
  // The guide calls this as well as the timer, so a start still pending is cancelled; otherwise
  // the state would be loaded twice.
  start.Stop();
  scene.BeginHeartbeatScheduler();
  if (!YRNewUserGuideManager::GetIsInUserGuideState()) DelayStartUserGuide();
  // Tested after DelayStartUserGuide, which may just have begun a guide. Load is not reached on
  // this way, so the taps must be released here.
  if (GuideComesFirst()) return states.LetTapsGo();  // it calls this again when it ends
  states.Load();
}
