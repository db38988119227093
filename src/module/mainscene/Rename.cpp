/*
 * Passes a new name on to the platform proxy, the role's cached account info and the marriage
 * cache, so that none goes on with the old one.
 */
#include "module/mainscene/Rename.h"

#include "data/cache/YRMarriageCacheModel.h"
#include "data/cache/YRRoleCacheModel.h"
#include "define/Logics.h"
#include "framework/LogicManager.h"
#include "platform/proxy/ZAVProxyUtil.h"

void TakeNewRoleName(std::string_view name) {
  ZAVProxyUtil::SetRoleName(name);
  YRCacheManager::GetRoleInfoModel().table.accountInfo.roleName = name;
  YRCacheManager::GetMarriageCacheModel().SetMyName(name);
}
