/*
 * Defines the task view once, inline, for all that include it.
 */
#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
inline constexpr View task{"task", "UITips"};
}  // namespace YRDefine::UIView
