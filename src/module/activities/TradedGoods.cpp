/*
 * Checks one award text against what the player owns, choosing the store by the text's first
 * letter.
 */
#include "module/activities/TradedGoods.h"

#include "common/Fields.h"
#include "data/cache/YRBagCacheModel.h"
#include "data/cache/YRItemBagCacheModel.h"
#include "data/cache/YRRoleCacheModel.h"

bool HasGoodsToTrade(std::string_view good) {
  const Fields fields{good, "_"};
  // An amount for the currencies, as in "A_500", but an id for cards and items. "D_1004_2" asks
  // for two of item 1004; "C_12_3_2" asks for two cards with config id 12 and type 3.
  const std::int64_t first = fields.Number(1);
  const YRRoleCacheModel& role = YRCacheManager::GetRoleInfoModel();
  // An empty text has no letter to read, so a blank stands in and leads to the default, true.
  switch (fields[0].empty() ? ' ' : fields[0][0]) {
    case 'A':
      return role.GetYinliangNum() >= first;
    case 'B':
      return role.GetRoleExp() >= first;
    case 'C':  // cards that stand in no team
      return YRCacheManager::GetBagDataModel().GetCardCountNotInUseByTypeAndConfigId(
                 static_cast<int>(fields.Number(2)), static_cast<int>(first)) >= fields.Number(3);
    case 'D':
      return YRCacheManager::GetItemBagDataModel().GetItemCount(static_cast<int>(first)) >= fields.Number(2);
    case 'E':
      return role.GetYuanbaoNum() >= first;
    case 'G':
      return role.GetRenown() >= first;
    case 'H':
      return role.GetHonour() >= first;
    case 'I':
      return role.GetFate() >= first;
    case 'J':
      return role.GetAchieve() >= first;
    default:
      return true;
  }
}
