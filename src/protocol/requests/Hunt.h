#pragma once

#include <cstdint>

#include "net/Request.h"

/// The princes' hunt. A request names the prince; the server knows at which stage he is.
namespace YRBridge {

inline constexpr QueryRequest<1667, std::int64_t> SendHuntQuery_1667;
inline constexpr Request<1668, std::int64_t> SendHuntFight_1668;
/// He clears that many stages at once.
inline constexpr Request<1669, std::int64_t, std::int16_t> SendHuntSweep_1669;
/// The same for yuanbao.
inline constexpr PaidRequest<1669, std::int64_t, std::int16_t> SendPaidHuntSweep_1669;
inline constexpr QueryRequest<1670> SendHuntRanking_1670;
/// One of them, with his parents.
inline constexpr QueryRequest<1671, std::int64_t> SendHunterQuery_1671;

}  // namespace YRBridge
