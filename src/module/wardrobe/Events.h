/*
 * Keeps the name of the event about the worn costume in one place.
 */
#pragma once

#include <string_view>

namespace YRDefine::Event {
inline constexpr std::string_view wornCostumeChanged{"player_single_attr_12_event"};
}  // namespace YRDefine::Event
