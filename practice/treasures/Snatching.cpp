#include <fmt/format.h>

#include <algorithm>
#include <set>
#include <string>
#include <string_view>
#include <utility>

#include "data/config/Levels.h"
#include "practice/Answers.h"
#include "practice/battle/BattleRecord.h"
#include "practice/Goods.h"
#include "practice/player/Meters.h"
#include "practice/treasures/Treasures.h"
#include "practice/World.h"

/// The keepers of the fragments that the player lacks, and the ways to get them. A robbed keeper no longer
/// has hers.
namespace Practice {
namespace {

enum class Defence : std::uint8_t { None, HidesItOnce, Strong };

struct Keeper {
  std::string_view name;
  std::uint8_t gender;
  int card;         // whose head she shows
  int levelsAbove;  // the player
  std::int32_t silver, wins, losses;
  Defence defence = Defence::None;
};
/// Every second one is seen at a time.
constexpr Keeper keepers[]{{"Lord Shen", 1, 5002, 24, 96'000, 40, 12},
                           {"Lady Zhao", 0, 3001, 9, 8'000, 8, 3, Defence::Strong},
                           {"Lady Wen", 0, 3002, 2, 12'000, 9, 9, Defence::HidesItOnce},
                           {"Lord Fan", 1, 1003, -1, 5'200, 2, 30},
                           {"Lord Bai", 1, 4005, 7, 30'000, 25, 4, Defence::Strong},
                           {"Lady Qiu", 0, 4009, 25, 40'000, 15, 15, Defence::HidesItOnce},
                           {"Lady Mo", 0, 1001, -24, 900, 0, 6},
                           {"Lord Lin", 1, 3005, -26, 600, 1, 20}};

struct Snatches {
  using Deed = std::pair<int, std::string>;  // the fragment, and of whom
  std::set<Deed> taken, hidden;
  std::size_t lists = 0;
};

const Keeper& Find(std::string_view name) {
  const auto* known = std::ranges::find(keepers, name, &Keeper::name);
  return known == std::end(keepers) ? keepers[2] : *known;
}

int LevelOf(Reply& reply, const Keeper& keeper) {
  return std::max(reply.World<Player>().level + keeper.levelsAbove, 1);
}

/// The keepers in whose names the text occurs, or others than the last time.
void ListKeepers(Reply& reply, ZAVByteArray& request) {
  const int fragment = request.GetShort();
  const bool isSearch = request.GetAvailable() > 0;
  const std::string name = isSearch ? request.GetUtf8() : "";
  auto& snatches = reply.World<Snatches>();
  const std::size_t turn = isSearch ? 0 : snatches.lists++;
  std::vector<Bytes> rows;
  for (std::size_t i = 0; i < std::size(keepers); ++i) {
    const Keeper& one = keepers[i];
    const bool isSeen = isSearch ? one.name.find(name) != one.name.npos : i % 2 == turn % 2;
    if (!isSeen || snatches.taken.contains({fragment, std::string(one.name)})) continue;
    const int level = LevelOf(reply, one);
    rows.push_back({Text(one.name), I16(level), U8(one.gender), I32(one.silver), I32(30 * level),
                    I32(40 * level), Text(fmt::format("s_{}", one.card)), U8(2), I32(10'000 + one.card),
                    U8(1 + one.gender), I32(one.wins), I32(one.losses), U8(one.defence == Defence::Strong)});
  }
  reply.Add(I16(fragment), List8(rows));
}

const LevelRow& LevelTable(int level) { return ModelManager::GetJsonModel(YRDefine::JSON::level_exp)[level]; }

std::string Loot(const Keeper& keeper, const LevelRow& level) {
  const int luck = std::clamp(keeper.wins - keeper.losses, -18, 100);
  const int silver = std::min(keeper.silver / 4, level.robVc * (20 + luck) / 20) + level.ratioBaseVc;
  return fmt::format("A_{},B_{}", silver, level.robExp);
}
/// The cost of a defeat, and the experience that it brings.
std::string Lesson(const Player& player, const LevelRow& level) {
  return fmt::format("A_{},B_{}", std::min(player.silver / 4, LevelTable(player.level).robVc),
                     level.robExp * 3 / 4);
}

void Snatch(Reply& reply, std::string name, std::int16_t fragment) {
  if (!Spend(reply, Meter::Energy, 1)) return reply.Refuse(tooTired);
  EndTruce(reply);
  constexpr int taken = 1, missed = 2;
  auto& snatches = reply.World<Snatches>();
  const Keeper& keeper = Find(name);
  const LevelRow& level = LevelTable(LevelOf(reply, keeper));
  const bool isWon = keeper.defence != Defence::Strong;
  Battle battle{.won = isWon,
                .awards = isWon ? Loot(keeper, level) : Lesson(reply.World<Player>(), level),
                .opponent = name};
  const bool isHidden =
      keeper.defence == Defence::HidesItOnce && snatches.hidden.emplace(fragment, name).second;
  const bool isTaken = isWon && !isHidden;
  if (isTaken) {
    snatches.taken.emplace(fragment, name);
    ++reply.World<BattleRecord>().fragments;
    battle.awards += fmt::format(",D_{}_1", fragment);
  }
  reply.Add(U8(isTaken ? taken : missed), I64(NewBattle(reply, battle)));
}

/// The first one, with the guide beside her.
void SnatchWithGuide(Reply& reply) {
  reply.Add(I64(NewBattle(reply, {.awards = "A_60,B_14,D_6303_1", .opponent = "Lady Thistle"})));
}

const Answers snatchingAnswers{{1181, ListKeepers}, {1182, Snatch}, {1186, SnatchWithGuide}};

}  // namespace
}  // namespace Practice
