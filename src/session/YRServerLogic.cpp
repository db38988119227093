/*
 * Sets up the logic that listens to the server for the whole run. Start creates it, has it
 * register its callbacks and hands it to the LogicManager. The messages from the Pushes table
 * share one path, ReceivedSocketMsg, which applies their effects first and calls the handler only
 * if the server did not refuse. Logins, battles, owed prizes and receipts are subscribed directly,
 * and their handlers see refusals as well. Connection events go to the part that handles logins
 * and reconnects.
 */
#include "session/YRServerLogic.h"

#include "common/Fields.h"
#include "common/Notices.h"
#include "data/cache/YRFriendsAndEnemiesCacheModel.h"
#include "data/cache/YRRoleCacheModel.h"
#include "define/Events.h"
#include "define/Logics.h"
#include "define/Values.h"
#include "engine/graphics/Pictures.h"
#include "framework/LogicManager.h"
#include "framework/ReplyWait.h"
#include "module/mainscene/MainScene.h"
#include "net/ZAVSocketTCP.h"
#include "platform/Events.h"
#include "platform/proxy/PluginManager.h"
#include "platform/texts/XMLManager.h"
#include "protocol/requests/BattleReports.h"
#include "protocol/requests/LevelRewards.h"
#include "protocol/requests/Pushes.h"
#include "protocol/requests/Session.h"
#include "protocol/YRNetFactory.h"
#include "session/Pushes.h"
#include "session/ServerClock.h"
#include "util/Fight.h"
#include "util/payment/OwedPrizes.h"
#include "util/payment/Payment.h"
#include "util/screens/Dialogs.h"
#include "util/server/Connections.h"
#include "util/server/Requests.h"
#include "util/things/PicturePaths.h"

namespace YRServerBridge {
namespace {

// Only the arrival counts here, so the handler takes nothing from the pack.
const Pushes friendsReplies{{1136,
                             [] { YRCacheManager::GetFriendsAndEnemiesCacheModel().SetHasQueryData(true); },
                             {.startupStep = true}}};

// Looks the scene up when the posted call runs, as it may have gone since the message came.
void ServerMsgReceivedCallback() {
  if (auto* scene = FindLogic<MainScene>()) scene->PostSocketLiner();
}

/// Once everybody has read the message, and also when somebody cannot.
void TakeStartupStep() { The<EventQueue>().Post(ServerMsgReceivedCallback); }

// The order matters: effects come before the check of the error code, because they are due for
// refused messages too.
void ReceivedSocketMsg(const Push& push, Event& event) {
  if (YRUtils::GetIsRestart()) return;
  // Before the spinner is looked at: a message that ends the last wait can then hide it as well.
  for (const int request : push.effects.ends) The<ReplyWait>().End(request);
  // A screen that waits for another reply keeps its spinner: without it a second tap would buy twice.
  if (push.effects.hidesSpinner && !The<ReplyWait>().IsWaiting()) YRUtils::HideLoadingAnimation();
  if (push.effects.startupStep) TakeStartupStep();
  const bool ok = YRNetFactory::CheckMsgCode(*event.pack);
  // The handler is empty for messages that only have effects.
  if (ok && push.handler) push.handler(event);
}

}  // namespace
}  // namespace YRServerBridge

void YRServerLogic::Start() {
  const auto logic = std::make_shared<YRServerLogic>();
  logic->SetLogicName(YRDefine::Logic::server);
  logic->RegisterCallback();
  LogicManager::AddLogic(logic);
}

