/*
 * Answers state 3057 with fourteen numbers, in which no battle is consulted. Only the first
 * depends on the player; the rest are constants.
 */
#include "practice/States.h"
#include "practice/World.h"

/// Why the player lost the last fight.
namespace Practice {
namespace {

/// Seven numbers for the player, then seven for the other side.
const States comparison{StatesFor::Login, {{3057, [](Player& player) {
                                              // Twenty for each level, so 600 at level 30. The
                                              // order carries the meaning: the first seven numbers
                                              // belong to the player and the other seven to her
                                              // opponent, and a number put in or left out would
                                              // shift all that follow.
                                              return Bytes{I32(20 * player.level),
                                                           I32(300),
                                                           I32(140),
                                                           I32(80),
                                                           I32(0),
                                                           I32(120),
                                                           I32(40),
                                                           I32(520),
                                                           I32(460),
                                                           I32(90),
                                                           I32(210),
                                                           I32(0),
                                                           I32(90),
                                                           I32(60)};
                                            }}}};

}  // namespace
}  // namespace Practice
