/*
 * Holds achievement progress by category and id, replacing a category whole and answering lookups
 * without adding to it.
 */
#include "data/cache/YRAchievementCacheModel.h"

#include "data/cache/FindIn.h"

YRAchievementCacheModel& YRCacheManager::GetAchievementCacheModel() {
  return Model<YRAchievementCacheModel>();
}

void YRAchievementCacheModel::UpdateData(int type, const std::vector<AchievementProgress>& list) {
  IdList& ids = typeList[type];
  ids.clear();
  // If an id comes twice, the later entry wins.
  for (const AchievementProgress& progress : list) ids.insert_or_assign(progress.achievement_id, progress);
}

const YRAchievementCacheModel::IdList& YRAchievementCacheModel::GetIdList(int type) const {
  // Static, so that the reference returned for an unknown category stays valid.
  static const IdList none;
  const IdList* ids = FindIn(typeList, type);
  return ids ? *ids : none;
}

bool YRAchievementCacheModel::IsFinished(int achievementId, int type) const {
  const AchievementProgress* progress = FindIn(GetIdList(type), achievementId);
  // An achievement that is not listed counts as unfinished.
  return progress && progress->achievement_requirement.empty();
}
