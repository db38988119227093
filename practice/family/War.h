#pragma once

#include <cstdint>

#include "practice/Answers.h"

namespace Practice {

/// What the family has won in its wars is spent in their shop. False when it has too little; the request is
/// refused then.
bool PayWarValue(Reply& reply, std::int64_t amount);

}  // namespace Practice
