#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "net/Request.h"
#include "platform/bytes/Wire.h"

/// Officials quarrel for renown.
namespace YRBridge {

// Whom could the player challenge? Some that the server picks, or those of a name. With her own rank.
inline constexpr QueryRequest<1202, std::uint8_t> SendPalaceOpponentsQuery_1202;
inline constexpr QueryRequest<1213, std::uint8_t, std::string_view> SendPalaceOpponentSearch_1213;
struct PalaceOpponent {
  std::string roleName;
  std::uint8_t gender;
  std::int16_t lv;
  std::uint8_t rank;
  std::int32_t minAttack, maxAttack;
  std::int32_t tokenNum;   // renown
  std::uint8_t robbedNum;  // how often she has lost some today
  std::string head_info;
  std::uint8_t vip_level;
  std::int32_t role_id;
  std::uint8_t camp_id;
  std::uint8_t isShowLow;  // 1: there is hardly a chance
};
using PalaceOpponents = Counted<std::uint8_t, PalaceOpponent>;

// Intrigues before the fight, on the official of that name.
inline constexpr PaidRequest<1203, std::string_view> SendRumour_1203;
inline constexpr PaidRequest<1204, std::string_view> SendPoison_1204;
inline constexpr PaidRequest<1205, std::string_view> SendFalseLetter_1205;
inline constexpr Request<1220> SendPoisonOfGuide_1220;

/// Leaves without a fight after an intrigue.
inline constexpr Request<1240> SendPalaceFightExit_1240;

}  // namespace YRBridge