void YRServerLogic::RegisterCallback() {
  The<Refusals>().show = YRNetFactory::SocketMsgErrorHandler;
  The<Refusals>().namesReason = YRNetFactory::NamesReason;
  // The payment becomes the dialog's answer instead of being made here, so a second one needs the
  // player's word while the first is unanswered.
  The<ReplyWait>().confirmPayment = [](ZAVLogicExtend& screen, std::function<void()> pay) {
    YRUtils::OpenConfirmBuyLogic(
        screen, {.text = XMLManager::GetString("payment_not_answered"), .answer = std::move(pay)});
  };
  The<ReplyWait>().tellPaymentLost = [] {
    constexpr double timeToRead = 4;
    YRUtils::ShowNotificationNormal(XMLManager::GetString("payment_answer_lost"), timeToRead);
  };
  The<Pictures>().title = YRUtils::GetNameInTitle;
  // The captured reference stays valid because the table is static and a map does not move its
  // entries. A list that registered after this loop would not be heard.
  for (const auto& [id, push] : YRServerBridge::Pushes::All())
    OnMessage(id, [&push](Event& event) { YRServerBridge::ReceivedSocketMsg(push, event); });

  // Not in a Pushes list, since a refused login matters too: its error code decides which screen
  // comes next.
  OnMessage(YRBridge::SendLogin_1000, &YRServerLogic::OnLoginAnswered);
  OnMessage(YRBridge::SendEnterGame_1003, &YRServerLogic::OnGameEntered);
  // A new day is told to the open logics just like a login.
  OnEvent(YRDefine::Event::newDay, [] { The<LiveLogics>().TellLogin(); });
  OnEvent(ZAVSocketTCP::EVENT_CONNECTED, &YRServerLogic::OnSocketConnected);
  OnEvent(ZAVSocketTCP::EVENT_CONNECT_FAILURE, &YRServerLogic::OnSocketConnectFail);
  // Two events with similar names: this one only stops the timer of the entry, the next one ends a
  // reconnect that still awaits its answer.
  OnEvent(ZAVSocketTCP::EVENT_CLOSE, &YRServerLogic::OnSocketClose);
  OnEvent(ZAVSocketTCP::EVENT_CLOSED, &YRServerLogic::OnSocketLost);
  OnEvent("net_connection_time_out", &YRServerLogic::NetConnectionTimeOut);
  OnEvent(YRDefine::ThirdSDKEvent::event_logout_finish, [] { YRUtils::RestartGame(); });

  OnMessage(YRBridge::SendDuel_1171, &YRServerLogic::OnDuel);
  OnMessage(YRBridge::SendPVEMessage_1172, &YRServerLogic::OnBattle);
  OnMessage(YRBridge::SendLevelAwardsQuery_1129, &YRServerLogic::OnLevelAwards);
  for (const int id : OwedPrizes::replies)
    OnMessage(id, [id](ZAVByteArray& reply) { The<OwedPrizes>().OnReply(id, reply); });
  // Lets the clock request a birth again.
  OnEvent(YRDefine::Event::prince_bear_info_change_event,
          [] { The<ServerClock>().OnPrinceBearInfoChangeHandler(); });
  OnEvent(YRDefine::Event::PrinceClassInfoChanged,
          [] { The<ServerClock>().OnPrinceCourseInfoChangeHandler(); });

  OnEvent(YRDefine::ThirdSDKEvent::event_appstore_iap, &YRServerLogic::OnReceiveAppstoreReceipt);
  OnEvent("event_appstore_forbidden_country", [] { YRUtils::ClearOrderInfo(); });
  // Has to hear refusals: the handler clears the payment flag in any case, and one error code
  // still finishes the purchase.
  OnMessage(YRBridge::Push::receiptChecked, &YRServerLogic::OnReceiptChecked);
}

// The tick is a static function on the schedule and does not end with this logic.
void YRServerLogic::OnDestroy() { The<ServerClock>().StopSyncServerTime(); }

// Replies that count wherever the player is.

void YRServerLogic::OnDuel(ZAVByteArray& pack) {
  // A refused duel leaves the result screens open; an accepted one clears them before its battle
  // is played.
  if (pack.GetErrCode() == 0)
    for (const char* screen : {"YRVSResultPreviewLogic", "YRFightWinLogic"})
      ZAVLogicUtil::CloseIfOpen(screen);
  OnBattle(pack);
}

void YRServerLogic::OnBattle(ZAVByteArray& pack) {
  YRUtils::HideLoadingAnimation();
  // The length is checked before the read below: an accepted reply without a full 8-byte battle id
  // counts as no battle and ends the fight state.
  const bool hasBattle = YRNetFactory::CheckMsgCode(pack) && pack.GetAvailable() >= sizeof(std::int64_t);
  if (!hasBattle) return YRUtils::SetFightState(false);
  // The battle is played from the open battlefield, or else from the notification logic.
  ZAVLogicExtend* battlefield = LogicManager::FindLogic("YRBattleFieldMultiplexLogic");
  YRUtils::PlayFight(*ReplyOf<std::int64_t>(pack),
                     battlefield ? battlefield : LogicManager::FindLogic(YRDefine::Logic::notification));
}

void YRServerLogic::OnLevelAwards(ZAVByteArray& pack) {
  // Before the check, so that a refusal does not hold up the start-up.
  YRServerBridge::TakeStartupStep();
  if (!YRNetFactory::CheckMsgCode(pack)) return;
  // The text lists levels with commas between them: "5,10,15" gives three.
  const Fields levels{pack.GetUtf8View(), ","};
  YRCacheManager::GetRoleInfoModel().UpdateReceivedLevelUpReward({levels.begin(), levels.end()});
}
