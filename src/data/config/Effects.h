#pragma once

#include <map>
#include <string>
#include <string_view>

struct CardRow;

/// What an equipment card does for the role card that wears it, ready to be shown.
struct EquipCardEffect {
  char effect_type = 0;  // the effect's letter
  double effect_value = 0;
  std::string effect_desc;
};

/// What skills, equipment and buffs do is written as letters and numbers: "A120,M50". A is attack and B
/// defence; most other letters are shares, counted in tenths of a percent.
namespace YRUtils {

/// One of them, 0 when the list lacks the letter.
double GetSkillEffect(std::string_view list, char letter);
double GetCombSkillEffect(int combSkillId, char letter);

/// One effect in words.
std::string ParseSkillBufferEffectToString(std::string_view effect);
EquipCardEffect GetEquipCardEffectDescByCardConfig(const CardRow& card, int level);

}  // namespace YRUtils
