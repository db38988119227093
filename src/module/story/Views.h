/*
 * Defines the View constants for the chapter list, the window about a finished task and the mask.
 */
#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
inline constexpr View chapter_contents{"chapter_contents"};
inline constexpr View chapter_task_complete{"chapter_task_complete", "watch_acting"};
inline constexpr View UIWatchActingMask{"UIWatchActingMask", "watch_acting"};
}  // namespace YRDefine::UIView
