/*
 * Names the hub's own views, each paired with its module; the doors of the hub lead to four of
 * them.
 */
#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
inline constexpr View UILevelUpActivity{"UILevelUpActivity", "activity_hub"};
inline constexpr View UIPriceSpikeMall{"UIPriceSpikeMall", "activity_hub"};
inline constexpr View UIReceiveFareAddPhoneNum{"UIReceiveFareAddPhoneNum", "activity_hub"};
inline constexpr View UISignIn{"UISignIn", "activity_hub"};
inline constexpr View UITimeLimitMall{"UITimeLimitMall", "activity_hub"};
}  // namespace YRDefine::UIView
