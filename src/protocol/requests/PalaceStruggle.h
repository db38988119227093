#pragma once

#include <cstdint>
#include <string>

#include "net/Request.h"

/// The two contests for points in the palace: how the player stands, and the reward of a step, or of her rank
/// for -1.
namespace YRBridge {

struct StruggleState {
  std::int16_t rank;
  std::int32_t points;
  std::string rewarded;  // steps joined by ",", -1 for the rank
};
struct StruggleReward {
  std::string rewards_get;  // awards
  std::string rewarded;
};

inline constexpr QueryRequest<1520> SendStruggleQuery_1520;
inline constexpr Request<1521, std::int32_t> SendStruggleAward_1521;

inline constexpr QueryRequest<1522> SendSecondStruggleQuery_1522;
inline constexpr Request<1523, std::int32_t> SendSecondStruggleAward_1523;

}  // namespace YRBridge
