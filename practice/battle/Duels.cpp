/*
 * Lists people whom the player can challenge and starts duels with them. The fighting itself is
 * left to Fight; the replies here carry the number of its report, by which the battle can be asked
 * for afterwards.
 */
#include "practice/battle/Battles.h"
#include "practice/friends/People.h"
#include "practice/Goods.h"
#include "practice/World.h"

/// Battles against other players, and the first one, which the guide begins.
namespace Practice {
namespace {

// The lists leave vipLevel out, which adds nothing to the row; only the look-up by name puts it
// between the head and the id.
Bytes AsOpponent(Reply& reply, const Person& one, const Bytes& vipLevel = {}) {
  const TeamStrength team = StrengthOf(reply, one);
  return {Text(one.name),       I16(one.level), U8(one.gender), I32(400 * one.level), I32(team.attackLow),
          I32(team.attackHigh), I32(4),         I32(7),         Text(one.head),       vipLevel,
          I32(one.id),          U8(one.camp)};
}

void ListOpponents(Reply& reply) {
  std::vector<Bytes> rows;
  for (const Person& one : FairOpponents(reply, reply.World<People>().all))
    rows.push_back(AsOpponent(reply, one));
  reply.Add(List8(rows));
}

void ListDisliked(Reply& reply) {
  std::vector<Bytes> rows;
  for (const Person& one : reply.World<People>().all)
    if (one.tie == Tie::Disliked) rows.push_back(AsOpponent(reply, one));
  reply.Add(List8(rows));
}

const Answers duelAnswers{
    {1171,
     [](Reply& reply, std::string_view opponent) {
       reply.Add(I64(Fight(reply, {.opponent = std::string(opponent)}).report));
     }},
    {1174, ListOpponents},
    {1175, ListDisliked},
    {1176,
     [](Reply& reply, std::string_view name) {
       const Person one = PersonOf(reply, name);
       reply.Add(List8({AsOpponent(reply, one, U8(one.vip))}));
     }},
    {1219,
     [](Reply& reply) {
       constexpr int thistle = 1001;
       // This award is given beside the fight, so it comes whether she wins or loses.
       reply.Add(I64(Fight(reply, {.opponent = "Lady Thistle", .card = thistle, .ifWon = ""}).report),
                 Given(reply, "A_200"));
     }},
};

}  // namespace
}  // namespace Practice
