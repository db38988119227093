#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "practice/World.h"

/// What the player's current team is worth. It changes with all that happens to the team's cards, and she is
/// told by itself: before the reply to whatever has changed it.
namespace Practice {

struct Costumes;
struct Wedding;

struct TeamStrength {
  std::int32_t attackLow = 0, attackHigh = 0, defenceLow = 0, defenceHigh = 0;

  bool operator==(const TeamStrength&) const = default;
  TeamStrength& operator+=(const TeamStrength& other) {
    attackLow += other.attackLow;
    attackHigh += other.attackHigh;
    defenceLow += other.defenceLow;
    defenceHigh += other.defenceHigh;
    return *this;
  }
};
/// With what the player herself wears, and what her marriage brings.
TeamStrength StrengthOfTeam(const Player& player, const Cards& cards, const Costumes& costumes,
                            const Wedding& wedding);

/// A card in its place, and what it adds to the team.
struct TeamMember {
  std::int32_t card = 0;
  std::int16_t level = 1, skill = 0;
  TeamStrength strength;
  // Of that, what it owes to others.
  TeamStrength byEquipment, byTreasure, byCombinations;
  std::string combinations = {};  // their ids, joined by "#"
};
/// In the order of their places.
std::vector<TeamMember> MembersOfTeam(const Player& player, const Cards& cards);

/// The card's place in one of the three teams, 0 for none.
int PlaceIn(int team, const Card& card);
void SetPlace(int team, Card& card, int place);

}  // namespace Practice
