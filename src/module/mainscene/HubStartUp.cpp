#include "module/mainscene/HubStartUp.h"

#include "common/Platform.h"
#include "common/ScreenStack.h"
#include "data/cache/YRRoleCacheModel.h"
#include "define/Events.h"
#include "define/Features.h"
#include "define/Logics.h"
#include "engine/base/Log.h"
#include "framework/LogicManager.h"
#include "module/chat/ChatRoll.h"
#include "module/mainscene/HubScene.h"
#include "module/newuserguide/YRNewUserGuideManager.h"
#include "platform/device/ZAVPlatformUtil.h"
#include "platform/texts/XMLManager.h"
#include "protocol/requests/Activities.h"
#include "protocol/requests/Banquet.h"
#include "protocol/requests/Friends.h"
#include "protocol/requests/Kitchen.h"
#include "protocol/requests/LevelRewards.h"
#include "protocol/requests/Mail.h"
#include "protocol/requests/Mall.h"
#include "protocol/requests/Practice.h"
#include "protocol/requests/Princes.h"
#include "protocol/requests/Raid.h"
#include "protocol/requests/Session.h"
#include "protocol/requests/Treasures.h"
#include "session/Pushes.h"
#include "session/ServerClock.h"
#include "session/YRServerLogic.h"
#include "util/Connections.h"
#include "util/Dialogs.h"
#include "util/Guide.h"

namespace {

namespace Opened = YRDefine::FunctionsOpenedByLevel;

constexpr std::string_view lateEntry = "msg_1003_notreceived_intime";
constexpr auto delayOfStart = 0.1s;
constexpr int lastStepShownAtOnce = 5;
constexpr int firstStepBesideTheStart = 100;  // before it the guide keeps the start waiting

/// Only players of that level have a use for it.
struct StateToPush {
  int code;
  const NumberDefine* opensAt = nullptr;
};
constexpr StateToPush statesToPush[]{
    {3023},                      // cards
    {3008},                      // items
    {3015},                      // the story
    {3052},                      // tasks
    {3081},                      // recharges
    {3024},                      // the star catalogue
    {3071, &Opened::YR_Travel},  // travel
    {3046, &Opened::YR_GongWu},  // tribute
};

struct Query {
  void (*send)();
  const NumberDefine* opensAt = nullptr;
};
constexpr Query startUpQueries[]{
    {[] { YRBridge::SendQueryRaidProgress_1191(); }, &Opened::YR_Raid},
    {[] { YRBridge::SendMessage_1026(); }},
    {[] { YRBridge::QueryRobTreasureHandler(); }, &Opened::YR_Scramble},
    {[] { YRBridge::SendMessage_1225(); }, &Opened::YR_Practice},
    {[] { YRBridge::SendMessage_1164(); }},
    {[] { YRBridge::SendRebateQuery_1165(); }},
    {[] { YRBridge::SendQueryFriendsAndEnemiesMessage_1136(); }},
    {[] { YRBridge::SendMessage_1129(); }},
    {[] { YRBridge::SendMessage_1511(); }, &Opened::YR_Mansion},
    {[] { YRBridge::SendMessage_1283(); }},
    {[] { YRBridge::SendMessage_1651(); }, &Opened::YR_Marriage},
    {[] { YRBridge::SendMessage_1658(0); }, &Opened::YR_Marriage},
    {[] { YRBridge::SendMessage_1663(0); }, &Opened::YR_Marriage},
    {[] { YRBridge::SendMessage_1661(0); }, &Opened::YR_Marriage},
    {[] { YRBridge::SendMessage_1620(); }},
};

/// Those of the queries whose replies mean nothing to the session; the other replies stand in its own lists.
const YRServerBridge::Pushes startUpReplies{
    {1283, {.startupStep = true}}, {1511, {.startupStep = true}}, {1620, {.startupStep = true}}};

bool IsOpen(const NumberDefine* level) {
  return !level || YRCacheManager::GetRoleInfoModel().GetRoleLv() >= *level;
}

bool GuideComesFirst() {
  return YRNewUserGuideManager::GetIsInUserGuideState() &&
         YRNewUserGuideManager::GetCurStep() < firstStepBesideTheStart;
}

}  // namespace

