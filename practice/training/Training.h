#pragma once

#include "practice/Answers.h"

namespace Practice {

/// Whether a timed practice runs.
bool IsPractising(Reply& reply);

}  // namespace Practice
