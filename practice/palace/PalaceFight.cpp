#include <fmt/format.h>

#include <set>

#include "practice/Answers.h"
#include "practice/battle/Battles.h"
#include "practice/Goods.h"
#include "practice/player/Meters.h"
#include "practice/World.h"

/// Officials who fight for renown. With three of them one kind of intrigue fails.
namespace Practice {
namespace {

constexpr std::int16_t seenThrough = 5841;  // an error code

struct Quarreler {
  std::string_view name;
  std::uint8_t gender;
  int card;         // whose head she shows
  int levelsAbove;  // the player
  int rank;
  std::uint8_t losses;  // today
  int failingIntrigue = 0;
  bool isStrong = false;  // wins unless an intrigue was played on her
};
constexpr Quarreler quarrelers[]{
    {"Lady Wen", 0, 3002, 2, 5, 1},        {"Lord Shen", 1, 5002, 24, 7, 0, 1203},
    {"Lady Hua", 0, 4003, -3, 4, 5},       {"Lord Bai", 1, 4005, 6, 6, 2, 1204},
    {"Lady Mo", 0, 1001, -24, 3, 0, 1205}, {"Lord Fan", 1, 1003, 12, 8, 0, 0, true}};

const Quarreler* Find(std::string_view name) {
  const auto* found = std::ranges::find(quarrelers, name, &Quarreler::name);
  return found == std::end(quarrelers) ? nullptr : found;
}

struct Quarrel {
  std::set<std::string, std::less<>> fooled;  // on whom an intrigue was played
};

/// All of them, or those in whose names the text occurs.
void ListQuarrelers(Reply& reply, std::uint8_t /*own rank*/, std::string_view name) {
  const int level = reply.World<Player>().level;
  std::vector<Bytes> rows;
  for (const Quarreler& one : quarrelers)
    if (one.name.find(name) != one.name.npos)
      rows.push_back({Text(one.name), U8(one.gender), I16(std::max(level + one.levelsAbove, 1)), U8(one.rank),
                      I32(30 * level + 9 * one.levelsAbove), I32(40 * level + 12 * one.levelsAbove),
                      I32(240 * one.rank), U8(one.losses), Text(fmt::format("s_{}", one.card)), U8(2),
                      I32(10'000 + one.card), U8(1 + one.gender), U8(one.isStrong)});
  reply.Add(List8(rows));
}

void PlayIntrigue(Reply& reply, std::string_view name) {
  const Quarreler* victim = Find(name);
  if (victim && victim->failingIntrigue == reply.id) return reply.Refuse(seenThrough);
  constexpr int price = 500;
  if (Pay(reply, Coin::Silver, price)) reply.World<Quarrel>().fooled.emplace(name);
}

void FightForRenown(Reply& reply, std::string_view name) {
  if (!Spend(reply, Meter::Energy, 1)) return reply.Refuse(tooTired);
  const Quarreler* rival = Find(name);
  const bool wasFooled = reply.World<Quarrel>().fooled.erase(std::string(name)) > 0;
  const bool won = !rival || !rival->isStrong || wasFooled;
  reply.Add(Text(name), U8(won),
            I64(NewBattle(
                reply, {.won = won, .awards = won ? "A_300,G_40" : "A_50", .opponent = std::string(name)})),
            U8(0), U8(0));
}

const Answers fightAnswers{
    {1202, [](Reply& reply, std::uint8_t rank) { ListQuarrelers(reply, rank, ""); }},
    {1213, ListQuarrelers},
    {1203, PlayIntrigue},
    {1204, PlayIntrigue},
    {1205, PlayIntrigue},
    {1206, FightForRenown},
    {1220, [](Reply&) {}},
    {1240, [](Reply& reply) { reply.World<Quarrel>().fooled.clear(); }},
};

}  // namespace
}  // namespace Practice