HubStartUp::HubStartUp(HubScene& scene) : scene(scene), start(scene), guide(scene), news(scene), chat(scene) {
  scene.OnMessage(1006, [this] { OnReceiveServerMsg_1006(); });
}

// Entering.

void HubStartUp::Begin() {
  const auto* session = FindLogic<YRServerLogic>(YRDefine::Logic::server);
  if (session && session->msg_1003_notreceived_intime)
    return YRUtils::OpenCommonTipsLogic(&scene, &scene, XMLManager::GetString(lateEntry), lateEntry);

  The<ServerClock>().SyncServerTime();
  if (const std::optional<int> step = YRUtils::CheckNeedNewUserGuide()) {
    if (*step <= lastStepShownAtOnce)
      ShowGuide(*step);
    else
      guide.After(0s, [this] { DelayStartUserGuide(); });
  } else {
    ZAVAppUtil::CreateAndSendUserDefinedEvent(YRDefine::Event::remind_bind_acc_event);
    if (ZAVPlatformUtil::GetDeviceType() != "android" && YRUtils::GetLoginIsAcc())
      news.After(0s, [this] { DelayOpenActivityLogic(); });
  }
  ScheduleStart();
}

void HubStartUp::OnNoticeClosed(std::string_view key) {
  if (key == lateEntry) PostMsg_1003();
}

void HubStartUp::PostMsg_1003() {
  // The session listens to the reply again.
  if (auto* session = FindLogic<YRServerLogic>(YRDefine::Logic::server))
    session->msg_1003_notreceived_intime = false;
  scene.Ask(YRBridge::SendEnterGame_1003);
}

void HubStartUp::OnReceiveMessage_1003() {
  scene.ResetExtraBtnsPositionHandler();
  The<ServerClock>().SyncServerTime();  // it has stopped with the connection, or never run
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
  ZAVLogicUtil::OpenLogic("UIActivity2", "UICustomerService", &scene);
}

// The states.

void HubStartUp::ScheduleStart() {
  start.After(delayOfStart, [this] { StartReceivedMessage(); });
}

void HubStartUp::StartReceivedMessage() {
  start.Stop();
  scene.BeginHeartbeatScheduler();
  if (!YRNewUserGuideManager::GetIsInUserGuideState()) DelayStartUserGuide();
  if (GuideComesFirst()) return;  // it calls this again when it ends

  for (const StateToPush& state : statesToPush)
    if (IsOpen(state.opensAt)) pushCodes.push_back(state.code);
  scene.UpdateView_TopBtns();
  RequestServerData_Msg1006();
}

void HubStartUp::RequestServerData_Msg1006() {
  if (pushCodes.empty())
    QueryOtherStatusMsg();
  else
    YRBridge::SendStateQuery_1006(pushCodes.front());
}

void HubStartUp::OnReceiveServerMsg_1006() {
  if (pushCodes.empty()) return;
  pushCodes.pop_front();
  RequestServerData_Msg1006();
}

// The queries.

void HubStartUp::QueryOtherStatusMsg() {
  queries.emplace();
  for (const Query& query : startUpQueries)
    if (IsOpen(query.opensAt)) queries->push_back(query.send);
  PostSocketLiner();
}

void HubStartUp::PostSocketLiner() {
  if (!queries) return WriteLog("no query of the start-up is left");
  if (queries->empty()) return EndQueue();
  const Send send = queries->front();
  queries->pop_front();
  send();
}

void HubStartUp::EndQueue() {
  queries.reset();
  scene.UpdateView_TopBtns();
  scene.OnMarriageInfoUpdateEventHandler();
  chat.After(3s, DelayInitChatServer);
  scene.SendMessage_1597();
}

void HubStartUp::DelayInitChatServer() {
  auto* roll = FindLogic<ChatRoll>(YRDefine::Logic::chat_roll);
  if (roll && !YRUtils::CheckChatConnectionValid()) roll->InitChatServer();
}
