#pragma once

#include "practice/Answers.h"

namespace Practice {

/// The player pays for a banquet of that size, 1 to 3, and the palace hears of it. False when she can't.
bool HoldBanquet(Reply& reply, int size);

}  // namespace Practice
