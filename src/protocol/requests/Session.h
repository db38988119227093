#pragma once

#include "net/Request.h"

/// Login to the game server, and its clock.
namespace YRBridge {

/// The session of the web login, and the card that a new player has chosen, else 0. A reconnect adds "#" and
/// the key of the last login to the session.
inline constexpr Request<1000, std::string_view, std::int32_t> SendLogin_1000;
inline constexpr Request<1003> SendEnterGame_1003;
inline constexpr Request<1004> SendServerTimeQuery_1004;
/// Has the server push the player's state of one kind again, by the id of that push.
inline constexpr Request<1006, std::int16_t> SendStateQuery_1006;

}  // namespace YRBridge
