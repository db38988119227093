#include <fmt/format.h>

#include <array>

#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/Answers.h"
#include "practice/examinations/Examination.h"

/// A question every fifteen seconds.
namespace Practice {
namespace {

constexpr int questionsAsked = 6, secondsEach = 15, pointsEach = 20;
/// Where the options stand, in turn.
constexpr std::array<std::string_view, 3> ordersOfOptions{"3#1#4#2", "2#4#1#3", "1#3#2#4"};

int QuestionId(const CivilExam& exam) { return 1 + (exam.question * 7 + exam.round * 3) % 30; }
std::string_view OrderOfOptions(const CivilExam& exam) {
  return ordersOfOptions[static_cast<std::size_t>(exam.question) % ordersOfOptions.size()];
}

Bytes ExamQuestion(const CivilExam& exam) {
  const int left = questionsAsked - 1 - exam.question;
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

void AskNextQuestion(Reply& reply) {
  auto& exam = reply.World<CivilExam>();
  exam.isAnswered = false;
  if (++exam.question == questionsAsked) {
    exam.isOn = false;
    exam.isOver = true;
    return reply.Push(3204, I32(exam.right * pointsEach));
  }
  reply.Push(3203, ExamQuestion(exam));
  reply.Later(secondsEach, AskNextQuestion);
}

void EnterCivilExam(Reply& reply) {
  auto& exam = reply.World<CivilExam>();
  if (!exam.isOn) {
    exam = {.isOn = true,
            .round = exam.round + 1,
            .end = The<Clock>().DateSeconds() + questionsAsked * secondsEach};
    reply.Later(secondsEach, AskNextQuestion);
  }
  reply.Add(ExamQuestion(exam), ExamProgress(exam));
}

void JudgeAnswer(Reply& reply, std::int32_t question, std::uint8_t place) {
  auto& exam = reply.World<CivilExam>();
  if (place < 1 || place > 4) return reply.Problem("there are four places");
  const bool counts = exam.isOn && !exam.isAnswered && question == QuestionId(exam);
  const bool isRight = counts && OrderOfOptions(exam)[2 * (place - std::size_t{1})] == '1';
  if (counts) {
    exam.isAnswered = true;
    ++exam.answered;
    exam.right += isRight;
    exam.answers += fmt::format("{}{}_{}", exam.answers.empty() ? "" : ",", question, place);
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
