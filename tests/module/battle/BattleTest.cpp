#include "data/cache/YRFightCacheModel.h"
#include "define/Events.h"
#include "module/raid/Views.h"
#include "tests/PalaceTest.h"
#include "util/Fight.h"
#include "util/Screen.h"
#include "util/server/Requests.h"

namespace {

/// The feature that has begun the battle: it waits for its end.
struct Caller final : ZAVUILogicExtend {
  int resumed = 0;
  void RegisterCallback() override {
    OnEvent(YRDefine::Event::BattleAniShowFinished, [this] { ++resumed; });
  }
};

struct BattleTest : PalaceTest {
  std::shared_ptr<Caller> caller;

  void PlayFight(std::int64_t id) {
    if (!caller) {
      Enter();
      caller = OpenFake<Caller>("Caller");
    }
    YRUtils::SetFightState(true);
    YRUtils::PlayFight(id, caller.get());
  }
  /// Closes the result, where there is one.
  void ExpectThatTheCallerGoesOn() {
    EXPECT_FALSE(IsOpen("YRFightLogic"));
    for (int i = 0; i < 50 && caller->resumed == 0; ++i) {
      if (player.Find("btn_close_fight")) Tap("btn_close_fight");
      Run(200ms);
    }
    EXPECT_EQ(caller->resumed, 1);
    EXPECT_FALSE(YRUtils::GetFightState());
  }
  static Bytes Card(int place) {
    return {I64(1), I32(0), U8(place), I32(3002), I32(100), I16(0),   I16(0),
            U8(0),  U8(0),  I32(100),  Text(""),  Text(""), Text(""), Text("")};
  }
  static Bytes Side(std::string_view name, const std::vector<Bytes>& cards) {
    return {I32(0),   U8(1),  Text(name), I32(7),   U8(0), Text(""), U8(0),  Text(""),   Text(""),    I32(50),
            Text(""), I32(0), U8(0),      Text(""), U8(0), Text(""), I32(0), I32(1'000), List8(cards)};
  }
};

TEST_F(BattleTest, IsShownFromTheFirstFrameToTheResult) {
  PlayFight(4);
  Run(1500ms);
  EXPECT_TRUE(Sees("Lan Yue") && Sees("Lord Bai") && Sees("Cards: 4") && Sees("Cards: 5"));
  Picture("battle-1-intro");
  Run(4s);
  EXPECT_TRUE(Sees("1/5") && Sees("1/6") && Sees("401"));
  Picture("battle-2-leaders");
  for (int i = 0; i < 120 && IsOpen("YRFightLogic"); ++i) Run(1s);
  ExpectThatTheCallerGoesOn();
}

TEST_F(BattleTest, CanBeSkippedAtAnyMoment) {
  for (const auto moment : {20ms, 300ms, 900ms, 1600ms, 3700ms, 5500ms, 8000ms, 12'000ms}) {
    SCOPED_TRACE(moment.count());
    PlayFight(4);
    Run(moment);
    Tap("btn_pass");
    Run(200ms);
    ExpectThatTheCallerGoesOn();
    caller->resumed = 0;
  }
}

TEST_F(BattleTest, ShowsItsResultToWhoSkipsItBeforeTheReportHasCome) {
  server.TakeOrder("pushes late");
  PlayFight(1);
  Run(100ms);
  Tap("btn_pass");
  Run(500ms);
  EXPECT_TRUE(IsOpen(YRDefine::Logic::YRFightWinLogic));
  ExpectThatTheCallerGoesOn();

  caller->resumed = 0;
  server.Answer(1173);  // and no report
  PlayFight(2);
  Run(100ms);
  Tap("btn_pass");
  Run(1s);
  EXPECT_TRUE(IsOpen("YRFightLogic"));
  Tap("btn_pass");
  Run(100ms);
  ExpectThatTheCallerGoesOn();
}

TEST_F(BattleTest, ARefusedReportIsAskedForUntilItIsThere) {
  server.Refuse(1173, 102);
  PlayFight(1);
  Run(2s);
  Picture("battle-0-waiting");
  Tap("btn_pass");
  Run(20s);
  server.TakeOrder("allow 1173");
  Run(17s);
  EXPECT_TRUE(IsOpen(YRDefine::Logic::YRFightWinLogic)) << "she has skipped the fight, not its end";
}

TEST_F(BattleTest, IsShownOnceWhenItsReplyComesTwice) {
  PlayFight(4);
  PlayFight(4);
  Run(300ms);
  Tap("btn_pass");
  Run(100ms);
  ExpectThatTheCallerGoesOn();
}

/// Level-ups wait for the end of a battle, and the story for that of the last one.
TEST_F(BattleTest, WhatBringsNoBattleEndsTheStateOfFighting) {
  const auto ask = [this] {
    Open(YRDefine::UIView::raid_watch).Ask(YRBridge::SendRaidBattle_1192, std::int16_t{1002});
    EXPECT_TRUE(YRUtils::GetFightState());
  };
  server.Answer(1192, U8(1));
  ask();
  Run(200ms);
  EXPECT_FALSE(YRUtils::GetFightState()) << "the reply was cut short";

  server.Ignore(1192);
  ask();
  YRUtils::BackToMainLogic();
  Run(200ms);
  server.Push(1192, I64(4));
  Run(200ms);
  EXPECT_FALSE(YRUtils::GetFightState() || IsOpen("YRFightLogic")) << "its screen had closed before";

  ask();
  Run(35s);
  EXPECT_FALSE(YRUtils::GetFightState()) << "there was no reply";
}

TEST_F(BattleTest, WithoutAReportThereIsNoResult) {
  PlayFight(1);  // whose report shall not be taken for the next one's
  Run(200ms);
  Tap("btn_pass");
  Run(100ms);
  ExpectThatTheCallerGoesOn();

  caller->resumed = 0;
  server.Refuse(1173, 101);
  PlayFight(2);
  Run(100ms);
  EXPECT_EQ(caller->resumed, 1);
  EXPECT_FALSE(IsOpen("YRFightLogic") || IsOpen(YRDefine::Logic::YRFightWinLogic) ||
               YRUtils::GetFightState());

  Open(YRDefine::UIView::fight);
  EXPECT_EQ(caller->resumed, 2) << "nobody has said which battle";
}

TEST_F(BattleTest, AReportThatLacksACardEndsWithANotice) {
  server.Ignore(1173);
  PlayFight(1);
  server.Push(3025, I16('M'), U8(1), Side("Lan Yue", {Card(1)}), Side("Lady Wen", {Card(1), Card(3)}),
              Text(""));
  Run(800ms);
  EXPECT_TRUE(Sees("torn on its way"));
  ExpectThatTheCallerGoesOn();
}

TEST_F(BattleTest, ALostConnectionEndsTheStateOfFighting) {
  PlayFight(1);
  Run(2s);
  server.game.Cut();
  Run(1s);
  EXPECT_TRUE(IsOpen("YRFightLogic")) << "a playback needs no server";
  Run(60s);
  EXPECT_FALSE(IsOpen("YRFightLogic") || YRUtils::GetFightState()) << "the player has to log in again";
}

TEST_F(BattleTest, ASecondReportBeginsAnew) {
  PlayFight(1);
  Run(6s);
  EXPECT_TRUE(Sees("1/5"));
  server.Push(3025, I16('A'), U8(1), Side("Lan Yue", {Card(1)}), Side("Lady Hua", {Card(1)}), Text(""));
  Run(1500ms);
  EXPECT_FALSE(Sees("1/5") || Sees("Lady Wen"));
  EXPECT_TRUE(Sees("Lady Hua"));
}

}  // namespace
