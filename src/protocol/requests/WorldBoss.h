#pragma once

#include <cstdint>

#include "net/Request.h"

/// The battle of all players against the world boss. Everything names the boss first.
namespace YRBridge {

inline constexpr Request<1550, std::int32_t> SendMessage_1550;  // enters the battle
inline constexpr Request<1552, std::int32_t> SendMessage_1552;  // leaves it
inline constexpr Request<1551, std::int32_t> SendMessage_1551;  // attacks
inline constexpr Request<1553, std::int32_t> SendMessage_1553;  // pays to attack again at once
inline constexpr Request<1554, std::int32_t> SendMessage_1554;  // more damage, for silver
inline constexpr Request<1555, std::int32_t> SendMessage_1555;  // more damage, for yuanbao
inline constexpr Request<1556, std::int32_t> SendMessage_1556;  // the rankings by damage
inline constexpr Request<1557, std::int32_t> SendMessage_1557;  // the player's own place

/// Attacks by itself from now on (1), or no longer (0).
inline constexpr Request<1558, std::int32_t, std::uint8_t> SendMessage_1558;
/// Pays a substitute, with two options.
inline constexpr Request<1559, std::int32_t, std::uint8_t, std::uint8_t> SendMessage_1559;
/// Who attacks: the player, the game by itself, or a substitute?
inline constexpr Request<1560, std::int32_t> SendMessage_1560;

}  // namespace YRBridge
