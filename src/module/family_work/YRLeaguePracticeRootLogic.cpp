/*
 * Shows what the family teaches and lets a member raise a skill for contribution. The root keeps
 * the family level and the contribution on view; the list has one row for each skill, taken from a
 * table keyed by skill and level. A click compares the family level and the contribution with that
 * table before it asks the server.
 */
#include <algorithm>
#include <set>

#include "common/NodeEffects.h"
#include "data/cache/YRLeagueCacheModel.h"
#include "data/config/Family.h"
#include "module/family/FamilyScreen.h"
#include "module/family_work/Views.h"
#include "protocol/requests/FamilyUpkeep.h"
#include "util/Screen.h"

/// What a family teaches its members, for contribution.
class YRLeaguePracticeRootLogic final : public ZAVUILogicExtend, public FamilyScreen {
  Child<CZAVLabel> level{*this, "lbl_league_lv"}, contribution{*this, "lbl_remain_contribution"};

  void RegisterCallback() override { Follow(&YRLeaguePracticeRootLogic::InitView); }
  void InitView() {
    const YRLeagueCacheModel& family = YRCacheManager::GetLeagueCacheModel();
    level->SetString(std::to_string(family.GetLeagueLevel()));
    contribution->SetString(std::to_string(family.GetContributionRemain()));
  }
};
REGISTER_LOGIC(YRLeaguePracticeRootLogic);

/// The skills, by their ids. One of them nobody learns: it grows with the family.
class YRLeaguePracticeListLogic final : public RowList<int> {
  // The lowest id listed is also the family's own skill; rows with smaller ids are left out.
  static constexpr int firstSkill = 10, familySkill = 10;

  void RegisterCallback() override {
    OnRowClick("btn_right", &YRLeaguePracticeListLogic::OnPracticeBtnClicked);
    OnReply(YRBridge::SendFamilySkill_1373,
            [](const YRBridge::FamilySkill_1373&) { YRUtils::ShowNotice("league_skill_lvlup"); });
  }

  std::vector<int> Rows() override {
    // The table holds a row for each level of a skill, so its id comes many times. The set keeps
    // it once and in ascending order: 11, 10, 11 become 10, 11.
    std::set<int> ids;
    for (const FamilySkillRow& row : ModelManager::GetJsonModel(YRDefine::JSON::league_practicelevel))
      if (row.sid >= firstSkill) ids.insert(row.sid);
    return {ids.begin(), ids.end()};
  }

  static int LearnedLevelOf(int skill) {
    return YRCacheManager::GetLeagueCacheModel().GetLeaguePracticeLevel(skill);
  }
  static int ShownLevelOf(int skill) {
    // An unlearned skill at level 0 is lifted to 1, so that its row shows the first level's text
    // and price.
    return skill == familySkill ? YRCacheManager::GetLeagueCacheModel().GetLeagueLevel()
                                : std::max(LearnedLevelOf(skill), 1);
  }
  static const FamilySkillRow* RowAt(int skill, int level) {
    return ModelManager::GetJsonModel(YRDefine::JSON::league_practicelevel).Find(skill, level);
  }

  void FillCell(CZAVDataGrid& cell, const int& skill) override {
    const FamilySkillRow* const row = RowAt(skill, ShownLevelOf(skill));
    // With no row for this skill and level the cell stays as it was.
    if (!row) return;
    PartOf<CZAVSprite>(cell, "spt_icon")
        ->SetSpriteFilePathRelative(fmt::format("MIRELOT_M_RES/image/family/skill_{}.png", skill));
    SetText(cell, "lbl_name", row->sname);
    SetText(cell, "lbl_lvl_needed", row->nunionlv);
    SetText(cell, "lbl_contribution", row->consume);
    SetText(cell, "lbl_desc", row->sdesc);
    SetText(cell, "lbl_skill_lvl", fmt::format("Lv.{}", row->lv));
    const auto button = PartOf<CZAVBtn>(cell, "btn_right");
    button->SetVisible(skill != familySkill);
    // Asks for the learned level, not the shown one: the latter is at least 1 and would turn every
    // "learn" into "upgrade".
    YRUtils::UpdateButtonText(
        *button, XMLManager::GetString(LearnedLevelOf(skill) > 0 ? "watching_upgrade" : "practice_learn"));
  }

  void OnPracticeBtnClicked(const int& skill) {
    YRLeagueCacheModel& family = YRCacheManager::GetLeagueCacheModel();
    const int level = ShownLevelOf(skill);
    // Two rows decide: at level 3, row 3 gives the price and row 4 the family level that is
    // needed. At the end of the table next is null, which gives the same tip as a family that is
    // too low.
    const FamilySkillRow *const row = RowAt(skill, level), *const next = RowAt(skill, level + 1);
    if (!row || !next || family.GetLeagueLevel() < next->nunionlv)
      return YRUtils::OpenCommonTipsLogic(GetRootLogic(), this,
                                          XMLManager::GetString("leagueskilllevel_is_max"), "");
    // Having exactly the price is enough; with less, the window that leads to the family's tasks
    // opens and nothing is sent.
    if (row->consume > family.GetContributionRemain()) {
      YRUtils::OpenOver(*this, UIView::league_exchange_notsucc);
      return;
    }
    // The reply changes only what is known, and a push may have replaced that since the list was filled.
    family.GetPracticeSkillList().try_emplace(skill, LeaguePractice{static_cast<std::uint8_t>(skill), 0});
    Ask(YRBridge::SendFamilySkill_1373, skill);
  }
};
REGISTER_LOGIC(YRLeaguePracticeListLogic);
