/*
 * Gives access to the model that maps drop ids to flower counts.
 */
#include "data/cache/YRTravelFlowerCacheModel.h"

YRTravelFlowerCacheModel& YRCacheManager::GetTravelFlowerCacheModel() {
  return Model<YRTravelFlowerCacheModel>();
}
