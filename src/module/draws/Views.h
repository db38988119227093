/*
 * Names three views, two of them with "xuanxiu" as second value.
 */
#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
inline constexpr View UICefeng{"UICefeng"};
inline constexpr View UIJueXin{"UIJueXin", "xuanxiu"};
inline constexpr View UITuJian{"UITuJian", "xuanxiu"};
}  // namespace YRDefine::UIView
