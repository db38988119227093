/*
 * Checks what becomes of questions, deeds and purchases when the phone sleeps and its connection
 * is gone on waking. Asking writes down the replies, refusals and messages it hears, which the
 * tests compare with what the server counted. The fixture installs the foreground hook, without
 * which waking would not reach the game.
 */
#include "engine/window/ApplicationHooks.h"
#include "framework/steps/Background.h"
#include "protocol/requests/Friends.h"
#include "tests/PalaceTest.h"
#include "util/Fight.h"
#include "util/server/Requests.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

/// What any screen does: it asks something, and it does something.
struct Asking final : ZAVUILogicExtend {
  std::vector<std::string> heard;
  void RegisterCallback() override {
    OnReply(YRBridge::SendSignatureQuery_1076, [this] { heard.emplace_back("signature"); });
    OnReply(YRBridge::SendRaidBattle_1192, [] {}, [this] { heard.emplace_back("no battle"); });
    // Hears the same 1192 as the reply handlers above, so one refusal leaves two entries.
    OnMessage(YRBridge::SendRaidBattle_1192, [this](ZAVByteArray&) { heard.emplace_back("told like all"); });
  }
  void AskForSignature() { Ask(YRBridge::SendSignatureQuery_1076, "Lady Wen"); }
};

/// A phone sleeps, and its connection does not outlive that.
struct WakingTest : PalaceTest {
  WakingTest() {
    The<ApplicationHooks>().applicationWillEnterForeground = YRUtils::applicationWillEnterForeground;
  }

  void Sleep(std::chrono::milliseconds time) {
    // The cut comes first, so the client returns to a dead connection.
    server.game.Cut();
    SpendInBackground(time.count(), loop);
  }
};

TEST_F(WakingTest, WhatAScreenAsksBeforeTheNewLoginIsAnswered) {
  Enter();
  const auto screen = OpenFake<Asking>("Asking");
  // The 10 s end during the sleep of 60 s, so the question comes up before the new login. It is
  // held back and sent once, within the next second.
  screen->After(10s, &Asking::AskForSignature);  // as a countdown does at its end
  Sleep(60s);
  EXPECT_EQ(server.Count(1076), 0);
  Run(1s);
  EXPECT_THAT(screen->heard, ElementsAre("signature"));
  EXPECT_EQ(server.Count(1076), 1);
}

/// A question is asked again; a deed is not done twice, and counts as refused.
TEST_F(WakingTest, AnAnswerThatGotLostKeepsNoScreenWaiting) {
  Enter();
  const auto screen = OpenFake<Asking>("Asking");
  for (const int id : {1076, 1192}) server.Ignore(id);
  screen->AskForSignature();
  screen->Ask(YRBridge::SendRaidBattle_1192, 1);
  Run(200ms);
  EXPECT_TRUE(YRUtils::GetFightState());
  // Lifted before the sleep, so that what is asked again gets its answer. 1192 is not sent again:
  // its count stays 1.
  for (const char* order : {"allow 1076", "allow 1192"}) server.TakeOrder(order);
  Sleep(5s);
  EXPECT_THAT(screen->heard, IsEmpty());
  Run(1s);
  EXPECT_THAT(screen->heard, testing::UnorderedElementsAre("signature", "no battle", "told like all"));
  EXPECT_EQ(server.Count(1192), 1);
  EXPECT_FALSE(YRUtils::GetFightState());
}

TEST_F(WakingTest, NothingCanBeBoughtBeforeThePricesAreKnown) {
  Open(YRDefine::UIView::mall);
  Sleep(5s);
  EXPECT_THROW(Tap("btn_buy"), CannotDo);
  Run(4s);
  Tap("btn_return");
  Run(200ms);

  Open(YRDefine::UIView::mall);
  // Without an answer to 1165 the button stays unusable even after the new login, until the wait
  // ends with a notice.
  server.Ignore(1165);
  Sleep(5s);
  Run(4s);
  EXPECT_THROW(Tap("btn_buy"), CannotDo);
  Run(30s);
  EXPECT_TRUE(Sees("No answer from the palace"));
}

}  // namespace
