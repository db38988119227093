#pragma once

#include <cstdint>
#include <string>

#include "net/Request.h"
#include "platform/bytes/Wire.h"

/// The travel maps. Each request names the kind of the map before the map.
namespace YRBridge {

/// Looks at a map, or with 0 at the one where the player is. The travel record comes as a push.
inline constexpr QueryRequest<1187, std::uint8_t, std::int32_t> SendTravelMapQuery_1187;
namespace Push {
inline constexpr int travel = 3071;
}  // namespace Push

/// Runs through a level again and again for as long as the player's journey energy lasts.
inline constexpr Request<1189, std::uint8_t, std::int32_t, std::int32_t> SendTravelSweep_1189;
/// The same for whoever has to pay.
inline constexpr PaidRequest<1189, std::uint8_t, std::int32_t, std::int32_t> SendPaidTravelSweep_1189;
struct TravelSweep_1189 {
  std::uint8_t unused;
  std::uint8_t hasArrived;  // 0: there was no energy left
  Counted<std::int16_t, std::string> runs;
};

}  // namespace YRBridge
