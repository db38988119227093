#pragma once

#include "framework/View.h"

/// The views by which other features open this one.
namespace YRDefine::UIView {
inline constexpr View interact_mail{"interact_mail", "interact"};
inline constexpr View mail{"mail"};
}  // namespace YRDefine::UIView
