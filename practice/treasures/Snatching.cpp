#include <fmt/format.h>

#include <algorithm>
#include <set>
#include <string>
#include <string_view>
#include <utility>

#include "data/config/Levels.h"
#include "practice/Answers.h"
#include "practice/battle/BattleRecord.h"
#include "practice/friends/People.h"
#include "practice/Goods.h"
#include "practice/player/Meters.h"
#include "practice/treasures/Treasures.h"
#include "practice/World.h"

/// The keepers of the fragments that the player lacks, and the ways to get them. A robbed keeper no longer
/// has hers.
namespace Practice {
namespace {

struct Snatches {
  using Deed = std::pair<int, std::string>;  // the fragment, and of whom
  std::set<Deed> taken, hidden;
  std::size_t lists = 0;
};

// What the lists tell of a keeper beside her strength.
std::int32_t SilverOf(const Person& keeper) { return 400 * keeper.level; }
int WinsOf(const Person& keeper) { return keeper.id * 7 % 40; }
int LossesOf(const Person& keeper) { return keeper.id * 3 % 16; }
/// A careful one has put the fragment away before the first battle.
bool IsCareful(const Person& keeper) { return keeper.id % 3 == 0; }

/// The keepers in whose names the text occurs, or those with whom she can measure herself.
void ListKeepers(Reply& reply, ZAVByteArray& request) {
  const int fragment = request.GetShort();
  const std::string name = request.GetAvailable() > 0 ? request.GetUtf8() : "";
  const std::size_t turn = name.empty() ? reply.World<Snatches>().lists++ : 0;
  std::vector<Person> keepers = reply.World<People>().all;
  std::erase_if(keepers, [&](const Person& one) {
    return one.name.find(name) == one.name.npos ||
           reply.World<Snatches>().taken.contains({fragment, one.name});
  });
  std::vector<Bytes> rows;
  for (const Person& one : FairOpponents(reply, std::move(keepers), turn)) {
    const TeamStrength team = StrengthOf(reply, one);
    rows.push_back({Text(one.name), I16(one.level), U8(one.gender), I32(SilverOf(one)), I32(team.attackLow),
                    I32(team.attackHigh), Text(one.head), U8(one.vip), I32(one.id), U8(one.camp),
                    I32(WinsOf(one)), I32(LossesOf(one)), U8(IsTooStrongForHer(reply, one))});
  }
  reply.Add(I16(fragment), List8(rows));
}

const LevelRow& LevelTable(int level) { return ModelManager::GetJsonModel(YRDefine::JSON::level_exp)[level]; }

std::string Loot(const Person& keeper) {
  const LevelRow& level = LevelTable(keeper.level);
  const int luck = std::clamp(WinsOf(keeper) - LossesOf(keeper), -18, 100);
  const int silver = std::min(SilverOf(keeper) / 4, level.robVc * (20 + luck) / 20) + level.ratioBaseVc;
  return fmt::format("A_{},B_{}", silver, level.robExp);
}
/// The cost of a defeat, and the experience that it brings.
std::string Lesson(const Player& player, const Person& keeper) {
  return fmt::format("A_{},B_{}", std::min(player.silver / 4, LevelTable(player.level).robVc),
                     LevelTable(keeper.level).robExp * 3 / 4);
}

void Snatch(Reply& reply, std::string name, std::int16_t fragment) {
  if (!Spend(reply, Meter::Energy, 1)) return reply.Refuse(tooTired);
  EndTruce(reply);
  constexpr int taken = 1, missed = 2;
  auto& snatches = reply.World<Snatches>();
  const Person keeper = PersonOf(reply, name);
  const bool isHidden = IsCareful(keeper) && !snatches.hidden.contains({fragment, name});
  const Fought fight =
      Fight(reply, {.opponent = name,
                    .ifWon = Loot(keeper) + (isHidden ? "" : fmt::format(",D_{}_1", fragment)),
                    .ifLost = Lesson(reply.World<Player>(), keeper)});
  if (fight.won) (isHidden ? snatches.hidden : snatches.taken).emplace(fragment, name);
  const bool isTaken = fight.won && !isHidden;
  if (isTaken) ++reply.World<BattleRecord>().fragments;
  reply.Add(U8(isTaken ? taken : missed), I64(fight.report));
}

/// The first one, with the guide beside her.
void SnatchWithGuide(Reply& reply) {
  constexpr int thistle = 1001;
  reply.Add(
      I64(Fight(reply, {.opponent = "Lady Thistle", .card = thistle, .ifWon = "A_60,B_14,D_6303_1"}).report));
}

const Answers snatchingAnswers{{1181, ListKeepers}, {1182, Snatch}, {1186, SnatchWithGuide}};

}  // namespace
}  // namespace Practice
