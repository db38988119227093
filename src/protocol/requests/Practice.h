#pragma once

#include <cstdint>

#include "net/Request.h"

/// Timed practice, which turns time into experience; there are several kinds, told by their numbers.
namespace YRBridge {

/// How is it with each kind? The answer comes as a push; also a step of the start-up.
inline constexpr QueryRequest<1225> SendPracticeQuery_1225;

inline constexpr Request<1226, std::uint8_t> SendPracticeStart_1226;
inline constexpr Request<1227, std::uint8_t> SendPracticeStop_1227;
/// The time has come, in server seconds, at which the server gives experience again.
inline constexpr Request<1228, std::int32_t> SendPracticeGain_1228;
struct PracticeGain_1228 {
  std::uint8_t type;
  std::int32_t nexttime;  // 0 when the practice is over
};
/// Takes what a finished practice has earned.
inline constexpr Request<1229, std::uint8_t> SendPracticeAward_1229;

}  // namespace YRBridge
