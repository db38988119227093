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
inline constexpr ::ParamKey<PlayerTeam> lineup_detail{"lineup_detail"};
/// Whether the team screen is that of the player's own team.
inline constexpr ::ParamKey<bool> IsShowingTeamInfoOfPlayerSelf{"IsShowingTeamInfoOfPlayerSelf"};
}  // namespace YRDefine::Param

/// What the team screen and its strip of places show, as it was left for them: another player's team or, in
/// any other case, the player's own. A look at another team over that one takes away the word that asked for
/// it.
struct TeamOnShow {
  bool isOwn = true;
  std::optional<PlayerTeam> others;

  TeamOnShow() {
    if (YRUtils::CopyParam(YRDefine::Param::IsShowingTeamInfoOfPlayerSelf)) return;
    const PlayerTeam* stored = YRUtils::GetParam(YRDefine::Param::lineup_detail);
    if (!stored) return;
    others = *stored;
    isOwn = false;
  }
};

namespace YRDefine::Param {
/// The place that the team screen shows first, from 1.
inline constexpr ::ParamKey<int> PreSelectedTeamRolePosIndex{"PreSelectedTeamRolePosIndex"};
/// Of another player's team only: the card at the chosen place.
inline constexpr ::ParamKey<PlayerTeam::RoleCard> SelectedRoleCardInfo{"SelectedRoleCardInfo"};
}  // namespace YRDefine::Param
