#pragma once

#include <cstdint>
#include <map>
#include <vector>

#include "data/cache/YRCacheManager.h"
#include "data/config/Cards.h"
#include "framework/ZAVModelBase.h"

/// The role cards that the player has ever had. The star catalogue marks them, camp by camp.
class YRStarListCacheModel : public ZAVModelBase {
 public:
  /// Adds to what is there; unknown cards are left out.
  void UpdateData(const std::vector<std::int32_t>& cardIds);
  Selection<CardRow> GetCampDataByType(int camp) const;

 private:
  std::map<int, const CardRow*> table;  // by card id
};

namespace YRCacheManager {
YRStarListCacheModel& GetStarListModel();
}  // namespace YRCacheManager
