#pragma once

#include "engine/base/Geometry.h"

/// The stage of a battle: what lies over what, and where the two sides have their places.
namespace FightStage {

inline constexpr Size size{640, 960};
inline constexpr Point middle{size.width / 2, size.height / 2};

inline constexpr int valueOrder = 5, defenderOrder = 10, attackerOrder = 11, effectOrder = 15,
                     titleOrder = 20, numberOrder = 100, lightOrder = 2000;

}  // namespace FightStage

/// From which end somebody fights. The attacker has the upper half, and the defender the same half turned
/// round: most places are written down once, as the attacker's. What differs stands as a pair.
struct Seat {
  bool isAttacker;

  constexpr Point Place(Point attackers) const {
    return isAttacker ? attackers
                      : Point{FightStage::size.width - attackers.x, FightStage::size.height - attackers.y};
  }
  constexpr Point Way(Point attackers) const {
    return isAttacker ? attackers : Point{-attackers.x, -attackers.y};
  }
  template <class T>
  constexpr T Pick(T attackers, T defenders) const {
    return isAttacker ? attackers : defenders;
  }
};
