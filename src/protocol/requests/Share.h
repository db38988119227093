#pragma once

#include <cstdint>

#include "net/Request.h"

/// Telling the world of the game, and the rewards for it. Each reply says how it stands.
namespace YRBridge {

inline constexpr Request<1150> SendShare_1150;
/// Takes the reward of that step.
inline constexpr Request<1151, std::uint8_t> SendShareAward_1151;
inline constexpr QueryRequest<1152> SendShareQuery_1152;

}  // namespace YRBridge
