/*
 * Names the views that the banquet opens over itself: prizes and ranking.
 */
#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
inline constexpr View UIGuanquanExRewards{"UIGuanquanExRewards", "Guanquan"};
inline constexpr View UIGuanquanLunchRank{"UIGuanquanLunchRank", "Guanquan"};
}  // namespace YRDefine::UIView
