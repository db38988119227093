#pragma once

#include "framework/View.h"

/// The views by which other features open this one.
namespace YRDefine::UIView {
inline constexpr View flower{"flower"};
inline constexpr View flower_mail{"flower_mail", "flower"};
inline constexpr View flower_meili{"flower_meili", "flower"};
}  // namespace YRDefine::UIView
