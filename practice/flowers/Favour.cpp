/*
 * Lets the player give flowers to characters for points, and lists how each character stands with
 * her. PleaseCharacter answers 1509: it checks the limits, then takes flowers or Yuanbao, and only
 * then adds points. TellFavour answers 1510. Levels are not stored: LevelOf works them out from
 * the points and the config rows.
 */
#include <map>

#include "data/config/Characters.h"
#include "practice/flowers/Gifts.h"
#include "practice/Goods.h"
#include "practice/mall/Shop.h"

/// Flowers for the characters of the story, who like the player more with each.
namespace Practice {
namespace {

struct Favour {
  struct Liking {
    std::int32_t points = 0;
    std::int16_t flowers = 0;
  };
  std::map<int, Liking> of{{1, {34, 8}}, {2, {260, 41}}, {4, {1300, 99}}};  // by character
};

const YRNPCInfoJsonModel& Characters() { return ModelManager::GetJsonModel(YRDefine::JSON::npc_info); }

constexpr int highest = -1;
// Climbs while the next level's row exists and its need is met; reaching the need exactly is
// enough. If level 2 needed 100 and level 3 needed 300, 260 points would give 2. When no row
// follows, the result is `highest`, not the number of the level.
int LevelOf(int character, std::int32_t points) {
  int level = 1;
  while (const NpcRow* const next = Characters().GetNpcModel(character, level + 1)) {
    if (next->nneed > points) return level;
    ++level;
  }
  return highest;
}

void PleaseCharacter(Reply& reply, std::int16_t character, std::int16_t flower, std::int32_t count) {
  constexpr std::int16_t noMore = 1509;  // the error code
  const NpcRow* const row = Characters().GetNpcModel(character, 1);
  if (!row || count < 1) return reply.Problem("flowers for nobody, or none");
  // A character she has given nothing to gets an entry of zeros here. The check of the config row
  // stands before it, so unknown characters are not entered.
  Favour::Liking& liking = reply.World<Favour>().of[character];
  if (LevelOf(character, liking.points) == highest || liking.flowers + count > row->nsendlimit)
    return reply.Refuse(noMore);
  const std::int32_t worth = CharmOf(flower, count);
  // Bag and purse are never mixed. With 3 of the flower in the bag and 5 to give, all 5 are asked
  // of the bag and none is bought.
  if (HeldItems(reply, flower) > 0 ? !TakeItem(reply, flower, count)
                                   : !Pay(reply, Coin::Yuanbao, PriceForHer(reply, flower) * count))
    return;
  liking.points += worth;
  liking.flowers = static_cast<std::int16_t>(liking.flowers + count);
  reply.Add(I16(character), I32(liking.points), I16(liking.flowers), U8(LevelOf(character, liking.points)));
}

void TellFavour(Reply& reply) {
  std::vector<Bytes> rows;
  for (const auto& [character, liking] : reply.World<Favour>().of)
    rows.push_back(
        {I16(character), I32(liking.points), I16(liking.flowers), I32(LevelOf(character, liking.points))});
  reply.Add(List32(rows));
}

const Answers favourAnswers{{1509, PleaseCharacter}, {1510, TellFavour}};

}  // namespace
}  // namespace Practice
