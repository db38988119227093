/*
 * Gives the view of the history record window as a shared compile-time constant.
 */
#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
inline constexpr View UICommonHistoryRecord{"UICommonHistoryRecord", "UIGroupWheel"};
}  // namespace YRDefine::UIView
