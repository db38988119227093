/*
 * Begins, stops and collects lessons in the practice window while the test's clock runs, and
 * watches the small sign that stands for a running lesson. One button takes a lesson through its
 * states, from Begin to Stop to Collect and back to Begin. While it runs, the client reports about
 * once a minute. Refused and unanswered messages are mixed in, since the window has to stay usable
 * and the lesson has to go on without them.
 */
#include "module/training/Doors.h"
#include "practice/Goods.h"
#include "tests/PalaceTest.h"
#include "util/Screen.h"

namespace {

struct PracticeWindowTest : PalaceTest {
  void OpenPractice() { Open(YRDefine::UIView::practice_root); }
  std::string TitleOf(std::string_view button) { return Find<CZAVBtn>(button).GetTitle(); }
};

TEST_F(PracticeWindowTest, ItRunsByTheClockAndWaitsToBeCollected) {
  OpenPractice();
  TapAndWait("btn_learn_1");
  EXPECT_EQ(Sent(1226), U8(1));
  EXPECT_EQ(TitleOf("btn_learn_1"), "Stop");
  EXPECT_FALSE(Find<CZAVBtn>("btn_learn_2").IsEnabled());
  // Waiting after the tap takes time from the clock too, so either second may be on show.
  EXPECT_TRUE(Sees("00:59:59 to go") || Sees("00:59:58 to go"));
  Picture("practice-runs");
  Run(125s);
  // Reports are due at 60 and 120 seconds, so 125 seconds hold two of them.
  EXPECT_EQ(server.Count(1228), 2);
  TapAndWait("btn_learn_1");
  TapAndWait("btn_ok");
  EXPECT_EQ(Sent(1227), U8(1));
  EXPECT_TRUE(TitleOf("btn_learn_1") == "Collect" && Find<CZAVBtn>("btn_learn_2").IsEnabled());
  const auto before = YRCacheManager::GetRoleInfoModel().GetRoleExp();
  TapAndWait("btn_learn_1");
  EXPECT_EQ(Sent(1229), U8(1));
  // 2100 for 60 minutes is 35 a minute, so two minutes bring 70.
  EXPECT_TRUE(Sees("+70 experience")) << "two minutes of an hour that brings 2100";
  EXPECT_EQ(YRCacheManager::GetRoleInfoModel().GetRoleExp(), before + 70);
  EXPECT_EQ(TitleOf("btn_learn_1"), "Begin");
}

TEST_F(PracticeWindowTest, WhatRunsCanBeStoppedBeforeMoreIsKnown) {
  OpenPractice();
  // Refused only after the window has its first answer. The lesson begins all the same, and the
  // reopened window must offer Stop without the details.
  server.Refuse(1225, 102);
  TapAndWait("btn_learn_1");
  YRUtils::BackToMainLogic();
  OpenPractice();
  EXPECT_EQ(TitleOf("btn_learn_1"), "Stop");
  TapAndWait("btn_learn_1");
  TapAndWait("btn_ok");
  EXPECT_EQ(Sent(1227), U8(1));
}

TEST_F(PracticeWindowTest, ARefusedOrLostMinuteDoesNotEndIt) {
  OpenPractice();
  TapAndWait("btn_learn_1");
  // The first report is refused and the next gets no answer at all. Neither may end the lesson or
  // halt its clock, so after another hour it is ready to be collected.
  server.refusesOnce = {1228};
  Run(65s);
  server.Ignore(1228);
  Run(60s);
  server.TakeOrder("allow 1228");
  Run(1h);
  EXPECT_EQ(TitleOf("btn_learn_1"), "Collect");
}

TEST_F(PracticeWindowTest, ANewLevelMakesLessonsWorthMore) {
  OpenPractice();
  EXPECT_TRUE(Sees("2100"));
  // The push raises the level to 45, and the open window must reckon the lesson's worth anew.
  server.Push(3012, I16(45), I32(0));
  Run(100ms);
  EXPECT_TRUE(Sees("3825"));
}

TEST_F(PracticeWindowTest, NoPaidLessonEndsWithASecondTap) {
  Enter();
  server.Do([](Practice::Reply& reply) { Practice::Given(reply, "D_1201_1"); });
  OpenPractice();
  TapAndWait("btn_learn_2");
  // The same button now means Stop. It has to ask first, because the lesson was paid for with an
  // item, and nothing is sent before btn_ok.
  TapAndWait("btn_learn_2");
  EXPECT_TRUE(Sees("The rest of the lesson is lost."));
  EXPECT_EQ(server.Count(1227), 0);
  TapAndWait("btn_ok");
  EXPECT_EQ(Sent(1227), U8(2));
}

TEST_F(PracticeWindowTest, ATutorTakesALesson) {
  OpenPractice();
  TapAndWait("btn_learn_2");
  EXPECT_EQ(server.Count(1226), 0);
  EXPECT_TRUE(Sees("You have no Tutor's Lesson left"));
  ZAVLogicUtil::CloseLogic(LogicManager::FindLogic("YRPracticeRootLogic"));  // as a guide that begins does
  Run(300ms);
  // The question had locked touches. If it outlived the window below, the lock would remain and
  // the player could tap nothing.
  EXPECT_EQ(YRUtils::GetTouchLockDepth(), 0);
  EXPECT_FALSE(player.Find("btn_cancel")) << "the question goes too";
  OpenPractice();
  server.TakeOrder("give D_1201_2");
  Run(100ms);
  EXPECT_EQ(Find("lbl_bagcount").GetShownText(), "2");
  TapAndWait("btn_learn_2");
  EXPECT_EQ(Sent(1226), U8(2));
  EXPECT_TRUE(Sees("Today: 1/5"));
}

TEST_F(PracticeWindowTest, TheSignOfOneTellsWhatItBringsAndGoesWithIt) {
  Open({"UIPracticeAnimation", "UIPractice"});
  server.Push(1228, U8(1), I32(60));
  Run(100ms);
  EXPECT_TRUE(Sees("EXP + "));
  Picture("practice-sign");
  TapAndWait("sp_ani");
  EXPECT_TRUE(IsOpen("YRPracticeRootLogic"));
  // A second number of 0 ends the lesson and takes the sign away, where the 60 before had kept it.
  server.Push(1228, U8(1), I32(0));
  Run(300ms);
  EXPECT_FALSE(IsOpen("YRPracticeAnimationLogic"));
}

TEST_F(PracticeWindowTest, ARefusedQuestionLeavesNoSpinner) {
  OpenPractice();
  server.Refuse(1225, 101);
  TapAndWait("btn_learn_1");
  // A spinner left by the refusal would cover the window, and the close button below could not be
  // reached.
  EXPECT_FALSE(YRUtils::IsShowLoadingAnimation());
  TapAndWait("btn_close");
  EXPECT_FALSE(IsOpen("YRPracticeRootLogic"));
}

}  // namespace
