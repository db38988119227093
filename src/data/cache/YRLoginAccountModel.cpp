/*
 * Hands out the login account model by reference, through `Model`.
 */
#include "data/cache/YRLoginAccountModel.h"

YRLoginAccountModel& YRCacheManager::GetAccountInfoModel() { return Model<YRLoginAccountModel>(); }
