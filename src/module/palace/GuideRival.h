#pragma once

#include "data/cache/YRRoleCacheModel.h"
#include "module/palace/PalaceRival.h"

/// Whom a new player challenges while the guide runs: she is as old as the player, and always there.
inline PalaceRival GuideRival() {
  return {.role_id = 0,
          .roleName = "Lady Thistle",
          .gender = 0,
          .lv = static_cast<std::int16_t>(YRCacheManager::GetRoleInfoModel().GetRoleLv()),
          .rank = 1,
          .renownNum = 120,
          .minAttack = 60,
          .maxAttack = 90,
          .head_info = "s_1001",
          .vip_level = 0,
          .camp_id = 2,
          .title_normal = ""};
}
