#pragma once

#include <random>

#include "engine/base/Clock.h"
#include "engine/base/Game.h"

/// Chance, for what looks different each time: `The<Dice>().Below(6)`. It begins with the date, so that a
/// test, which sets its own, sees the same every time.
struct Dice : std::mt19937 {
  Dice() : std::mt19937(static_cast<result_type>(The<Clock>().Date())) {}
  /// From 0 to one less than that.
  int Below(int count) { return static_cast<int>((*this)() % static_cast<result_type>(count)); }
};
