/*
 * Turns effects such as "M50" into numbers and words. The list lookups return the amount as
 * written; only Describe scales it for display.
 */
#include "data/config/Effects.h"

#include <charconv>

#include "common/Fields.h"
#include "common/Texts.h"
#include "data/config/Cards.h"

namespace {

// Starts behind the letter. Where no number follows, from_chars leaves the amount at 0.
double AmountOf(std::string_view effect) {
  double amount = 0;
  if (!effect.empty()) std::from_chars(effect.data() + 1, effect.data() + effect.size(), amount);
  return amount;
}

// A, B and O are shown as they are, other letters as a tenth: "M50" shows 5.
EquipCardEffect Describe(char letter, double amount) {
  const bool isPlain = letter == 'A' || letter == 'B' || letter == 'O';
  const double shown = isPlain ? amount : amount / 10;
  return {letter, shown, TextWith(std::string("EquipCard_Effect_") + letter, shown)};
}

}  // namespace

// If a letter occurs twice, the last entry counts.
double YRUtils::GetSkillEffect(std::string_view list, char letter) {
  double amount = 0;
  for (const std::string_view effect : split(list, ","))
    if (effect.starts_with(letter)) amount = AmountOf(effect);
  return amount;
}

double YRUtils::GetCombSkillEffect(int combSkillId, char letter) {
  return GetSkillEffect(
      ModelManager::GetJsonModel(YRDefine::JSON::comb_skill).GetCombSkillById(combSkillId).effect, letter);
}

std::string YRUtils::ParseSkillBufferEffectToString(std::string_view effect) {
  return effect.empty() ? "" : Describe(effect[0], AmountOf(effect)).effect_desc;
}

// Level 1 has the base alone; base "A120" with growth "A10" gives 140 on level 3.
EquipCardEffect YRUtils::GetEquipCardEffectDescByCardConfig(const CardRow& card, int level) {
  if (card.base.empty()) return {};
  return Describe(card.base[0], AmountOf(card.base) + AmountOf(card.grow) * (level - 1));
}
