#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "common/Params.h"
#include "net/Request.h"

/// An official as the palace fight knows her, in wire order: the reply to message 1073, which the palace map,
/// the list of opponents and the mail reader send with a role name.
struct PalaceRival {
  std::int32_t role_id = 0;
  std::string roleName;
  std::uint8_t gender = 0;
  std::int16_t lv = 0;
  std::uint8_t rank = 0;  // official rank
  std::int32_t renownNum = 0;
  std::int32_t minAttack = 0, maxAttack = 0;
  std::int32_t unBindYL = 0;  // silver
  std::string head_info;
  std::uint8_t vip_level = 0, camp_id = 0;
  std::string title_normal;
};

namespace YRBridge {
inline constexpr QueryRequest<1073, std::string_view> SendPalaceRivalQuery_1073;
}  // namespace YRBridge

/// An intrigue that was just played: "rumour", "empoison" or "misunderstand", and on whom.
struct PlayedIntrigue {
  std::string_view kind;
  std::string roleName;
};

namespace YRDefine::Param {
inline constexpr ::ParamKey<PalaceRival> palace_fight_challenge_player{"palace_fight_challenge_player"};
// On whom the window of an intrigue plays it.
inline constexpr ::ParamKey<std::string> rumour_player_name{"rumour_player_name"};
inline constexpr ::ParamKey<std::string> empoison_player_name{"empoison_player_name"};
inline constexpr ::ParamKey<std::string> misunderstand_player_name{"misunderstand_player_name"};
inline constexpr ::ParamKey<PlayedIntrigue> palace_fight_effect_type{"palace_fight_effect_type"};
}  // namespace YRDefine::Param
