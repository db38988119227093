/*
 * Holds the names of user-defined events, each constant spelled exactly like its text, so that
 * sender and listener share one string even where the spelling is odd, as in `complte`.
 */
#pragma once

#include <string_view>

namespace YRDefine::Event {
inline constexpr std::string_view common_repair_attribute_close_callback{
    "common_repair_attribute_close_callback"};
inline constexpr std::string_view play_acquire_award_complte_event{"play_acquire_award_complte_event"};
inline constexpr std::string_view playAcquireCardCompleteEvent{"playAcquireCardCompleteEvent"};
inline constexpr std::string_view playAcquirePropCompleteEvent{"playAcquirePropCompleteEvent"};
inline constexpr std::string_view updateStopServiceTimeEvent{"updateStopServiceTimeEvent"};
}  // namespace YRDefine::Event
