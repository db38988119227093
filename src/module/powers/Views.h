/*
 * Names the views of the powers; only UIGuanquanRoot goes with "UIPromotion", the others with
 * "Guanquan".
 */
#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
inline constexpr View UIGuanquan{"UIGuanquan", "Guanquan"};
inline constexpr View UIGuanquanCefengTitleTips{"UIGuanquanCefengTitleTips", "Guanquan"};
inline constexpr View UIGuanquanEffect{"UIGuanquanEffect", "Guanquan"};
inline constexpr View UIGuanquanRoot{"UIGuanquanRoot", "UIPromotion"};
}  // namespace YRDefine::UIView
