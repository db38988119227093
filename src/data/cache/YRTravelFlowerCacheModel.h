#pragma once

#include <map>
#include <utility>

#include "data/cache/YRCacheManager.h"
#include "framework/ZAVModelBase.h"

/// Which levels of the travel maps bear flowers, by the drop id of the level.
class YRTravelFlowerCacheModel : public ZAVModelBase {
 public:
  void Update(std::map<int, int> counts) { datas = std::move(counts); }
  int GetFlowerNum(int dropId) const {
    const auto found = datas.find(dropId);
    return found == datas.end() ? 0 : found->second;
  }

 private:
  std::map<int, int> datas;
};

namespace YRCacheManager {
YRTravelFlowerCacheModel& GetTravelFlowerCacheModel();
}  // namespace YRCacheManager
