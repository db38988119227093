#pragma once

#include <cstdint>
#include <string>

#include "net/Request.h"
#include "platform/bytes/Wire.h"

/// What the activity hub lists and what its malls sell. Times are seconds of the server's clock.
namespace YRBridge {

/// Which activities has the operator put into the hub?
inline constexpr QueryRequest<1590> SendHubQuery_1590;
struct HubActivity {
  std::int32_t idx;  // its place among the others, the lowest first
  std::int32_t ployId;
  std::uint8_t ployType;
  std::string ployPic;  // the number of its picture
  std::int32_t startTime, endTime;
};
struct HubState_1590 {
  std::int32_t unused;
  Counted<std::uint8_t, HubActivity> activities;
};

inline constexpr QueryRequest<1591, std::int32_t> SendSaleQuery_1591;
struct SaleGood {
  std::int32_t ployItemId;
  std::string goods;  // an award code
  std::uint8_t isHot;
  std::string price;  // "E_20": yuanbao; any other letter: silver
  std::uint8_t vipLimit;
  std::int32_t maxBuyNum;  // by one player; -1: no limit
  std::uint8_t idx;
  std::int32_t hasBuyNum;
};
struct Sale_1591 {
  std::int32_t ployId, currTime, endTime;
  Counted<std::uint8_t, SaleGood> ployItems;
};

inline constexpr QueryRequest<1593, std::int32_t> SendFlashSaleQuery_1593;
struct SpikeGood {
  std::int32_t ployItemId;
  std::string goods;
  std::uint8_t isHot;
  std::string price, price_spike;
  std::uint8_t vipLimit;
  std::int32_t single_buy_num, total_buy_num;  // by one player, by all; -1: no limit
  std::uint8_t idx;
  std::int32_t time_start, time_end;
  std::int32_t single_has_buy, total_has_buy;
};
struct FlashSale_1593 {
  std::int32_t ployId, currTime, endTime;
  Counted<std::uint8_t, SpikeGood> ployItems;
};
/// How much have all players bought by now?
inline constexpr QueryRequest<1594, std::int32_t> SendFlashSaleStockQuery_1594;
struct BoughtByAll {
  std::int32_t ployItemId, total_has_buy;
};
struct FlashSaleStock_1594 {
  std::int32_t unused;
  Counted<std::uint8_t, BoughtByAll> goods;
};

/// Buys from a mall. The good is named first.
template <int messageId>
struct SalePurchase : PaidRequest<messageId, std::int32_t, std::int32_t, std::int32_t> {
  void operator()(int good, int activity, int count) const {
    PaidRequest<messageId, std::int32_t, std::int32_t, std::int32_t>::operator()(activity, good, count);
  }
};
inline constexpr SalePurchase<1592> SendSalePurchase_1592;
struct SalePurchase_1592 {
  std::int32_t unused, ployItemId, hasBuyNum;
  std::string award;
};
inline constexpr SalePurchase<1595> SendFlashSalePurchase_1595;
struct FlashSalePurchase_1595 {
  std::int32_t unused, ployItemId, total_has_buy, single_has_buy;
  std::string award;
};

}  // namespace YRBridge
