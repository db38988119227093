#pragma once

#include "framework/View.h"

/// The views by which other features open this one.
namespace YRDefine::UIView {
inline constexpr View practice_root{"UIPracticeroot", "UIPractice"};
}  // namespace YRDefine::UIView
