#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

class CZAVNode;
struct ItemRow;

/// What a cell shows of a thing that the player has or gets, be it an item, a card or silver.
struct ShownThing {
  std::string picture;  // a path; "" for none
  std::string frame;    // a sprite name, by quality
  std::string name;
  std::string count;  // "" for none
};

/// The nodes for it, by their names in the layout; those that it lacks are left out. The style "thing" of the
/// layouts has the usual ones.
struct ThingNodes {
  std::string_view picture = "spt_icon", frame = "spt_border", name = "lbl_name", count = "lbl_num";
};

namespace YRUIUtils {

ShownThing ShownItem(const ItemRow& item, std::optional<std::int64_t> count = {});
/// One award as the server writes it, such as "D_1001_2".
ShownThing ShownAward(std::string_view award);

void ShowThing(CZAVNode& cell, const ShownThing& thing, const ThingNodes& nodes = {});

}  // namespace YRUIUtils
