#pragma once

#include <cstdint>
#include <string>

#include "common/Params.h"

/// What the server tells of another player, in wire order. Message 1071 asks for it; the card of the player
/// shows it.
struct PlayerCard {
  std::string roleName;
  std::uint8_t sex;  // 0 female
  std::int16_t level;
  std::uint8_t rank;  // official rank
  std::string head_info;
  std::uint8_t vip_level;
  std::uint8_t camp_id;  // 1 east palace, 2 west palace
  bool isOnline;
  std::int32_t grabYL, grabSnap;  // silver and jewellery that can be robbed
  std::int32_t attackLow, attackHigh;
  std::uint8_t heroCount;   // cards in the team
  std::uint8_t friendType;  // 1 friend, 2 disliked
  std::string couple_info;
  std::int32_t role_id;
  std::string role_signature;
  std::string role_cloth;  // worn dress: id, time, level and skill joined by "_"
  std::int32_t meili;      // charm
  std::string title_normal, title_special;
  std::int32_t role_atk, role_dfs;
};

namespace YRDefine::Param {
inline constexpr ::ParamKey<PlayerCard> interact_role_detail{"interact_role_detail"};
}  // namespace YRDefine::Param
