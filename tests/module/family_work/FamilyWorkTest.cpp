/*
 * Walks through the family's daily business: sweeping, the quiz, gifts, tasks, skills, the shop,
 * the wish tree and the wheel. A test first shapes the practice world, then opens a window, taps,
 * and compares the requests and the texts with what that world should yield. The client works from
 * its own cached models, so several tests that change the world behind an open window push the new
 * state or give the server an order before they look again. Request counts run through the whole
 * test, which is why a refused second try is proved by a count that stays the same.
 */
#include "data/cache/YRBagCacheModel.h"
#include "data/cache/YRBufferCacheModel.h"
#include "data/cache/YRFightCacheModel.h"
#include "data/cache/YRLeagueCacheModel.h"
#include "data/config/Family.h"
#include "engine/nodes/CZAVBtn.h"
#include "engine/nodes/CZAVProgressBar.h"
#include "engine/nodes/CZAVSprite.h"
#include "engine/nodes/CZAVTextField.h"
#include "module/family_work/Doors.h"
#include "module/family_work/Views.h"
#include "practice/family/House.h"
#include "practice/family/Study.h"
#include "practice/friends/People.h"
#include "protocol/requests/BattleReports.h"
#include "protocol/requests/Family.h"
#include "protocol/requests/FamilyUpkeep.h"
#include "tests/PalaceTest.h"
#include "util/server/Connections.h"

