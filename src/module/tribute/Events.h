/*
 * Names the level event that the tribute board listens to and the refresh it sends.
 */
#pragma once

#include <string_view>

namespace YRDefine::Event {
inline constexpr std::string_view PlayLvUpEvent{"PlayLvUpEvent"};
inline constexpr std::string_view refresh_daily_task_event{"refresh_daily_task_event"};
}  // namespace YRDefine::Event
