#pragma once

#include "framework/View.h"

/// The views by which other features open this one.
namespace YRDefine::UIView {
inline constexpr View league_member{"league_member", "family_people"};
inline constexpr View league_newmembers{"league_newmembers", "family_people"};
inline constexpr View UIConfirmVote{"UIConfirmVote", "family_people"};
inline constexpr View UILeaderVote{"UILeaderVote", "family_people"};
inline constexpr View UILeaderVoteResult{"UILeaderVoteResult", "family_people"};
inline constexpr View UILeagueDelegate{"UILeagueDelegate", "family_people"};
}  // namespace YRDefine::UIView
