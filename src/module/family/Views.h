/*
 * Holds the view constants for windows such as founding, upgrading or leaving a family; each is
 * tied to "family_hall", and inline lets several sources include them.
 */
#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
inline constexpr View league_assistantleader{"league_assistantleader", "family_hall"};
inline constexpr View league_clearupgradecd{"league_clearupgradecd", "family_hall"};
inline constexpr View league_create{"league_create", "family_hall"};
inline constexpr View league_editbulletin{"league_editbulletin", "family_hall"};
inline constexpr View league_leaderquit{"league_leaderquit", "family_hall"};
inline constexpr View league_upgrade{"league_upgrade", "family_hall"};
}  // namespace YRDefine::UIView
