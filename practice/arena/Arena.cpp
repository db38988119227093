#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/Answers.h"
#include "practice/Goods.h"
#include "practice/World.h"

/// The arena: the player stands between ladies who are all a little better or worse.
namespace Practice {
namespace {

struct ArenaStanding {
  int rank = 12, lastRank = 15, restUntil = 0, rewardTakenAt = 0, bought = 0, used = 0;
};

void PushStanding(Reply& reply) {
  const auto& own = reply.World<ArenaStanding>();
  reply.Push(3054, I32(own.rank), I32(own.lastRank), I32(own.restUntil), I32(own.rewardTakenAt),
             I32(own.bought), I32(own.used));
}

Bytes Fighter(std::string_view name, int role, int rank) {
  return {I16(40 - rank), I32(rank),     I32(rank + 1),    Text(name),       Text("s_3002"), U8(2),
          U8(0),          Text("Lotus"), I32(2000 - rank), I32(2500 - rank), I32(role)};
}

void ListBest(Reply& reply) {
  reply.Add(List8({{Fighter("Lady Shu", 10'003, 1), U8(1)}, {Fighter("Lady Wen", 10'002, 2), U8(2)}}));
}

void ListCandidates(Reply& reply) {
  const auto& player = reply.World<Player>();
  const int rank = reply.World<ArenaStanding>().rank;
  reply.Add(List8({{Fighter("Lady Wen", 10'002, rank - 1), U8(2)},
                   {Fighter(player.name, player.roleId, rank), U8(player.camp)},
                   {Fighter("Lady Gao", 10'004, rank + 1), U8(1)}}));
}

void ListArenaEnemies(Reply& reply, std::int32_t page, std::int16_t rows) {
  reply.Add(I32(page), I16(rows), I32(1), List16({Fighter("Lady Shu", 10'003, 1)}));
}

/// The winner takes the place of the loser and has to rest for ten minutes.
void FightInArena(Reply& reply, std::uint8_t /*list*/, std::string_view /*opponent*/, std::int32_t rank) {
  auto& own = reply.World<ArenaStanding>();
  own.rank = rank;
  own.restUntil = static_cast<int>(The<Clock>().DateSeconds()) + 600;
  ++own.used;
  PushStanding(reply);
  reply.Add(U8(1), I64(506));
}

const Answers arenaAnswers{
    {1237, PushStanding},
    {1238, ListBest},
    {1239, ListCandidates},
    {1242,
     [](Reply& reply) {
       reply.World<ArenaStanding>().rewardTakenAt = static_cast<int>(The<Clock>().DateSeconds());
       PushStanding(reply);
       reply.Add(Given(reply, "A_500"));
     }},
    {1243, FightInArena},
    {1244, ListArenaEnemies},
    {1245,
     [](Reply& reply) {
       reply.World<ArenaStanding>().restUntil = 0;
       PushStanding(reply);
     }},
    {1246,
     [](Reply& reply, std::uint8_t count) {
       auto& own = reply.World<ArenaStanding>();
       own.bought += count;
       PushStanding(reply);
       reply.Add(I32(own.bought));
     }},
};

}  // namespace
}  // namespace Practice
