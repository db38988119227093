#pragma once

#include <cstdint>
#include <string_view>

#include "net/Request.h"

/// The trade with servants: players whom the player has bought, told by their role names.
namespace YRBridge {

/// The player's own standing and servants; they come as pushes.
inline constexpr QueryRequest<1078> SendServantsQuery_1078;
/// A page of the market, from 1, and how many rows it shall have.
inline constexpr QueryRequest<1079, std::int32_t, std::int16_t> SendServantMarketQuery_1079;
inline constexpr PaidRequest<1080, std::string_view> SendServantPurchase_1080;
inline constexpr Request<1081, std::string_view> SendServantRelease_1081;
/// Buys the player free.
inline constexpr PaidRequest<1082> SendFreedomPurchase_1082;
inline constexpr Request<1083, std::uint8_t, std::string_view> SendServantJob_1083;
inline constexpr QueryRequest<1084> SendServantNewsQuery_1084;
inline constexpr QueryRequest<1085, std::string_view> SendPlayerServantsQuery_1085;
/// Collects what one servant (1) or all of them (2, without a name) have earned.
inline constexpr Request<1086, std::uint8_t, std::string_view> SendServantAward_1086;

}  // namespace YRBridge