namespace {

using YRDefine::UIView::league_assiginment;

struct FamilyWorkTest : PalaceTest {
  // Hands out the server's own record by reference, so writing to it changes what later answers
  // say.
  Practice::House& House() { return server.world.Get<Practice::House>(); }
};

// The office.

TEST_F(FamilyWorkTest, TheYardIsSweptAndPaidFor) {
  Open(YRDefine::UIView::UINeiWuFu);
  EXPECT_EQ(Sent(1416), Text("14,18,21"));
  EXPECT_TRUE(Sees("0/10"));
  TapAndWait("btn_sweep");
  // The button rests while the sweeping lasts. After 31 seconds it can be tapped again, and the
  // two taps together make one 1381 and one 1382.
  EXPECT_FALSE(Find<CZAVBtn>("btn_sweep").IsEnabled());
  EXPECT_TRUE(Sees("Sweeping"));
  Run(31s);
  TapAndWait("btn_sweep");
  EXPECT_EQ(server.Count(1381), 1);
  EXPECT_EQ(server.Count(1382), 1);
  EXPECT_TRUE(Sees("Your contribution: 3630") && Sees("1/10"));
}

TEST_F(FamilyWorkTest, OnlyFourLinesOfNewsHaveRoom) {
  // The unknown number 9999 shows no line but still uses up one of the four places. Ann, Bea,
  // Nobody and Dora fill them, and Eve is fifth; were unknown news dropped before counting, Eve
  // would be seen.
  server.Answer(1416, List8({{Text("2005#Ann")},
                             {Text("2005#Bea")},
                             {Text("9999#Nobody")},
                             {Text("2005#Dora")},
                             {Text("2005#Eve")}}));
  Open(YRDefine::UIView::UINeiWuFu);
  EXPECT_TRUE(Sees("Ann watered") && Sees("Dora watered"));
  EXPECT_FALSE(Sees("Eve"));
}

TEST_F(FamilyWorkTest, TheWheelOpensAtLevelTwo) {
  House().level = 1;
  Open(YRDefine::UIView::UIJiaoYueFang);
  TapAndWait("btn_wheel");
  EXPECT_TRUE(Sees("The wheel opens at family level 2"));
  EXPECT_FALSE(IsOpen("YRGroupWheelLogic"));
}

// The study.

struct StudyTest : FamilyWorkTest {
  // Pressing start fetches the first question with 1383, so the clock of that question is running
  // when this returns.
  void BeginQuiz() {
    Open(YRDefine::UIView::UICollage);
    TapAndWait("btn_start");
  }
};

TEST_F(StudyTest, AnAnswerIsJudgedAndTheNextQuestionFollows) {
  BeginQuiz();
  TapAndWait("node_option_2");
  TapAndWait("node_option_1");
  EXPECT_EQ(server.Count(1384), 1) << "while she looks at the verdict, nothing can be tapped";
  EXPECT_EQ(Find<CZAVNode>("lbl_earned").GetShownText(), "10");
  Run(2s);
  EXPECT_TRUE(Sees("2/20"));
}

TEST_F(StudyTest, TimeRunsOutUntilTheTutorClosesHisBook) {
  auto& study = server.world.Get<Practice::Study>();
  BeginQuiz();
  while (study.asked.size() < 18) study.asked.push_back({static_cast<int>(study.asked.size()) + 1, 1});
  // Question 1 is open and the loop has entered 2 to 18 as answered rightly. Questions 1, 19 and
  // 20 run out of time, hence 17 right and 3 wrong. The first wait covers the end of question 1,
  // the longer one the two that follow.
  Run(16s);
  EXPECT_TRUE(Sees("19/20"));
  Run(35s);
  EXPECT_TRUE(Sees("closes his book"));
  EXPECT_EQ(Find<CZAVNode>("lbl_right").GetShownText(), "17");
  EXPECT_EQ(Find<CZAVNode>("lbl_wrong").GetShownText(), "3");
}

TEST_F(StudyTest, TheLastQuestionIsAnsweredOnlyOnce) {
  auto& study = server.world.Get<Practice::Study>();
  BeginQuiz();
  while (study.asked.size() < 19) study.asked.push_back({static_cast<int>(study.asked.size()) + 1, 1});
  // With 19 questions on record, the end of the open one brings the twentieth. No other question
  // replaces it after the answer, so it stays in view and its options must be locked.
  Run(16s);
  TapAndWait("node_option_1");
  Run(3s);
  EXPECT_TRUE(Sees("20/20"));
  Picture("study-last-question");
  EXPECT_FALSE(Find<CZAVNode>("node_option_1").GetIsRespondTouch());
}

TEST_F(StudyTest, AnAnsweredQuestionIsOver) {
  BeginQuiz();
  TapAndWait("node_option_2");
  // She leaves while the verdict is still on show. The answered question must not come back: start
  // has to fetch the second one, with its options open.
  YRUtils::BackToMainLogic();
  Open(YRDefine::UIView::UICollage);
  EXPECT_TRUE(Sees("Ask me!"));
  TapAndWait("btn_start");
  EXPECT_TRUE(Sees("2/20"));
  EXPECT_TRUE(Find<CZAVNode>("node_option_1").GetIsRespondTouch());
}

TEST_F(StudyTest, ANewQuestionIsOpenWhateverItsStatus) {
  Open(YRDefine::UIView::UICollage);
  // The answer is scripted, so the status in it is not one that the practice server chose. The
  // options must open all the same, and the tap must reach 1384.
  server.Answer(1383, I32(The<Clock>().DateSeconds() + 30), Text("1_0"));
  TapAndWait("btn_start");
  EXPECT_FALSE(Sees("Ask me!"));
  TapAndWait("node_option_1");
  EXPECT_EQ(Sent(1384), U8(1));
}

TEST_F(StudyTest, TheNextQuestionWaitsForTheVerdict) {
  BeginQuiz();
  // 12 and 5 seconds together outlast the time for a question. The answer was given in time but
  // its verdict never comes, and until it does no second 1383 may go out.
  Run(12s);
  server.Ignore(1384);
  Tap("node_option_1");
  Run(5s);
  EXPECT_EQ(server.Count(1383), 1);
}

// Gifts and blessings.

TEST_F(FamilyWorkTest, NobodyGivesMoreThanSheHas) {
  server.world.Get<Practice::Items>().all = {{1, 1115, 1500}};
  Open(YRDefine::UIView::league_donation);
  TapAndWait("btn_donate_1115");
  for (const auto& [typed, taken] : {std::pair("2000", "999"), {"0", "1"}, {"-4", "1"}, {"some", "1"}}) {
    Type("txf_num", typed);
    // The number is put right when the field loses focus, so the test takes the focus away itself.
    // What is too high falls to 999, and what is below 1 or no number becomes 1.
    Find<CZAVTextField>("txf_num").OnUnFocus();
    Run(50ms);
    EXPECT_EQ(Find<CZAVNode>("txf_num").GetShownText(), taken) << typed;
  }
  TapAndWait("btn_max");
  TapAndWait("btn_ok");
  // She holds 1500, yet one gift takes 999 at most, which leaves the 501 seen below.
  EXPECT_EQ(Sent(1360), (Bytes{I16(1115), I32(999)}));
  EXPECT_FALSE(IsOpen("YRLeagueBuyNumLogic"));
  EXPECT_TRUE(Sees("501"));

  TapAndWait("btn_donate_1116");
  TapAndWait("btn_max");
  EXPECT_TRUE(Sees("You have none of these"));
  EXPECT_FALSE(Find<CZAVBtn>("btn_ok").IsEnabled());
}

TEST_F(FamilyWorkTest, GiftsAndTasksFollowTheBag) {
  server.world.Get<Practice::Items>().all = {{1, 1115, 24}};
  server.world.Get<Practice::Cards>().all = {{1, 1001, 1, 30, "1,0,0"}, {2, 1001}};
  Open(YRDefine::UIView::league_donation);
  server.TakeOrder("give D_1115_3");
  Run(100ms);
  EXPECT_EQ(Find<CZAVNode>("lbl_held_1115").GetShownText(), "27");
  TapAndWait("btn_donate_1115");
  // This order arrives while the number window is open. The limit must follow the bag: 24 + 3 + 5
  // = 32.
  server.TakeOrder("give D_1115_5");
  Run(100ms);
  TapAndWait("btn_max");
  EXPECT_EQ(Find<CZAVNode>("txf_num").GetShownText(), "32");
  YRUtils::BackToMainLogic();
  Open(league_assiginment);
  // The task wants two cards. She has two, but one stands in a team and doesn't count, so the
  // button stays off until a third card arrives.
  EXPECT_FALSE(Find<CZAVBtn>("btn_right").IsEnabled());
  server.TakeOrder("give C_1001_1_1");
  Run(100ms);
  EXPECT_TRUE(Find<CZAVBtn>("btn_right").IsEnabled());
}

TEST_F(FamilyWorkTest, ABuildingBlessesForAWhile) {
  // The price of the first blessing is exactly this sum, so paying with the last coin must work
  // and the next one must fail. Bound silver is emptied so that it can't help out.
  server.world.Get<Practice::Player>().silver = 3500;
  server.world.Get<Practice::Player>().boundSilver = 0;
  Open(YRDefine::UIView::league_capital);
  EXPECT_EQ(Sent(1363), (Bytes{I32(71), I32(1), I16(5), U8(2)}));
  TapAndWait("btn_tab_1");
  TapAndWait("btn_right");
  EXPECT_EQ(Sent(1372), U8(1)) << "the whole purse is enough";
  EXPECT_TRUE(Sees("Active"));
  TapAndWait("btn_right", 2);
  EXPECT_TRUE(Sees("You need more silver"));
  EXPECT_EQ(server.Count(1372), 1);
  // The blessing is ended in the server's world and then pushed, and the window has just over a
  // second to drop the word.
  House().blessings[1].until = 0;
  server.PushState(3043);
  Run(1100ms);
  EXPECT_FALSE(Sees("Active"));
}

// Tasks and skills.

TEST_F(FamilyWorkTest, TheLeastRaisedGoAndNobodyOfATeam) {
  // Cards 1 and 3 stand in teams, which leaves 2, 4 and 5 for a task that takes two. The lowest
  // levels go first: card 4 at level 1, then card 2 at level 2, hence "4_2". Card 5 at level 30 is
  // kept.
  server.world.Get<Practice::Cards>().all = {
      {1, 1001, 1, 1, "1,0,0"}, {2, 1001, 1, 2}, {3, 1001, 1, 1, "0,0,2"}, {4, 1001}, {5, 1001, 1, 30}};
  Open(league_assiginment);
  EXPECT_TRUE(Sees("3/2"));
  TapAndWait("btn_right");
  EXPECT_TRUE(Sees("(Lv 2)"));
  EXPECT_EQ(server.Count(1376), 0) << "she is asked first";
  TapAndWait("btn_ok");
  EXPECT_EQ(Sent(1376), (Bytes{I32(1), Text("4_2")}));
  EXPECT_TRUE(Sees("1/2")) << "done, and the cards are gone";
}

TEST_F(FamilyWorkTest, ATaskForSilverIsAskedAbout) {
  Open(league_assiginment);
  TapAndWait("btn_tab_1");
  TapAndWait("btn_right");
  EXPECT_TRUE(Sees("Give 10000"));
  TapAndWait("btn_cancel");
  EXPECT_EQ(server.Count(1376), 0);
  TapAndWait("btn_right");
  TapAndWait("btn_ok");
  EXPECT_EQ(Sent(1376), (Bytes{I32(4), Text("")}));
  EXPECT_TRUE(Sees("Contribution +20"));
  // The list is fetched on opening and once more after the task was paid; the cancelled try adds
  // nothing.
  EXPECT_EQ(server.Count(1374), 2);
}

TEST_F(FamilyWorkTest, ATaskThatIsDoneIsNotPaidAgain) {
  Open(league_assiginment);
  TapAndWait("btn_tab_1");
  TapAndWait("btn_right");
  // The question is still open when the task gets done by this direct request. The question has to
  // vanish, and the one 1376 that is counted is this one.
  YRBridge::SendAssignment_1376(4, IdList<>());  // on another device, say
  Run(500ms);
  EXPECT_FALSE(Sees("to your family?"));
  EXPECT_EQ(server.Count(1376), 1);
}

TEST_F(FamilyWorkTest, ANewConnectionTakesNoProgressAway) {
  Open(league_assiginment);
  EXPECT_TRUE(Sees("4/5"));
  YRUtils::TryReconnect();
  Run(5s);
  EXPECT_TRUE(Sees("4/5"));
}

TEST_F(FamilyWorkTest, NothingIsPaidWhileNobodyKnowsWhatWasPaid) {
  Open(league_assiginment);
  TapAndWait("btn_tab_1");
  EXPECT_TRUE(Find<CZAVBtn>("btn_right").IsEnabled());
  // Once the list is refused after the new login, the client can't tell whether the task was paid
  // already. An enabled button could make her pay twice.
  server.Refuse(1374, 102);
  YRUtils::TryReconnect();
  Run(5s);
  EXPECT_FALSE(Find<CZAVBtn>("btn_right").IsEnabled());
}

TEST_F(FamilyWorkTest, DeedsForTheFamilyAreCounted) {
  const auto& family = YRCacheManager::GetLeagueCacheModel();
  // Asks for the tasks anew and looks the entry up after the answer, so each call reads the
  // present state. The text names what is still missing, such as f_3 for three fights, and is
  // empty when nothing is.
  const auto needs = [&](int task) {
    YRBridge::SendAssignmentsQuery_1374();
    Run(100ms);
    return family.GetBuildEnActiveInfoByAssignmentID(task)->task_assignment_need;
  };
  constexpr int threeFights = 10, twoExaminers = 11, twoPets = 12;
  constexpr Request<1206, std::string_view> fightInPalace;
  constexpr Request<1209, std::uint8_t, std::uint8_t> fightExaminer;
  server.world.Get<Practice::Cards>().all = {
      {1, 44001, 4}, {2, 41001, 4, 1, "1,0,0"}, {3, 41001, 4}, {4, 5001, 1, 10, "1,0,0"}};
  // At level 1 the two ladies are there to be beaten. Of the three fights below only these two are
  // won, so f_3 becomes f_1: a lost fight doesn't count.
  for (const char* weak : {"Lady Wen", "Lady Hua"}) server.world.Get<Practice::People>()[weak].level = 1;
  Enter();
  EXPECT_EQ(needs(threeFights), "f_3");
  for (const char* rival : {"Lord Fan", "Lady Wen", "Lady Hua"}) fightInPalace(rival);
  EXPECT_EQ(needs(threeFights), "f_1") << "Lord Fan wins";
  EXPECT_EQ(needs(twoExaminers), "G_2");
  // The same examiner at two difficulties counts as two, which brings G_2 down to nothing.
  for (const int difficulty : {1, 3}) fightExaminer(5, difficulty);
  EXPECT_EQ(needs(twoExaminers), "");

  EXPECT_EQ(needs(twoPets), "");
  YRBridge::SendAssignment_1376(twoPets, IdList<>());
  Run(1s);
  EXPECT_EQ(server.world.Get<Practice::Cards>().all.size(), 4) << "who only has to have them keeps them";
}

TEST_F(FamilyWorkTest, SkillsAndBlessingsHelp) {
  const auto& gains = YRCacheManager::GetBufferCacheModel();
  House().skills = {{14, 2}};
  Enter();
  // Skill 14 gives half a percent a level, so level 2 makes 0.01. The lesson below raises it to
  // 0.015 and the blessing adds 0.07, together 0.085. An hour later only the skill is left, and
  // leaving the family takes that too.
  EXPECT_DOUBLE_EQ(gains.GetMoneyBuffer(), 0.01);
  YRBridge::SendFamilySkill_1373(14);
  YRBridge::SendFamilyBlessing_1372(3);
  Run(300ms);
  EXPECT_DOUBLE_EQ(gains.GetMoneyBuffer(), 0.085);
  Run(61min);
  EXPECT_DOUBLE_EQ(gains.GetMoneyBuffer(), 0.015) << "the blessing is over";
  YRBridge::SendFamilyExit_1357();
  Run(300ms);
  EXPECT_DOUBLE_EQ(gains.GetMoneyBuffer(), 0);
}

TEST_F(FamilyWorkTest, TheFamilyStandsBehindHerInABattle) {
  // The lambda is mutable so that the id runs on between calls: 1 to 30 in the first round, 31 to
  // 60 in the second. Each round sums the attack of 30 battles, since a single one would depend
  // too much on luck.
  auto fight = [this, id = 0]() mutable {  // often enough for luck to be even
    double all = 0;
    for (int i = 0; i < 30; ++i) {
      YRBridge::SendFightIdMessage_1173(++id);
      Run(400ms);
      all += YRCacheManager::GetFightCacheModel().GetTotalAtkValue();
    }
    return all;
  };
  House().skills = {};
  Enter();
  const double before = fight();
  House().skills = {{12, 10}};
  // A round takes 30 times 400 ms, about 12 seconds, so a blessing of 60 seconds outlasts it.
  House().blessings[1] = {1, The<Clock>().DateSeconds() + 60};
  EXPECT_NEAR(fight() / before, 1.12, 0.02) << "5 percent that she has learned, and 7 of the Dragon Hall";
}

TEST_F(FamilyWorkTest, ASkillGrowsOnlyWithTheFamily) {
  House().level = 1;
  // Level 3 is all that a family of level 1 can teach, so the first skill is refused without a
  // request. The second is still unlearned and may grow, which makes the only 1373.
  House().skills = {{11, 3}};
  Open(YRDefine::UIView::league_practice);
  TapAndWait("btn_right", 1);
  EXPECT_TRUE(Sees("nothing more to teach you"));
  TapAndWait("btn_ok");
  TapAndWait("btn_right", 2);
  EXPECT_EQ(Sent(1373), U8(12));
  EXPECT_EQ(server.Count(1373), 1);
  EXPECT_TRUE(Sees("You have learned something new"));
}

TEST_F(FamilyWorkTest, TheShopTakesContribution) {
  // The first article takes all 50, so the third must fail for want of contribution. The window
  // that says so also leads on to the tasks.
  House().contributionLeft = 50;
  Open(YRDefine::UIView::league_exchange);
  TapAndWait("btn_exchange", 1);
  EXPECT_EQ(Sent(1235), (Bytes{I16(1101), U8(1), I32(1)}));
  EXPECT_EQ(Find<CZAVNode>("lbl_remain_contribution").GetShownText(), "0");
  TapAndWait("btn_close");
  TapAndWait("btn_exchange", 3);
  EXPECT_TRUE(Sees("You need more contribution"));
  Picture("family-contribution-short");
  TapAndWait("btn_GoToAssignment");
  EXPECT_TRUE(IsOpen("YRLeagueAssignmentRootLogic"));
}

TEST_F(FamilyWorkTest, ASmallFamilyHasASmallShop) {
  House().level = 1;
  Open(YRDefine::UIView::league_exchange);
  TapAndWait("btn_exchange", 3);
  EXPECT_TRUE(Sees("has to grow first"));
  // The family's level is checked before anything is paid: the 3600 that the practice house starts
  // with are untouched.
  EXPECT_EQ(House().contributionLeft, 3600);
}

// The garden.

TEST_F(FamilyWorkTest, AWishComesTrueWithHelp) {
  Open(YRDefine::UIView::UIWishTree);
  TapAndWait("spt_get_3");
  EXPECT_EQ(Sent(1415), U8(3)) << "a full one is taken";
  TapAndWait("btn_close");
  // Tap throws when there is nothing to be tapped, so the throw proves that the wish can't be
  // taken twice.
  EXPECT_ANY_THROW(Tap("spt_get_3")) << "once";
  TapAndWait("spt_get_1");
  EXPECT_EQ(Sent(1414), (Bytes{U8(1), Text("A_20000")}));
  EXPECT_TRUE(Sees("2/3"));
  TapAndWait("spt_get_5");
  EXPECT_EQ(server.Count(1412), 3) << "refused, since there is one wish a day: the tree is looked at again";
}

TEST_F(FamilyWorkTest, TheTreeIsCaredForSoOften) {
  server.world.Get<Practice::Player>().vipLevel = 1;
  Open(YRDefine::UIView::UIWishTree);
  EXPECT_ANY_THROW(Tap("sp_huafei")) << "for VIPs";
  for (int i = 0; i < 3; ++i) {
    TapAndWait("sp_water");
    Run(200ms);
  }
  // After three waterings the node must refuse the finger itself; it is not enough that the server
  // would say no.
  EXPECT_ANY_THROW(Tap("sp_water"));
  EXPECT_TRUE(Find<CZAVSprite>("sp_water").GetIsGrey() && Sees("3/3"));
}

TEST_F(FamilyWorkTest, CareMakesTheTreeGrow) {
  Open(YRDefine::UIView::UIWishTree);
  // The second of waiting lets the bar come to rest, and both readings go through it, so they can
  // be compared.
  const auto growth = [this] {
    Run(1s);
    return Find<CZAVProgressBar>("progress_bar").GetPercent();
  };
  const float before = growth();
  TapAndWait("sp_water");
  EXPECT_GT(growth(), before);
}

TEST_F(FamilyWorkTest, TheWheelStopsAtWhatTheServerGives) {
  Open(YRDefine::UIView::UIGroupWheel);
  server.Answer(1410, U8(7), Text("K_120"));  // a prize of another day
  TapAndWait("btn_start");
  EXPECT_FALSE(Find<CZAVBtn>("btn_start").IsEnabled());
  Run(9s);
  // 2880 degrees are eight full turns. The 7 in the answer adds 270, which is six steps of 45 from
  // the start. The place decides where the pointer stops, even though the prize is not one of
  // today's.
  EXPECT_FLOAT_EQ(Find<CZAVNode>("spt_pointer").GetRotation(), 2880 + 270);
  TapAndWait("btn_close");
  EXPECT_TRUE(Find<CZAVBtn>("btn_start").IsEnabled());
  // 49 doesn't pay for a turn. The push tells the client, which must then stop by itself, so 1410
  // is still counted once.
  House().contributionLeft = 49;
  server.PushState(3033);
  Run(100ms);
  TapAndWait("btn_start");
  EXPECT_TRUE(Sees("You need more contribution"));
  EXPECT_EQ(server.Count(1410), 1);
}

}  // namespace
