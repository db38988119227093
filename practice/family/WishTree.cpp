/*
 * Grows a tree that the family's members care for and fulfils the wishes on it. Care brings
 * experience and levels, and the tree's level sets how often a day the player may care or wish. A
 * wish goes from MakeWish, through a delayed call that completes it, to TakeWish, which hands out
 * the award. The new day then clears the slot.
 */
#include <fmt/format.h>

#include <array>
#include <utility>

#include "common/Fields.h"
#include "data/config/Family.h"
#include "practice/Answers.h"
#include "practice/family/House.h"
#include "practice/family/News.h"
#include "practice/Goods.h"
#include "practice/player/Limits.h"
#include "practice/player/NewDay.h"

/// The family's wish tree: members care for it, and hang their wishes on it.
namespace Practice {
namespace {

// Must stay in a row: MostToday takes the distance from sunshine as an index, and CareForTree
// checks its range from sunshine to fertiliser.
constexpr int sunshine = 53, water = 54, fertiliser = 55, wishes = 56;  // counts of the day

struct Wish {
  std::string award;
  int fulfilled, needed;
  // Stays set until the next day, which keeps the award from being taken twice.
  bool isTaken = false;
};
struct WishTree {
  int level = 2;
  std::int32_t exp = 340;
  std::array<Wish, 5> wishes{
      {{"A_20000", 1, 3}, {"D_1005_2", 1, 2}, {"E_20", 3, 3}, {"D_1041_5", 2, 2, true}, {"D_1112_1", 0, 5}}};
};

WishTree& TreeOf(Reply& reply) { return reply.World<House>().Get<WishTree>(); }

/// Where a wish has come true another one hangs the next morning.
const NewDay wishesOfToday{[](Reply& reply) {
  // A wish that is fulfilled but not taken yet stays as it is. A slot that was taken starts again
  // from 0 with the same award.
  for (Wish& wish : TreeOf(reply).wishes)
    if (std::exchange(wish.isTaken, false)) wish.fulfilled = 0;
}};

int MostToday(const WishTree& tree, int kind) {
  // The column slvup holds one entry for each kind, joined by ",", and the limit is the part
  // before the first "#". Fertiliser is 55 - 53 = 2, the third entry.
  const WishTreeRow& level = ModelManager::GetJsonModel(YRDefine::JSON::wishTree)[tree.level];
  return static_cast<int>(
      Fields{Fields{level.slvup, ","}[static_cast<std::size_t>(kind - sunshine)], "#"}.Number(0));
}

void ShowTree(Reply& reply) {
  const auto& tree = TreeOf(reply);
  std::string slots;
  for (const Wish& wish : tree.wishes)
    slots += fmt::format("{}{}#{}#{}#{}", slots.empty() ? "" : ",", wish.award, wish.fulfilled, wish.needed,
                         wish.isTaken ? 1 : 0);
  reply.Add(U8(tree.level), I32(tree.exp), Text(slots));
}

void CareForTree(Reply& reply, std::uint8_t care) {
  if (care < sunshine || care > fertiliser) return reply.Problem("an unknown care for the wish tree");
  auto& tree = TreeOf(reply);
  if (TimesToday(reply, care) >= MostToday(tree, care)) return reply.Refuse(enoughForToday);
  const int times = CountToday(reply, care);
  tree.exp += care == fertiliser ? 100 : 25;
  const auto& levels = ModelManager::GetJsonModel(YRDefine::JSON::wishTree);
  // One care raises the tree by one level at most, and what is left over carries on: if a level
  // needs 400, 390 + 25 leaves 15 in the next. At the last level the experience just adds up.
  if (const std::int64_t full = levels[tree.level].nexp; tree.exp >= full && levels.Find(tree.level + 1)) {
    tree.exp -= static_cast<std::int32_t>(full);
    ++tree.level;
  }
  GiveContribution(reply, 5);
  if (care == water) TellNews(reply, NewsOf::WishTree, 2005);
  reply.Add(U8(care), I32(times), U8(tree.level), I32(tree.exp));
}

/// Others see what she wishes for, and help a little later.
void MakeWish(Reply& reply, std::uint8_t slot, std::string_view award) {
  auto& tree = TreeOf(reply);
  if (slot < 1 || slot > tree.wishes.size()) return reply.Problem("a wish that hangs nowhere");
  // The client counts slots from 1, the array from 0.
  Wish& wish = tree.wishes[slot - 1U];
  if (wish.award != award) reply.Problem("another wish than the one that hangs there");
  if (wish.fulfilled >= wish.needed) return reply.Refuse(alreadyDone);
  if (TimesToday(reply, wishes) >= MostToday(tree, wishes)) return reply.Refuse(enoughForToday);
  ++wish.fulfilled;
  // Takes the slot by value and looks the wish up again, since it runs ten seconds after this
  // request is over.
  reply.Later(10, [slot](Reply& later) {
    Wish& wished = TreeOf(later).wishes[slot - 1U];
    wished.fulfilled = wished.needed;
  });
  // CountToday also does the counting, so the day's limit depends on this field of the answer.
  reply.Add(U8(slot), I32(wish.fulfilled), I32(CountToday(reply, wishes)));
}

void TakeWish(Reply& reply, std::uint8_t slot) {
  auto& tree = TreeOf(reply);
  if (slot < 1 || slot > tree.wishes.size()) return reply.Problem("a wish that hangs nowhere");
  Wish& wish = tree.wishes[slot - 1U];
  if (wish.isTaken) return reply.Refuse(alreadyHers);
  if (wish.fulfilled < wish.needed) return reply.Refuse(notReadyYet);
  wish.isTaken = true;
  reply.Add(U8(slot), Given(reply, wish.award));
}

const Answers wishTreeAnswers{{1412, ShowTree}, {1413, CareForTree}, {1414, MakeWish}, {1415, TakeWish}};

}  // namespace
}  // namespace Practice
