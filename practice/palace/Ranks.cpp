/*
 * Moves the player up the official ranks and pays what her rank earns. There are two ways up: an
 * examiner, or a victory over somebody who holds the next rank. Both ask `NextRank` whether she is
 * far enough and raise her through `Promote`. Examiners of her present rank can be fought for
 * awards alone. A new day makes the salary due again and clears the bought fights.
 */
#include <fmt/format.h>

#include <algorithm>

#include "common/Fields.h"
#include "data/config/Examiners.h"
#include "data/config/Levels.h"
#include "practice/Answers.h"
#include "practice/battle/Battles.h"
#include "practice/friends/People.h"
#include "practice/Goods.h"
#include "practice/player/Limits.h"
#include "practice/player/Meters.h"
#include "practice/player/NewDay.h"
#include "practice/World.h"

/// The ladder of official ranks: examiners, who always lose, and those who hold the next rank.
namespace Practice {
namespace {

constexpr int topRank = 19;
/// Which of the daily counts it is: fights with examiners, and with those who hold the next rank.
constexpr int challengeCount = 5;

struct ExaminerFights {
  int bought = 0;
};

void CountHolders(Reply& reply) {
  std::vector<Bytes> ranks;
  for (int rank = 1; rank <= topRank; ++rank)
    ranks.push_back({U8(rank), I32(std::ranges::count(reply.World<People>().all, rank, &Person::rank) +
                                   (rank == reply.World<Player>().officerRank))});
  reply.Add(List8(ranks));
}

/// A battle that the examiner loses.
std::int64_t BeatExaminer(Reply& reply, int rank, std::size_t difficulty) {
  const auto& ladder = ModelManager::GetJsonModel(YRDefine::JSON::official_rank);
  // `examiner` is a list of ids split by "|", and the difficulty is the index into it: 0 for the
  // promotion, 1 to 3 for fights at her present rank.
  const auto& examiner = ModelManager::GetJsonModel(
      YRDefine::JSON::officialExaminer)[Fields{ladder[rank].examiner, "|"}.Number(difficulty)];
  int card = 0;  // her face, as in what she says before
  for (const ExaminerLineRow* line :
       ModelManager::GetJsonModel(YRDefine::JSON::officialDialog).GetDialogListByExaminerId(examiner.eid))
    if (line->iconId != 0) card = line->iconId;
  return Fight(reply, {.opponent = examiner.name,
                       .card = card,
                       .ifWon = fmt::format("A_{},B_{},G_{}", examiner.vc, examiner.exp, examiner.prestige)})
      .report;
}

/// The rank above the player's, or nothing when she isn't far enough for it.
const OfficialRankRow* NextRank(Reply& reply) {
  const auto& player = reply.World<Player>();
  const auto* next = ModelManager::GetJsonModel(YRDefine::JSON::official_rank).Find(player.officerRank + 1);
  return next && next->grade <= player.level ? next : nullptr;
}
void Promote(Reply& reply) {
  const int rank = ++reply.World<Player>().officerRank;
  reply.Push(3029, U8(2), Text(std::to_string(rank)));
}

void FightForNextRank(Reply& reply) {
  const OfficialRankRow* next = NextRank(reply);
  // No examiner leads to the top rank; from 18 to 19 the way is `FightHolder`.
  if (!next || next->rank == topRank) return reply.Refuse(notFarEnough);
  // The promotion doesn't wait for the battle or look at its result, and the answer reports a
  // victory in any case.
  Promote(reply);
  reply.Add(U8(1), I64(BeatExaminer(reply, next->rank, 0)));
}

void FightOwnExaminer(Reply& reply, std::uint8_t rank, std::uint8_t difficulty) {
  if (rank != reply.World<Player>().officerRank) reply.Problem("an examiner of another rank");
  // Difficulty 0 is left out because it stands for the promotion's examiner.
  if (difficulty < 1 || difficulty > 3) reply.Problem("a difficulty that nobody knows");
  CountToday(reply, challengeCount);
  reply.Add(U8(rank), U8(difficulty), I64(BeatExaminer(reply, rank, difficulty)));
}

void PaySalary(Reply& reply, std::uint8_t rank) {
  auto& player = reply.World<Player>();
  if (rank != player.officerRank) reply.Problem("the salary of another rank");
  if (rank == 0) return reply.Refuse(notFarEnough);
  if (player.salaryTaken) return reply.Refuse(enoughForToday);
  // Holds until `salaryIsDue` clears it, so the salary is paid once between two new days.
  player.salaryTaken = true;
  Given(reply, fmt::format("A_{}", ModelManager::GetJsonModel(YRDefine::JSON::official_rank)[rank].vc));
}

const NewDay salaryIsDue{[](Reply& reply) {
  reply.World<ExaminerFights>().bought = 0;
  reply.World<Player>().salaryTaken = false;
  reply.PushState(3004);
}};

// Those who hold the next rank.

/// Some of them, or those in whose names the text occurs.
void ListHolders(Reply& reply, std::uint8_t rank, std::string_view name) {
  // A copy, since those of other ranks are erased from it. An empty text occurs in each name and
  // so filters nobody.
  std::vector<Person> holders = reply.World<People>().all;
  std::erase_if(holders,
                [&](const Person& one) { return one.rank != rank || one.name.find(name) == one.name.npos; });
  std::vector<Bytes> rows;
  for (const Person& one : FairOpponents(reply, std::move(holders))) {
    const TeamStrength team = StrengthOf(reply, one);
    rows.push_back({Text(one.name), U8(one.gender), I16(one.level), U8(rank), I32(team.attackLow),
                    I32(team.attackHigh), I32(RenownOf(reply, one)), Text(one.head), U8(one.vip), I32(one.id),
                    U8(one.camp)});
  }
  reply.Add(List8(rows));
}

/// Whoever beats one of them has her rank.
void FightHolder(Reply& reply, std::uint8_t rank, std::string_view name) {
  const OfficialRankRow* next = NextRank(reply);
  if (!next) return reply.Refuse(notFarEnough);
  if (rank != next->rank) reply.Problem("a fight for another rank");
  // Energy and the daily count are used before the battle, so a defeat costs them too.
  if (!Spend(reply, Meter::Energy, 1)) return reply.Refuse(tooTired);
  CountToday(reply, challengeCount);
  const Fought fight = Fight(reply, {.opponent = std::string(name)});
  // Unlike with the examiners, the rank depends on the result here.
  if (fight.won) Promote(reply);
  reply.Add(U8(0), Text(name), U8(fight.won), I64(fight.report));
}

const Answers rankAnswers{
    {1201, CountHolders},
    {1207, FightForNextRank},
    {1208, PaySalary},
    {1209, FightOwnExaminer},
    {1210, FightHolder},
    {1211, [](Reply& reply, std::uint8_t type) { reply.Add(U8(type)); }},  // won as she wishes
    {1212, [](Reply& reply, std::uint8_t rank) { ListHolders(reply, rank, ""); }},
    {1214, ListHolders},
    {1218,
     [](Reply& reply, std::uint8_t count) { reply.Add(I32(reply.World<ExaminerFights>().bought += count)); }},
};

}  // namespace
}  // namespace Practice
