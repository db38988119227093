#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
inline constexpr View UIPalaceFight{"UIPalaceFight"};
inline constexpr View UIPalaceFightApplyEffect{"UIPalaceFightApplyEffect", "UIPalaceFight"};
inline constexpr View UIPalaceFightEncounter{"UIPalaceFightEncounter", "UIPalaceFight"};
inline constexpr View UIPalaceFightPvP{"UIPalaceFightPvP", "UIPalaceFight"};
inline constexpr View UITipsEmpoison{"UITipsEmpoison", "UITips"};
inline constexpr View UITipsMisunderstand{"UITipsMisunderstand", "UITips"};
inline constexpr View UITipsRumor{"UITipsRumor", "UITips"};
}  // namespace YRDefine::UIView
