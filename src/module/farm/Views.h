/*
 * Gives the farm's windows one constant each; `inline` lets several sources include the header and
 * still share a single definition of each.
 */
#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
inline constexpr View UIMansionFarmDepot{"UIMansionFarmDepot", "farm"};
inline constexpr View UIMansionFarmFriendMessage{"UIMansionFarmFriendMessage", "farm"};
inline constexpr View UIMansionFarmMessage{"UIMansionFarmMessage", "farm"};
inline constexpr View UIMansionFarmMiLu{"UIMansionFarmMiLu", "farm"};
inline constexpr View UIMansionFarmShop{"UIMansionFarmShop", "farm"};
}  // namespace YRDefine::UIView
