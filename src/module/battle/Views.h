/*
 * Names the result screens among which YRFightLogic chooses; the "_2" pair serves fights of type
 * 'N'.
 */
#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
inline constexpr View fight_lose{"fight_lose", "fight"};
inline constexpr View fight_lose_2{"fight_lose_2", "fight"};
inline constexpr View fight_win{"fight_win", "fight"};
inline constexpr View fight_win_2{"fight_win_2", "fight"};
}  // namespace YRDefine::UIView
