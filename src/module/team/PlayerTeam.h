#pragma once

#include <cstdint>
#include <map>
#include <memory>
#include <string>

#include "common/Params.h"

/// Another player's team, as message 1072 brings it and the team screen shows it.
struct PlayerTeam {
  struct EquipCard {
    std::uint8_t type;
    std::int32_t id;
    std::int16_t level, skill;
  };
  struct RoleCard {
    std::uint8_t pos, type;
    std::int32_t id;
    std::int16_t level;
    std::int16_t skill;         // of its rebirth
    std::int16_t awaken_skill;  // 0 without one
    std::int32_t attackLow, attackHigh;
    std::map<int, EquipCard> equipCardTable;  // by type
  };

  std::string roleName;
  int roleCardCount = 0;
  std::map<int, RoleCard> roleCardTable;  // by position
};

namespace YRDefine::Param {
/// Whose team the team screen shows; the player's own without it.
inline constexpr ::ParamKey<std::shared_ptr<const PlayerTeam>> lineup_detail{"lineup_detail"};
/// The place that it shows first, from 1.
inline constexpr ::ParamKey<int> PreSelectedTeamRolePosIndex{"PreSelectedTeamRolePosIndex"};
}  // namespace YRDefine::Param
