#pragma once

#include <algorithm>
#include <optional>
#include <string_view>

#include "common/Numbers.h"
#include "common/Period.h"
#include "util/ui/Prices.h"

class CZAVNode;
class ZAVLogicExtend;

/// What the two malls of the hub have in common.
namespace MallGoods {

/// Nothing without a limit.
constexpr std::optional<int> Left(int most, int bought) {
  return most == -1 ? std::nullopt : std::optional(YRUtils::Remaining(most, bought));
}
/// "E_20" is yuanbao, any other letter silver.
Price PriceOf(std::string_view text);

/// Picture, name and use of the good, and for whom it is.
void Show(CZAVNode& cell, std::string_view goods, bool isHot, int vipLimit);
/// A node with a label for a limit, which is hidden without one.
void ShowLeft(CZAVNode& cell, std::string_view node, std::string_view label, std::optional<int> left);

/// Tells the player when she may not.
bool MayBuy(int vipLimit);
void CloseAmountWindow();
/// The sale that ends at that second of the server's clock. The mall above the list counts down to it.
Period SaleUntil(ZAVLogicExtend& list, int endTime);

}  // namespace MallGoods
