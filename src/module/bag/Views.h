#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
inline constexpr View bag{"bag"};
inline constexpr View bag_fragment{"bag_fragment"};
inline constexpr View reborn{"reborn"};
inline constexpr View reborn_result{"reborn_result", "reborn"};
inline constexpr View strength_result{"strength_result", "strength"};
inline constexpr View UIExchangeNum{"UIExchangeNum", "bag"};
inline constexpr View UIGetAllItems{"UIGetAllItems", "UITips"};
inline constexpr View UIReborn2{"UIReborn2", "reborn"};
}  // namespace YRDefine::UIView
