/*
 * Two event names, defined inline so that all includers share them.
 */
#pragma once

#include <string_view>

namespace YRDefine::Event {
inline constexpr std::string_view start_hook_event{"start_hook_event"};
inline constexpr std::string_view stop_hook_event{"stop_hook_event"};
}  // namespace YRDefine::Event
