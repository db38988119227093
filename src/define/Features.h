/*
 * Gives the rest of the program typed handles to two tables of numbers about features. Each
 * constant carries just the pair of strings, a table and a key in it, and the number itself does
 * not stand in the code. The key is spelled the same in both tables, so one feature can be
 * followed from its opening level to the first step of its guide. A misspelled key still compiles,
 * because the compiler sees no more than a string.
 */
#pragma once

#include "define/DataDefine.h"

/// The role level at which each feature opens. The prince hunt opens at a level of the prince.
namespace YRDefine::FunctionsOpenedByLevel {
// This key is in the level table alone, as are YR_BackUpTeam, YR_GongWu, YR_League, YR_Marriage,
// YR_PrinceHunt and YR_Raid: 16 features have a level here, 9 of them a guide step below.
inline constexpr NumberDefine YR_Arena_Rank{"FunctionsOpenedByLevel", "YR_Arena_Rank"};
inline constexpr NumberDefine YR_BackUpTeam{"FunctionsOpenedByLevel", "YR_BackUpTeam"};
inline constexpr NumberDefine YR_GongWu{"FunctionsOpenedByLevel", "YR_GongWu"};
inline constexpr NumberDefine YR_League{"FunctionsOpenedByLevel", "YR_League"};
inline constexpr NumberDefine YR_LevelUp_Award_9{"FunctionsOpenedByLevel", "YR_LevelUp_Award_9"};
inline constexpr NumberDefine YR_LevelUp_Award_12{"FunctionsOpenedByLevel", "YR_LevelUp_Award_12"};
inline constexpr NumberDefine YR_Login_Rewards{"FunctionsOpenedByLevel", "YR_Login_Rewards"};
inline constexpr NumberDefine YR_Mansion{"FunctionsOpenedByLevel", "YR_Mansion"};
inline constexpr NumberDefine YR_Marriage{"FunctionsOpenedByLevel", "YR_Marriage"};
inline constexpr NumberDefine YR_PalaceFight{"FunctionsOpenedByLevel", "YR_PalaceFight"};
inline constexpr NumberDefine YR_Practice{"FunctionsOpenedByLevel", "YR_Practice"};
inline constexpr NumberDefine YR_PrinceHunt{"FunctionsOpenedByLevel", "YR_PrinceHunt"};
inline constexpr NumberDefine YR_Promotion{"FunctionsOpenedByLevel", "YR_Promotion"};
inline constexpr NumberDefine YR_Raid{"FunctionsOpenedByLevel", "YR_Raid"};
inline constexpr NumberDefine YR_Scramble{"FunctionsOpenedByLevel", "YR_Scramble"};
inline constexpr NumberDefine YR_Travel{"FunctionsOpenedByLevel", "YR_Travel"};
}  // namespace YRDefine::FunctionsOpenedByLevel

/// The first step of the guide that introduces a feature when it opens.
namespace YRDefine::FunctionsOpenedUserGuideStep {
// The same name stands in the level table too, so the namespace must be written out to tell the
// level from the guide step.
inline constexpr NumberDefine YR_LevelUp_Award_9{"FunctionsOpenedUserGuideStep", "YR_LevelUp_Award_9"};
inline constexpr NumberDefine YR_LevelUp_Award_12{"FunctionsOpenedUserGuideStep", "YR_LevelUp_Award_12"};
inline constexpr NumberDefine YR_Login_Rewards{"FunctionsOpenedUserGuideStep", "YR_Login_Rewards"};
inline constexpr NumberDefine YR_Mansion{"FunctionsOpenedUserGuideStep", "YR_Mansion"};
inline constexpr NumberDefine YR_PalaceFight{"FunctionsOpenedUserGuideStep", "YR_PalaceFight"};
inline constexpr NumberDefine YR_Practice{"FunctionsOpenedUserGuideStep", "YR_Practice"};
inline constexpr NumberDefine YR_Promotion{"FunctionsOpenedUserGuideStep", "YR_Promotion"};
inline constexpr NumberDefine YR_Scramble{"FunctionsOpenedUserGuideStep", "YR_Scramble"};
inline constexpr NumberDefine YR_Travel{"FunctionsOpenedUserGuideStep", "YR_Travel"};
}  // namespace YRDefine::FunctionsOpenedUserGuideStep
