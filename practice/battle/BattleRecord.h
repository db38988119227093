#pragma once

#include "practice/battle/Battles.h"

namespace Practice {

/// What the player's profile tells of her battles: those that she has begun, and those that others have.
struct BattleRecord {
  struct Side {
    int fought, won, silver;
  };
  Side begun{14, 9, 2'800}, suffered{5, 3, 600};
  int fragments = 2;  // snatched
};

/// Counts a battle against other people, and tells the client.
void CountBattle(Reply& reply, const Battle& battle, bool won);

}  // namespace Practice
