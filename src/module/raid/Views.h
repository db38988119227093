/*
 * Names the views of the gates, the sweep and the fight.
 */
#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
inline constexpr View raid_enemy{"raid_enemy", "raid"};
inline constexpr View raid_fast{"raid_fast", "raid"};
inline constexpr View raid_watch{"raid_watch", "raid"};
}  // namespace YRDefine::UIView
