/*
 * Defines the view constant for the "rank" screen.
 */
#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
inline constexpr View rank{"rank"};
}  // namespace YRDefine::UIView
