/*
 * Names the views that the kitchen opens over its own screens, each constant pairing a view's name
 * with "kitchen".
 */
#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
inline constexpr View UIKitchenCookBook{"UIKitchenCookBook", "kitchen"};
inline constexpr View UIKitchenCookMain{"UIKitchenCookMain", "kitchen"};
inline constexpr View UIKitchenCookTask{"UIKitchenCookTask", "kitchen"};
inline constexpr View UIKitchenHouse{"UIKitchenHouse", "kitchen"};
}  // namespace YRDefine::UIView
