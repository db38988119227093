#pragma once

#include "framework/View.h"

/// The views by which other features open this one.
namespace YRDefine::UIView {
inline constexpr View bag{"bag"};
inline constexpr View bag_fragment{"bag_fragment"};
inline constexpr View reborn{"reborn"};
inline constexpr View UIReborn2{"UIReborn2", "reborn"};
}  // namespace YRDefine::UIView
