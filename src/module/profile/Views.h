/*
 * Names the views that the profile opens; image_select also carries the name of another.
 */
#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
inline constexpr View image_select{"image_select", "UIHeadIconChangeTip"};
inline constexpr View UIHeadIconChangeTip{"UIHeadIconChangeTip"};
inline constexpr View UIRoleInfoDetails{"UIRoleInfoDetails", "roleinfo"};
}  // namespace YRDefine::UIView
