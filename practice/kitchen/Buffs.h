#pragma once

#include <cstdint>

#include "practice/Answers.h"

/// What helps or hinders the player for a while, by the ids of `buffModel`; the client is told of each
/// change.
namespace Practice {

namespace BuffId {
inline constexpr int attack = 1, defence = 2, silver = 3;
}

/// A value such as 5 for "+5%". The same buff once more begins anew.
void GiveBuff(Reply& reply, int buff, int value, std::int64_t seconds);
/// What it adds now in percent, 0 when it is over.
int BuffValue(Reply& reply, int buff);

}  // namespace Practice
