/*
 * Names the events that tell the activity loader of the menu, the archive and its unpacking.
 */
#pragma once

#include <string_view>

namespace YRDefine::Event {
inline constexpr std::string_view load_ploy_zip_complete_event{"load_ploy_zip_complete_event"};
inline constexpr std::string_view loadPloyMenu{"loadPloyMenu"};
inline constexpr std::string_view unzip_ploy_complete_event{"unzip_ploy_complete_event"};
}  // namespace YRDefine::Event
