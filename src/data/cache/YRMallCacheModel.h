#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "data/cache/YRCacheManager.h"
#include "framework/ZAVModelBase.h"

/// How often the player has bought a limited good in its current period. In wire order.
struct MallLimitItem {
  std::int16_t prop_id = 0;
  std::int16_t prop_has_buy = 0;
  std::int32_t prop_last_buy_time = 0;
};

/// A reduced price. In wire order.
struct MallRebate {
  std::string prop_info;  // begins with the item's id and "_"
  std::int32_t rebate_price = 0;
};

/// The player's own side of the mall: what is left of limited goods, and rebates.
class YRMallCacheModel : public ZAVModelBase {
 public:
  void SetLimitInfo(std::vector<MallLimitItem> items) { limit_info = std::move(items); }
  const std::vector<MallLimitItem>& GetLimitInfo() const { return limit_info; }

  void SetRebateInfo(std::vector<MallRebate> rebates) { rebate_table = std::move(rebates); }
  /// Nothing when the item has no rebate.
  std::optional<int> GetRebatePriceByPropId(int id) const;

 private:
  std::vector<MallLimitItem> limit_info;
  std::vector<MallRebate> rebate_table;
};

namespace YRCacheManager {
YRMallCacheModel& GetMallCacheModel();
}  // namespace YRCacheManager
