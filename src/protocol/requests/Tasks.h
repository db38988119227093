#pragma once

#include <cstdint>

#include "net/Request.h"

namespace YRBridge {

/// The player has done what that task asks for. No reply.
inline constexpr Request<1094, std::int32_t> SendMessage_1094;

}  // namespace YRBridge
