/*
 * Runs the fight against a boss that is up only while its end lies ahead of the clock. Entering
 * begins a new round when one is due and starts a chain of timed calls to GoOn, in which others
 * hit the boss and the player may be stood in for. All hits pass through Hit, which calls Beat
 * when the health is used up; Beat hands out the reward and sets the earliest time for the next
 * round. The counter of visits ties timers to the visit that set them, so those of an earlier
 * visit fall silent.
 */
#include <fmt/format.h>

#include <algorithm>
#include <functional>
#include <map>

#include "common/Fields.h"
#include "common/ServerTime.h"
#include "data/config/Boss.h"
#include "data/config/Characters.h"
#include "data/config/Rewards.h"
#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/Answers.h"
#include "practice/battle/Battles.h"
#include "practice/family/House.h"
#include "practice/friends/People.h"
#include "practice/Goods.h"
#include "practice/World.h"

/// The world boss. It comes at the hours that the tables name, and others hit it all the time until it falls.
/// The drums call when another comes: after a while, or at its next hour.
namespace Practice {
namespace {

constexpr int health = 1'000'000, rest = 30, pause = 60;  // of time, in seconds
constexpr int byItself = 1, bySubstitute = 2;

struct WorldBoss {
  int id = 0;
  std::int64_t begun = 0, endsAt = 0;  // none is up after its end
  std::int64_t next = 0;               // not before that, once it has fallen
  int lost = 0;
  std::map<std::string, int> damage;  // of the others; the player's own is below
  int own = 0, revivals = 0, silverCheers = 0, yuanbaoCheers = 0;
  std::int64_t restsUntil = 0;
  int mode = 0;
  int visits = 0;  // the watch of an earlier one is over

