#pragma once

#include "framework/View.h"

/// The views by which other features open this one.
namespace YRDefine::UIView {
inline constexpr View league_select{"league_select", "family_hall"};
inline constexpr View UILeaguePassword1{"UILeaguePassword1", "family_hall"};
inline constexpr View UILeaguePassword2{"UILeaguePassword2", "family_hall"};
}  // namespace YRDefine::UIView
