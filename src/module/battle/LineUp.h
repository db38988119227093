#pragma once

#include <cstdint>
#include <string_view>
#include <vector>

#include "data/cache/FightReport.h"

/// One of those who come onto the field for a side: its leader, her partner, then the cards by their places.
/// It points into the side's record.
struct Fighter {
  enum class Kind : std::uint8_t { Leader, Partner, Card } kind;
  const FightCard* card;   // nothing for the first two
  std::int64_t baseValue;  // as it comes on
  std::int64_t value;      // with which it duels
  std::string_view skill;  // the id of the one whose title is shown, "" for none

  bool IsPrince() const { return card && card->uuid == 0; }
};

/// Whether there is a card at every place up to the count of the team.
bool HasAllCards(const FightSide& side);
std::vector<Fighter> LineUp(const FightSide& side);
