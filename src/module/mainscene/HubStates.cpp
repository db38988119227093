/*
 * Brings the client's state up to date in two runs, each sending one request at a time. Load fills
 * pushCodes, and a reply to SendStateQuery_1006 takes off the front code and asks for the next.
 * Once none is left, QueryOtherStatusMsg fills queries, which PostSocketLiner sends one by one
 * until EndQueue closes the run and sets the chat timer. GoOn moves a stalled run along, or sends
 * unanswered queries again after the end.
 */
#include "module/mainscene/HubStates.h"

#include <utility>

#include "data/cache/YRRoleCacheModel.h"
#include "define/Features.h"
#include "define/Logics.h"
#include "engine/base/Log.h"
#include "framework/LogicManager.h"
#include "framework/ReplyWait.h"
#include "framework/StateChanges.h"
#include "module/chat/ChatRoll.h"
#include "module/mainscene/HubScene.h"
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
#include "util/server/Connections.h"

namespace {

namespace Opened = YRDefine::FunctionsOpenedByLevel;

/// Only players of that level have a use for it.
struct StateToPush {
  int code;
  const NumberDefine* opensAt = nullptr;
};
// Asked for in this order. The level is tested once, in Load, so a level gained during the run
// adds no code to it.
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
  // The id looked up in ToldMessages to learn whether this query was answered.
  int answer;
  void (*send)();
  const NumberDefine* opensAt = nullptr;
};
// The order is that of sending. Taps stay held until the reply to SendRebateQuery_1165, so a query
// put before it lengthens the player's wait.
constexpr Query startUpQueries[]{
    {YRBridge::SendQueryRaidProgress_1191.id, [] { YRBridge::SendQueryRaidProgress_1191(); },
     &Opened::YR_Raid},
    {YRBridge::SendUnreadMailsQuery_1026.id, [] { YRBridge::SendUnreadMailsQuery_1026(); }},
    {YRBridge::QueryRobTreasureHandler.id, [] { YRBridge::QueryRobTreasureHandler(); }, &Opened::YR_Scramble},
    {YRBridge::SendPracticeQuery_1225.id, [] { YRBridge::SendPracticeQuery_1225(); }, &Opened::YR_Practice},
    {YRBridge::SendMallLimitsQuery_1164.id, [] { YRBridge::SendMallLimitsQuery_1164(); }},
    {YRBridge::SendRebateQuery_1165.id, [] { YRBridge::SendRebateQuery_1165(); }},
    {YRBridge::SendQueryFriendsAndEnemiesMessage_1136.id,
     [] { YRBridge::SendQueryFriendsAndEnemiesMessage_1136(); }},
    {YRBridge::SendLevelAwardsQuery_1129.id, [] { YRBridge::SendLevelAwardsQuery_1129(); }},
    {YRBridge::SendKitchenQuery_1511.id, [] { YRBridge::SendKitchenQuery_1511(); }, &Opened::YR_Mansion},
    {YRBridge::SendBanquetQuery_1283.id, [] { YRBridge::SendBanquetQuery_1283(); }},
    {YRBridge::SendBirth_1651.id, [] { YRBridge::SendBirth_1651(); }, &Opened::YR_Marriage},
    {YRBridge::SendLessonsQuery_1658.id, [] { YRBridge::SendLessonsQuery_1658(0); }, &Opened::YR_Marriage},
    {YRBridge::SendPrincesQuery_1663.id, [] { YRBridge::SendPrincesQuery_1663(0); }, &Opened::YR_Marriage},
    {YRBridge::SendAllAttiresQuery_1661.id, [] { YRBridge::SendAllAttiresQuery_1661(0); },
     &Opened::YR_Marriage},
    {YRBridge::SendActivitiesQuery_1620.id, [] { YRBridge::SendActivitiesQuery_1620(); }},
};

/// The queries whose replies only move the start-up on; the other replies stand in the session's lists.
const YRServerBridge::Pushes startUpReplies{
    {1283, {.startupStep = true}}, {1511, {.startupStep = true}}, {1620, {.startupStep = true}}};

// A null pointer means no condition. The bound is inclusive: with 20 as the opening level, a role
// at 20 passes and one at 19 does not.
bool IsOpen(const NumberDefine* level) {
  return !level || YRCacheManager::GetRoleInfoModel().GetRoleLv() >= *level;
}

}  // namespace

HubStates::HubStates(HubScene& scene) : scene(scene), chat(scene) {
  // Refused or not, the next one is asked for.
  scene.OnMessage(YRBridge::SendStateQuery_1006, [this](ZAVByteArray&) { OnStateAnswered(); });
}

