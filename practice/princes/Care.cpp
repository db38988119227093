/*
 * Applies items to a child, which is found by the number in the item's extra text. Food, baths and
 * medicine share one function driven by a table, presents raise the liking for both parents, and
 * boxes add attire for some days. An unknown child or an item without a row changes nothing and
 * gives an empty text.
 */
#include <algorithm>

#include "common/Fields.h"
#include "data/config/Items.h"
#include "data/config/Princes.h"
#include "data/config/Titles.h"
#include "practice/items/ItemEffects.h"
#include "practice/princes/Children.h"

/// Food, baths, medicine and presents for the children, and boxes with something to wear.
namespace Practice {
namespace {

// Pointers to members name the value to raise and the column with its limit, so one function
// serves all three kinds. A further item needs a row here and an entry in childCare.
struct Care {
  int item;
  std::int32_t RoyalChild::* value;
  int PrinceLevelRow::* most;
  int amount;
};
constexpr Care cares[]{
    {4201, &RoyalChild::fullness, &PrinceLevelRow::nfullmax, 20},
    {4202, &RoyalChild::fullness, &PrinceLevelRow::nfullmax, 50},
    {4203, &RoyalChild::fullness, &PrinceLevelRow::nfullmax, 100},
    {4211, &RoyalChild::cleanliness, &PrinceLevelRow::nclearmax, 20},
    {4212, &RoyalChild::cleanliness, &PrinceLevelRow::nclearmax, 50},
    {4213, &RoyalChild::cleanliness, &PrinceLevelRow::nclearmax, 100},
    {4221, &RoyalChild::health, &PrinceLevelRow::nhealthmax, 20},
    {4222, &RoyalChild::health, &PrinceLevelRow::nhealthmax, 50},
    {4223, &RoyalChild::health, &PrinceLevelRow::nhealthmax, 100},
};
/// The child likes both parents better for a present, by the same amount.
struct Present {
  int item, amount;
};
constexpr Present presents[]{{4301, 10}, {4302, 30}, {4303, 40}, {4304, 100}, {4305, 150}, {4306, 500}};

std::string LookAfter(Reply& reply, const ItemUse& used) {
  RoyalChild* const child = ChildOf(reply, YRUtils::ToNumber(used.extra));
  const auto* const care = std::ranges::find(cares, used.item.id, &Care::item);
  if (!child || care == std::end(cares)) return "";
  std::int32_t& value = child->*care->value;
  const PrinceLevelRow& most = ModelManager::GetJsonModel(YRDefine::JSON::TzarevichLvExp)[child->level];
  // Only what is missing is taken. At 70 of 100, two items of 20 offer 40, but 30 are taken, and
  // the child gains 30 / 4 = 7 exp, rounded down. A value at or above its limit leaves nothing to
  // take and is refused.
  const int missing = most.*care->most - value, taken = std::min(care->amount * used.count, missing);
  if (taken <= 0) return reply.Refuse(childIsFine), "";
  CheckWaste(reply, used, missing);
  value += taken;
  child->exp += taken / 4;
  ShowChild(reply, *child);
  return "";
}

std::string Delight(Reply& reply, const ItemUse& used) {
  RoyalChild* const child = ChildOf(reply, YRUtils::ToNumber(used.extra));
  const auto* const present = std::ranges::find(presents, used.item.id, &Present::item);
  if (!child || present == std::end(presents)) return "";
  // The room is measured by likesFather alone. Unlike in LookAfter, the amount is then added in
  // full to both.
  const int missing =
      ModelManager::GetJsonModel(YRDefine::JSON::dic_flower).GetMostGoodFeeling() - child->likesFather;
  if (missing <= 0) return reply.Refuse(childIsDevoted), "";
  CheckWaste(reply, used, missing);
  child->likesFather += present->amount * used.count;
  child->likesMother += present->amount * used.count;
  ShowChild(reply, *child);
  return "";
}

std::string Unpack(Reply& reply, const ItemUse& used) {
  constexpr int tigerHat = 4401, days = 30;
  RoyalChild* const child = ChildOf(reply, YRUtils::ToNumber(used.extra));
  if (!child) return "";
  // The last entry of childCare matches by atype, so every box of that type other than 4401 gives
  // attire 203.
  const std::int16_t attire = used.item.id == tigerHat ? 101 : 203;
  KeepAttire(*child, attire, days * used.count);
  // Names what was in the box: two of 4401 give "c_101_60", attire 101 for 60 days.
  return "c_" + std::to_string(attire) + "_" + std::to_string(days * used.count);
}

const ItemEffects childCare{
    {.id = 4201, .use = LookAfter}, {.id = 4202, .use = LookAfter}, {.id = 4203, .use = LookAfter},
    {.id = 4211, .use = LookAfter}, {.id = 4212, .use = LookAfter}, {.id = 4213, .use = LookAfter},
    {.id = 4221, .use = LookAfter}, {.id = 4222, .use = LookAfter}, {.id = 4223, .use = LookAfter},
    {.id = 4301, .use = Delight},   {.id = 4302, .use = Delight},   {.id = 4303, .use = Delight},
    {.id = 4304, .use = Delight},   {.id = 4305, .use = Delight},   {.id = 4306, .use = Delight},
    {.atype = 49, .use = Unpack},
};

}  // namespace
}  // namespace Practice
