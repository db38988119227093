#pragma once

#include <cstdint>
#include <string>

#include "common/Params.h"

/// Goods that the player is about to buy or sell on the market. Other facts are in their row of
/// `mansionMall`.
struct MarketTrade {
  bool isSale = false;
  int itemId = 0;  // of the goods
  int price = 0;   // of one, as the server has told it
  int buyNum = 0;  // already traded
  int bagNum = 0;  // held
  std::string itemName;
};

namespace YRDefine::Param {
inline constexpr ::ParamKey<MarketTrade> mansion_trade_info{"mansion_trade_info"};
}  // namespace YRDefine::Param

/// What its list and window call on the market, `YRDefine::Logic::YRMansionTradeLogic`.
struct Market {
  virtual ~Market() = default;
  virtual void SubLogicLoadedCallbackHandler() = 0;
  /// Type 1 buys, 2 sells.
  virtual void GoodsTradeCommonHandler(int goods, int type, int price, int count, int goodsType) = 0;
  virtual std::int64_t GetNextRefreshTime() const = 0;
};
