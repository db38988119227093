/*
 * Keeps a list of names in the order of their places and lets the player fight her way up in it.
 * ArenaOf fills the list on first use, so the functions here reach the arena through it. A fight
 * checks place, rest and remaining challenges, then may swap two places, and starts a new rest.
 * Whatever changes the standing sends it again through PushStanding, while the lists are built
 * from the places at each request.
 */
#include <algorithm>

#include "data/config/Levels.h"
#include "data/config/Rewards.h"
#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/Answers.h"
#include "practice/battle/Battles.h"
#include "practice/family/House.h"
#include "practice/friends/People.h"
#include "practice/Goods.h"
#include "practice/player/NewDay.h"
#include "practice/World.h"

/// The arena. A victory over a player with a higher place exchanges the two places.
namespace Practice {
namespace {

constexpr int noChallengeLeft = 1243;  // the error code

struct Arena {
  std::vector<std::string> places;  // "" is the player
  std::vector<std::string> enemies{"Lady Zhao", "Captain Rong"};
  // lastRank is the place that the daily reward goes by. The two times are in server seconds, and
  // bought and used count the challenges since the last new day.
  int lastRank = 0, restUntil = 0, rewardTakenAt = 0, bought = 0, used = 0;

  // Places count from 1. A name that is not in the list gives one more than the number of places,
  // which is no valid place.
  int RankOf(std::string_view who) const {
    return static_cast<int>(std::ranges::find(places, who) - places.begin()) + 1;
  }
  int Rank() const { return RankOf(""); }
};

/// At first everybody stands where she belongs by her strength.
Arena& ArenaOf(Reply& reply) {
  auto& arena = reply.World<Arena>();
  // An empty list means that nobody has been placed yet; a filled one is left alone, or the swaps
  // won in fights would be lost.
  if (!arena.places.empty()) return arena;
  for (const Person& one : ByStrength(reply))
    arena.places.push_back(one.id == reply.World<Player>().roleId ? "" : one.name);
  // Until the first evening there is no earlier place, so one three lower is set.
  arena.lastRank = arena.Rank() + 3;
  return arena;
}

int ArenaTime() { return static_cast<int>(The<Clock>().DateSeconds()); }

void PushStanding(Reply& reply) {
  const auto& arena = ArenaOf(reply);
  reply.Push(3054, I32(arena.Rank()), I32(arena.lastRank), I32(arena.restUntil), I32(arena.rewardTakenAt),
             I32(arena.bought), I32(arena.used));
}

// Lists.

Bytes Fighter(Reply& reply, int rank) {
  // The rank must lie between 1 and the number of places, as it is used as an index without a
  // check.
  const auto& arena = ArenaOf(reply);
  const std::string& name = arena.places[static_cast<std::size_t>(rank - 1)];
  const Person one = PersonOf(reply, name);
  const TeamStrength team = StrengthOf(reply, one);
  // Only the player has a kept earlier place. For others it is made from the rank and stays the
  // same at each look: rank 3 gives 1, rank 4 gives 4 and rank 5 gives 7.
  const int before = name.empty() ? arena.lastRank : std::max(rank + (rank % 3 - 1) * 2, 1);
  return {I16(one.level),      I32(rank),
          I32(before),         Text(one.name),
          Text(one.head),      U8(one.vip),
          U8(one.gender),      Text(FamilyName(reply, one.family)),
          I32(team.attackLow), I32(team.attackHigh),
          I32(one.id)};
}
Bytes WithCamp(Reply& reply, int rank) {
  const std::string& name = ArenaOf(reply).places[static_cast<std::size_t>(rank - 1)];
  return {Fighter(reply, rank), U8(PersonOf(reply, name).camp)};
}

void ListBest(Reply& reply) {
  std::vector<Bytes> best;
  // The list must hold at least twenty names for this.
  for (int rank = 1; rank <= 20; ++rank) best.push_back(WithCamp(reply, rank));
  reply.Add(List8(best));
}

/// Some above the player, and the next two below.
void ListCandidates(Reply& reply) {
  const auto& arena = ArenaOf(reply);
  std::vector<Bytes> candidates;
  // 1 is the place below her, 0 her own, and the rest lie above. At rank 5 this gives 6, 5, 4, 3
  // and 2; the steps to 0 and -3 fall out.
  for (const int step : {1, 0, -1, -2, -3, -5, -8})
    if (const int rank = arena.Rank() + step; rank >= 1 && rank <= std::ssize(arena.places))
      candidates.push_back(WithCamp(reply, rank));
  reply.Add(List8(candidates));
}

void ListArenaEnemies(Reply& reply, std::int32_t page, std::int16_t rows) {
  std::vector<Bytes> enemies;
  for (const std::string& enemy : ArenaOf(reply).enemies)
    enemies.push_back(Fighter(reply, ArenaOf(reply).RankOf(enemy)));
  reply.Add(I32(page), I16(rows), I32(1), List16(enemies));
}

// A challenge.

int ChallengesLeft(Reply& reply) {
  // A VIP level without a row adds nothing: with 2 bought and 11 used, 10 + 0 + 2 - 11 leaves 1.
  constexpr int free = 10;
  const auto& arena = ArenaOf(reply);
  const VipRow* vip = ModelManager::GetJsonModel(YRDefine::JSON::vip_config)
                          .GetVipConfigModelByLevel(reply.World<Player>().vipLevel);
  return free + (vip ? vip->arena : 0) + arena.bought - arena.used;
}

const NewDay challengesOfToday{[](Reply& reply) {
  ArenaOf(reply).bought = ArenaOf(reply).used = 0;
  PushStanding(reply);
}};

/// The place of that moment is rewarded.
const Daily placesOfToday{"21:00", [](Reply& reply) {
                            // The reward stays with this place, even if she rises or falls before
                            // she takes it.
                            auto& arena = ArenaOf(reply);
                            arena.lastRank = arena.Rank();
                            PushStanding(reply);
                          }};

void FightInArena(Reply& reply, std::uint8_t /*list*/, std::string_view opponent, std::int32_t rank) {
  constexpr int rest = 600;
  auto& arena = ArenaOf(reply);
  const int own = arena.Rank();
  if (rank < 1) return reply.Problem("a challenge that the arena does not allow");
  // The client may not have heard yet that her place has changed.
  if (rank >= own) return reply.Refuse(alreadyDone);
  // Refused before the fight, so neither a challenge nor a new rest is spent on it.
  if (arena.restUntil > ArenaTime()) return reply.Refuse(stillResting);
  if (ChallengesLeft(reply) <= 0) return reply.Refuse(noChallengeLeft);
  const Fought fight =
      Fight(reply, {.opponent = std::string(opponent), .ifWon = "A_200,B_20,M_20", .ifLost = "A_200,B_10"});
  if (fight.won) {
    std::string& place = arena.places[static_cast<std::size_t>(rank - 1)];
    // This must come before the swap, since afterwards the same reference holds the player's own
    // "". Whoever is beaten is no longer among the enemies.
    std::erase(arena.enemies, place);
    // From place 8 against place 5, she gets 5 and the other 8; everyone between stays.
    std::swap(place, arena.places[static_cast<std::size_t>(own - 1)]);
  }
  // The rest and the used challenge count after a defeat, too.
  arena.restUntil = ArenaTime() + rest;
  ++arena.used;
  PushStanding(reply);
  reply.Add(U8(fight.won), I64(fight.report));
}

void EndRest(Reply& reply) {
  auto& arena = ArenaOf(reply);
  // One yuanbao for each minute begun: 60 seconds left cost 1, and 61 cost 2. A rest that is
  // already over counts as 0 seconds and costs nothing.
  if (!Pay(reply, Coin::Yuanbao, (std::max(arena.restUntil - ArenaTime(), 0) + 59) / 60)) return;
  arena.restUntil = 0;
  PushStanding(reply);
}

void BuyChallenges(Reply& reply, std::uint8_t count) {
  auto& arena = ArenaOf(reply);
  if (!Pay(reply, Coin::Yuanbao, 5 + 5 * (arena.bought + 1))) return;
  arena.bought += count;
  PushStanding(reply);
  reply.Add(I32(arena.bought));
}

void GiveDailyReward(Reply& reply) {
  auto& arena = ArenaOf(reply);
  // Goes by the place kept in the evening, not by the present one. A place without a row in the
  // table gets "A_500".
  const RewardRow* reward =
      ModelManager::GetJsonModel(YRDefine::JSON::reward_template).GetArenaRewardInfoByRank(arena.lastRank);
  arena.rewardTakenAt = ArenaTime();
  PushStanding(reply);
  reply.Add(Given(reply, reward ? reward->reward : "A_500"));
}

const Answers arenaAnswers{
    {1237, PushStanding}, {1238, ListBest},         {1239, ListCandidates}, {1242, GiveDailyReward},
    {1243, FightInArena}, {1244, ListArenaEnemies}, {1245, EndRest},        {1246, BuyChallenges},
};

}  // namespace
}  // namespace Practice
