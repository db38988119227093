/*
 * Names the event sent when the lesson window closes after a change.
 */
#pragma once

#include <string_view>

namespace YRDefine::Event {
inline constexpr std::string_view refresh_lesson_event{"refresh_lesson_event"};
}  // namespace YRDefine::Event
