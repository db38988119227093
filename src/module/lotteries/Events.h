#pragma once

#include <string_view>

namespace YRDefine::Event {
inline constexpr std::string_view play_activity_yuanbao_award_complete_event{
    "play_activity_yuanbao_award_complete_event"};
}  // namespace YRDefine::Event
