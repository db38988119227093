/*
 * Gives one event name as a constant that several files can share.
 */
#pragma once

#include <string_view>

namespace YRDefine::Event {
inline constexpr std::string_view familyReportSuccessEvent{"familyReportSuccessEvent"};
}  // namespace YRDefine::Event
