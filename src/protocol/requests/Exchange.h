#pragma once

#include <cstdint>
#include <string>

#include "net/Request.h"

namespace YRBridge {

/// Points, tokens or fragments for goods: a row of `exchange`, its type, and how many.
inline constexpr Request<1235, std::int16_t, std::uint8_t, std::int32_t> SendExchangeMessage_1235;

struct ExchangeMessage_1235 {
  std::int16_t exchange_id;
  std::string rewards_get;  // awards
};

/// How often has she taken each offer of that type?
inline constexpr QueryRequest<1233, std::uint8_t> SendExchangesQuery_1233;

struct UsedExchange {
  std::int16_t exchange_ID;
  std::int16_t use_exchange_num;
};

}  // namespace YRBridge
