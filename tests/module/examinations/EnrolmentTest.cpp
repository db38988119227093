/*
 * Follows a candidate from enrolment through the countdown to the hall. Stand pushes the player's
 * rank and family as the server would, and CanEnrol tells from the button whether they suffice.
 * The countdown gets its start as text in server seconds, and TimeLeft reads back what it shows,
 * to be compared with the same clock. The last tests cover a start that can't be read and the way
 * back to the palace.
 */
#include "engine/nodes/CZAVBtn.h"
#include "module/examinations/Doors.h"
#include "module/examinations/Examination.h"
#include "module/examinations/Views.h"
#include "module/palace/PalaceMap.h"
#include "tests/module/examinations/ExamTest.h"

namespace {

namespace View = YRDefine::UIView;

struct EnrolmentTest : ExamTest {
  // Rank comes with one message, the family's level and the delegate with another. Both are pushed
  // before time runs, so the client knows them before a window is opened.
  void Stand(std::uint8_t rank, std::uint8_t delegate, std::uint8_t familyLevel) {
    server.Push(3029, U8(2), Text(std::to_string(rank)));
    server.Push(3040, I32(72), Text("Plum Court"), U8(familyLevel), Text(""), U8(3), I32(0), I32(0), Text(""),
                U8(delegate));
    Run(50ms);
  }
  bool CanEnrol() {
    // The window is closed again before the result is returned. Otherwise the next call would open
    // a second one over it.
    ZAVUILogicExtend& window = OpenExam(View::UIPromotionEnrollPopwin, "tonight#tomorrow at noon");
    const bool isEnabled = window.FindNode<CZAVBtn>("btn_enroll")->IsEnabled();
    ZAVLogicUtil::CloseLogic(&window);
    Run(50ms);
    return isEnabled;
  }
  void OpenCountdown(const std::string& times) { OpenExam(View::UIPromotionWenjuExamCountdown, times); }
  // Hours, minutes and seconds stand in three labels; joined they read as "000012" for twelve
  // seconds.
  std::string TimeLeft() {
    return Find("lbl_time_1").GetShownText() + Find("lbl_time_2").GetShownText() +
           Find("lbl_time_3").GetShownText();
  }
};

TEST_F(EnrolmentTest, OnlyHighOfficialsWhomAGreatFamilySends) {
  Enter();
  // The one set that suffices. Each later call lowers a single value by one, so a failure points
  // to the condition that is not checked.
  Stand(18, 2, 5);
  EXPECT_TRUE(CanEnrol());
  Stand(17, 2, 5);
  EXPECT_FALSE(CanEnrol());
  Stand(18, 1, 5);
  EXPECT_FALSE(CanEnrol());
  Stand(18, 2, 4);
  EXPECT_FALSE(CanEnrol());
}

TEST_F(EnrolmentTest, LeadsOnToTheCountdown) {
  Enter();
  Stand(18, 2, 5);
  OpenExam(View::UIPromotionEnroll, "until eight tonight#tomorrow at noon");
  Picture("exam-1-enrolment");
  Tap("btn_enroll");
  Run(100ms);
  EXPECT_TRUE(Sees("until eight tonight") && Sees("tomorrow at noon"));
  Tap("chk_defend_3");
  Picture("exam-2-choice");
  server.Refuse(1601, 102);
  Tap("btn_enroll");
  Run(200ms);
  // The second byte is the number of the chosen chk_defend box.
  EXPECT_EQ(Sent(1601), (Bytes{U8(1), U8(3)}));
  // After a refusal the window stays, so the player can try again with the same choice.
  EXPECT_TRUE(IsOpen("YRPromotionEnrollPopwinLogic"));
  // 93,907 seconds are 26 hours, 5 minutes and 7 seconds. The odd 7 keep the minutes at 05 while
  // the test runs on, and the hours must not wrap at a day.
  server.Answer(1601, Text("20300131"), Text(std::to_string(ServerSeconds() + 93'907) + "#x"));
  Tap("btn_enroll");
  Run(300ms);
  EXPECT_TRUE(Sees("You are enrolled. Sharpen"));
  EXPECT_FALSE(IsOpen("YRPromotionEnrollLogic") || IsOpen("YRPalaceRootLogic"));
  EXPECT_TRUE(Sees("26") && Sees("05"));
}

TEST_F(EnrolmentTest, TheCountdownIsRightToTheSecond) {
  Enter();
  const std::int64_t start = ServerSeconds() + 20;
  OpenCountdown(std::to_string(start) + "#0");
  Picture("exam-3-countdown");
  for (int i = 0; i < 12; ++i) {
    // A step that doesn't divide a second makes the checks fall at different points within it,
    // which finds a clock that turns early or late.
    Run(730ms);
    // Whole seconds are cut off, not rounded: 12.9 seconds left must show as 12.
    const std::int64_t left = (start * 1000 - YRUtils::GetExactServerTime()) / 1000;
    ASSERT_EQ(TimeLeft(), fmt::format("0000{:02}", left));
  }
  // Up to and including the very millisecond of the start the countdown has to stay; the hall may
  // open just after it.
  while (YRUtils::GetExactServerTime() <= start * 1000) {
    ASSERT_TRUE(IsOpen("YRPromotionExamCountdownLogic"));
    Run(20ms);
  }
  Run(100ms);
  EXPECT_TRUE(IsOpen("YRNonsuchPromotionWujuRootLogic"));
}

TEST_F(EnrolmentTest, ATimeThatIsNoneOpensTheHall) {
  // A text that is no number counts as a start that has come, so the player isn't held at a
  // countdown without an end.
  OpenCountdown("soon");
  Run(100ms);
  EXPECT_TRUE(IsOpen("YRNonsuchPromotionWujuRootLogic"));
  YRUtils::BackToMainLogic();
  Run(100ms);
  EXPECT_TRUE(player.Find("btn_home")) << "the bars are home again";
}

TEST_F(EnrolmentTest, TheWayBackLeadsToTheSamePalace) {
  Enter();
  OpenCountdown(std::to_string(ServerSeconds() + 100));
  Tap("btn_see");
  Run(200ms);
  // The members are asked for by today's date on the server's clock.
  EXPECT_EQ(Sent(1602), Text(YRUtils::FormatDate(ServerSeconds(), "%Y%m%d")));
  EXPECT_TRUE(Sees("Lord Shen") && Sees("7"));
  Picture("exam-4-members");
  Tap("btn_close");
  Run(100ms);
  Tap("btn_return");
  Run(200ms);
  EXPECT_TRUE(IsOpen("YRPalaceRootLogic") && Sees("Lady of the House"));
}

}  // namespace
