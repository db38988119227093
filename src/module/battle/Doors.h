#pragma once

#include "framework/View.h"

/// The views by which other features open this one.
namespace YRDefine::UIView {
inline constexpr View fight_team_compare{"fight_team_compare"};
inline constexpr View fight_upgrade{"fight_upgrade"};
}  // namespace YRDefine::UIView
