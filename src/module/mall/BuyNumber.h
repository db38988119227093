#pragma once

#include <cstdint>
#include <functional>
#include <memory>
#include <optional>
#include <string>

#include "common/Params.h"

class ZAVLogicExtend;

/// A good that an activity sells. Prices are a letter, "_" and a number; a limit of -1 is none.
struct SaleEntry {
  std::string goods;  // an award code
  std::string price, price_spike;
  int maxBuyNum = -1, hasBuyNum = 0;
  int single_buy_num = -1, single_has_buy = 0;  // at the price of the flash sale
};

/// Finds the good as its activity sells it now; nothing once it does no longer.
using SaleNow = std::function<std::optional<SaleEntry>()>;

/// What the buy-quantity window sells: a good of the mall, or one of an activity.
struct BuyNumberRequest {
  int id = 0;
  SaleNow sale;
  bool isUse = false, isBuyAndUse = false, isSpike = false;
  std::int64_t prince = 0;  // on whom it is used
  /// Gets the number instead of the window buying by itself.
  std::function<void(int count)> callbackFn;
  std::weak_ptr<ZAVLogicExtend> parent_logic;
};

namespace YRDefine::Param {
inline constexpr ::ParamKey<BuyNumberRequest> mall_buy_item{"mall_buy_item"};
/// From 0.
inline constexpr ::ParamKey<int> mallLogic_openby_pageIndex{"mallLogic_openby_pageIndex"};
}  // namespace YRDefine::Param
