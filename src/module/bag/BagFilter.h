#pragma once

#include <cstdint>
#include <string_view>
#include <vector>

#include "common/Params.h"
#include "data/cache/YRCardItemModel.h"

struct ItemRow;

/// The bag opens to pick a card: one tab only, without its usual buttons "btn_left" and "btn_right".
struct BagFilter {
  int tabs_moveto = 1;                       // the tab, which is the card type
  std::string_view btns_added;               // on each card: "btn_replace", "btn_equip" or "btn_battle"
  std::vector<std::int64_t> cards_filtered;  // uuids that it leaves out
};

/// What the picked card is to replace.
struct CardToChange {
  int card_type = 1;
  CardPtr card_model;  // nothing for an empty place
};

/// Where the player left the bag for a card's window.
struct BagPosition {
  int tab = 0;
  float offsetX = 0;  // of the strip of tabs
};

namespace YRDefine::Param {
inline constexpr ::ParamKey<BagFilter> bag_open_filter{"bag_open_filter"};
inline constexpr ::ParamKey<CardToChange> lineup_cardmodel_tobe_change{"lineup_cardmodel_tobe_change"};
inline constexpr ::ParamKey<BagPosition> bag_position_data{"bag_position_data"};
/// The opened box from which the player picks one thing. One key in place of "bagSelectLogic1" and "…2".
inline constexpr ::ParamKey<const ItemRow*> bagSelectLogic{"bagSelectLogic"};
}  // namespace YRDefine::Param
