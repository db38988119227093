/*
 * Names the view that the achievement screen opens for its category lists.
 */
#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
inline constexpr View achievement_detail{"achievement_detail"};
}  // namespace YRDefine::UIView
