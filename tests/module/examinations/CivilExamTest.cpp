/*
 * Plays the written examination against a server whose answers each test scripts. Body builds what
 * the server tells of a question and Progress what it tells of the player's standing; together
 * they make up the replies to 1603 and 1605, while 3203 brings a new question without any
 * standing. Sit prepares the first reply and then opens the screen, so a test can go straight on
 * to tapping answers. Tests that care about the order of messages have the server ignore a request
 * and push the reply by hand.
 */
#include "engine/nodes/CZAVProgressBar.h"
#include "engine/nodes/CZAVSprite.h"
#include "engine/nodes/PartOf.h"
#include "module/examinations/Doors.h"
#include "module/examinations/Examination.h"
#include "tests/module/examinations/ExamTest.h"
#include "util/server/Connections.h"

namespace {

/// The question "How many legs do eight spiders have?" unless told otherwise, with its right answer, 64, in
/// the second place.
struct Question {
  int id = 1;
  // Each part between the signs is the number of the answer shown at that place. With "3#1#4#2"
  // answer 1 stands at place 2, which is why a tap on node_answer_2 is right.
  std::string places = "3#1#4#2";
  // A secondsLeft of 0 is sent as a plain 0, a question without a deadline of its own, and not as
  // the present second.
  int isOn = 1, secondsLeft = 10, secondsEach = 20;
};

struct CivilExamTest : ExamTest {
  // The times are reckoned from the server clock when this is called: the examination began 10
  // seconds ago and ends in 60. A body built early therefore has less time left when it is used.
  Bytes Body(const Question& question) const {
    const std::int64_t now = ServerSeconds();
    return {I32(now - 10),
            I32(now + 60),
            I16(1),
            I16(9),
            I16(question.secondsEach),
            I16(3),
            I32(question.id),
            Text(question.places),
            U8(question.isOn),
            I32(question.secondsLeft ? now + question.secondsLeft : 0)};
  }
  // Points follow from the right answers, 20 for each. The text lists pairs of question and tapped
  // place, so "1_2" means that question 1 was answered at place 2.
  static Bytes Progress(int right, int answered, std::string_view answers) {
    return {I16(20 * right), I32(1), I16(right), I16(answered), Text(answers)};
  }
  // The reply has to be in place before OpenExam, which lets time run before it returns.
  void Sit(const Question& question, const Bytes& progress = Progress(0, 0, "")) {
    Enter();
    server.Answer(1603, Body(question), progress);
    OpenExam(YRDefine::UIView::UIWenJu);
  }
  // The mark is looked up inside the node of one place, so a mark of the same name at another
  // answer doesn't count.
  bool IsMarked(int place, std::string_view mark) {
    return PartOf(Find("node_answer_" + std::to_string(place)), mark)->GetIsVisible();
  }
  bool SmilesNot() { return Find<CZAVSprite>("spt_role").GetPicturePath().ends_with("girl_02.jpg"); }
};

TEST_F(CivilExamTest, TheServerJudgesAnAnswer) {
  Sit({}, Progress(1, 2, "7_1,8_2"));
  EXPECT_TRUE(Sees("How many legs do eight spiders have?") && Sees("2/9") && Sees("50.00%"));
  // The clock may have moved on by a second while the screen opened, so both values are right.
  EXPECT_TRUE(Sees("00:10") || Sees("00:09"));
  Picture("exam-5-question");
  // Two right of three answered give 66.67% and 20 * 2 = 40 points, the figures expected below.
  server.Answer(1605, Body({}), Progress(2, 3, "7_1,8_2,1_2"), I32(20));
  Tap("node_answer_2");
  Run(200ms);
  EXPECT_EQ(Sent(1605), (Bytes{I32(1), U8(2)}));
  EXPECT_TRUE(IsMarked(2, "spt_correct") && Sees("66.67%") && Sees("40"));
  Picture("exam-6-right");
  Tap("node_answer_1");
  Run(100ms);
  EXPECT_EQ(server.Count(1605), 1) << "one answer for each question";

  // The push carries no progress, so the count of 3 has to be kept from the last verdict.
  server.Push(3203, Body({.id = 2, .places = "1#2#3#4"}));
  Run(100ms);
  EXPECT_TRUE(Sees("Which season") && Sees("3/9"));
  EXPECT_FALSE(IsMarked(2, "spt_correct"));
  // The right answers stay at 2 while the answered ones rise to 4. That makes this tap a wrong
  // one.
  server.Answer(1605, Body({.id = 2, .places = "1#2#3#4"}), Progress(2, 4, "2_3"), I32(0));
  Tap("node_answer_3");
  Run(200ms);
  EXPECT_TRUE(IsMarked(3, "spt_wrong") && SmilesNot());
}

TEST_F(CivilExamTest, TheNextQuestionMayComeAtOnce) {
  const Question first, second{.id = 2, .places = "1#2#3#4"};
  Enter();
  server.Ignore(1603);
  OpenExam(YRDefine::UIView::UIWenJu);
  // No time runs between the two pushes, so the second question arrives while the first is still
  // being taken in. The later one has to win.
  server.Push(1603, Body(first), Progress(0, 0, ""));
  server.Push(3203, Body(second));
  Run(200ms);
  EXPECT_TRUE(Sees("Which season"));

  server.Push(3203, Body(first));
  Run(200ms);
  // The verdict is held back so that the next question can overtake it.
  server.Ignore(1605);
  Tap("node_answer_2");
  Run(200ms);
  server.Push(3203, Body(second));
  // This verdict still carries the first question in its body. The screen must take the progress
  // from it, 1 of 9, without going back to that question.
  server.Push(1605, Body(first), Progress(1, 1, "1_2"), I32(20));
  Run(200ms);
  EXPECT_TRUE(Sees("Which season") && Sees("1/9")) << "the verdict is late";
  Tap("node_answer_1");
  Run(100ms);
  // The late verdict must not lock the new question: its answer goes out with id 2 and place 1.
  EXPECT_EQ(Sent(1605), (Bytes{I32(2), U8(1)}));
}

TEST_F(CivilExamTest, GoesOnWithANewConnection) {
  Sit({});
  server.Answer(1603, Body({.id = 2}), Progress(0, 0, ""));
  YRUtils::TryReconnect();
  Run(3s);
  EXPECT_TRUE(Sees("Which season"));

  // The examination had 60 seconds to go, so after 70 it is over. The next connection then leads
  // to the hall, and 1603 stays at two requests: one from opening, one from the first
  // reconnection.
  Run(70s);
  server.Answer(1600, U8(3), Text(""));
  YRUtils::TryReconnect();
  Run(3s);
  EXPECT_EQ(server.Count(1603), 2);
  EXPECT_TRUE(IsOpen("YRNonsuchPromotionWujuRootLogic")) << "the brushes are down by now";
}

TEST_F(CivilExamTest, OnlyAQuestionThatIsOnShowIsAnswered) {
  // Place 3 is empty and place 4 names an answer 9, so a tap on either sends nothing.
  Sit({.places = "3#1##9"});
  for (const char* place : {"node_answer_3", "node_answer_4"}) Tap(place);
  // An unknown question leaves the old text standing, but that text no longer takes an answer, not
  // even at place 1, which is filled.
  server.Push(3203, Body({.id = 999}));
  Run(100ms);
  EXPECT_TRUE(Sees("eight spiders"));
  Tap("node_answer_1");
  Run(100ms);
  EXPECT_EQ(server.Count(1605), 0);
}

TEST_F(CivilExamTest, ItsClockStopsWithTheExamination) {
  // Without a deadline for the question the clock counts to the end of the examination, 60 seconds
  // away. With 0 seconds for each question the bar has no whole to measure against and stays at 0.
  Sit({.secondsLeft = 0, .secondsEach = 0});
  EXPECT_TRUE(Sees("01:00") || Sees("00:59"));
  EXPECT_EQ(Find<CZAVProgressBar>("progress").GetPercent(), 0);
  // Ten seconds beyond the end the clock must rest at zero and not run below it.
  Run(70s);
  EXPECT_TRUE(Sees("00:00"));
}

TEST_F(CivilExamTest, OutsideItsTimeTheWayLeadsBack) {
  Sit({.isOn = 0});
  Run(200ms);
  EXPECT_EQ(server.Count(1604), 1);
  // The name comes from the palace that OpenExam handed over, so the way back has kept it.
  EXPECT_TRUE(IsOpen("YRPalaceRootLogic") && Sees("Lady of the House"));
  EXPECT_FALSE(IsOpen("YRWenJuLogic"));
}

TEST_F(CivilExamTest, EndsWithThePointsAndTheWayToTheRing) {
  Enter();
  server.Ignore(1603);
  OpenExam(YRDefine::UIView::UIWenJu);
  server.Push(3203, Body({}));  // before the server has told how far she is
  Run(100ms);
  EXPECT_FALSE(Sees("eight spiders"));
  server.Push(3204, I32(85));
  Run(300ms);
  EXPECT_TRUE(Sees("85"));
  // The result stands by itself until the player taps on; the palace must not open behind it.
  EXPECT_FALSE(IsOpen("YRPalaceRootLogic"));
  Picture("exam-7-civil-result");
  Tap("btn_enter");
  Run(300ms);
  EXPECT_TRUE(IsOpen("YRNonsuchPromotionWujuRootLogic"));
  EXPECT_FALSE(IsOpen("YRNonsuchPromotionWenjuResultLogic"));
}

}  // namespace
