#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
inline constexpr View star_list{"star_list"};
inline constexpr View UICefeng{"UICefeng"};
inline constexpr View UIJueXin{"UIJueXin", "xuanxiu"};
inline constexpr View UITuJian{"UITuJian", "xuanxiu"};
inline constexpr View xuanxiu{"xuanxiu"};
}  // namespace YRDefine::UIView
