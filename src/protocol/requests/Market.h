#pragma once

#include <cstdint>

#include "net/Request.h"
#include "platform/bytes/Wire.h"

/// The trade market behind the mansion.
namespace YRBridge {

inline constexpr std::uint8_t marketBuys = 1, marketSells = 2;  // seen from the player

/// The prices as they are now.
inline constexpr QueryRequest<1405> SendMarketQuery_1405;
struct MarketPrices {
  struct Good {
    std::int16_t id;
    std::int32_t price;
    std::uint8_t trend;  // 0 steady, 1 rising, 2 falling
    std::int32_t traded;
    bool operator==(const Good&) const = default;
  };
  std::int16_t remark;      // the keeper's, a system message
  std::int32_t nextPrices;  // server seconds
  Counted<std::uint8_t, Good> goods;
};

/// Buys or sells: the good, which of both, the price that she has seen, and how many. The reply has which of
/// both as its tag and the prices after it.
struct MarketRequest : PaidRequest<1406, std::int16_t, std::uint8_t, std::int32_t, std::int16_t> {
  void operator()(int good, int deed, int price, int count) const {
    Tagged(static_cast<std::int16_t>(deed), good, deed, price, count);
  }
};
inline constexpr MarketRequest SendMarketTrade_1406;

}  // namespace YRBridge
