#include <algorithm>

#include "practice/Answers.h"
#include "practice/battle/Battles.h"
#include "practice/examinations/Examination.h"

/// Five minutes in the hall. Every third fight is lost, and sometimes another candidate begins one.
namespace Practice {
namespace {

constexpr int secondsInHall = 300, secondsOfRest = 20, secondsToChallenge = 40;

bool FightInRing(MilitaryExam& exam, std::string_view opponent) {
  const bool isWon = exam.fights.size() % 3 != 2;
  exam.streak = isWon ? exam.streak + 1 : 0;
  const int points = isWon ? 80 + 20 * exam.streak : 0;
  exam.score += points;
  exam.fights.insert(exam.fights.begin(), {std::string(opponent), points});
  return isWon;
}

void ChallengePlayer(Reply& reply, int visit) {
  auto& exam = reply.World<MilitaryExam>();
  if (!exam.IsOn() || exam.visits != visit) return;
  const auto& rival = examCandidates[exam.fights.size() % std::size(examCandidates)];
  const bool isWon = FightInRing(exam, rival.name);
  reply.Push(3207, Text(rival.name), U8(isWon), I32(exam.fights.front().points), I32(exam.score),
             I32(exam.streak), I32(MilitaryExam::Now() + secondsOfRest));
  reply.Later(secondsToChallenge, [visit](Reply& later) { ChallengePlayer(later, visit); });
}

void EndMilitaryExam(Reply& reply, int visit) {
  const auto& exam = reply.World<MilitaryExam>();
  if (exam.visits == visit)
    reply.Push(3205, I32(exam.score + extraPoints), I32(exam.score), I32(extraPoints), U8(0));
}

void EnterRing(Reply& reply) {
  auto& exam = reply.World<MilitaryExam>();
  const int visit = exam.visits + 1;
  if (!exam.IsOn()) exam = {{.end = MilitaryExam::Now() + secondsInHall}};
  exam.visits = visit;
  reply.Later(static_cast<double>(exam.end - MilitaryExam::Now()),
              [visit](Reply& later) { EndMilitaryExam(later, visit); });
  reply.Later(secondsToChallenge, [visit](Reply& later) { ChallengePlayer(later, visit); });
  std::vector<Bytes> inHall;
  for (const ExamCandidate& one : examCandidates)
    inHall.push_back({I32(one.role), Text(one.name), U8(one.gender), Text(one.dress)});
  reply.Push(3206, List32(inHall));
  reply.Add(I32(exam.score), I32(exam.streak), I32(exam.end));
}

void ChallengeCandidate(Reply& reply, std::string_view opponent) {
  if (std::ranges::count(examCandidates, opponent, &ExamCandidate::name) == 0)
    reply.Problem("nobody of that name is in the hall");
  auto& exam = reply.World<MilitaryExam>();
  const bool isWon = FightInRing(exam, opponent);
  reply.Add(
      Text(opponent), U8(isWon),
      I64(NewBattle(reply, {.won = isWon, .type = 'N', .awards = "", .opponent = std::string(opponent)})),
      I32(exam.fights.front().points), I32(exam.streak), I32(MilitaryExam::Now() + secondsOfRest),
      I32(exam.score));
}

void ListExamFights(Reply& reply) {
  std::vector<Bytes> rows;
  for (const auto& [opponent, points] : reply.World<MilitaryExam>().fights)
    rows.push_back({Text(opponent), I32(points)});
  reply.Add(List32(rows));
}

void ListExamOpponents(Reply& reply) {
  std::vector<Bytes> rows;
  for (const ExamCandidate& one : examCandidates)
    rows.push_back({I32(one.role), Text(one.name), U8(one.gender), Text(one.head), I32(90 * one.level),
                    I32(130 * one.level), I16(one.level), U8(1 + one.gender), U8(2), Text(one.family),
                    U8(1)});
  reply.Add(List32(rows));
}

const Answers militaryAnswers{
    {1606, EnterRing},
    {1607, ChallengeCandidate},
    {1608, ListExamFights},
    {1610, ListExamOpponents},
    {1615, [](Reply& reply) { reply.Withhold(); }},
};

}  // namespace
}  // namespace Practice
