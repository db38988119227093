/*
 * Names the events by which the window of an intrigue reports its success, one for each intrigue.
 */
#pragma once

#include <string_view>

namespace YRDefine::Event {
inline constexpr std::string_view empoison_succ_callback{"empoison_succ_callback"};
inline constexpr std::string_view misunderstand_succ_callback{"misunderstand_succ_callback"};
inline constexpr std::string_view rumour_succ_callback{"rumour_succ_callback"};
}  // namespace YRDefine::Event
