#pragma once

#include "engine/base/Geometry.h"

/// From which end of the stage somebody fights. The attacker has the upper half, and the defender the same
/// half turned round: most places are written down once, as the attacker's. What differs stands as a pair.
struct Seat {
  bool isAttacker;

  static constexpr Size stage{640, 960};

  constexpr Point Place(Point attackers) const {
    return isAttacker ? attackers : Point{stage.width - attackers.x, stage.height - attackers.y};
  }
  constexpr Point Way(Point attackers) const {
    return isAttacker ? attackers : Point{-attackers.x, -attackers.y};
  }
  template <class T>
  constexpr T Pick(T attackers, T defenders) const {
    return isAttacker ? attackers : defenders;
  }
};
