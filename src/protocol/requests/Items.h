#pragma once

#include <cstdint>
#include <string_view>

#include "net/Request.h"

namespace YRBridge {

/// Uses items of the bag by their index there. The text is the prince who gets them, else "nil".
inline constexpr Request<1031, std::int16_t, std::int16_t, std::string_view> SendPropUse_1031;
// Buy and use at once, for yuanbao and for silver; the text is the prince who gets the items.
inline constexpr Request<1166, std::int16_t, std::int32_t, std::string_view> SendMessage_1166;
inline constexpr Request<1167, std::int16_t, std::int32_t, std::string_view> SendMessage_1167;

}  // namespace YRBridge
