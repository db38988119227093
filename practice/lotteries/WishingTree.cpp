/*
 * Lets the player spend points on wishes and keeps a record of them as leaves. MakeWishes picks
 * the items in a fixed sequence, gives all awards at once and puts a leaf in front for each wish.
 * LookAtTree and ShowLeaves both build their rows from these leaves with LeafFields, the second
 * with a filter. Unlike a lottery with claims, nothing waits here: the awards go out with the
 * reply.
 */
#include <algorithm>
#include <vector>

#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/activities/Operator.h"
#include "practice/Answers.h"
#include "practice/Goods.h"
#include "practice/player/NewDay.h"
#include "practice/World.h"

/// The wishing tree. The player has points for a dozen wishes, and each day for three at least.
namespace Practice {
namespace {

constexpr int pointsPerWish = 10, thisServer = 1, elsewhere = 9;

struct WishingTree {
  std::int32_t points = 130, luck = 60;
  int wishes = 0;
  struct Leaf {
    std::string name, award;
    std::int64_t time;
    int server;
  };
  std::vector<Leaf> leaves;  // the latest first

  WishingTree() {
    const std::int64_t now = The<Clock>().DateSeconds();
    // The times must fall from one leaf to the next, as new ones are put in front without sorting.
    leaves = {{"Plum Rain", "d_2_1", now - 600, thisServer},
              {"Empress Dowager Liu", "E_200", now - 900, elsewhere},
              {"Su Min", "D_1045_1", now - 4000, thisServer}};
  }
};

const NewDay wishesOfToday{[](Reply& reply) {
  auto& points = reply.World<WishingTree>().points;
  // Fills up to 30 points but takes nothing away: 10 become 30, while 130 stay.
  points = std::max(points, 3 * pointsPerWish);
}};

Bytes LeafFields(const WishingTree::Leaf& leaf) {
  return {Text(leaf.name), Text(leaf.award), I32(leaf.time), I32(leaf.server)};
}

/// Each reply begins with this, and no screen reads it.
Bytes TreeHead(std::int32_t activity) { return {Text(""), I32(activity), I16(0), I32(0)}; }

void LookAtTree(Reply& reply, std::int32_t activity) {
  const auto& tree = reply.World<WishingTree>();
  std::vector<Bytes> rows;
  for (const auto& leaf : tree.leaves) rows.push_back(LeafFields(leaf));
  reply.Add(TreeHead(activity), I32(tree.points), I32(tree.luck), List8(rows));
}

void MakeWishes(Reply& reply, std::int32_t activity, std::uint8_t count) {
  if (!IsOn(reply, activity)) return;
  auto& tree = reply.World<WishingTree>();
  const OperatorActivity* const known = FindActivity(activity);
  if (count != 1 && count != 10) reply.Problem("one wish or ten");
  // An empty list must be turned away before the loop, which divides by the number of items. Ten
  // wishes need 100 points, and she gets either all ten or none.
  if (!known || known->items.empty() || tree.points < count * pointsPerWish)
    return reply.Refuse(somethingMissing);
  tree.points -= count * pointsPerWish;
  // Luck stops at 100: from 60, one wish leads to 64 and ten lead to 100.
  tree.luck = std::min(tree.luck + 4 * count, 100);
  std::string awards;
  std::size_t tablet = 0;
  for (int i = 0; i < count; ++i) {
    // With twelve items the places are 7, 2, 9, 4 and so on. Each item comes once in a round as
    // long as their number is no multiple of 7.
    tablet = static_cast<std::size_t>(7 * ++tree.wishes) % known->items.size();
    const std::string_view award = known->items[tablet]['t'];
    awards += (awards.empty() ? "" : ",") + std::string(award);
    tree.leaves.insert(tree.leaves.begin(), {reply.World<Player>().name, std::string(award),
                                             The<Clock>().DateSeconds(), thisServer});
  }
  // A single wish tells its tablet, counted from 1; for ten wishes the 0 stands in place of one.
  reply.Add(I32(activity), U8(count == 1 ? static_cast<int>(tablet) + 1 : 0), Given(reply, awards),
            I32(tree.points), I32(tree.luck));
}

/// Of everybody, of the player, and what is sent to her by mail.
void ShowLeaves(Reply& reply, std::int32_t activity, std::uint8_t kind) {
  if (kind < 1 || kind > 3) reply.Problem("an unknown kind of record");
  const auto& tree = reply.World<WishingTree>();
  std::vector<Bytes> rows;
  // The player's leaves are found by her name. Kind 3 also wants a small d at the start, so
  // "d_2_1" is shown and "D_1045_1" is not.
  for (const auto& leaf : tree.leaves)
    if (kind == 1 || (leaf.name == reply.World<Player>().name && (kind == 2 || leaf.award.starts_with('d'))))
      rows.push_back(LeafFields(leaf));
  reply.Add(TreeHead(activity), U8(kind), I32(tree.points), List8(rows));
}

const Answers treeAnswers{{1701, LookAtTree}, {1702, ShowLeaves}, {1703, MakeWishes}};

}  // namespace
}  // namespace Practice
