#pragma once

#include <cstdint>
#include <map>
#include <vector>

namespace Practice {

/// What the player can cook, and what stands on the stove.
struct Kitchen {
  std::int16_t level = 2;
  std::int32_t exp = 150;

  struct Recipe {
    std::uint8_t level = 1;
    std::int32_t exp = 0, timesCooked = 0;
  };
  std::map<int, Recipe> recipes{{101, {2, 60, 12}}, {102, {1, 40, 9}}, {201, {1, 30, 4}}};

  struct Dish {
    int recipe;
    std::int64_t end = 0;    // server seconds; 0 while it waits for the dishes before it
    std::int64_t since = 0;  // when she put it there
  };
  std::vector<Dish> queue;  // the first one is on the fire
};

}  // namespace Practice
