#pragma once

#include <cstdint>
#include <map>
#include <optional>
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
inline constexpr ::Param<PlayerTeam> lineup_detail{"lineup_detail"};
/// Whether the team screen is that of the player's own team.
inline constexpr ::Param<bool> IsShowingTeamInfoOfPlayerSelf{"IsShowingTeamInfoOfPlayerSelf"};
}  // namespace YRDefine::Param

/// What the team screen and its strip of places show, as it was left for them: the player's own team, that of
/// another player, or nothing.
struct TeamOnShow {
  bool isOwn = YRUtils::CopyParam(YRDefine::Param::IsShowingTeamInfoOfPlayerSelf);
  std::optional<PlayerTeam> others;

  TeamOnShow() {
    if (const PlayerTeam* stored = YRUtils::GetParam(YRDefine::Param::lineup_detail)) others = *stored;
  }
};

namespace YRDefine::Param {
/// The place that the team screen shows first, from 1.
inline constexpr ::Param<int> PreSelectedTeamRolePosIndex{"PreSelectedTeamRolePosIndex"};
/// Of another player's team only: the card at the chosen place.
inline constexpr ::Param<PlayerTeam::RoleCard> SelectedRoleCardInfo{"SelectedRoleCardInfo"};
}  // namespace YRDefine::Param
