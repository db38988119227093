/*
 * Names the settings screen for the code that opens it.
 */
#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
inline constexpr View config{"config"};
}  // namespace YRDefine::UIView
