#pragma once

#include <cstdint>
#include <map>
#include <string>
#include <vector>

#include "data/cache/YRCacheManager.h"
#include "framework/ZAVModelBase.h"

/// How far the player is with one achievement, in wire order.
struct AchievementProgress {
  std::int32_t achievement_id = 0;      // in `achieve_events`
  std::string achievement_requirement;  // what is still missing, "" when it is finished
};

/// The player's achievements by category: 1 personal, 2 hero, 3 experience, 4 handbook.
class YRAchievementCacheModel : public ZAVModelBase {
 public:
  using IdList = std::map<int, AchievementProgress>;

  /// A category's list takes the place of its last one.
  void UpdateData(int type, const std::vector<AchievementProgress>& list);
  const IdList& GetIdList(int type) const;
  bool IsFinished(int achievementId, int type) const;

 private:
  std::map<int, IdList> typeList;
};

namespace YRCacheManager {
YRAchievementCacheModel& GetAchievementCacheModel();
}  // namespace YRCacheManager
