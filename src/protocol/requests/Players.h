#pragma once

#include <string_view>

#include "net/Request.h"

namespace YRBridge {

/// Everything that others may know of the player with that name: a `PlayerCard`. With the tag 1 the reply is
/// left to the screen that asks; else the player's card opens.
inline constexpr QueryRequest<1071, std::string_view> SendQueryPlayerInfoMessage_1071;
/// Opens the team of the player with that name.
inline constexpr QueryRequest<1072, std::string_view> SendTeamQuery_1072;

}  // namespace YRBridge
