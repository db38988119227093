/*
 * Checks the sweep, in which the gates of a chapter are beaten by the clock instead of by fights.
 * Opening the window sends 1194 to begin, 1195 asks for each gate when its time is up, and 1196
 * finishes the rest for a price. The tests move time with Run and SleepWithoutConnection and count
 * the 1195 requests, since a gate must appear once even if its answer is late, lost, refused or
 * doubled.
 */
#include "common/ServerTime.h"
#include "module/raid/SweepTexts.h"
#include "module/raid/Views.h"
#include "protocol/requests/Raid.h"
#include "tests/PalaceTest.h"
#include "util/Screen.h"

namespace {

struct RaidSweepTest : PalaceTest {
  /// Over the five gates of the first chapter, which the player has reset.
  void OpenSweep() {
    Enter();
    // The reset has to be answered before the window opens, because a cleared chapter offers
    // nothing to sweep.
    YRBridge::SendResetRaid_1193(std::int16_t{1001});
    Run(100ms);
    Open(YRDefine::UIView::raid_fast);
  }
  // The question may be given by its beginning, such as "Finish at once for ", where the price
  // does not matter.
  void Confirm(std::string_view button, std::string_view question) {
    Tap(button);
    Run(300ms);
    EXPECT_TRUE(Sees(question));
    Tap("btn_ok");
    Run(300ms);
  }
  // An answer to 1195, to be pushed late or twice: gate 100'101 gives 0, 100'102, 100'101 and the
  // award.
  static Bytes Swept(int gate) { return {I32(0), I32(gate + 1), I32(gate), Text("A_300,B_40")}; }
};

TEST_F(RaidSweepTest, AGateIsAskedForWhenItsTimeHasComeAndPays) {
  OpenSweep();
  // 150 s for five gates make 30 s each. So nothing is asked for at 25 s, the first gate has been
  // at 33 s, and all five have been at 163 s.
  EXPECT_TRUE(Sees("00:02:30"));
  Run(25s);
  EXPECT_EQ(server.Count(1195), 0);
  Run(8s);
  EXPECT_EQ(Sent(1195), (Bytes{I16(1001), I32(100'101)}));
  EXPECT_TRUE(Sees("You beat Kitchen Yard") && Sees("300 silver, 40 experience"));
  // The player began with 350'000 silver, and the gate paid 300.
  EXPECT_EQ(YRCacheManager::GetRoleInfoModel().GetYinliangNum(), 350'300);
  EXPECT_TRUE(Sees("350300")) << "the chapters below show what has come in";
  Run(130s);
  EXPECT_EQ(server.Count(1195), 5);
  EXPECT_TRUE(Sees("The Attic") && Sees("00:00:00"));
  EXPECT_FALSE(Find<CZAVBtn>("btn_stop").IsEnabled() || Find<CZAVBtn>("btn_cancel").IsEnabled());
  Picture("raid-sweep");
  Tap("btn_close_2");
  Run(200ms);
  EXPECT_FALSE(IsOpen(YRDefine::Logic::raid_fast));
}

TEST_F(RaidSweepTest, WithoutAnAnswerAGateIsAskedForAgainAndCountsOnce) {
  // The first number is the moment at which the next gate falls due, in seconds of server time. 0
  // is long past, so the first gate is asked for at once. The answer must be set before OpenSweep,
  // which sends 1194.
  server.Answer(1194, I32(0), I32(100'101), I32(100'102));
  server.Ignore(1195);
  OpenSweep();
  Run(2s);
  EXPECT_EQ(server.Count(1195), 1);
  Run(15s);
  EXPECT_EQ(server.Count(1195), 2);
  EXPECT_EQ(Sent(1195), (Bytes{I16(1001), I32(100'101)}));
  server.Push(1195, Swept(100'101));
  // Both requests get their answer in the end, but the second one must not add a row.
  server.Push(1195, Swept(100'101));
  Run(100ms);
  EXPECT_EQ(FindLogic<ZAVDataListLogicExtend>(YRDefine::Logic::raid_fast_list)->GetRowsCount(), 1);
}

TEST_F(RaidSweepTest, ARefusedGateIsAskedForAgain) {
  server.Answer(1194, I32(0), I32(100'101), I32(100'102));
  server.Refuse(1195, 101);
  OpenSweep();
  Run(2s);
  EXPECT_EQ(server.Count(1195), 1);
  Run(45s);
  // Four requests in 47 s: the tries have pauses between them, and they stay with the first gate
  // because it has not been won yet.
  EXPECT_EQ(server.Count(1195), 4);
  EXPECT_EQ(Sent(1195), (Bytes{I16(1001), I32(100'101)}));
}

TEST_F(RaidSweepTest, AfterASleepItGoesOnWithWhatIsLeft) {
  OpenSweep();
  server.losesAnswers = true;
  Run(32s);
  server.losesAnswers = false;
  SleepWithoutConnection();
  EXPECT_TRUE(Sees("You beat Kitchen Yard"));
  Run(130s);
  // Five requests for five gates, so the one whose answer was lost is not sent again; its result
  // is caught up with after the sleep.
  EXPECT_EQ(server.Count(1195), 5);
  EXPECT_TRUE(Sees("The Attic") && Sees("00:00:00"));
}

TEST_F(RaidSweepTest, AGateMayFallDueInASleep) {
  OpenSweep();
  // Two gates of 30 s each run out during this sleep. They must be neither skipped nor asked for
  // twice.
  SleepWithoutConnection(60s);
  Run(150s);
  EXPECT_EQ(server.Count(1195), 5);
  EXPECT_TRUE(Sees("The Attic") && Sees("00:00:00"));
}

TEST_F(RaidSweepTest, WithoutStrengthItIsOverAndOffersAMeal) {
  // Unlike 101 in the test above, 3031 means too little strength and ends the sweep: no second
  // request follows within the next minute.
  server.Refuse(1195, 3031);
  OpenSweep();
  Run(33s);
  TapAndWait("btn_close");
  Run(60s);
  EXPECT_EQ(server.Count(1195), 1);
  TapAndWait("btn_close_2");
  EXPECT_FALSE(IsOpen(YRDefine::Logic::raid_fast));
}

TEST_F(RaidSweepTest, FinishedAtOnceItShowsAGateEachSecondAndAsksForNoMore) {
  OpenSweep();
  server.Refuse(1196, 101);
  // The price falls with the gates that are left: 6 at the beginning, 5 once the first gate has
  // been won at about 30 s.
  Confirm("btn_cancel", "Finish at once for 6 ");
  EXPECT_TRUE(Find<CZAVBtn>("btn_cancel").IsEnabled()) << "refused, the sweep goes on";
  Run(33s);
  EXPECT_EQ(server.Count(1195), 1);

  server.TakeOrder("allow 1196");
  Confirm("btn_cancel", "Finish at once for 5 ");
  server.Push(1195, Swept(100'102));  // asked for before
  SleepWithoutConnection(30s);
  Run(40s);
  EXPECT_TRUE(Sees("The Attic") && Sees("00:00:00"));
  // The pushed answer for the second gate comes on top of the finished sweep, yet the list has
  // five rows and not six.
  EXPECT_EQ(FindLogic<ZAVDataListLogicExtend>(YRDefine::Logic::raid_fast_list)->GetRowsCount(), 5);
  EXPECT_EQ(server.Count(1195), 1);
}

TEST_F(RaidSweepTest, WhatIsFinishedIsLeftWithoutAQuestion) {
  OpenSweep();
  Confirm("btn_cancel", "Finish at once for ");
  EXPECT_FALSE(Find<CZAVBtn>("btn_stop").IsEnabled() || Sees("00:00:00"));
  TapAndWait("btn_close_2");
  EXPECT_FALSE(IsOpen(YRDefine::Logic::raid_fast));
}

TEST_F(RaidSweepTest, WhileItIsBeingFinishedNoGateIsAskedFor) {
  Enter();
  // The first gate falls due in 10 s, while 1196 is still without an answer. The 20 s below go
  // past that moment, and 1195 must stay unsent.
  server.Answer(1194, I32(YRUtils::GetCurrServerTime() / 1000 + 10), I32(100'101), I32(100'102));
  server.Ignore(1196);
  OpenSweep();
  Confirm("btn_cancel", "Finish at once for ");
  Run(20s);
  EXPECT_EQ(server.Count(1196), 1);
  EXPECT_EQ(server.Count(1195), 0);
}

TEST_F(RaidSweepTest, NoLetsItGoOn) {
  server.Answer(1194, I32(0), I32(100'101), I32(100'102));
  OpenSweep();
  Tap("btn_cancel");
  Run(10s);
  EXPECT_EQ(server.Count(1195), 0) << "it stands still while she is asked";
  // This btn_cancel is the "no" of the question, which has the same name as the button that opened
  // it.
  Tap("btn_cancel");
  Run(2s);
  EXPECT_EQ(server.Count(1195), 1);
  EXPECT_EQ(server.Count(1196), 0);
}

TEST_F(RaidSweepTest, OneThatDoesNotBeginLeavesNoWindow) {
  server.Refuse(1194, 101);
  OpenSweep();
  Run(300ms);
  EXPECT_FALSE(IsOpen(YRDefine::Logic::raid_fast));
}

TEST_F(RaidSweepTest, StoppedBeforeItsEndItAsksFirst) {
  OpenSweep();
  Confirm("btn_stop", "Stop here?");
  EXPECT_FALSE(IsOpen(YRDefine::Logic::raid_fast));
  // Two gates would have fallen due in this minute if the sweep had gone on behind the closed
  // window.
  Run(60s);
  EXPECT_EQ(server.Count(1195), 0);
}

TEST_F(RaidSweepTest, AnAwardNamesWhatElseItBrings) {
  const std::string line = ConvertAwards2Format("A_300_0,B_40_0,C_1003_1_2,D_1004_1,E_5,D_9999999_1");
  EXPECT_THAT(line, testing::HasSubstr("300β silver"));
  EXPECT_THAT(line, testing::HasSubstr("*2β"));
  // E_5 is the last entry that is known, so the line has to end with it; the unknown item leaves
  // no separator behind either.
  EXPECT_TRUE(line.ends_with("*5β")) << "an unknown item is left out: " << line;
  EXPECT_EQ(ConvertAwards2Format(""), "");
  EXPECT_EQ(ConvertMon2Format(0), "");
}

}  // namespace
