#pragma once

#include "net/Request.h"

namespace YRBridge {

/// Completes a birth that is due.
inline constexpr Request<1651> SendMessage_1651;
/// The courses of that prince, or of all for 0.
inline constexpr Request<1658, std::int64_t> SendMessage_1658;

}  // namespace YRBridge
