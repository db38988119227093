#include <algorithm>
#include <numeric>

#include "data/config/Levels.h"
#include "data/config/Rewards.h"
#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/Answers.h"
#include "practice/arena/Rivals.h"
#include "practice/battle/Battles.h"
#include "practice/cards/TeamStrength.h"
#include "practice/family/House.h"
#include "practice/Goods.h"
#include "practice/player/NewDay.h"
#include "practice/World.h"

/// The arena. A victory over a player with a higher place exchanges the two places.
namespace Practice {
namespace {

constexpr int herself = -1;            // among the rivals
constexpr int noChallengeLeft = 1243;  // the error code

struct Arena {
  std::vector<int> places = FirstPlaces();
  std::vector<int> enemies{2, 6};
  int lastRank = 15, restUntil = 0, rewardTakenAt = 0, bought = 0, used = 0;

  int Rank() const { return RankOf(herself); }
  int RankOf(int who) const { return static_cast<int>(std::ranges::find(places, who) - places.begin()) + 1; }

 private:
  static std::vector<int> FirstPlaces() {
    constexpr int ownPlace = 11;
    std::vector<int> all(rivals);
    std::iota(all.begin(), all.end(), 0);
    all.insert(all.begin() + ownPlace, herself);
    return all;
  }
};

int ArenaTime() { return static_cast<int>(The<Clock>().DateSeconds()); }

void PushStanding(Reply& reply) {
  const auto& arena = reply.World<Arena>();
  reply.Push(3054, I32(arena.Rank()), I32(arena.lastRank), I32(arena.restUntil), I32(arena.rewardTakenAt),
             I32(arena.bought), I32(arena.used));
}

// Lists.

Bytes Fighter(Reply& reply, int rank) {
  const int who = reply.World<Arena>().places[static_cast<std::size_t>(rank - 1)];
  const int before = rank + (rank % 3 - 1) * 2;
  if (who == herself) {
    const auto& own = reply.World<Player>();
    const TeamStrength team = StrengthOfTeam(own, reply.World<Cards>());
    const std::string family = own.family ? reply.World<House>().name : "";
    return {I16(own.level),       I32(rank),      I32(reply.World<Arena>().lastRank),
            Text(own.name),       Text(""),       U8(own.vipLevel),
            U8(own.gender),       Text(family),   I32(team.attackLow),
            I32(team.attackHigh), I32(own.roleId)};
  }
  const Rival rival = RivalAt(who);
  const int strength = AttackOfRival(who);
  return {I16(60 - who / 3),
          I32(rank),
          I32(std::max(before, 1)),
          Text(rival.name),
          Text(rival.head),
          U8(rival.vipLevel),
          U8(rival.gender),
          Text(rival.family),
          I32(strength),
          I32(strength + strength / 4),
          I32(rival.id)};
}
Bytes WithCamp(Reply& reply, int rank) {
  const int who = reply.World<Arena>().places[static_cast<std::size_t>(rank - 1)];
  return {Fighter(reply, rank), U8(who == herself ? reply.World<Player>().camp : RivalAt(who).camp)};
}

void ListBest(Reply& reply) {
  std::vector<Bytes> best;
  for (int rank = 1; rank <= 20; ++rank) best.push_back(WithCamp(reply, rank));
  reply.Add(List8(best));
}

/// Some above the player, and the next two below.
void ListCandidates(Reply& reply) {
  const int own = reply.World<Arena>().Rank();
  std::vector<Bytes> candidates;
  for (const int step : {1, 0, -1, -2, -3, -5, -8})
    if (const int rank = own + step; rank >= 1 && rank <= rivals + 1)
      candidates.push_back(WithCamp(reply, rank));
  reply.Add(List8(candidates));
}

void ListArenaEnemies(Reply& reply, std::int32_t page, std::int16_t rows) {
  std::vector<Bytes> enemies;
  for (const int enemy : reply.World<Arena>().enemies)
    enemies.push_back(Fighter(reply, reply.World<Arena>().RankOf(enemy)));
  reply.Add(I32(page), I16(rows), I32(1), List16(enemies));
}

// A challenge.

int ChallengesLeft(Reply& reply) {
  constexpr int free = 10;
  const auto& arena = reply.World<Arena>();
  const VipRow* vip = ModelManager::GetJsonModel(YRDefine::JSON::vip_config)
                          .GetVipConfigModelByLevel(reply.World<Player>().vipLevel);
  return free + (vip ? vip->arena : 0) + arena.bought - arena.used;
}

const NewDay challengesOfToday{[](Reply& reply) {
  reply.World<Arena>().bought = reply.World<Arena>().used = 0;
  PushStanding(reply);
}};

/// The place of that moment is rewarded.
const Daily placesOfToday{"21:00", [](Reply& reply) {
                            auto& arena = reply.World<Arena>();
                            arena.lastRank = arena.Rank();
                            PushStanding(reply);
                          }};

/// Those far above the player are too strong for her.
void FightInArena(Reply& reply, std::uint8_t /*list*/, std::string_view opponent, std::int32_t rank) {
  constexpr int reach = 6, rest = 600;
  auto& arena = reply.World<Arena>();
  const int own = arena.Rank();
  if (rank < 1) return reply.Problem("a challenge that the arena does not allow");
  // The client may not have heard yet that her place has changed.
  if (rank >= own) return reply.Refuse(alreadyDone);
  if (arena.restUntil > ArenaTime()) return reply.Refuse(stillResting);
  if (ChallengesLeft(reply) <= 0) return reply.Refuse(noChallengeLeft);
  const bool isWon = own - rank <= reach;
  if (isWon) {
    int& place = arena.places[static_cast<std::size_t>(rank - 1)];
    std::erase(arena.enemies, place);
    std::swap(place, arena.places[static_cast<std::size_t>(own - 1)]);
  }
  arena.restUntil = ArenaTime() + rest;
  ++arena.used;
  PushStanding(reply);
  reply.Add(U8(isWon), I64(NewBattle(reply, {.won = isWon,
                                             .awards = isWon ? "A_200,B_20,M_20" : "A_200,B_10",
                                             .opponent = std::string(opponent)})));
}

void EndRest(Reply& reply) {
  auto& arena = reply.World<Arena>();
  if (!Pay(reply, Coin::Yuanbao, (std::max(arena.restUntil - ArenaTime(), 0) + 59) / 60)) return;
  arena.restUntil = 0;
  PushStanding(reply);
}

void BuyChallenges(Reply& reply, std::uint8_t count) {
  auto& arena = reply.World<Arena>();
  if (!Pay(reply, Coin::Yuanbao, 5 + 5 * (arena.bought + 1))) return;
  arena.bought += count;
  PushStanding(reply);
  reply.Add(I32(arena.bought));
}

void GiveDailyReward(Reply& reply) {
  auto& arena = reply.World<Arena>();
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
