#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "net/Request.h"
#include "platform/bytes/Wire.h"

/// Battles against other players, told by their role names. The challenge itself is in
/// `util/server/Requests.h`.
namespace YRBridge {

struct DuelOpponent {
  std::string role_name;
  std::int16_t role_level;
  std::uint8_t role_gender;
  std::int32_t role_money;
  std::int32_t role_atk_low, role_atk_high;
  std::int32_t win_count, lose_count;
  std::string head_info;
  std::int32_t role_id;
  std::uint8_t camp_id;
};

// Whom could the player fight, and who are her enemies? No screen asks.
inline constexpr QueryRequest<1174> SendQueryPVPPlayersListMessage_1174;
inline constexpr QueryRequest<1175> SendQueryPVPEnemyListMessage_1175;
using PVPPlayerListMessage_1174 = Counted<std::uint8_t, DuelOpponent>;
using PVPEnemyListMessage_1175 = PVPPlayerListMessage_1174;

/// The same of one player, with the VIP level. No screen asks.
inline constexpr QueryRequest<1176, std::string_view> SendQueryPVPSinglePlayerMessage_1176;
struct DuelOpponentWithVip {
  std::string role_name;
  std::int16_t role_level;
  std::uint8_t role_gender;
  std::int32_t role_money;
  std::int32_t role_atk_low, role_atk_high;
  std::int32_t win_count, lose_count;
  std::string head_info;
  std::uint8_t vip_level;
  std::int32_t role_id;
  std::uint8_t camp_id;
};
using PVPSinglePlayerInfoMessage_1176 = Counted<std::uint8_t, DuelOpponentWithVip>;

/// Fights for a place in the palace while the guide runs: the player wins.
inline constexpr Request<1219> SendPalaceFightOfGuide_1219;
struct PalaceFightOfGuide_1219 {
  std::int64_t fight_id;
  std::string str_award;  // awards
};

}  // namespace YRBridge
