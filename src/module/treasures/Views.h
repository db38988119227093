/*
 * Gives two views constants, so that callers need not repeat their names.
 */
#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
inline constexpr View rob_treasure_player_list{"rob_treasure_player_list"};
inline constexpr View UIVSResultPreview{"UIVSResultPreview"};
}  // namespace YRDefine::UIView
