#pragma once

#include <cstdint>

#include "net/Request.h"

/// The princes' hunt. A request names the prince; the server knows at which stage he is.
namespace YRBridge {

/// How far has he come?
inline constexpr Request<1667, std::int64_t> SendMessage_1667;
/// He fights the next stage.
inline constexpr Request<1668, std::int64_t> SendMessage_1668;
/// He clears that many stages at once.
inline constexpr Request<1669, std::int64_t, std::int16_t> SendMessage_1669;
/// The same for yuanbao.
inline constexpr PaidRequest<1669, std::int64_t, std::int16_t> SendPaidSweep_1669;
/// The best hunters at court.
inline constexpr Request<1670> SendMessage_1670;
/// One of them, with his parents.
inline constexpr Request<1671, std::int64_t> SendMessage_1671;

}  // namespace YRBridge
