#pragma once

#include "framework/View.h"

/// The views by which other features open this one.
namespace YRDefine::UIView {
inline constexpr View UIPalaceFight{"UIPalaceFight"};
inline constexpr View UIPalaceFightEncounter{"UIPalaceFightEncounter", "UIPalaceFight"};
inline constexpr View UIPalaceFightPvP{"UIPalaceFightPvP", "UIPalaceFight"};
}  // namespace YRDefine::UIView
