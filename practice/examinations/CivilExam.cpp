#include <fmt/format.h>

#include <array>

#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/Answers.h"
#include "practice/examinations/Examination.h"

/// A question every fifteen seconds.
namespace Practice {
namespace {

constexpr int questions = 6, secondsEach = 15, pointsEach = 20;
/// Where the options stand, in turn.
constexpr std::array<std::string_view, 3> orders{"3#1#4#2", "2#4#1#3", "1#3#2#4"};

int QuestionId(const CivilExam& exam) { return 1 + (exam.question * 7 + exam.round * 3) % 30; }
std::string_view Order(const CivilExam& exam) {
  return orders[static_cast<std::size_t>(exam.question) % orders.size()];
}

Bytes Question(const CivilExam& exam) {
  const int left = questions - 1 - exam.question;
  return {I32(exam.end - questions * secondsEach),
          I32(exam.end),
          I16(1),
          I16(questions),
          I16(secondsEach),
          I16(left),
          I32(QuestionId(exam)),
          Text(Order(exam)),
          U8(1),
          I32(left == 0 ? 0 : exam.end - left * secondsEach)};
}
Bytes Progress(const CivilExam& exam) {
  return {I16(exam.right * pointsEach), I32(1), I16(exam.right), I16(exam.answered), Text(exam.answers)};
}

void GoOn(Reply& reply) {
  auto& exam = reply.World<CivilExam>();
  exam.isAnswered = false;
  if (++exam.question == questions) {
    exam.isOn = false;
    exam.isOver = true;
    return reply.Push(3204, I32(exam.right * pointsEach));
  }
  reply.Push(3203, Question(exam));
  reply.Later(secondsEach, GoOn);
}

void Enter(Reply& reply) {
  auto& exam = reply.World<CivilExam>();
  if (!exam.isOn) {
    exam = {
        .isOn = true, .round = exam.round + 1, .end = The<Clock>().DateSeconds() + questions * secondsEach};
    reply.Later(secondsEach, GoOn);
  }
  reply.Add(Question(exam), Progress(exam));
}

void Judge(Reply& reply, std::int32_t question, std::uint8_t place) {
  auto& exam = reply.World<CivilExam>();
  if (place < 1 || place > 4) return reply.Problem("there are four places");
  const bool counts = exam.isOn && !exam.isAnswered && question == QuestionId(exam);
  const bool isRight = counts && Order(exam)[2 * (place - std::size_t{1})] == '1';
  if (counts) {
    exam.isAnswered = true;
    ++exam.answered;
    exam.right += isRight;
    exam.answers += fmt::format("{}{}_{}", exam.answers.empty() ? "" : ",", question, place);
  }
  reply.Add(Question(exam), Progress(exam), I32(isRight ? pointsEach : 0));
}

const Answers civilAnswers{
    {1603, Enter},
    {1604, [](Reply& reply) { reply.Withhold(); }},
    {1605, Judge},
};

}  // namespace
}  // namespace Practice
