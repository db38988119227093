/*
 * Names the windows for renewing, buying and listing attires, which the logics open with OpenOver.
 */
#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
inline constexpr View UIPriceAttireRenew{"UIPriceAttireRenew", "attires"};
inline constexpr View UIPrinceBuy{"UIPrinceBuy", "attires"};
inline constexpr View UIPrinceCurrentAttire{"UIPrinceCurrentAttire", "attires"};
}  // namespace YRDefine::UIView
