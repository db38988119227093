#pragma once

#include <cstdint>

#include "net/Request.h"

/// Telling the world of the game, and the rewards for it. Each reply says how it stands.
namespace YRBridge {

/// The player has shared something.
inline constexpr Request<1150> SendMessage_1150;
/// Takes the reward of that step.
inline constexpr Request<1151, std::uint8_t> SendMessage_1151;
/// How does it stand?
inline constexpr Request<1152> SendMessage_1152;

}  // namespace YRBridge
