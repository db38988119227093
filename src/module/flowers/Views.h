/*
 * Names three further views as constants, through which the flower screens open one another.
 */
#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
inline constexpr View flower_given_npc{"flower_given_npc", "flower"};
inline constexpr View flower_npc{"flower_npc", "flower"};
inline constexpr View flwoer_friends{"flwoer_friends", "flower"};
}  // namespace YRDefine::UIView
