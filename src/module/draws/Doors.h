#pragma once

#include "framework/View.h"

/// The views by which other features open this one.
namespace YRDefine::UIView {
inline constexpr View star_list{"star_list"};
inline constexpr View xuanxiu{"xuanxiu"};
}  // namespace YRDefine::UIView
