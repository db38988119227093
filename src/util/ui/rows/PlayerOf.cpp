/*
 * Builds the card data of the player on this client and of her marriage from the caches. OwnPlayer
 * gathers from three of them, role, VIP and league, while OwnMarriage reads the marriage cache
 * alone.
 */
#include "util/ui/rows/PlayerOf.h"

#include "data/cache/YRLeagueCacheModel.h"
#include "data/cache/YRMarriageCacheModel.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/cache/YRVipCacheModel.h"

namespace YRUIUtils {

ShownPlayer OwnPlayer() {
  const YRRoleCacheModel& role = YRCacheManager::GetRoleInfoModel();
  return {.name = role.GetRoleName(),
          .headInfo = role.GetHeadInfo(),
          .gender = role.GetRoleGender(),
          .roleId = role.GetRoleID(),
          .vipLevel = YRCacheManager::GetVipCacheModel().GetVIPLevel(),
          .campId = YRCacheManager::GetLeagueCacheModel().GetCampId(),
          .level = role.GetRoleLv()};
}

// Each partner's sex is asked of the model by name, not assumed from the place as husband or wife.
// Camp and level are not set, so they keep their defaults.
ShownCouple OwnMarriage() {
  const YRMarriageCacheModel& model = YRCacheManager::GetMarriageCacheModel();
  const MarriageRecord& couple = model.GetMarriageInfo();
  return {{.name = couple.husband_role_name,
           .headInfo = couple.husband_headinfo,
           .gender = model.GetCoupleSexByName(couple.husband_role_name),
           .roleId = couple.husband_role_id,
           .vipLevel = couple.husband_viplevel},
          {.name = couple.wife_role_name,
           .headInfo = couple.wife_headinfo,
           .gender = model.GetCoupleSexByName(couple.wife_role_name),
           .roleId = couple.wife_role_id,
           .vipLevel = couple.wife_viplevel}};
}

}  // namespace YRUIUtils
