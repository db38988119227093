#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
inline constexpr View league_assistantleader{"league_assistantleader", "family_hall"};
inline constexpr View league_clearupgradecd{"league_clearupgradecd", "family_hall"};
inline constexpr View league_create{"league_create", "family_hall"};
inline constexpr View league_editbulletin{"league_editbulletin", "family_hall"};
inline constexpr View league_leaderquit{"league_leaderquit", "family_hall"};
inline constexpr View league_select{"league_select", "family_hall"};
inline constexpr View league_upgrade{"league_upgrade", "family_hall"};
inline constexpr View UILeaguePassword1{"UILeaguePassword1", "family_hall"};
inline constexpr View UILeaguePassword2{"UILeaguePassword2", "family_hall"};
}  // namespace YRDefine::UIView
