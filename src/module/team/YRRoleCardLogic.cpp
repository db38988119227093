/*
 * Fills a list that has a single row, the card handed over, or no row if there is none. FillCell
 * passes the same cell to one method per section, and each finds its parts by name, writes them
 * and hides what the card doesn't have. The two row buttons lead on to washing the skill and to
 * rebirth, and they show only if the opener allowed buttons.
 */
#include "data/cache/YRTeamCacheModel.h"
#include "data/config/Cards.h"
#include "engine/graphics/DarkTheme.h"
#include "module/bag/CardWork.h"
#include "module/bag/Doors.h"
#include "module/team/CardLooks.h"
#include "module/team/CardWindows.h"
#include "module/team/Views.h"
#include "util/people/Ranks.h"
#include "util/Screen.h"
#include "util/screens/Trail.h"
#include "util/things/Cards.h"

/// What a role card is: one tall row with a section for its values, for each kind of skill and for its story.
class YRRoleCardLogic final : public RowList<CardPtr> {
  const CardPtr shown = YRUtils::Given(*this, Param::Target_Card_Cache_Model);
  const bool hasButtons = YRUtils::Given(*this, Param::card_has_buttons);
  HiddenTaskIcon taskIcon{*this};

  void RegisterCallback() override {
    OnRowClick("btn_cuilian", &YRRoleCardLogic::OnCuilianBtnClicked);
    OnRowClick("btn_reborn", &YRRoleCardLogic::OnRebornBtnClicked);
  }

  // A null card gives no row at all, which is why FillCell may dereference its card unchecked.
  std::vector<CardPtr> Rows() override { return shown ? std::vector{shown} : std::vector<CardPtr>(); }

  void FillCell(CZAVDataGrid& cell, const CardPtr& card) override {
    ShowValues(cell, *card);
    ShowRebornSkill(cell, *card);
    ShowAwakenedSkill(cell, *card);
    ShowCombinations(cell, *card);
    Write(cell, "ftlbl_desc", "   " + card->GetCardConfig().desc);
  }

  static void Write(CZAVNode& cell, std::string_view label, std::string_view text) {
    SetText(cell, label, text);
  }

  // Its values.

  static void ShowValues(CZAVNode& cell, YRCardItemModel& card) {
    const CardRow& row = card.GetCardConfig();
    ShowCardPicture(*PartOf(cell, "node_picture"), row);
    PartOf<CZAVLabel>(cell, "lbl_name")->SetColor(YRUtils::GetColorByQuality(row.quality));
    Write(cell, "lbl_name", row.cname);
    // Current level before highest, as in 12/40.
    Write(cell, "lbl_lv", fmt::format("{}/{}", card.GetCardLevel(), row.maxlevel));
    Write(cell, "lbl_card_type", YRUtils::GetCardAtkDfsType(row));
    // The text key is built from the group: group 2 reads card_camp_2.
    Write(cell, "lbl_group", XMLManager::GetString(fmt::format("card_camp_{}", row.group)));
    Write(cell, "lbl_atk", FromTo(card.GetAttackRange()));
    Write(cell, "lbl_dfs", FromTo(card.GetDefenseRange()));
    Write(cell, "lbl_pet_buff", EffectOfWorn(card, YRDefine::cardType::pet, "not_pet_equiped"));
    Write(cell, "lbl_treasue_buff", EffectOfWorn(card, YRDefine::cardType::treasure, "not_treasuer_equiped"));
  }

  // Finds the piece through the position of the card in the team. A card outside the team has no
  // position and asks for 0, which is no place there, as places count from 1.
  static std::string EffectOfWorn(const YRCardItemModel& card, int type, std::string_view none) {
    const CardPtr worn =
        YRCacheManager::GetTeamCacheModel().GetCardModelByCardTypeAndPos(type, card.GetCardPos().value_or(0));
    return worn ? worn->GetEquipCardEffect().effect_desc : std::string(XMLManager::GetString(none));
  }

  // Its skills.

  void ShowRebornSkill(CZAVNode& cell, const YRCardItemModel& card) const {
    // The same limit of 3 that the team screen sets before it leads to rebirth; below it the
    // section is hidden and its parts are left unwritten.
    const bool hasSection = card.GetCardConfig().quality >= 3;
    PartOf(cell, "node_2")->SetVisible(hasSection);
    if (!hasSection) return;
    const int skill = card.GetRebornSkillId();
    // A skill id of 0 means that none has been gained yet, and a hint on how to get one takes the
    // place of the name.
    Write(cell, "node_2_2",
          skill ? std::string(YRUtils::GetSkillNameById(skill)) + "："
                : std::string(XMLManager::GetString("skill_got_after_reborn")));
    Write(cell, "node_2_3", skill ? YRUtils::GetSkillDescById(skill) : "  ");
    // Washing needs a skill to work on, while the rebirth button next to it needs only the
    // permission and is greyed out if the card can't be reborn.
    PartOf(cell, "btn_cuilian")->SetVisible(hasButtons && skill);
    PartOf(cell, "btn_reborn")->SetVisible(hasButtons);
    PartOf<CZAVBtn>(cell, "btn_reborn")->Enable(card.CanReborn());
  }

  static void ShowAwakenedSkill(CZAVNode& cell, const YRCardItemModel& card) {
    const int id = card.GetCardAwakenSkillId();
    const CardSkillRow& skill = YRUtils::GetCardSkillConfigModelById(id);
    // An empty name marks an id that the table doesn't know. An id of 0 ends up here as well, but
    // only one other than 0 is logged, since a card may simply have no such skill.
    const bool isKnown = !skill.name.empty();
    if (id && !isKnown) WriteLog("==> Not Found awaken_skill_id : " + std::to_string(id));
    Write(cell, "node_5_1", isKnown ? std::string_view(skill.name) : XMLManager::GetString("s_tip_9023"));
    Write(cell, "node_5_2", isKnown ? std::string(XMLManager::GetString("s_tip_9024")) + skill.desc : "");
    PartOf(cell, "node_5_2")->SetVisible(isKnown);
  }

  static void ShowCombinations(CZAVNode& cell, YRCardItemModel& card) {
    // The layout has lines node_skill_1 to node_skill_6; further combinations are not shown.
    constexpr std::size_t places = 6;
    const std::vector<int> skills = card.GetCardCombSkills();
    PartOf(cell, "node_3")->SetVisible(!skills.empty());
    for (std::size_t i = 0; i < places; ++i) {
      const auto line = PartOf<CZAVLabel>(cell, fmt::format("node_skill_{}", i + 1));
      const CombSkillRow* skill = i < skills.size()
                                      ? ModelManager::GetJsonModel(YRDefine::JSON::comb_skill).Find(skills[i])
                                      : nullptr;
      line->SetVisible(skill);
      if (!skill) continue;
      line->SetString(fmt::format("{}：{}", skill->name, skill->desc));
      // Bright for a combination in force, dimmed for one that is not, so the player also sees
      // what is still to be had.
      line->SetColor(card.CheckCombSkillEnabled(skills[i]) ? Theme::brightYellow : Theme::dimmed);
    }
  }

  // What can be done to it.

  void OnCuilianBtnClicked(const CardPtr& card) {
    YRUtils::OpenOver(*this, UIView::UIEquipSkillWash, Param::EquipCardToUpgrade(card));
  }

  /// Leads back to the team: the card is another one then.
  void OnRebornBtnClicked(const CardPtr& card) {
    YRUtils::ReplaceBy(*this, UIView::reborn, Param::reborn_model(card));
  }
};
REGISTER_LOGIC(YRRoleCardLogic);
