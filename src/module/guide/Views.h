/*
 * Names the view under which the guide's overlay is opened.
 */
#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
inline constexpr View new_user_guide{"new_user_guide"};
}  // namespace YRDefine::UIView
