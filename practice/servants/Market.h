#pragma once

#include <string>
#include <vector>

#include "practice/Answers.h"

namespace Practice {

/// Everybody with a price, the dearest first. The player is among them.
std::vector<std::string> ByPrice(Reply& reply);

}  // namespace Practice
