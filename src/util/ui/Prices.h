#pragma once

#include <cstdint>
#include <optional>
#include <string_view>

class CZAVNode;
struct MallRow;

/// What something costs. An offer is a lower price, beside which the usual one is struck out.
struct Price {
  std::int64_t amount = 0;
  std::optional<std::int64_t> offer;
  bool inYuanbao = true;  // else in silver

  std::int64_t ToPay() const { return offer.value_or(amount); }
  bool operator==(const Price&) const = default;
};

/// The nodes for it, by their names in the layout; the part "price" has them all.
struct PriceNodes {
  std::string_view coin = "spt_yb_or_yl", amount = "lbl_price", line = "spt_price_line",
                   offer = "node_rebate", offerCoin = "spt_rebate_yb_or_yl", offerAmount = "lbl_rebate_price";
};

namespace YRUIUtils {

/// As the mall sells it to this player, with her own rebate. One that changes nothing is no offer.
Price PriceOf(const MallRow& good);
/// The packs of the VIP levels are sold for the rebate of the table, to everybody.
Price PriceOfVipPack(const MallRow& pack);
void ShowPrice(CZAVNode& cell, const Price& price, const PriceNodes& nodes = {});
/// For a button that pays without a question: whether the price that she has read is still the one to pay.
/// When not, she is told to look again, at what the screen now has to draw.
bool IsStill(const Price& read, const Price& now);

}  // namespace YRUIUtils
