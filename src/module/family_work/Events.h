/*
 * Names the event that YRGroupWheelLogic sends once a turn's prize is handed over.
 */
#pragma once

#include <string_view>

namespace YRDefine::Event {
inline constexpr std::string_view LeagueJiaoYueFangEventChanged{"LeagueJiaoYueFangEventChanged"};
}  // namespace YRDefine::Event
