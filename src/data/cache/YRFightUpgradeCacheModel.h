#pragma once

#include <utility>
#include <vector>

#include "data/cache/YRCacheManager.h"
#include "framework/ZAVModelBase.h"

/// How the two sides of the last battle compare, for the advice after a defeat. Seven numbers a side: palace,
/// equipment, treasure, marriage, one that is not shown, and two for the last row: the sixth of one side
/// belongs to the seventh of the other. Empty until the server has compared.
class YRFightUpgradeCacheModel : public ZAVModelBase {
 public:
  std::vector<int> arrAttackInfo, arrDefenceInfo;
  int varMax = 0;  // the highest of all

  void bindData(std::vector<int> attack, std::vector<int> defence, int highest) {
    arrAttackInfo = std::move(attack);
    arrDefenceInfo = std::move(defence);
    varMax = highest;
  }
};

namespace YRCacheManager {
YRFightUpgradeCacheModel& GetYRFightUpgradeCacheModel();
}  // namespace YRCacheManager
