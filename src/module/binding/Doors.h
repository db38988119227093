#pragma once

#include "framework/View.h"

/// The views by which other features open this one.
namespace YRDefine::UIView {
inline constexpr View UIAccBindTip{"UIAccBindTip", "login"};
}  // namespace YRDefine::UIView
