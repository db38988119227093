/*
 * Finds an item's rebate by the id that opens `prop_info`; the first match in list order wins.
 */
#include "data/cache/YRMallCacheModel.h"

#include "common/Fields.h"

YRMallCacheModel& YRCacheManager::GetMallCacheModel() { return Model<YRMallCacheModel>(); }

std::optional<int> YRMallCacheModel::GetRebatePriceByPropId(int id) const {
  for (const MallRebate& rebate : rebate_table)
    if (Fields{rebate.prop_info, "_"}.Number(0) == id) return rebate.rebate_price;
  return {};
}
