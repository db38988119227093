#pragma once

#include <cstdint>
#include <functional>

#include "common/Params.h"
#include "util/ui/Things.h"

/// What the player is about to buy or sell on the market, for the window that asks how many.
struct MarketTrade {
  bool isSale = false;
  ShownThing thing;
  std::int64_t price = 0;  // of one
  bool inYuanbao = false;  // else in silver
  /// That she can trade at the moment.
  std::function<int()> most;
  std::function<void(int count)> trade;
};

namespace YRDefine::Param {
inline constexpr ::ParamKey<MarketTrade> mansion_trade_info{"mansion_trade_info"};
}  // namespace YRDefine::Param
