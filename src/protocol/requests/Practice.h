#pragma once

#include <cstdint>

#include "net/Request.h"

namespace YRBridge {

/// Ends the practice of that kind.
inline constexpr Request<1227, std::uint8_t> SendMessage_1227;

}  // namespace YRBridge