  // Zero stands for no hit of her own. Otherwise it is one more than the number of others with
  // greater damage, so three ahead of her make it 4, and equal damage doesn't push her down.
  int Place() const {
    return own == 0 ? 0 : 1 + static_cast<int>(std::ranges::count_if(damage, [this](const auto& other) {
                            return other.second > own;
                          }));
  }
};

std::int64_t BossTime() { return The<Clock>().DateSeconds(); }

/// From when to when the next one is there, in seconds. It may have come already.
struct BossVisit {
  std::int64_t start = 0, end = 0;
};
// Takes the earliest visit that isn't over yet. At 13:00, with hours from 12:00 to 12:30 and from
// 20:00 to 20:30, the first moves to tomorrow and the second is chosen. A visit that is already
// running starts at once, but never before the pause after a fall has passed.
BossVisit NextVisit(const WorldBoss& boss) {
  constexpr std::int64_t day = 24 * 60 * 60;
  const std::int64_t from = std::max(BossTime(), boss.next);
  const auto at = [from](std::string_view time) {
    return YRUtils::GetTimeByDate(fmt::format("{} {}:00", YRUtils::FormatDate(from, "%Y-%m-%d"), time)) /
           1000;
  };
  BossVisit next;
  for (const BossTimeRow& row : ModelManager::GetJsonModel(YRDefine::JSON::bossTimer)) {
    if (row.nbossid != boss.id) continue;
    const Fields hours{row.stime, "-"};
    BossVisit visit{at(hours[0]), at(hours[1])};
    if (visit.end <= from) visit = {visit.start + day, visit.end + day};
    if (next.start == 0 || visit.start < next.start) next = visit;
  }
  return {std::max(next.start, from), next.end};
}

Bytes State(const WorldBoss& boss) {
  return {I32(boss.begun),
          I32(boss.endsAt),
          I32(boss.id),
          U8(1),
          I32(health),
          I32(boss.lost),
          U8(boss.endsAt > BossTime()),
          U8(0),
          I32(boss.own),
          I32(boss.Place()),
          I32(boss.revivals),
          I32(boss.silverCheers),
          I32(boss.yuanbaoCheers),
          I32(boss.restsUntil),
          I32(boss.silverCheers),
          U8(boss.mode)};
}
void PushBattle(Reply& reply) { reply.Push(3082, State(reply.World<WorldBoss>())); }

/// Ten at a time; now and then some of them make room for others. They are those whose names a small plate
/// can hold.
Bytes Fighters() {
  constexpr std::size_t atOnce = 10, longestName = 8;
  std::vector<Bytes> fighters;
  // The group changes every 40 seconds and comes round after nine. At second 120 this is 3 * 10,
  // so 30 people are passed over. Names that are too long are dropped before the count, so they
  // don't use it up.
  auto others = static_cast<std::size_t>(BossTime() / 40 % 9) * atOnce;
  for (const Person& one : Court()) {
    if (one.name.size() > longestName || (others > 0 && others--)) continue;
    fighters.push_back({Text(one.name), Text(one.Costume()), I32(one.id), U8(one.gender)});
    if (fighters.size() == atOnce) break;
  }
  return List32(fighters);
}

// Hits.

void CallToNext(Reply& reply) {
  constexpr int drums = 1065;
  const auto& boss = reply.World<WorldBoss>();
  const auto untilNext = static_cast<double>(NextVisit(boss).start - BossTime());
  // The number of the visit is copied, because the call runs much later. If the player has entered
  // again or the watch was ended by then, the drums stay silent.
  reply.Later(untilNext + 1, [visit = boss.visits](Reply& call) {
    if (call.World<WorldBoss>().visits == visit) call.Push(402, I16(drums), Text(""));
  });
}

void Beat(Reply& reply) {
  auto& boss = reply.World<WorldBoss>();
  boss.endsAt = 0;
  // Has to be set before CallToNext, which reckons the next visit from it. Without it, a boss
  // beaten within its hours would count as there again at once.
  boss.next = BossTime() + pause;
  boss.mode = 0;  // a substitute fights once
  if (boss.own > 0) {
    const auto& rewards = ModelManager::GetJsonModel(YRDefine::JSON::reward_template);
    constexpr int byRank = 101;
    reply.Push(3083, Given(reply, rewards.GetBossRewardModel(byRank, boss.Place(), boss.id).reward));
  }
  CallToNext(reply);
}

void Hit(Reply& reply, int& damage, int hit) {
  auto& boss = reply.World<WorldBoss>();
  damage += hit;
  // The boss loses no more than its health, while the fighter is credited with the full hit: 2500
  // against the last 1000 counts as 2500. Call this only while the boss is up, since every further
  // hit at full loss would run Beat again.
  boss.lost = std::min(boss.lost + hit, health);
  reply.Push(403, U8(58), Text(std::to_string(boss.lost) + "_" + std::to_string(hit)));
  if (boss.lost == health) Beat(reply);
}

/// Four times what her team is worth.
int OwnHit(Reply& reply) {
  const auto& boss = reply.World<WorldBoss>();
  // A percentage: three silver cheers and one for yuanbao make 100 + 6 + 5 = 111, so an attack of
  // 1000 hits for 4440. The sum is done in 64 bits and capped before it is narrowed.
  const std::int64_t cheered =
      100 + 2 * std::int64_t{boss.silverCheers} + 5 * std::int64_t{boss.yuanbaoCheers};
  const std::int64_t attack = StrengthOf(reply, PersonOf(reply, "")).attackLow;
  return static_cast<int>(std::min<std::int64_t>(4 * attack * cheered / 100, health));
}

/// The player's own attack, or one that is made for her. The report of its battle.
std::int64_t Attack(Reply& reply, int hit) {
  auto& boss = reply.World<WorldBoss>();
  // The rest and the hit are entered first, so that the state pushed below shows both. The battle
  // that follows is for the report and its awards; its outcome doesn't change the damage.
  boss.restsUntil = BossTime() + rest;
  Hit(reply, boss.own, hit);
  PushBattle(reply);
  const int monster = ModelManager::GetJsonModel(YRDefine::JSON::bossModel)[boss.id].nmid;
  const std::string name = boss.id < 3 ? "The Great Beast" : "The Night Beast";
  return Fight(reply, {.opponent = name, .monster = monster, .type = 'M', .ifWon = "A_500"}).report;
}

/// The others hit it, and whoever the player has left in her place.
void GoOn(Reply& reply, int visit) {
  constexpr double betweenHits = 0.4;
  auto& boss = reply.World<WorldBoss>();
  // Ends the chain: a later visit has its own, and two at once would double the hits.
  if (boss.visits != visit || boss.endsAt <= BossTime()) return;
  // The damage so far serves as the dice. At 250100 lost the turn is 2501, which picks person 21;
  // at level 50 the hit is 2000 + 2000 + 37 = 4037.
  const int turn = boss.lost / 100;
  const Person& other = Court()[static_cast<std::size_t>(turn % 40)];
  Hit(reply, boss.damage[other.name], 2000 + 40 * other.level + turn * 37 % 500);
  // The end is checked again because the hit above may have been the last one.
  if (boss.mode != 0 && boss.restsUntil <= BossTime() && boss.endsAt > BossTime())
    Attack(reply, OwnHit(reply));
  reply.Later(betweenHits, [visit](Reply& later) { GoOn(later, visit); });
}

void EnterBossBattle(Reply& reply, std::int32_t id) {
  auto& boss = reply.World<WorldBoss>();
  // Another boss clears everything but the counter of visits. If that started over, timers still
  // waiting could match a new visit.
  if (boss.id != id) boss = {.id = id, .visits = boss.visits};
  if (const BossVisit next = NextVisit(boss); boss.endsAt <= BossTime() && next.start <= BossTime()) {
    // A substitute who was left while no boss was up is kept for the new round; fighting by itself
    // has to be switched on again.
    const int mode = boss.mode == bySubstitute ? bySubstitute : 0;
    boss = {.id = id,
            .begun = BossTime(),
            .endsAt = next.end,
            .lost = health / 4,
            .mode = mode,
            .visits = boss.visits};
    for (const Person& other : Court())
      if (boss.damage.size() < 25) boss.damage[other.name] = 200 * other.level;
  }
  reply.Add(State(boss), Fighters());
  // Counted before the timers are set, as both kinds remember the new number; those of the visit
  // before no longer match.
  ++boss.visits;
  if (boss.endsAt <= BossTime()) return CallToNext(reply);
  reply.Later(1, [visit = boss.visits](Reply& later) { GoOn(later, visit); });
}

void AttackBoss(Reply& reply, std::int32_t /*boss*/) {
  const auto& boss = reply.World<WorldBoss>();
  if (boss.endsAt <= BossTime() || boss.restsUntil > BossTime()) return reply.Refuse(stillResting);
  // Worked out once, so that the damage done and the number in the reply are the same.
  const int hit = OwnHit(reply);
  reply.Add(I64(Attack(reply, hit)), I32(0), U8(0), I32(hit), Fighters());
}

// What can be bought.

const BossRow& Prices(Reply& reply) {
  return ModelManager::GetJsonModel(YRDefine::JSON::bossModel)[reply.World<WorldBoss>().id];
}
bool IsUp(Reply& reply) {
  // Refuses on its own when the boss is gone, so callers just return. They ask this before Pay,
  // and nothing is charged for an event that is over.
  return reply.World<WorldBoss>().endsAt > BossTime() || (reply.Refuse(eventIsOver), false);
}
/// Costs nothing when she is up already.
void Revive(Reply& reply, std::int32_t /*boss*/) {
  auto& boss = reply.World<WorldBoss>();
  if (!IsUp(reply)) return;
  if (boss.restsUntil > BossTime()) {
    // Each revival in a round costs more: with a coefficient of 10 it is 10, then 20, then 30. A
    // new round starts again from the first price.
    if (!Pay(reply, Coin::Yuanbao, Prices(reply).ncdcoefficient * (boss.revivals + 1))) return;
    ++boss.revivals;
    boss.restsUntil = 0;
  }
  reply.Later(0.1, PushBattle);  // after the reply, whereupon the client attacks
}
void CheerFamily(Reply& reply, std::int32_t /*boss*/) {
  if (!IsUp(reply) || !Pay(reply, Coin::Silver, Prices(reply).nvc)) return;
  ++reply.World<WorldBoss>().silverCheers;
  PushBattle(reply);
}
void TakeHeart(Reply& reply, std::int32_t /*boss*/) {
  int& cheers = reply.World<WorldBoss>().yuanbaoCheers;
  // This price rises with each purchase, unlike that of the silver cheer, which stays the same.
  if (!IsUp(reply) || !Pay(reply, Coin::Yuanbao, Prices(reply).nmoney * (cheers + 1))) return;
  ++cheers;
  PushBattle(reply);
}

// Who has done how much.

void RankBossFighters(Reply& reply, std::int32_t /*boss*/) {
  const auto& boss = reply.World<WorldBoss>();
  struct Row {
    int damage;
    Person who;
  };
  std::vector<Row> rows, families;
  for (const auto& [name, damage] : boss.damage) rows.push_back({damage, PersonOf(reply, name)});
  if (boss.own > 0) rows.push_back({boss.own, PersonOf(reply, "")});
  std::ranges::stable_sort(rows, std::greater(), &Row::damage);
  // Families are summed from all rows, before the list is cut to 20, so members further down still
  // count. As the rows are sorted, the first one met is the strongest of her family and stands for
  // it.
  for (const Row& row : rows) {
    if (row.who.family == 0) continue;
    const auto known =
        std::ranges::find(families, row.who.family, [](const Row& one) { return one.who.family; });
    known == families.end() ? families.push_back(row) : void(known->damage += row.damage);
  }
  std::ranges::stable_sort(families, std::greater(), &Row::damage);

  constexpr std::size_t shown = 20;
  rows.resize(std::min(rows.size(), shown));
  const auto somebody = [](const Row& row) {
    return Bytes{I16(row.who.level), U8(row.who.camp), U8(row.who.vip), Text(row.who.head),
                 U8(row.who.gender)};
  };
  std::vector<Bytes> players, houses;
  for (const Row& row : rows)
    players.push_back(
        {Text(row.who.name), I32(row.damage), I32(std::ssize(players) + 1), I32(row.who.id), somebody(row)});
  // Stays 0 when nobody of her family has done damage.
  std::int32_t ownFamilysPlace = 0;
  for (const Row& row : families) {
    const std::int32_t place = static_cast<std::int32_t>(std::ssize(houses)) + 1;
    if (row.who.family == reply.World<Player>().family) ownFamilysPlace = place;
    houses.push_back({I32(row.who.family), Text(FamilyName(reply, row.who.family)), I32(row.damage),
                      I32(place), I32(row.who.id), Text(row.who.name), somebody(row)});
  }
  // The health that is left, in percent: 250000 lost gives 100 - 25 = 75. Started percents count
  // as full, so 0 appears only when the boss has fallen.
  reply.Add(U8(100 - boss.lost / (health / 100)), I32(boss.own), U8(0), List8(players), List8(houses),
            I32(boss.Place()), I32(ownFamilysPlace));
}

void SetMode(Reply& reply, std::int32_t id, std::uint8_t isOn) {
  int& mode = reply.World<WorldBoss>().mode;
  // Either choice replaces a substitute, as there is one mode at a time.
  mode = isOn ? byItself : 0;
  reply.Add(I32(id), U8(mode));
}

const Answers bossAnswers{
    {1550, EnterBossBattle},
    {1551, AttackBoss},
    {1552, [](Reply& reply, std::int32_t /*boss*/) { ++reply.World<WorldBoss>().visits; }},
    {1553, Revive},
    {1554, CheerFamily},
    {1555, TakeHeart},
    {1556, RankBossFighters},
    {1557,
     [](Reply& reply, std::int32_t /*boss*/) {
       const auto& boss = reply.World<WorldBoss>();
       reply.Add(I32(boss.Place()), I32(boss.own), Fighters());
     }},
    {1558, SetMode},
    {1559, [](Reply& reply, std::int32_t /*boss*/, std::uint8_t,
              std::uint8_t) { reply.World<WorldBoss>().mode = bySubstitute; }},
    {1560, [](Reply& reply, std::int32_t boss) { reply.Add(I32(boss), U8(reply.World<WorldBoss>().mode)); }},
};

}  // namespace
}  // namespace Practice
