#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

#include "net/Request.h"

namespace YRBridge {

struct PropUse : Request<1031, std::int16_t, std::int16_t, std::string_view> {
  void operator()(std::optional<int> bagIndex, int count, std::string_view prince = "nil") const {
    if (bagIndex && count > 0) Request::operator()(*bagIndex, count, prince);
  }
};
/// Uses items of the bag by their index there, perhaps on a prince. Without an item or a count nothing is
/// sent, and nobody waits for a reply.
inline constexpr PropUse SendPropUse_1031;

struct PropUseMessage_1031 {
  std::int16_t prop_index;
  std::int16_t prop_id;
  std::string rewards_get;  // awards
};

/// Redeems a gift code.
inline constexpr Request<1051, std::string_view> SendPropCardAwards_1051;

struct PropCardAwards_1051 {
  std::string rewards_get;  // awards
};

/// Sells an item for silver: which, and how many.
inline constexpr Request<1177, std::int16_t, std::int32_t> SendSale_1177;

struct SaleMessage_1177 {
  std::string rewards_get;  // awards
};

template <int messageId>
struct PurchaseAndUse : PaidRequest<messageId, std::int16_t, std::int32_t, std::string_view> {
  void operator()(int item, int count = 1, std::string_view prince = "nil") const {
    Request<messageId, std::int16_t, std::int32_t, std::string_view>::operator()(item, count, prince);
  }
};
// Buy and use at once, for yuanbao and for silver; perhaps for a prince.
inline constexpr PurchaseAndUse<1166> SendUseForYuanbao_1166;
inline constexpr PurchaseAndUse<1167> SendUseForSilver_1167;

/// Buys that many more places for cards in the bag.
inline constexpr PaidRequest<1011, std::int16_t> SendBagPlacePurchase_1011;

}  // namespace YRBridge
