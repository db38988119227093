/*
 * Reaches the comparison through the cache manager's common model lookup.
 */
#include "data/cache/YRFightUpgradeCacheModel.h"

YRFightUpgradeCacheModel& YRCacheManager::GetYRFightUpgradeCacheModel() {
  return Model<YRFightUpgradeCacheModel>();
}
