/*
 * Makes the world boss's state model when it is first asked for.
 */
#include "data/cache/YRBossCacheModel.h"

YRBossCacheModel& YRCacheManager::GetBossBattleCacheModel() { return Model<YRBossCacheModel>(); }
