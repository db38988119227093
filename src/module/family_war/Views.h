/*
 * Names the windows that belong to the family war, so that its pages can open them by constant.
 * Each view pairs its own name with the "family_war" module.
 */
#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
inline constexpr View UIFamilyBattleResult{"UIFamilyBattleResult", "family_war"};
inline constexpr View UIFamilyReport{"UIFamilyReport", "family_war"};
inline constexpr View UIFamilyReportResult{"UIFamilyReportResult", "family_war"};
inline constexpr View UIFamilySet{"UIFamilySet", "family_war"};
inline constexpr View UIJudianTips{"UIJudianTips", "family_war"};
inline constexpr View UILeagueWarExchange{"UILeagueWarExchange", "family_war"};
}  // namespace YRDefine::UIView
