/*
 * Counts the player's answers and how many were right, and gives ten points for each right one.
 * AnswerQuestion changes the score that RankQuizPlayers reads.
 */
#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/Answers.h"
#include "practice/World.h"

/// The quiz never ends.
namespace Practice {
namespace {

struct QuizScore {
  int right = 0, answers = 0;
};

// The request itself says whether the answer was right, as 0 or 1, because the number is added to
// the score. A right answer after 3 right of 4 gives 10, 4, 5, 40 and 1.
void AnswerQuestion(Reply& reply, std::int16_t /*kind*/, std::int32_t /*question*/, std::uint8_t isRight) {
  if (isRight > 1) reply.Problem("an answer that is neither right nor wrong");
  auto& [right, answers] = reply.World<QuizScore>();
  right += isRight;
  ++answers;
  reply.Add(I32(10 * isRight), I16(right), I16(answers), I16(10 * right), I32(1));
}

// The other row has no right answer, so the player's rank of 1 holds with any score.
void RankQuizPlayers(Reply& reply, std::int16_t /*kind*/) {
  const auto& player = reply.World<Player>();
  const auto [right, answers] = reply.World<QuizScore>();
  const auto row = [](int role, std::string_view name, const QuizScore& score, int rank) {
    return Bytes{
        I32(role),          Text(name),       U8(0),    Text("s_3002"), U8(2), U8(1), I16(10 * score.right),
        I16(score.answers), I16(score.right), I32(rank)};
  };
  reply.Add(
      I16(10 * right), I32(1),
      List32({row(10'002, "Lady Wen", {0, 20}, 2), row(player.roleId, player.name, {right, answers}, 1)}));
}

// The time told is 15 seconds after each request, so it moves on with every one.
const Answers quizAnswers{
    {1580,
     [](Reply& reply, std::int16_t kind) { reply.Add(I16(kind), I32(The<Clock>().DateSeconds() + 15)); }},
    {1581, [](Reply&, std::int16_t /*kind*/) {}},
    {1582, AnswerQuestion},
    {1583, RankQuizPlayers},
    {1853, [](Reply&, std::int16_t /*kind*/) {}},
};

}  // namespace
}  // namespace Practice
