#pragma once

#include <cstdint>

#include "net/Request.h"

namespace YRBridge {

/// Asks for a battle against the game itself. The reply begins it, as every 1172 does.
inline constexpr Request<1172> SendPVEMessage_1172;

/// What happened in a battle? The report comes as a push of its own.
inline constexpr QueryRequest<1173, std::int64_t> SendFightIdMessage_1173;

}  // namespace YRBridge
