/*
 * Empties the cached buffs before asking, so that old ones don't outlast the query.
 */
#include "protocol/requests/Kitchen.h"

#include "data/cache/YRRoleCacheModel.h"

namespace YRBridge {

void BuffsQuery::operator()() const {
  YRCacheManager::GetRoleInfoModel().ClearBuffData();
  QueryRequest::operator()();
}

}  // namespace YRBridge
