/*
 * Defines View constants for windows about cards, so that callers open them without repeating the
 * strings.
 */
#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
inline constexpr View comb_skill_enabled{"comb_skill_enabled", "UITips"};
inline constexpr View UIEquipSkillWash{"UIEquipSkillWash", "equipmentcard"};
inline constexpr View UIJinJieResult{"UIJinJieResult", "UIJinJie"};
}  // namespace YRDefine::UIView
