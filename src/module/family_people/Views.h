/*
 * Declares the two views that this feature's own screens open.
 */
#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
inline constexpr View UIFamilyPost{"UIFamilyPost", "family_people"};
inline constexpr View UILeagueDelegateCheck{"UILeagueDelegateCheck", "family_people"};
}  // namespace YRDefine::UIView
