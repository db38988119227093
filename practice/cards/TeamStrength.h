#pragma once

#include <cstdint>
#include <string>

#include "practice/World.h"

/// What the player's current team is worth. It changes with everything that happens to the team's cards, so
/// whoever changes one pushes state 3029 before the reply; `ShowCards` and `TakeCards` do so by themselves.
namespace Practice {

struct TeamStrength {
  std::int32_t attackLow = 0, attackHigh = 0, defenceLow = 0, defenceHigh = 0;
};
TeamStrength StrengthOfTeam(const Player& player, const Cards& cards);

/// The card's place in one of the three teams, 0 for none.
int PlaceIn(int team, const Card& card);
void SetPlace(int team, Card& card, int place);

}  // namespace Practice
