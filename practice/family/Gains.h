#pragma once

#include "practice/Answers.h"

/// What the family's skills and the blessings of its houses bring the player.
namespace Practice {

struct House;
struct Player;

/// By the letter of an effect: 'A' is attack in points, the others are thousandths. 'M' is attack and 'N'
/// defence, 'K' silver and 'L' experience, 'I' shortens the recovery of strength.
int GainFromFamily(const Player& player, const House& house, char effect);
int GainFromFamily(Reply& reply, char effect);

/// Tells the client when they have changed. After each answer that happens by itself, but not when something
/// comes later.
void UpdateGains(Reply& reply);

}  // namespace Practice
