#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "practice/Answers.h"

/// The children of others at court.
namespace Practice {

struct CourtChild {
  std::int64_t id;
  std::string name;
  int sex, level;
  int kills;                         // beasts that it has beaten, at the best
  std::vector<std::string> parents;  // father first
};

/// The best hunters among them.
const std::vector<CourtChild>& Hunters();
/// Whom the player meets in somebody's nursery.
CourtChild ChildOfHouse(Reply& reply, std::string_view parent);

}  // namespace Practice
