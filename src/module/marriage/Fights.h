#pragma once

#include <string_view>

#include "protocol/requests/Marriage.h"
#include "util/server/Requests.h"

/// Battles for favour. The replies are in `protocol/requests/Marriage.h`.
namespace YRBridge {

/// In somebody's contest, against another suitor.
inline constexpr FightRequest<1254, std::string_view, std::string_view> SendMarriageRob_1254;
/// About a couple, known by the husband, against another rival.
inline constexpr FightRequest<1257, std::string_view, std::string_view> SendMarriageUndermine_1257;
/// Back at somebody who comes between the player and her partner.
inline constexpr FightRequest<1258, std::string_view> SendMarriageUndermineCounterattack_1258;

}  // namespace YRBridge
