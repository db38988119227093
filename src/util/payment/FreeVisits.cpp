#include "util/payment/FreeVisits.h"

#include <algorithm>

#include "common/Numbers.h"
#include "common/ServerTime.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/cache/YRVipCacheModel.h"
#include "data/config/Levels.h"
#include "define/Values.h"

namespace YRUtils {

std::int64_t GetFreeVisitTime(int door) {
  constexpr std::int64_t second = 1000;
  return YRCacheManager::GetRoleInfoModel().GetCDInfoByType(door).ctime * second;
}
bool IsVisitFree(int door) {
  return GetFreeVisitTime(door) <= GetCurrServerTime() &&
         (door != YRDefine::xuanxiuType::normal || GetFreeVisitsLeft() > 0);
}

int GetFreeVisitsADay() {
  return YRDefine::maxLimitNum::card + YRCacheManager::GetVipCacheModel().GetCurVipLevelConfigData().gp;
}
int GetFreeVisitsLeft() {
  return Remaining(GetFreeVisitsADay(),
                   YRCacheManager::GetRoleInfoModel().GetLimitInfoByType(YRDefine::xuanxiuType::normal).lnum);
}

}  // namespace YRUtils
