#pragma once

#include "data/cache/YRRoleCacheModel.h"
#include "module/guide/LadyThistle.h"
#include "module/intrigues/PalaceRival.h"

/// Whom a new player challenges while the guide runs: she is as old as the player, and always there.
inline PalaceRival GuideRival() {
  return {.role_id = 0,
          .roleName = LadyThistle::name,
          .gender = 0,
          .lv = static_cast<std::int16_t>(YRCacheManager::GetRoleInfoModel().GetRoleLv()),
          .rank = 1,
          .renownNum = 120,
          .minAttack = LadyThistle::minAttack,
          .maxAttack = LadyThistle::maxAttack,
          .head_info = LadyThistle::head,
          .vip_level = 0,
          .camp_id = LadyThistle::camp,
          .title_normal = ""};
}
