/*
 * Names three travel views, opened from the map, each with UITravel as second value.
 */
#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
inline constexpr View UITravelDetail{"UITravelDetail", "UITravel"};
inline constexpr View UITravelLookDrop{"UITravelLookDrop", "UITravel"};
inline constexpr View UITravelSweep{"UITravelSweep", "UITravel"};
}  // namespace YRDefine::UIView