void HubStates::HoldTaps() {
  holdsTaps = true;
  The<ReplyWait>().Begin(YRBridge::SendStateQuery_1006.id);
}

void HubStates::LetTapsGo() {
  // The exchange clears the flag, so a second call does nothing, and no wait is ended that was not
  // marked as held.
  if (std::exchange(holdsTaps, false)) The<ReplyWait>().End(YRBridge::SendStateQuery_1006.id);
}

void HubStates::Load() {
  pushCodes.clear();  // of a connection that was lost amid them
  // Until now the condition of rest was met outright; from here on it needs both runs ended and no
  // open query unanswered.
  hasBegun = true;
  // A queue left from before is dropped too, or a late reply of it would make PostSocketLiner send
  // queries amid the pushes.
  queries.reset();
  // A role below both opening levels gets the six codes without a condition, one past both gets
  // all eight.
  for (const StateToPush& state : statesToPush)
    if (IsOpen(state.opensAt)) pushCodes.push_back(state.code);
  AskForNextState();
}

void HubStates::AskForNextState() {
  if (pushCodes.empty()) return QueryOtherStatusMsg();
  // The wait is begun anew for each code; holdsTaps remembers between the replies that the hold is
  // still wanted.
  if (holdsTaps) HoldTaps();
  The<StateChanges>().ServerTells();
  // The code stays at the front until its answer comes. The sender holds a copy, so popping the
  // deque cannot change what it sends.
  Ask([code = pushCodes.front()] { YRBridge::SendStateQuery_1006(code); });
}

void HubStates::OnStateAnswered() {
  // A reply outside the run must neither pop an empty deque, which is undefined, nor start the
  // queries a second time.
  if (pushCodes.empty()) return;
  pushCodes.pop_front();
  AskForNextState();
}

// The queries.

void HubStates::QueryOtherStatusMsg() {
  constexpr const auto& prices = YRBridge::SendRebateQuery_1165;  // the last that she needs for a tap
  // The hold passes from the state reply to the reply about prices. The flag is down from here on,
  // so LetTapsGo no longer ends this wait.
  if (std::exchange(holdsTaps, false)) The<ReplyWait>().Begin(prices.id);
  queries.emplace();
  for (const Query& query : startUpQueries)
    if (IsOpen(query.opensAt)) queries->push_back(query.send);
  PostSocketLiner();
}

void HubStates::PostSocketLiner() {
  // No deque means no run; an empty one means a run whose queries are all sent. Three queries thus
  // take four calls: three send, the fourth ends the run, and a fifth would only log.
  if (!queries) return WriteLog("no query of the start-up is left");
  if (queries->empty()) return EndQueue();
  The<StateChanges>().ServerTells();
  const Send send = queries->front();
  // Taken off before the send, so that a reply leading back here cannot send the same query twice.
  queries->pop_front();
  Ask(send);
}

/// As the scene's, so that it is known whether the answer may still come.
void HubStates::Ask(const std::function<void()>& send) {
  The<ReplyWait>().Send({.asker = Asker(scene, 0)}, send);
}

/// An answer has got lost, or something was refused.
void HubStates::GoOn() {
  holdsTaps = false;  // she has waited long enough
  // The code at the front is given up as if it had been answered, so one lost reply cannot block
  // those behind it.
  if (!pushCodes.empty()) return OnStateAnswered();
  if (queries) return PostSocketLiner();
  // After both runs the missing answers are asked for all together, not one after the other.
  for (const Send send : Unanswered()) Ask(send);
}

// Reads the level at the time of the call, so a query that has opened since the run began is
// included.
std::deque<HubStates::Send> HubStates::Unanswered() {
  std::deque<Send> sends;
  for (const Query& query : startUpQueries)
    if (IsOpen(query.opensAt) && !The<ToldMessages>().contains(query.answer)) sends.push_back(query.send);
  return sends;
}

void HubStates::EndQueue() {
  // Reset first, so that IsAtEnd already holds when ServerHasTold is called.
  queries.reset();
  The<StateChanges>().ServerHasTold();
  chat.After(3s, DelayInitChatServer);
  scene.SendOnlineAwardQuery_1597();
}

void HubStates::DelayInitChatServer() {
  auto* roll = FindLogic<ChatRoll>();
  // The chat may have outlived the loss of the main connection; then it is left as it is.
  if (roll && !YRUtils::CheckChatConnectionValid()) roll->InitChatServer();
}
