/*
 * Defines one shared constant that names the customer-service view.
 */
#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
inline constexpr View customerservice{"customerservice"};
}  // namespace YRDefine::UIView
