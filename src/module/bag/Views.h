/*
 * Declares constants for four further views, each built from the view's own name and a second one.
 */
#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
inline constexpr View reborn_result{"reborn_result", "reborn"};
inline constexpr View strength_result{"strength_result", "strength"};
inline constexpr View UIExchangeNum{"UIExchangeNum", "bag"};
inline constexpr View UIGetAllItems{"UIGetAllItems", "UITips"};
}  // namespace YRDefine::UIView
