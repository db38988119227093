/*
 * Checks the princes' hunt: the camp, the map, the fights, the paid sweep, the rank and the
 * exchange. Many tests prepare the server's answers themselves, 1667 for the record and 1668 for a
 * fight, so that a window meets exactly the state in question. HuntRulesTest goes round the
 * windows and sends its requests straight to the practice server, whose rules then decide on
 * honour, meals and payment. A record holds the best stage, the present one, the hunts used and
 * whether a hunt is under way.
 */
#include "common/ServerTime.h"
#include "engine/nodes/CZAVBtn.h"
#include "engine/nodes/CZAVProgressBar.h"
#include "module/hunt/HuntFight.h"
#include "module/hunt/PrinceHunt.h"
#include "module/hunt/Views.h"
#include "practice/Goods.h"
#include "protocol/requests/Hunt.h"
#include "tests/module/princes/PrinceTest.h"

namespace {

struct HuntTest : PrinceTest {
  /// The answers of the server until the next one: how far he has come.
  void OpenCamp(int best, int now, int used, int state) {
    Enter();
    // The record is kept in a shared object that outlives the window. Without the reset the camp
    // could still find the one from the round before.
    The<PrinceHuntUnderWay>().record.reset();
    server.Answer(1667, I16(best), I16(now), I32(used), U8(state));
    Open(YRDefine::UIView::UIPrinceHuntMain);
    Run(300ms);
  }
  // An empty award means a lost fight. After a win the stage already counts the beast, after a
  // loss it does not, so Fight("D_6159_12", 3) and Fight("", 2) both tap monster_3. The map has to
  // be open.
  void Fight(std::string_view award, int now) {
    server.Answer(1668, I16(3), I16(now), I32(300), Text(award), I32(1), U8(award.empty() ? 0 : 1));
    TapAndWait("monster_" + std::to_string(now + (award.empty() ? 1 : 0)), 100ms);
  }
};

TEST_F(HuntTest, EachStateOfTheHuntLeadsOnOrSaysWhyNot) {
  struct Case {
    int best, now, used, state;
    std::string_view status, leadsTo;
  };
  constexpr std::string_view map = "YRPrinceHuntMap", sweep = "YRPrinceHuntFightAll", nowhere = "";
  const int last = PrinceHunt::GetLastStage();
  // A best stage above the present one leads to the sweep, as with 9 and 4; with 9 and 9 there is
  // nothing to sweep and the map opens. State 0 with a hunt used ends the day, while state 1 goes
  // on even if none is counted as used, as in the last case.
  for (const auto& [best, now, used, state, status, leadsTo] : {
           Case{0, 0, 0, 0, "Ready to go", map},
           Case{9, 4, 1, 1, "Out hunting", sweep},
           Case{9, 9, 1, 1, "Out hunting", map},
           Case{9, 4, 1, 0, "Back home", nowhere},
           Case{9, 0, 0, 0, "Ready to go", sweep},
           Case{last, last, 1, 1, "Every beast", nowhere},
           Case{9, 4, 0, 1, "Out hunting", sweep},
       }) {
    SCOPED_TRACE(fmt::format("{} {} {} {}", best, now, used, state));
    OpenCamp(best, now, used, state);
    EXPECT_TRUE(Label("lbl_status").starts_with(status)) << Label("lbl_status");
    TapAndWait("btn_begin");
    EXPECT_EQ(IsOpen(map), leadsTo == map);
    EXPECT_EQ(IsOpen(sweep), leadsTo == sweep);
    YRUtils::BackToMainLogic();
    Run(500ms);
  }
}

TEST_F(HuntTest, OnlyANewHuntNeedsAMeal) {
  // A hunt costs a meal of 50, so 49 is one too few to begin. The second half shows that a hunt
  // under way does not ask for it.
  jun.fullness = 49;
  OpenCamp(0, 0, 0, 0);
  TapAndWait("btn_begin");
  EXPECT_TRUE(Sees("No hunting on an empty stomach"));
  YRUtils::BackToMainLogic();
  Run(3s);
  OpenCamp(9, 9, 1, 1);
  TapAndWait("btn_begin");
  EXPECT_TRUE(IsOpen("YRPrinceHuntMap"));
}

TEST_F(HuntTest, ANewDayBringsANewHunt) {
  const auto beginDay = [this] {
    // The new record has to be in place before 3022 is pushed, because the push makes the client
    // ask for it.
    server.Answer(1667, I16(9), I16(0), I32(0), U8(0));
    server.PushState(3022);
    Run(300ms);
  };
  OpenCamp(9, 4, 1, 0);
  EXPECT_TRUE(Sees("Back home"));
  beginDay();
  EXPECT_TRUE(Sees("Ready to go"));

  // Here the map lies over the camp, so closing it brings the camp with the new record back into
  // sight.
  PrinceHunt::SetRecord({9, 4, 1, 0});
  Open(YRDefine::UIView::UIPrinceHuntMap);
  beginDay();
  EXPECT_FALSE(IsOpen("YRPrinceHuntMap")) << "its beast belongs to yesterday's hunt";
  EXPECT_TRUE(Sees("Ready to go"));
}

/// As the practice palace lets them end.
struct HuntRulesTest : HuntTest {
  int Honour() {
    int honour = 0;
    // Counted on the server's side, so the result does not depend on what the client's bag has
    // heard of.
    server.Do([&](Practice::Reply& reply) { honour = Practice::HeldItems(reply, PrinceHunt::honour); });
    return honour;
  }
  // The server chooses the stage itself. In these tests skills of 1000 win the fight and skills of
  // 0 lose it.
  void FightNext() {
    YRBridge::SendHuntFight_1668(jun.id);
    Run(100ms);
  }
  static void SetDate(std::string_view date) { The<Clock>().SetDate(YRUtils::GetTimeByDate(date)); }
};

TEST_F(HuntRulesTest, AHuntGoesOnPastMidnight) {
  // Five minutes before midnight, so that the third fight falls on the next day while the hunt
  // still runs.
  SetDate("2030-03-04 23:55:00");
  Enter();
  jun.skills.fill(1000);
  FightNext();
  FightNext();
  SetDate("2030-03-05 00:01:00");
  FightNext();
  // Stages 1 to 3 bring 11, 12 and 13, together 36. Had midnight started the hunt over, the third
  // fight would have brought 11 again.
  EXPECT_EQ(Honour(), 11 + 12 + 13);
  EXPECT_EQ(jun.fullness, 10) << "one meal for one hunt";
  // Without skills the next fight is lost. It still belongs to the old hunt and costs no meal; the
  // one after it begins a new hunt and takes 50 - 50 = 0.
  jun.skills.fill(0);
  jun.fullness = 50;
  FightNext();
  EXPECT_EQ(jun.fullness, 50);
  FightNext();
  EXPECT_EQ(jun.fullness, 0) << "the new day has its own";
}

TEST_F(HuntRulesTest, AHungryPrinceRunsNowhereAndPaysNothing) {
  Enter();
  jun.skills.fill(1000);
  FightNext();
  jun.skills.fill(0);
  jun.level = 1;
  FightNext();
  SetDate("2030-03-07 12:00:00");
  // With 49 the meal is missing and the 2000 yuanbao stay untouched. With 50 the sweep of one
  // stage takes place and costs 1.
  for (const auto& [fullness, yuanbao] : {std::pair{49, 2000}, std::pair{50, 2000 - 1}}) {
    jun.fullness = fullness;
    YRBridge::SendPaidHuntSweep_1669(jun.id, std::int16_t{1});
    Run(100ms);
    EXPECT_EQ(server.world.Get<Practice::Player>().yuanbao, yuanbao);
  }
}

TEST_F(HuntTest, AfterAFightTheWayGoesOn) {
  OpenCamp(2, 2, 1, 1);
  TapAndWait("btn_begin");
  Fight("D_6159_12", 3);
  EXPECT_TRUE(IsOpen("YRPrinceHuntFightScene"));
  EXPECT_FALSE(IsOpen("YRPrinceHuntMap"));
  // The window of the win comes between 2.1 and 2.8 seconds after the tap, counting the 100 ms
  // that Fight has waited.
  Run(2s);
  EXPECT_FALSE(IsOpen("YRPrinceHuntFightWinTips"));
  Run(700ms);
  EXPECT_TRUE(IsOpen("YRPrinceHuntFightWinTips"));
  TapAndWait("btn_go_on");
  EXPECT_FALSE(IsOpen("YRPrinceHuntFightScene"));
  EXPECT_EQ(Label("lbl_kills"), "3");
}

TEST_F(HuntTest, ALostFightLeadsBackToTheCamp) {
  OpenCamp(2, 2, 1, 1);
  TapAndWait("btn_begin");
  Fight("", 2);
  Run(3s);
  ASSERT_TRUE(IsOpen("YRPrinceHuntFightFailTips"));
  TapAndWait("btn_go_on");
  EXPECT_FALSE(IsOpen("YRPrinceHuntMap")) << "where the beast would refuse to fight";
  EXPECT_TRUE(Label("lbl_status").starts_with("Back home"));
}

TEST_F(HuntTest, ASkippedFightEndsOnce) {
  OpenCamp(2, 2, 1, 1);
  TapAndWait("btn_begin");
  Fight("D_6159_12", 3);
  Run(2s);  // the beast is fading
  // The skip falls into an ending that is already running. Both could open the window of the win,
  // and since IsOpen cannot tell one from two, the open windows are counted by name.
  TapAndWait("btn_pass", 1s);
  int tips = 0;
  for (std::size_t i = 0; i < LogicManager::GetLogicsCount(); ++i)
    tips += LogicManager::GetLogicByIndex(i)->GetLogicName() == "YRPrinceHuntFightWinTips";
  EXPECT_EQ(tips, 1);
}

TEST_F(HuntTest, BeyondTheLastStageTheMapIsEmptyAndHasAWayOut) {
  Enter();
  PrinceHunt::SetRecord({100, 100, 1, 1});
  Open(YRDefine::UIView::UIPrinceHuntMap);
  // No beast is left to stand here, but btn_return must still lead to the camp.
  EXPECT_FALSE(player.Find("monster_1"));
  TapAndWait("btn_return");
  EXPECT_TRUE(IsOpen("YRPrinceHuntMain"));
}

TEST(HuntFightTest, TheWinnerLosesWhatTheLoserWasWorth) {
  HuntFight fight{.strength = 300, .award = "A_1", .monster = {.type = 0, .attack = 9, .defense = 200}};
  const auto left = [&](int loser) {
    const auto [prince, monster] = fight.GetLeft(loser);
    return std::pair(prince, monster);
  };
  // The numbers are percentages. The monster has lost 30% of 200, which is 60, and 60 is 20% of
  // the prince's 300, so he keeps 80.
  EXPECT_EQ(left(70), std::pair(80, 70));
  // Here the monster has lost its whole 200, two thirds of 300, which leaves the prince 33.
  EXPECT_EQ(left(0), std::pair(33, 0));
  fight.strength = 100;
  fight.award = "";
  // The empty award makes the prince the loser: 60% of his 100 is 60, which is 30% of the
  // monster's 200, so 70 are left to it.
  EXPECT_EQ(left(40), std::pair(40, 70));
  fight.strength = 900;
  // 900 against 200 would take 450% from the winner; the result stops at 0 instead of falling
  // below it.
  EXPECT_EQ(left(0), std::pair(0, 0)) << "a loser who was worth more";
  fight.monster.defense = 0;
  EXPECT_EQ(left(0), std::pair(0, 0)) << "no strength to divide by";
}

TEST_F(HuntTest, ASweepAsksForTheStagesUpToTheBest) {
  OpenCamp(12, 5, 1, 1);
  TapAndWait("btn_begin");
  // From stage 5 to the best, 12, it is 12 - 5 = 7 stages at 1 each. The same 7 goes out below as
  // the number of stages.
  EXPECT_EQ(Label("lbl_cost"), "7");
  server.Answer(1669, I16(12), I16(12), Text("D_6159_90,C_1001_1_1"), I32(1), U8(1));
  TapAndWait("btn_sweep");
  EXPECT_EQ(Sent(1669), (Bytes{I64(501), I16(7)}));
  EXPECT_FALSE(IsOpen("YRPrinceHuntFightAll"));
  EXPECT_TRUE(IsOpen("YRPrinceHuntFightAllResult"));
  Picture("hunt-sweep");
}

TEST_F(HuntTest, ALoneParentWearsTheRightBadge) {
  Open(YRDefine::UIView::UIPrinceHuntRank);
  server.Answer(1671, Text("Swallow"), U8(0), I16(12), I32(90), I32(70), I32(80), I32(60), I16(4), U8(1),
                I32(7), U8(0), Text("Lady Wen"), Text("s_2001"), U8(2), I16(30), U8(1), I32(900), I32(800));
  TapAndWait("btn_look");
  EXPECT_TRUE(Sees("Swallow's parents"));
  // The numbers arrive as 900 and 800 and are shown with the smaller one first.
  EXPECT_TRUE(Sees("800-900"));
  EXPECT_FALSE(player.Find("node_mother"));
  Picture("hunt-parent");
}

TEST_F(HuntTest, AnOfferThatIsUsedUpIsClosed) {
  Enter();
  server.world.Get<Practice::Items>().all.push_back({90, 6159, 500});
  server.Do([](Practice::Reply& reply) { Practice::Given(reply, "D_6159_1"); });
  server.Answer(1233, U8(2), I16(7001), I16(10), I16(7002), I16(9));
  Open(YRDefine::UIView::UIPrinceExchange);
  Run(300ms);
  EXPECT_FALSE(Find<CZAVBtn>("btn_exchange", 1).GetIsEnabled());
  // The other button of this name must still take a tap.
  TapAndWait("btn_exchange");
}

}  // namespace
