/*
 * Names four views for the tribute's tasks and awards, which differ in name and share "UITips".
 */
#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
inline constexpr View UITipAcceptTask{"UITipAcceptTask", "UITips"};
inline constexpr View UITipAcquireExtrAward{"UITipAcquireExtrAward", "UITips"};
inline constexpr View UITipCompleteAllTask{"UITipCompleteAllTask", "UITips"};
inline constexpr View UITipShowTask{"UITipShowTask", "UITips"};
}  // namespace YRDefine::UIView
