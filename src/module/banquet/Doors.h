#pragma once

#include "framework/View.h"

/// The views by which other features open this one.
namespace YRDefine::UIView {
inline constexpr View UIGuanquanEx{"UIGuanquanEx", "Guanquan"};
inline constexpr View UIGuanquanLunch{"UIGuanquanLunch", "Guanquan"};
}  // namespace YRDefine::UIView
