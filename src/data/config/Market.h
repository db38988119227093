#pragma once

#include <string>

#include "platform/tables/Table.h"

/// A good of the trade market behind the mansion.
struct MarketGoodRow {
  int id;
  std::string reward;  // the item, as an award
  int num;             // the most that is traded
  int type;            // 1 bought for yuanbao, 2 sold, 3 both for silver
};
using YRMansionMallJsonModel = Table<MarketGoodRow>;

namespace YRDefine::JSON {
inline constexpr TableName<YRMansionMallJsonModel> mansionMall{"mansionMall"};
}  // namespace YRDefine::JSON
