#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "net/Request.h"

/// The arena. The player's own standing there comes as a push before the replies that change it.
namespace YRBridge {

/// Enters it.
inline constexpr Request<1237> SendMessage_1237;

// Who is best, and whom can the player challenge?
inline constexpr Request<1238> SendMessage_1238;
inline constexpr Request<1239> SendMessage_1239;
/// Who has beaten the player? A page, from 1, and how many rows it shall have.
inline constexpr Request<1244, std::int32_t, std::int16_t> SendMessage_1244;

/// Takes the reward for the player's rank.
inline constexpr Request<1242> SendMessage_1242;
struct Message_1242 {
  std::string rewards_get;  // awards
};

/// Challenges somebody: from the candidates (0) or the enemies (1), the role name, and the rank.
inline constexpr Request<1243, std::uint8_t, std::string_view, std::int32_t> SendMessage_1243;
/// The lists are told that there is a result.
struct Message_1243 {
  std::uint8_t battle_result;
  std::int64_t battle_id;
};
void Receive(ZAVByteArray& pack, Message_1243& reply);

/// Ends the rest after a challenge, for a price.
inline constexpr Request<1245> SendMessage_1245;

/// Buys so many further challenges.
inline constexpr Request<1246, std::uint8_t> SendMessage_1246;
struct Message_1246 {
  std::int32_t has_buy_num;  // today
};

}  // namespace YRBridge
