#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
inline constexpr View UIGuanquanEx{"UIGuanquanEx", "Guanquan"};
inline constexpr View UIGuanquanExRewards{"UIGuanquanExRewards", "Guanquan"};
inline constexpr View UIGuanquanLunch{"UIGuanquanLunch", "Guanquan"};
inline constexpr View UIGuanquanLunchRank{"UIGuanquanLunchRank", "Guanquan"};
}  // namespace YRDefine::UIView
