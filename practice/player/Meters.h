#pragma once

#include <cstdint>

#include "practice/Answers.h"

namespace Practice {

/// What fills up by itself, each by its number in the push.
enum class Meter : std::uint8_t { Strength = 1, Energy, Jingli };

/// Takes points of it. False when it holds too few; how that is refused is the feature's matter.
bool Spend(Reply& reply, Meter meter, int points);
/// All of them are there again.
void Refill(Reply& reply, Meter meter);
int PointsLeft(Reply& reply, Meter meter);
/// Refuses what would fill it then.
bool HasRoom(Reply& reply, Meter meter);

}  // namespace Practice
