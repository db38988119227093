/*
 * Lets the player fight officials of about her rank for renown, and weaken them beforehand with an
 * intrigue. `Quarrels` links the steps: an intrigue marks a name in `fooled`, the next fight with
 * that official uses the mark up, and a victory is added to the losses that the list shows.
 */
#include <map>
#include <set>

#include "practice/Answers.h"
#include "practice/battle/Battles.h"
#include "practice/friends/People.h"
#include "practice/Goods.h"
#include "practice/player/Meters.h"
#include "practice/player/NewDay.h"
#include "practice/World.h"

/// Officials who fight for renown. Many see through one kind of intrigue.
namespace Practice {
namespace {

constexpr std::int16_t seenThrough = 5841;  // an error code

/// The intrigue that fails with that one, by the message that plays it; 0 for none.
int FailsWith(const Person& official) {
  constexpr int rumour = 1203, poison = 1204, falseLetter = 1205;
  // The index is the id's remainder by 6, so ids must not be negative. Id 10'005 leaves 3 and sees
  // through 1204; remainders 0, 1 and 4 fall for all three.
  constexpr int failing[]{0, 0, falseLetter, poison, 0, rumour};
  return failing[official.id % 6];
}

struct Quarrels {
  std::set<std::string, std::less<>> fooled;  // on whom an intrigue was played
  std::map<std::string, std::uint8_t, std::less<>> lossesToday;
  std::size_t lists = 0;
};
// Only the losses are forgotten; intrigues already played outlast the day.
const NewDay quarrelsOfToday{[](Reply& reply) { reply.World<Quarrels>().lossesToday.clear(); }};

/// Some officials of about her rank, or those in whose names the text occurs.
void ListQuarrelers(Reply& reply, std::uint8_t ownRank, std::string_view name) {
  constexpr int farthest = 2;
  auto& quarrels = reply.World<Quarrels>();
  // A copy, because the next step erases from it. A rank of 5 keeps officials of ranks 3 to 7.
  std::vector<Person> officials = reply.World<People>().all;
  std::erase_if(officials, [&](const Person& one) {
    return std::abs(one.rank - ownRank) > farthest || one.name.find(name) == one.name.npos;
  });
  // Only lists without a search text move the turn on; a search passes 0 and leaves the counter
  // alone.
  const std::size_t turn = name.empty() ? quarrels.lists++ : 0;
  std::vector<Bytes> rows;
  for (const Person& one : FairOpponents(reply, std::move(officials), turn)) {
    const TeamStrength team = StrengthOf(reply, one);
    rows.push_back({Text(one.name), U8(one.gender), I16(one.level), U8(one.rank), I32(team.attackLow),
                    I32(team.attackHigh), I32(RenownOf(reply, one)), U8(quarrels.lossesToday[one.name]),
                    Text(one.head), U8(one.vip), I32(one.id), U8(one.camp),
                    U8(IsTooStrongForHer(reply, one))});
  }
  reply.Add(List8(rows));
}

void PlayIntrigue(Reply& reply, std::string_view name) {
  // Three messages share this handler, and the message's own number tells which intrigue it is.
  if (FailsWith(PersonOf(reply, name)) == reply.id) return reply.Refuse(seenThrough);
  constexpr int price = 500;
  if (Pay(reply, Coin::Silver, price)) reply.World<Quarrels>().fooled.emplace(name);
}

void FightForRenown(Reply& reply, std::string_view name) {
  if (!Spend(reply, Meter::Energy, 1)) return reply.Refuse(tooTired);
  auto& quarrels = reply.World<Quarrels>();
  const Fought fight = Fight(reply, {.opponent = std::string(name),
                                     .isFooled = quarrels.fooled.erase(std::string(name)) > 0,
                                     .ifWon = "A_300,G_40",
                                     .ifLost = "A_50"});
  if (fight.won) ++quarrels.lossesToday[std::string(name)];
  reply.Add(Text(name), U8(fight.won), I64(fight.report), U8(0), U8(0));
}

const Answers fightAnswers{
    {1202, [](Reply& reply, std::uint8_t rank) { ListQuarrelers(reply, rank, ""); }},
    {1213, ListQuarrelers},
    {1203, PlayIntrigue},
    {1204, PlayIntrigue},
    {1205, PlayIntrigue},
    {1206, FightForRenown},
    {1220, [](Reply&) {}},
    {1240, [](Reply& reply) { reply.World<Quarrels>().fooled.clear(); }},
};

}  // namespace
}  // namespace Practice
