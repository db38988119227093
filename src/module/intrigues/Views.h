/*
 * Declares the views of the intrigues: three windows that ask first, and one that shows the
 * effect.
 */
#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
inline constexpr View UIPalaceFightApplyEffect{"UIPalaceFightApplyEffect", "UIPalaceFight"};
inline constexpr View UITipsEmpoison{"UITipsEmpoison", "UITips"};
inline constexpr View UITipsMisunderstand{"UITipsMisunderstand", "UITips"};
inline constexpr View UITipsRumor{"UITipsRumor", "UITips"};
}  // namespace YRDefine::UIView
