#pragma once

#include <cstdint>

#include "practice/Answers.h"

namespace Practice {

/// Pays from the war value of the family. False when it has too little; the request is refused then.
bool PayWarValue(Reply& reply, std::int64_t amount);

}  // namespace Practice
