#pragma once

#include <cstdint>
#include <string_view>

#include "protocol/requests/Duels.h"
#include "util/ui/cards/SmallCard.h"

/// An opponent in the arena's lists.
struct ArenaOpponent {
  ShownPlayer player;
  int rankIdx = 0;  // 1 is the best
  int lastIdx = 0;  // when the last rewards were given
  std::string_view league_name;
  ValueRange attack;
};

/// What the button of an opponent's row does.
enum class ArenaDeed : std::uint8_t { None, Challenge, Look };
/// Those above the player can be challenged, and everybody while she has no place.
ArenaDeed DeedOf(int rankIdx);

/// Rows of opponents. Without one a row says that it waits for new ones.
namespace YRUIUtils {

void UpdateRanklistverInfoNode(CZAVNode& row, const ArenaOpponent* opponent);
/// With a button to challenge those above the player and to look at those below.
void UpdateChallengelistInfoNode(CZAVNode& row, const ArenaOpponent* opponent);

/// A player to plunder, and the silver that it would bring.
void UpdatePKPlayerInfoNode(CZAVNode& row, const YRBridge::DuelOpponent* opponent, bool isNPC);

}  // namespace YRUIUtils
