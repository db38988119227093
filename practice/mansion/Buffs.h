#pragma once

#include <cstdint>

#include "practice/Answers.h"

/// What helps or hinders the player for a while, by the ids of `buffModel`; the client is told of each
/// change.
namespace Practice {

/// A value such as 5 for "+5%". The same buff once more begins anew.
void GiveBuff(Reply& reply, int buff, int value, std::int64_t seconds);

}  // namespace Practice
