#pragma once

#include <cstdint>
#include <vector>

namespace Practice {

/// One that the player has; `until` is 0 for ever.
struct Costume {
  std::int16_t id;
  std::int32_t until = 0;
  std::int16_t skill = 0;
  std::uint8_t level = 0;
  std::int16_t luck = 0, washes = 0;
};

/// The one that she came in, one that has run out, and two to change into.
struct Costumes {
  std::vector<Costume> all{{1401}, {1402, 1}, {1404, 2'000'000'000, 3051, 3}, {1406, 2'000'000'000, 3031}};
};

}  // namespace Practice
