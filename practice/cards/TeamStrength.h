#pragma once

#include <cstdint>
#include <string>

#include "practice/World.h"

/// What the player's current team is worth. It changes with all that happens to the team's cards, and she is
/// told by itself: before the reply to whatever has changed it.
namespace Practice {

struct TeamStrength {
  std::int32_t attackLow = 0, attackHigh = 0, defenceLow = 0, defenceHigh = 0;
  bool operator==(const TeamStrength&) const = default;
};
TeamStrength StrengthOfTeam(const Player& player, const Cards& cards);

/// The card's place in one of the three teams, 0 for none.
int PlaceIn(int team, const Card& card);
void SetPlace(int team, Card& card, int place);

}  // namespace Practice
