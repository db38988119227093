#pragma once

#include "practice/Answers.h"

/// What the family's skills, the blessings of its houses and her meals bring the player.
namespace Practice {

struct Buffs;
struct House;
struct Player;

/// By the letter of an effect: 'A' is attack in points, the others are thousandths. 'M' is attack and 'N'
/// defence, 'K' silver and 'L' experience, 'I' and 'J' shorten the recovery of strength and energy.
int GainOf(const Player& player, const House& house, const Buffs& buffs, char effect);
int GainOf(Reply& reply, char effect);

/// Tells the client when they have changed. After each answer that happens by itself, but not when something
/// comes later.
void UpdateGains(Reply& reply);

}  // namespace Practice
