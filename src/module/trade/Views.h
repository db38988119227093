/*
 * Names the window in which the market asks how many.
 */
#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
inline constexpr View UIMansionTradePopwin{"UIMansionTradePopwin", "trade"};
}  // namespace YRDefine::UIView
