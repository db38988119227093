/*
 * Runs the written half by the clock: the current question is not stored but worked out from the
 * time left until the end. Entering starts the exam or rejoins a running one, and plans a chain of
 * pushes that asks each following question and at last sends the points. Answers are judged
 * against the question of that moment. The visit number in CivilExam stops the chain of an earlier
 * entry, so that two never run side by side.
 */
#include <fmt/format.h>

#include <array>

#include "practice/Answers.h"
#include "practice/examinations/Examination.h"

/// A question every fifteen seconds.
namespace Practice {
namespace {

constexpr int questionsAsked = 6, secondsEach = 15, pointsEach = 20;
/// Where the options stand, in turn.
constexpr std::array<std::string_view, 3> ordersOfOptions{"3#1#4#2", "2#4#1#3", "1#3#2#4"};

/// Counted from 0.
int QuestionNow(const CivilExam& exam) {
  // Rounds the time left up to whole questions: 90 seconds left give 6 - 104 / 15 = 0, 76 still
  // give 0, 75 give 1, and at the end it is 6.
  return questionsAsked - static_cast<int>((exam.end - CivilExam::Now() + secondsEach - 1) / secondsEach);
}
int QuestionId(const CivilExam& exam) { return 4 + 4 * QuestionNow(exam); }
std::string_view OrderOfOptions(const CivilExam& exam) {
  return ordersOfOptions[static_cast<std::size_t>(QuestionNow(exam)) % ordersOfOptions.size()];
}

Bytes ExamQuestion(const CivilExam& exam) {
  const int left = questionsAsked - 1 - QuestionNow(exam);
  return {I32(exam.end - questionsAsked * secondsEach),
          I32(exam.end),
          I16(1),
          I16(questionsAsked),
          I16(secondsEach),
          I16(left),
          I32(QuestionId(exam)),
          Text(OrderOfOptions(exam)),
          U8(1),
          I32(left == 0 ? 0 : exam.end - left * secondsEach)};
}
Bytes ExamProgress(const CivilExam& exam) {
  return {I16(exam.right * pointsEach), I32(1), I16(exam.right), I16(exam.answered), Text(exam.answers)};
}

void AskNextQuestion(Reply& reply, int visit) {
  const auto& exam = reply.World<CivilExam>();
  if (exam.visits != visit) return;
  if (exam.IsOver()) return reply.Push(3204, I32(exam.right * pointsEach));
  reply.Push(3203, ExamQuestion(exam));
  reply.Later(secondsEach, [visit](Reply& later) { AskNextQuestion(later, visit); });
}

void EnterCivilExam(Reply& reply) {
  auto& exam = reply.World<CivilExam>();
  // Taken before the reset below, which puts visits back to 0; otherwise a push planned for an
  // earlier entry could match again.
  const int visit = exam.visits + 1;
  if (!exam.IsOn()) exam = {{.end = CivilExam::Now() + questionsAsked * secondsEach}};
  exam.visits = visit;
  // From 1 to 15 seconds: 76 left give 1, 75 left give 15. A plain remainder would be 0 at 75 and
  // push the question that this reply already carries.
  const auto secondsLeft = static_cast<double>((exam.end - CivilExam::Now() - 1) % secondsEach + 1);
  reply.Later(secondsLeft, [visit](Reply& later) { AskNextQuestion(later, visit); });
  reply.Add(ExamQuestion(exam), ExamProgress(exam));
}

void JudgeAnswer(Reply& reply, std::int32_t question, std::uint8_t place) {
  auto& exam = reply.World<CivilExam>();
  if (place < 1 || place > 4) return reply.Problem("there are four places");
  // The leading comma keeps question 4 from being found in the entry of question 24.
  const std::string key = fmt::format(",{}_", question);
  const bool isAnswered = ("," + exam.answers).find(key) != std::string::npos;
  const bool counts = exam.IsOn() && question == QuestionId(exam) && !isAnswered;
  // Option 1 is the right one. In 3#1#4#2 it stands in place 2, which is the character at 2 * (2 -
  // 1) = 2.
  const bool isRight = counts && OrderOfOptions(exam)[2 * (place - std::size_t{1})] == '1';
  if (counts) {
    ++exam.answered;
    exam.right += isRight;
    // The entries grow like 4_2,8_1. For the first one substr(1) cuts the comma off.
    exam.answers += fmt::format("{}{}", key.substr(exam.answers.empty()), place);
  }
  reply.Add(ExamQuestion(exam), ExamProgress(exam), I32(isRight ? pointsEach : 0));
}

const Answers civilAnswers{
    {1603, EnterCivilExam},
    {1604, [](Reply& reply) { reply.Withhold(); }},
    {1605, JudgeAnswer},
};

}  // namespace
}  // namespace Practice
