/*
 * Keeps the sword half going by the clock from the player's first entry. The fights that she
 * begins and those that courtiers force on her both go through FightInRing, which counts the
 * points and the streak and notes the fight. EnterRing plans the end of the half and the first
 * challenge, and each challenge plans the next one. These plans carry the visit number, so that
 * after another entry the older ones do nothing.
 */
#include <algorithm>

#include "practice/Answers.h"
#include "practice/battle/Battles.h"
#include "practice/examinations/Examination.h"
#include "practice/family/House.h"
#include "practice/friends/People.h"

/// Five minutes in the hall. Sometimes another candidate begins a fight.
namespace Practice {
namespace {

constexpr int secondsInHall = 300, secondsOfRest = 20, secondsToChallenge = 40;

Fought FightInRing(Reply& reply, std::string_view opponent, bool wasChallenged) {
  auto& exam = reply.World<MilitaryExam>();
  const Fought fight = Fight(reply, {.opponent = std::string(opponent),
                                     .type = 'N',
                                     .playerWasAttacked = wasChallenged,
                                     .ifWon = "",
                                     .ifLost = ""});
  // The streak is raised before the points are worked out, so wins in a row bring 100, 120, 140. A
  // defeat brings 0 and starts the row afresh.
  exam.streak = fight.won ? exam.streak + 1 : 0;
  const int points = fight.won ? 80 + 20 * exam.streak : 0;
  exam.score += points;
  // The newest fight goes to the front, where both callers read its points right after this
  // returns.
  exam.fights.insert(exam.fights.begin(), {std::string(opponent), points});
  return fight;
}

void ChallengePlayer(Reply& reply, int visit) {
  auto& exam = reply.World<MilitaryExam>();
  // This ends the chain when the time is up or a later entry has begun its own. In an unbroken
  // visit the challenges come after 40, 80 and so on up to 280 seconds; the one planned for 320
  // stops here.
  if (!exam.IsOn() || exam.visits != visit) return;
  // Fights that she began herself count too, so each fight moves the choice on to the next
  // courtier.
  const std::string_view rival = courtiers[exam.fights.size() % courtiers.size()];
  const bool isWon = FightInRing(reply, rival, true).won;
  reply.Push(3207, Text(rival), U8(isWon), I32(exam.fights.front().points), I32(exam.score), I32(exam.streak),
             I32(MilitaryExam::Now() + secondsOfRest));
  reply.Later(secondsToChallenge, [visit](Reply& later) { ChallengePlayer(later, visit); });
}

void EndMilitaryExam(Reply& reply, int visit) {
  const auto& exam = reply.World<MilitaryExam>();
  if (exam.visits != visit) return;
  // The ranks are settled from the score before the client hears the result.
  MoveIn(reply);
  reply.Push(3205, I32(exam.score + extraPoints), I32(exam.score), I32(extraPoints), U8(0));
}

void EnterRing(Reply& reply) {
  auto& exam = reply.World<MilitaryExam>();
  // Read before the exam is replaced, which would set the count back to 0 and let old plans match.
  const int visit = exam.visits + 1;
  if (!exam.IsOn()) exam = {{.end = MilitaryExam::Now() + secondsInHall}};
  exam.visits = visit;
  // Planned at each entry, for the time that is left: who comes back after 100 seconds gets her
  // end in 200. The plan of the first entry then finds another visit number and is dropped, so the
  // palace is filled only once.
  reply.Later(static_cast<double>(exam.end - MilitaryExam::Now()),
              [visit](Reply& later) { EndMilitaryExam(later, visit); });
  reply.Later(secondsToChallenge, [visit](Reply& later) { ChallengePlayer(later, visit); });
  std::vector<Bytes> inHall;
  for (const std::string_view name : courtiers) {
    const Person one = PersonOf(reply, name);
    inHall.push_back({I32(one.id), Text(one.name), U8(one.gender), Text(one.Costume())});
  }
  reply.Push(3206, List32(inHall));
  reply.Add(I32(exam.score), I32(exam.streak), I32(exam.end));
}

void ChallengeCandidate(Reply& reply, std::string_view opponent) {
  if (std::ranges::count(courtiers, opponent) == 0) reply.Problem("nobody of that name is in the hall");
  const Fought fight = FightInRing(reply, opponent, false);
  const auto& exam = reply.World<MilitaryExam>();
  reply.Add(Text(opponent), U8(fight.won), I64(fight.report), I32(exam.fights.front().points),
            I32(exam.streak), I32(MilitaryExam::Now() + secondsOfRest), I32(exam.score));
}

void ListExamFights(Reply& reply) {
  std::vector<Bytes> rows;
  for (const auto& [opponent, points] : reply.World<MilitaryExam>().fights)
    rows.push_back({Text(opponent), I32(points)});
  reply.Add(List32(rows));
}

void ListExamOpponents(Reply& reply) {
  std::vector<Bytes> rows;
  for (const std::string_view name : courtiers) {
    const Person one = PersonOf(reply, name);
    const TeamStrength team = StrengthOf(reply, one);
    rows.push_back({I32(one.id), Text(one.name), U8(one.gender), Text(one.head), I32(team.attackLow),
                    I32(team.attackHigh), I16(one.level), U8(one.camp), U8(one.vip),
                    Text(FamilyName(reply, one.family)), U8(1)});
  }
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
