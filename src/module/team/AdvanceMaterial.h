#pragma once

#include <cstddef>
#include <cstdint>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "util/things/Cards.h"

/// One thing that a card's advance takes, in the slot that shows it: items, or a card that the player
/// chooses, for which some items can stand in.
struct AdvanceMaterial {
  enum class Kind : std::uint8_t { None, Items, Card };

  Kind kind = Kind::None;
  int id = 0;      // of the item, or of the card that is shown
  int origin = 0;  // every form of that card will do
  int cardType = 0, lowestLevel = 0, count = 0;

  std::int64_t chosenCard = 0;  // its uuid
  int standIn = 0;              // or the item in its place

  /// From an entry of `AdvanceRow::sneedcard`.
  static AdvanceMaterial From(std::string_view cost);
  bool Takes(const YRCardItemModel& card) const;
  /// Whether she has it. What she has chosen may be gone since.
  bool IsThere() const;
  /// As an award, for its picture and its words.
  std::string AsAward() const;
};

/// The cards that fit into a slot, those of a team last, after the items that can stand in for them. What
/// other slots have taken is not among them.
std::vector<CardOrItem> CandidatesFor(std::span<const AdvanceMaterial> materials, std::size_t slot,
                                      const YRCardItemModel& advancing);
