/*
 * Plays the quiz from the gong over its questions to the award, with the ranking, a break in the
 * connection and replies that come too late. The practice server asks the question first and then
 * second in its own time, while Push puts a question to the client at any moment. An answer may go
 * out only for the question that is on the screen, and only once.
 */
#include "data/config/Questions.h"
#include "module/quiz/Doors.h"
#include "tests/PalaceTest.h"
#include "util/Screen.h"

namespace {

struct QuizTest : PalaceTest {
  static constexpr int first = 3, second = 7;  // questions of the table

  static const QuestionRow& Question(int id) {
    return ModelManager::GetJsonModel(YRDefine::JSON::questionLib)[id];
  }
  void OpenQuiz() {
    // The quiz opens behind a curtain with a countdown; a test that wants to answer has to wait
    // until it has gone.
    Open(UIView::UIAnswerQuestionActivity);
    Run(9s);  // the gong
  }
  /// As the server asks it.
  void Push(int question, int isRunning = 1) {
    server.Push(3200, I32(0), I32(0), I32(0), I16(1), I16(10), I16(12), I16(-1), I32(question), U8(isRunning),
                I32(0), List8({}));
    Run(100ms);
  }
  /// Where the right answer stands.
  std::string RightPlace(int question) {
    // so1 is the right answer, but it may stand in either place, so the text that is shown
    // decides. This works only while the question is on the screen.
    const std::string right = Question(question).so1;
    return PartOf(Find("node_answer_01"), "fb_content")->GetShownText() == right ? "node_answer_01"
                                                                                 : "node_answer_02";
  }
};

TEST_F(QuizTest, FromTheGongToTheAward) {
  Open(UIView::UIAnswerQuestionActivity);
  Picture("quiz-curtain");
  EXPECT_TRUE(Sees("00:00:"));
  Run(9s);
  EXPECT_TRUE(Sees(Question(first).sdesc));
  Picture("quiz-question");
  TapAndWait(RightPlace(first));
  EXPECT_EQ(Sent(1582), (Bytes{I16(1), I32(first), U8(1)}));
  Picture("quiz-right");
  EXPECT_TRUE(Sees("100.00%"));
  EXPECT_THROW(Tap("node_answer_01"), CannotDo) << "one answer for each question";
  Run(12s);
  EXPECT_TRUE(Sees(Question(second).sdesc));
  // The place that is not the right one, wherever that is. One right answer out of two then gives
  // the 50.00%.
  TapAndWait(RightPlace(second) == "node_answer_01" ? "node_answer_02" : "node_answer_01");
  EXPECT_EQ(Sent(1582), (Bytes{I16(1), I32(second), U8(0)}));
  EXPECT_TRUE(Sees("50.00%"));
  Picture("quiz-wrong");
  Run(50s);
  EXPECT_TRUE(Sees("Rewards"));
  TapAndWait("btn_close");
  EXPECT_FALSE(IsOpen("YRAnswerQuestionLogic"));
  EXPECT_EQ(server.Count(1581), 1);
}

TEST_F(QuizTest, TheRankingAndTheRewardsLeadBack) {
  OpenQuiz();
  TapAndWait("btn_rank_01");
  Picture("quiz-ranking");
  EXPECT_TRUE(Sees("Lady Wen"));
  TapAndWait("btn_arrow_right");
  EXPECT_TRUE(Sees("Master Pepper"));
  TapAndWait("btn_return");
  TapAndWait("btn_reward_01");
  Picture("quiz-rewards");
  EXPECT_TRUE(Sees("Places 4 to 10"));
  TapAndWait("btn_return");
  EXPECT_TRUE(IsOpen("YRAnswerQuestionLogic"));
  EXPECT_TRUE(Sees(Question(first).sdesc)) << "the question that is asked now";
  // Looking at the ranking and the rewards doesn't leave the quiz: 1581 goes out only when the
  // quiz itself is closed, as in the test above.
  EXPECT_EQ(server.Count(1581), 0);
}

TEST_F(QuizTest, GoesOnAfterASleepUntilItIsOver) {
  OpenQuiz();
  EXPECT_TRUE(Sees(Question(first).sdesc));
  // Long enough for the server to move on to the second question, so the client has to ask where
  // the quiz stands when it returns.
  SleepWithoutConnection(14s);
  EXPECT_TRUE(Sees(Question(second).sdesc));
  // Question 0 means that none is being asked. It has to be set before the sleep, because the
  // client asks on its return.
  server.Answer(1580, I16(1), I32(0));
  SleepWithoutConnection(60s);
  EXPECT_TRUE(Sees("No quiz is on right now"));
  EXPECT_FALSE(player.Find("node_answer_01") || player.Find("node_answer_02"));
}

TEST_F(QuizTest, AQuestionThatWasNeverShownTakesNoAnswer) {
  OpenQuiz();
  // First a question that isn't running, then one that isn't in the table. Neither is shown, so
  // the first question stays in view, but a tap on it must send nothing.
  Push(second, 0);
  TapAndWait("node_answer_01");
  Push(99'999);
  TapAndWait("node_answer_01");
  EXPECT_EQ(server.Count(1582), 0);
  EXPECT_TRUE(Sees(Question(first).sdesc));
  Push(second);
  EXPECT_TRUE(Sees("10/10")) << "never more than there are";
  TapAndWait("node_answer_01");
  EXPECT_EQ(server.Count(1582), 1);
  EXPECT_TRUE(Sees("Too late!"));
}

TEST_F(QuizTest, ALateReplyLeavesTheNextQuestionOpen) {
  OpenQuiz();
  // The reply to the first answer is held back until the second question is up. Taken for a reply
  // to that one, it would close it, and the second tap would send no 1582.
  server.TakeOrder("ignore 1582");
  TapAndWait("node_answer_01");
  Push(second);
  constexpr int tooLate = -1;
  server.Push(1582, I32(tooLate), I16(0), I16(0), I16(0), I32(0));
  Run(100ms);
  TapAndWait("node_answer_02");
  EXPECT_EQ(server.Count(1582), 2);
}

TEST_F(QuizTest, NothingRunsWhenThereIsNoQuiz) {
  // Set before the screen opens, so that the client learns at its first request that no question
  // is being asked.
  server.Answer(1580, I16(1), I32(0));
  Open(UIView::UIAnswerQuestionActivity);
  EXPECT_TRUE(Sees("There is nothing on right now"));
  Run(2s);
  EXPECT_TRUE(Sees("No quiz is on right now")) << "where the question would stand";
  EXPECT_FALSE(player.Find("node_answer_01") || player.Find("node_answer_02")) << "nothing to answer";
  Picture("quiz-none");
}

}  // namespace
