/*
 * Runs a quiz by the clock: which question is open follows from the seconds since begins and is
 * stored nowhere. EnterQuiz plans a new round when the old one has ended; AskNext then sends a
 * question and plans its own next call, until the round is over and it gives the prize. EnterQuiz
 * and message 1581 both raise visits, so a call planned for an earlier visit finds another number
 * there and stops.
 */
#include <algorithm>

#include "common/Fields.h"
#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/Answers.h"
#include "practice/friends/People.h"
#include "practice/Goods.h"
#include "practice/World.h"

/// The live quiz. It begins soon after the player has come, and the next one when she comes again.
namespace Practice {
namespace {

constexpr int questions = 5, secondsForEach = 12, secondsBefore = 8, pointsEach = 10;
constexpr std::int16_t tooLate = -1;

std::int64_t NowOfQuiz() { return The<Clock>().DateSeconds(); }

struct Quiz {
  std::int64_t begins = 0;
  int visits = 0;  // what was planned for an earlier one is off
  int right = 0, answers = 0;
  std::string answered;  // "<question>_<1 for right>", joined by ","

  std::int64_t Ends() const { return begins + questions * secondsForEach; }
  // The end itself is outside, so the call planned for the close of the last question finds the
  // quiz over.
  bool IsOn() const { return NowOfQuiz() >= begins && NowOfQuiz() < Ends(); }
  /// Counted from 0.
  int Number() const { return static_cast<int>((NowOfQuiz() - begins) / secondsForEach); }
  // 3, 7, 11, 15 and 19 for the five questions.
  int Question() const { return 3 + 4 * Number(); }
};

struct Contestant {
  Person person;
  int right = 0, answers = 0;
};

/// Everybody, the best first. The others answer as they always do.
std::vector<Contestant> Contestants(Reply& reply) {
  const auto& quiz = reply.World<Quiz>();
  std::vector<Contestant> all{{PersonOf(reply, ""), quiz.right, quiz.answers}};
  // Only questions whose time is over count for the others; the clamp keeps this within 0 to 5
  // before the start and after the end.
  const int asked = std::clamp(quiz.Number(), 0, questions);
  int skill = questions;
  constexpr std::size_t others = 20;
  // Each next person knows one answer less: after three questions they have 3, 3, 3, 2, 1 and then
  // 0 right.
  for (const Person& person : reply.World<People>().all)
    if (all.size() <= others) all.push_back({person, std::min(asked, std::max(skill--, 0)), asked});
  // Stable, and the player was put in first, so she stands ahead of those with the same score.
  std::ranges::stable_sort(all, std::greater{}, &Contestant::right);
  return all;
}

Bytes QuestionFields(Reply& reply) {
  const auto& quiz = reply.World<Quiz>();
  std::vector<Bytes> leaders;
  for (const auto& [person, right, answers] : Contestants(reply))
    if (leaders.size() < 3)
      leaders.push_back({I32(person.id), Text(person.name), U8(person.gender), Text(person.head),
                         U8(person.vip), U8(person.camp), Text(person.Costume()), I16(pointsEach * right)});
  // 25 seconds after the start this is 2: two more questions follow, 11 is open, and it closes at
  // begins + 36.
  const int number = quiz.Number();
  return {I32(0),
          I32(quiz.begins),
          I32(quiz.Ends()),
          I16(1),
          I16(questions),
          I16(secondsForEach),
          I16(questions - 1 - number),
          I32(quiz.Question()),
          U8(1),
          I32(quiz.begins + (number + 1) * secondsForEach),
          List8(leaders)};
}

int PlaceInQuiz(Reply& reply) {
  const auto all = Contestants(reply);
  const auto own = std::ranges::find(all, reply.World<Player>().roleId,
                                     [](const Contestant& one) { return one.person.id; });
  return static_cast<int>(own - all.begin()) + 1;
}

void TellProgress(Reply& reply) {
  const auto& quiz = reply.World<Quiz>();
  reply.Push(3201, I16(pointsEach * quiz.right), I32(PlaceInQuiz(reply)), I16(quiz.right), I16(quiz.answers),
             Text(quiz.answered));
}

void AskNext(Reply& reply, int visit) {
  auto& quiz = reply.World<Quiz>();
  if (quiz.visits != visit) return;
  if (!quiz.IsOn()) return reply.Push(3202, Given(reply, quiz.right > 0 ? "A_12000,D_1315_2" : "A_3000"));
  reply.Push(3200, QuestionFields(reply));
  // Reckoned from begins and not as 12 seconds from now, so one who joins at second 25 waits 11
  // seconds and is in step.
  reply.Later(static_cast<double>(quiz.begins + (quiz.Number() + 1) * secondsForEach - NowOfQuiz()),
              [visit](Reply& later) { AskNext(later, visit); });
}

void EnterQuiz(Reply& reply, std::int16_t kind) {
  auto& quiz = reply.World<Quiz>();
  // Taken before the quiz is replaced, which sets visits back to 0 and could let an old plan match
  // again.
  const int visit = quiz.visits + 1;
  // A round that is on or about to begin is kept, with its score.
  if (NowOfQuiz() >= quiz.Ends()) quiz = {.begins = NowOfQuiz() + secondsBefore};
  quiz.visits = visit;
  TellProgress(reply);
  if (quiz.IsOn())
    AskNext(reply, visit);
  else
    reply.Later(static_cast<double>(quiz.begins - NowOfQuiz()),
                [visit](Reply& later) { AskNext(later, visit); });
  reply.Add(I16(kind), I32(quiz.begins));
}

void JudgeQuizAnswer(Reply& reply, std::int16_t /*kind*/, std::int32_t question, std::uint8_t isRight) {
  if (isRight > 1) reply.Problem("an answer that is neither right nor wrong");
  auto& quiz = reply.World<Quiz>();
  const std::string key = std::to_string(question) + "_";
  // The commas in front let only a whole number match: 3 isn't found in "13_1".
  const bool isAnswered = ("," + quiz.answered).find("," + key) != std::string::npos;
  const bool counts = quiz.IsOn() && question == quiz.Question() && !isAnswered;
  if (counts) {
    quiz.right += isRight;
    ++quiz.answers;
    quiz.answered += (quiz.answered.empty() ? "" : ",") + key + std::to_string(isRight);
    TellProgress(reply);
  }
  reply.Add(I32(counts ? pointsEach * isRight : tooLate), I16(quiz.right), I16(quiz.answers),
            I16(pointsEach * quiz.right), I32(PlaceInQuiz(reply)));
}

void RankQuizPlayers(Reply& reply, std::int16_t /*kind*/) {
  std::vector<Bytes> rows;
  // The size is read before the row is added, so the ranks begin at 1.
  for (const auto& [person, right, answers] : Contestants(reply))
    rows.push_back({I32(person.id), Text(person.name), U8(person.gender), Text(person.head), U8(person.vip),
                    U8(person.camp), I16(pointsEach * right), I16(answers), I16(right),
                    I32(static_cast<std::int32_t>(rows.size()) + 1)});
  reply.Add(I16(pointsEach * reply.World<Quiz>().right), I32(PlaceInQuiz(reply)), List32(rows));
}

const Answers quizAnswers{
    {1580, EnterQuiz},
    {1581, [](Reply& reply, std::int16_t /*kind*/) { ++reply.World<Quiz>().visits; }},
    {1582, JudgeQuizAnswer},
    {1583, RankQuizPlayers},
    {1853, [](Reply&, std::int16_t /*kind*/) {}},
};

}  // namespace
}  // namespace Practice
