#pragma once

#include <cstdint>
#include <string>

#include "net/Request.h"

/// The mall. What it says of limits and rebates is kept in `YRMallCacheModel`, whoever asks.
namespace YRBridge {

// Buys a good for yuanbao or for silver: which, and how many.
inline constexpr PaidRequest<1161, std::int16_t, std::int32_t> SendMallYuanbaoBuy_1161;
inline constexpr PaidRequest<1162, std::int16_t, std::int32_t> SendMallYinliangBuy_1162;

struct MallYuanbaoBuyMessage_1161 {
  std::string cardInfo;  // the goods, as awards
};
using MallYinliangBuyMessage_1162 = MallYuanbaoBuyMessage_1161;

/// How many of the limited goods has the player bought?
inline constexpr QueryRequest<1164> SendMallLimitsQuery_1164;
/// Which goods are cheaper?
inline constexpr QueryRequest<1165> SendRebateQuery_1165;

}  // namespace YRBridge
