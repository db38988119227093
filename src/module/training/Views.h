/*
 * Declares the constant by which the window of practices is opened.
 */
#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
inline constexpr View practice_root{"UIPracticeroot", "UIPractice"};
}  // namespace YRDefine::UIView
