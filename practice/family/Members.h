#pragma once

#include <string_view>

#include "practice/family/House.h"
#include "practice/friends/People.h"
#include "practice/World.h"

namespace Practice {

/// The player stands among the members as herself.
inline Person PersonOf(Reply& reply, std::string_view member) {
  const auto& player = reply.World<Player>();
  if (!member.empty() && member != player.name) return reply.World<People>()[member];
  return {.name = player.name,
          .id = player.roleId,
          .gender = player.gender,
          .level = player.level,
          .rank = player.officerRank,
          .vip = player.vipLevel,
          .head = ""};
}
/// How the house knows her whom the client names.
inline std::string_view MemberName(Reply& reply, std::string_view name) {
  return name == reply.World<Player>().name ? std::string_view() : name;
}

}  // namespace Practice
