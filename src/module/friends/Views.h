/*
 * Pairs view names with their module for opening its screens.
 */
#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
inline constexpr View strangers{"UIStrangers", "strangers"};
inline constexpr View UIInteract{"UIInteract", "strangers"};
}  // namespace YRDefine::UIView
