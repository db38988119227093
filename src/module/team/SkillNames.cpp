/*
 * Builds the coloured list of skill names for a card, in one version for the player's own cards
 * and one for another player's. Both add the combinations first through AddCombination and then
 * the rebirth and awakened skills through AddOwnSkills, so the order and the colours stay alike.
 */
#include "module/team/SkillNames.h"

#include "common/Fields.h"
#include "data/config/Cards.h"
#include "engine/graphics/DarkTheme.h"
#include "util/things/Cards.h"

namespace {

constexpr Colour holds = Theme::brightYellow, holdsNot = Theme::dimmed, ofRebirth = Theme::brightGreen,
                 awakened{255, 250, 210};

void AddCombination(std::vector<ShownSkill>& skills, int id, Colour colour) {
  // An id without a row in the table is left out silently, so the list can be shorter than the ids
  // given.
  const CombSkillRow* skill = ModelManager::GetJsonModel(YRDefine::JSON::comb_skill).Find(id);
  if (skill) skills.push_back({skill->name, colour});
}

void AddOwnSkills(std::vector<ShownSkill>& skills, int rebornSkill, int awakenSkill) {
  if (const auto name = YRUtils::GetSkillNameById(rebornSkill); !name.empty())
    skills.push_back({name, ofRebirth});
  // 0 stands for no awakened skill and must return here, or it would be logged as not found.
  if (awakenSkill == 0) return;
  if (const auto name = YRUtils::GetSkillNameById(awakenSkill); !name.empty())
    skills.push_back({name, awakened});
  else
    WriteLog("==> Not Found awaken_skill_id : " + std::to_string(awakenSkill));
}

}  // namespace

std::vector<ShownSkill> SkillNamesOf(YRCardItemModel& card) {
  std::vector<ShownSkill> skills;
  for (const int id : card.GetCardCombSkills())
    AddCombination(skills, id, card.CheckCombSkillEnabled(id) ? holds : holdsNot);
  AddOwnSkills(skills, card.GetRebornSkillId(), card.GetCardAwakenSkillId());
  return skills;
}

std::vector<ShownSkill> SkillNamesOf(const PlayerTeam::RoleCard& card) {
  std::vector<ShownSkill> skills;
  const CardRow& row = ModelManager::GetJsonModel(YRDefine::JSON::card_define).GetCardInfoById(card.id);
  // With comb "3,7" the combinations 3 and 7 are looked up in turn, both in the colour of one that
  // holds.
  for (const std::string_view id : YRUtils::split(row.comb, ","))
    AddCombination(skills, static_cast<int>(YRUtils::ToNumber(id)), holds);
  AddOwnSkills(skills, card.skill, card.awaken_skill);
  return skills;
}
