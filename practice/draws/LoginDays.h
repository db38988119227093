#pragma once

#include <cstdint>
#include <set>

namespace Practice {

/// The days on which the player has come, and whose presents she has taken.
struct LoginDays {
  std::int32_t today = 3;
  std::set<int> taken{1};
};

}  // namespace Practice
