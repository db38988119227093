/*
 * Plays the lessons of a prince: starting one, waiting for its end or paying to finish it, and
 * asking the server about one that is over. Learn taps through the choice and its confirmation and
 * needs the screen opened by School.
 */
#include "module/princes/Views.h"
#include "tests/module/princes/PrinceTest.h"

namespace {

struct SchoolTest : PrinceTest {
  void Learn() {
    Tap("btn_learn");
    Run(500ms);
    Tap("btn_ok");
    Run(500ms);
  }
  void School() { Open(YRDefine::UIView::UIPrinceStudy); }
};

TEST_F(SchoolTest, ALessonIsTakenAndChangesWhatTheCourseShows) {
  Enter();
  School();
  EXPECT_TRUE(Sees("3/7"));
  Learn();
  EXPECT_EQ(Sent(1657), (Bytes{I64(501), U8(1)}));
  EXPECT_TRUE(Sees("Little Jun runs off to class."));
  EXPECT_TRUE(Sees("1/5"));
  Run(std::chrono::milliseconds(1200s));
  EXPECT_TRUE(Sees("0/5"));
  Tap("btn_close");
  Run(500ms);
  EXPECT_TRUE(Sees("4/7"));
}

TEST_F(SchoolTest, EachBegunHourHasItsPrice) {
  Enter();
  // The prices are 50 for each begun hour: 3600 seconds are one hour, 3610 begin a second. The
  // spare ten seconds keep it above the hour while the screens open.
  for (const auto& [seconds, price] : {std::pair{3600, "50 yuanbao"}, std::pair{3610, "100 yuanbao"}}) {
    School();
    jun.lessons = {{1, 1, The<Clock>().DateSeconds() + seconds}};
    Open(YRDefine::UIView::UIArrangeClass);
    Run(500ms);
    Tap("btn_complete");
    Run(300ms);
    EXPECT_TRUE(Sees(price)) << seconds;
    YRUtils::BackToMainLogic();
    Run(500ms);
  }
}

TEST_F(SchoolTest, WhatIsPaidForIsOver) {
  Enter();
  School();
  Learn();
  Tap("btn_complete");
  Run(500ms);
  Tap("btn_ok");
  Run(500ms);
  EXPECT_EQ(Sent(1654), I64(501));
  EXPECT_TRUE(Sees("0/5"));
  const int asked = server.Count(1658);
  // Longer than the 1200 seconds after which a lesson is over, so a forgotten timer would ask
  // again in this time.
  Run(std::chrono::milliseconds(1300s));
  EXPECT_EQ(server.Count(1658), asked);
}

/// The server's clock may be behind: it is not asked over and over.
TEST_F(SchoolTest, ALessonThatIsOverIsAskedAboutNowAndThen) {
  Enter();
  server.Answer(1658);  // it has nothing new to tell
  // The lesson ended a second ago by the client's clock, while the server's empty answer leaves it
  // in place.
  server.Push(3209,
              List32({{I64(501), List32({{U8(1), U8(1), I16(0), I32(The<Clock>().DateSeconds() - 1)}})}}));
  Run(50ms);
  const int before = server.Count(1658);
  Open(YRDefine::UIView::UIArrangeClass);
  Run(4s);
  EXPECT_LE(server.Count(1658), before + 3);
}

}  // namespace
