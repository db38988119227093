#pragma once

#include "data/cache/YRRoleCacheModel.h"
#include "module/guide/LadyThistle.h"
#include "module/intrigues/PalaceRival.h"

/// The rival whom a new player challenges while the guide runs: of the player's own level, and always there.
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
