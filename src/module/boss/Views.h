/*
 * Constants by which the boss's windows are named, so that no caller spells them out.
 */
#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
inline constexpr View UIBossHurt{"UIBossHurt", "UIBoss"};
inline constexpr View UIBossReward{"UIBossReward", "UIBoss"};
inline constexpr View UIBossTips{"UIBossTips", "UIBoss"};
}  // namespace YRDefine::UIView
