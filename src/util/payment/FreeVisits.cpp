/*
 * Works out from cached role and VIP data whether a door of the selection can be entered for
 * nothing. Every door has to reach its opening time, and the normal one also needs visits left
 * today. Goods and doors are matched by their position in one array.
 */
#include "util/payment/FreeVisits.h"

#include <algorithm>
#include <array>

#include "common/Numbers.h"
#include "common/ServerTime.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/cache/YRVipCacheModel.h"
#include "data/config/Levels.h"
#include "define/Values.h"

namespace {

constexpr std::array goods{2022, 2015, 2023};  // by the doors, from 1

}  // namespace

namespace YRUtils {

std::int64_t GetFreeVisitTime(int door) {
  constexpr std::int64_t second = 1000;
  return YRCacheManager::GetRoleInfoModel().GetCDInfoByType(door).ctime * second;
}
// An opening time equal to the present already counts as free.
bool IsVisitFree(int door) {
  return GetFreeVisitTime(door) <= GetCurrServerTime() &&
         (door != YRDefine::xuanxiuType::normal || GetFreeVisitsLeft() > 0);
}

// Doors count from 1 and the array from 0; a door outside 1 to 3 makes at() throw.
int GoodForVisit(int door) { return goods.at(static_cast<std::size_t>(door - 1)); }
bool IsFreeInSelection(int good) {
  const auto* const found = std::ranges::find(goods, good);
  // Good 2015 sits at index 1 and so asks about door 2; a good not in the array is never free.
  return found != goods.end() && IsVisitFree(static_cast<int>(found - goods.begin()) + 1);
}

int GetFreeVisitsADay() {
  return YRDefine::maxLimitNum::card + YRCacheManager::GetVipCacheModel().GetCurVipLevelConfigData().gp;
}
int GetFreeVisitsLeft() {
  return Remaining(GetFreeVisitsADay(),
                   YRCacheManager::GetRoleInfoModel().GetLimitInfoByType(YRDefine::xuanxiuType::normal).lnum);
}

}  // namespace YRUtils
