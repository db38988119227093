/*
 * Names the wardrobe's four views in one place, each paired with the same "roleinfo".
 */
#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
inline constexpr View UIClothSelect{"UIClothSelect", "roleinfo"};
inline constexpr View UIRoleCloth{"UIRoleCloth", "roleinfo"};
inline constexpr View UIRoleClothUpgrade{"UIRoleClothUpgrade", "roleinfo"};
inline constexpr View UIRoleClothWash{"UIRoleClothWash", "roleinfo"};
}  // namespace YRDefine::UIView
