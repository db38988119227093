#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "practice/friends/People.h"

namespace Practice {

/// Who fights together in a battle, and what each of them is worth in it.
struct Side {
  struct Leader {
    std::string name = {};  // "" for no partner
    std::int32_t id = 0;
    std::uint8_t gender = 0, vip = 0;
    std::string head = {}, costume = {};
    std::int32_t value = 0;
    bool isPlayer = true;
  };
  struct Fighter {
    std::int32_t card = 0;
    std::int32_t value = 0;
    // Of that, what combinations and a lucky skill have added.
    std::int32_t byCombinations = 0, bySkill = 0;
    std::string combinations = {};
    std::int16_t skill = 0;
    std::string prince = {};  // his name, his sex and what he wears, in place of a card
  };
  Leader leader, partner;
  std::vector<Fighter> team;
  // Why it is as strong as it is: what its cards owe to others.
  std::int32_t byEquipment = 0, byTreasure = 0, byCombinations = 0;

  std::int32_t Total() const;
  /// All of them, by thousandths of what they are worth.
  void Raise(int share);
  Bytes Write(bool attacks) const;
};

/// Somebody at court, or the player herself with what her meals and her family add.
Side SideOf(Reply& reply, const Person& one, bool attacks);
/// Somebody of the story with two helpers, as strong as is said.
Side SideOfStory(std::string name, int card, std::int32_t strength);

}  // namespace Practice
