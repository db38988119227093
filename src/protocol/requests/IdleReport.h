#pragma once

#include <cstdint>

#include "net/Request.h"

namespace YRBridge {

/// The player still idles (1), or no longer does (0).
inline constexpr Request<1234, std::uint8_t> SendIdleReport_1234;

}  // namespace YRBridge
