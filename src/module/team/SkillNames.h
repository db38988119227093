#pragma once

#include <string>
#include <vector>

#include "data/cache/YRCardItemModel.h"
#include "engine/base/Geometry.h"
#include "module/team/PlayerTeam.h"

/// The names of a card's skills as the team screen lists them: its combinations, then what rebirth and
/// advance have brought it. The colour tells the kind, and whether a combination holds.
struct ShownSkill {
  std::string_view name;
  Colour colour;
};

std::vector<ShownSkill> SkillNamesOf(YRCardItemModel& card);
/// Of another player, whose combinations are not known to hold.
std::vector<ShownSkill> SkillNamesOf(const PlayerTeam::RoleCard& card);
