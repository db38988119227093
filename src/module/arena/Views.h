/*
 * Two view constants, ranking list and award description, both naming "UIArena" second.
 */
#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
inline constexpr View UIArenaRankList{"UIArenaRankList", "UIArena"};
inline constexpr View UIAwarddescription{"UIAwarddescription", "UIArena"};
}  // namespace YRDefine::UIView
