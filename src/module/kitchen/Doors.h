#pragma once

#include "framework/View.h"

/// The views by which other features open this one.
namespace YRDefine::UIView {
inline constexpr View UIKitchenMain{"UIKitchenMain", "kitchen"};
inline constexpr View UIWealAndWoe{"UIWealAndWoe", "kitchen"};
}  // namespace YRDefine::UIView
