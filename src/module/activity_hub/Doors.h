#pragma once

#include "framework/View.h"

/// The views by which other features open this one.
namespace YRDefine::UIView {
inline constexpr View UIRechargeReceiveFareActivity{"UIRechargeReceiveFareActivity", "activity_hub"};
inline constexpr View UIWeiboShareActivity{"UIWeiboShareActivity", "activity_hub"};
}  // namespace YRDefine::UIView
