#pragma once

#include <cstdint>

#include "engine/base/Clock.h"
#include "engine/base/Game.h"

namespace Practice {

/// The server's time as the messages tell it.
inline std::int64_t NowInSeconds() { return The<Clock>().DateSeconds(); }

}  // namespace Practice
