/*
 * Holds one event name, so that its users share the same text.
 */
#pragma once

#include <string_view>

namespace YRDefine::Event {
inline constexpr std::string_view update_palace_data_event{"update_palace_data_event"};
}  // namespace YRDefine::Event
