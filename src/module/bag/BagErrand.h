#pragma once

#include <string_view>

#include "common/Params.h"
#include "data/cache/YRCardItemModel.h"
#include "module/bag/Doors.h"

struct ItemRow;

/// Why a screen of the team leaves for the bag: to pick a card there. The bag then shows one tab without the
/// cards that the team has already, and leads back when one is picked.
///
///     YRUtils::LeaveFor(*this, UIView::bag, Param::bag_open_filter({.button = "btn_replace", .leaves =
///     card}));
struct BagErrand {
  int cardType = 1;         // which is also the tab
  std::string_view button;  // what each card offers: "btn_replace", "btn_equip" or "btn_battle"
  CardPtr leaves;           // the member who makes place; nothing for an empty place
  CardPtr wearer;           // the member who puts the picked equipment on

  /// False for the bag that is opened for itself.
  explicit operator bool() const { return !button.empty(); }
};

/// Where the player left the bag for another screen.
struct BagPosition {
  int tab = 0;
  float offsetX = 0;  // of the strip of tabs
};

namespace YRDefine::Param {
inline constexpr ::ParamKey<BagErrand> bag_open_filter{"bag_open_filter"};
inline constexpr ::ParamKey<BagPosition> bag_position_data{"bag_position_data"};
/// The opened box from which the player picks one thing.
inline constexpr ::ParamKey<const ItemRow*> bagSelectLogic{"bagSelectLogic"};
}  // namespace YRDefine::Param
