#pragma once

#include <functional>
#include <initializer_list>
#include <string>
#include <string_view>

#include "practice/Answers.h"

struct ItemRow;

/// What using an item does, beside using it up. A feature lists its own, by item or by the items' `atype`:
///
///     const ItemEffects food{{.atype = 23, .use = FeedPrince}};
namespace Practice {

struct ItemUse {
  const ItemRow& item;
  int count;
  std::string_view extra;  // a prince, or what is chosen from a box; "nil" for neither
};
struct ItemEffect {
  int id = 0, atype = 0;
  /// Gives awards that are still to be given, or "". What it refuses is neither used up nor paid for.
  std::string (*use)(Reply& reply, const ItemUse& used);
};

/// Nobody offers her to use many where a few fill what is missing. One more may be, since that changes by
/// itself.
void CheckWaste(Reply& reply, const ItemUse& used, std::int64_t missing);

class ItemEffects {
 public:
  ItemEffects(std::initializer_list<ItemEffect> list);
};

/// Does what the item does and gives its awards. The result is their text, for the reply.
std::string TakeEffect(Reply& reply, int item, int count, std::string_view extra);

}  // namespace Practice
