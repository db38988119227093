/*
 * Names the sound effects and the background music by table and key, in two separate tables. A
 * constant holds the two strings, not the path, so a sound can be given another file without
 * touching the code that plays it. The key must match the table letter for letter, and the
 * constant repeats it so that a search for one finds the other. The namespace tells an effect from
 * music, since both have the type `TextDefine`.
 */
#pragma once

#include "define/DataDefine.h"

/// The sounds of the game by name; each stands for the path of its file below the resource folder.
namespace YRDefine::MusicEffectType {
inline constexpr TextDefine Mirelot_SE_001_Button{"MusicEffectType", "Mirelot_SE_001_Button"};
inline constexpr TextDefine Mirelot_SE_002_Back{"MusicEffectType", "Mirelot_SE_002_Back"};
inline constexpr TextDefine Mirelot_SE_003_Change{"MusicEffectType", "Mirelot_SE_003_Change"};
inline constexpr TextDefine Mirelot_SE_004_Success{"MusicEffectType", "Mirelot_SE_004_Success"};
inline constexpr TextDefine Mirelot_SE_005_Equip{"MusicEffectType", "Mirelot_SE_005_Equip"};
inline constexpr TextDefine Mirelot_SE_006_Character{"MusicEffectType", "Mirelot_SE_006_Character"};
inline constexpr TextDefine Mirelot_SE_007_Boss{"MusicEffectType", "Mirelot_SE_007_Boss"};
// The numbers in the names have gaps, here from 007 to 010, so they are no index to count through.
inline constexpr TextDefine Mirelot_SE_010_Win{"MusicEffectType", "Mirelot_SE_010_Win"};
inline constexpr TextDefine Mirelot_SE_011_Lose{"MusicEffectType", "Mirelot_SE_011_Lose"};
inline constexpr TextDefine Mirelot_SE_012_Shake{"MusicEffectType", "Mirelot_SE_012_Shake"};
inline constexpr TextDefine Mirelot_SE_013_Message{"MusicEffectType", "Mirelot_SE_013_Message"};
inline constexpr TextDefine Mirelot_SE_014_ButtonSp{"MusicEffectType", "Mirelot_SE_014_ButtonSp"};
inline constexpr TextDefine Mirelot_SE_016_Compose{"MusicEffectType", "Mirelot_SE_016_Compose"};
inline constexpr TextDefine Mirelot_SE_017_Prize{"MusicEffectType", "Mirelot_SE_017_Prize"};
inline constexpr TextDefine Mirelot_SE_018_Roulette{"MusicEffectType", "Mirelot_SE_018_Roulette"};
inline constexpr TextDefine Mirelot_SE_019_Roulette2{"MusicEffectType", "Mirelot_SE_019_Roulette2"};
inline constexpr TextDefine Mirelot_SE_020_Treasure{"MusicEffectType", "Mirelot_SE_020_Treasure"};
// The number 021 is used twice, here and for the light below, so a sound is identified by its
// whole name and not by its number.
inline constexpr TextDefine Mirelot_SE_021_LevelUp{"MusicEffectType", "Mirelot_SE_021_LevelUp"};
inline constexpr TextDefine Mirelot_SE_021_Light{"MusicEffectType", "Mirelot_SE_021_Light"};
inline constexpr TextDefine Mirelot_SE_022_Skill{"MusicEffectType", "Mirelot_SE_022_Skill"};
inline constexpr TextDefine Mirelot_SE_023_Skill2{"MusicEffectType", "Mirelot_SE_023_Skill2"};
inline constexpr TextDefine Mirelot_SE_024_Flight{"MusicEffectType", "Mirelot_SE_024_Flight"};
inline constexpr TextDefine Mirelot_SE_025_Plant{"MusicEffectType", "Mirelot_SE_025_Plant"};
inline constexpr TextDefine Mirelot_SE_037_Srecords{"MusicEffectType", "Mirelot_SE_037_Srecords"};
inline constexpr TextDefine Mirelot_SE_038_FarmAct1{"MusicEffectType", "Mirelot_SE_038_FarmAct1"};
// This one has no number at all, so code must not expect one in a key.
inline constexpr TextDefine Mirelot_SE_lunch{"MusicEffectType", "Mirelot_SE_lunch"};
}  // namespace YRDefine::MusicEffectType

/// Background music.
namespace YRDefine::MusicType {
// These keys belong to the table "MusicType"; looked up under "MusicEffectType" they would name a
// different entry.
inline constexpr TextDefine fight_bgm{"MusicType", "fight_bgm"};
inline constexpr TextDefine main_scene{"MusicType", "main_scene"};
inline constexpr TextDefine promotion_bgm{"MusicType", "promotion_bgm"};
inline constexpr TextDefine travel_bgm{"MusicType", "travel_bgm"};
}  // namespace YRDefine::MusicType
