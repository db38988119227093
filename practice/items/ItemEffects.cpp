/*
 * Collects item effects from ItemEffects objects in one shared list and applies them when an item
 * is used. TakeEffect prefers a registered effect to the contents of a box, gives the awards and
 * returns them to the caller.
 */
#include "practice/items/ItemEffects.h"

#include <algorithm>
#include <vector>

#include "common/Fields.h"
#include "data/config/Items.h"
#include "practice/Goods.h"
#include "practice/items/Boxes.h"

namespace Practice {
namespace {

// A static inside the function exists as soon as the first ItemEffects needs it, whatever the
// order in which files are initialised.
std::vector<ItemEffect>& AllEffects() {  // filled before the program starts
  static std::vector<ItemEffect> all;
  return all;
}

// An effect for the item's own id goes before one for its atype, wherever they stand in the list.
const ItemEffect* EffectOf(const ItemRow& item) {
  const auto& all = AllEffects();
  auto effect =
      std::ranges::find_if(all, [&](const ItemEffect& one) { return one.id != 0 && one.id == item.id; });
  if (effect == all.end())
    effect = std::ranges::find_if(
        all, [&](const ItemEffect& one) { return one.id == 0 && one.atype == item.atype; });
  return effect == all.end() ? nullptr : &*effect;
}

std::string Times(std::string_view awards, int count) {
  std::string all;
  for (int i = 0; i < count && !awards.empty(); ++i) all += (i > 0 ? "," : "") + std::string(awards);
  return all;
}

}  // namespace

void CheckWaste(Reply& reply, const ItemUse& used, std::int64_t missing) {
  // Two fewer must not have been enough: with 50 missing and a base of 20, four pass (2 * 20 < 50)
  // and five are reported (3 * 20 >= 50).
  if ((used.count - 2) * YRUtils::ToNumber(used.item.base) >= missing && used.count > 2)
    reply.Problem("more of an item than has an effect");
}

ItemEffects::ItemEffects(std::initializer_list<ItemEffect> list) {
  AllEffects().insert(AllEffects().end(), list);
}

std::string TakeEffect(Reply& reply, int item, int count, std::string_view extra) {
  const ItemRow& row = ModelManager::GetJsonModel(YRDefine::JSON::item_define)[item];
  const ItemEffect* effect = EffectOf(row);
  const std::string awards =
      effect ? effect->use(reply, {row, count, extra}) : Times(ContentsOf(item), count);
  Given(reply, awards);
  return awards;
}

}  // namespace Practice
