/*
 * Fills a pop-up about one combination skill: the role card at the team's first place on the left,
 * the card named by the skill's conf on the right, name and description as text. The panel then
 * springs up to full size, and the end of that animation unlocks the closing button and informs
 * the guide.
 */
#include "data/cache/GuideProgress.h"
#include "data/cache/YRTeamCacheModel.h"
#include "data/config/Cards.h"
#include "util/Guide.h"
#include "util/Screen.h"
#include "util/ui/cards/CardCells.h"

/// Tells a guided player that two of her cards fight better side by side.
class YRCombSkillEnabledLogic final : public ZAVUILogicExtend {
  const int skillId = YRUtils::Given(*this, Param::new_enabled_combskill);
  Child<CZAVNode> panel{*this, "node_combskill"}, close{*this, "btn_close_2"};
  Child<CZAVNode> left{*this, "rolecard_info_l"}, right{*this, "rolecard_info_r"};
  Child<CZAVLabel> text{*this, "lbl_EnabledCombSkill"};

  void RegisterCallback() override {
    OnClick("btn_close_2", [this] { ZAVLogicUtil::CloseLogic(this); });
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    // Locked until ShowUpActionFinished, because closing earlier would skip the event that the
    // guide is sent there.
    close->SetIsRespondTouch(false);
    const CombSkillRow& skill =
        ModelManager::GetJsonModel(YRDefine::JSON::comb_skill).GetCombSkillById(skillId);
    // With no role card at the first place the left side stays as the layout has it.
    if (const CardPtr first =
            YRCacheManager::GetTeamCacheModel().GetCardModelByCardTypeAndPos(YRDefine::cardType::role, 1))
      YRUIUtils::SetCombSkillRoleCardInfoByRoleCardModel(*left, *first);
    YRUIUtils::SetCombSkillRoleCardInfoByRoleCardConfigId(*right,
                                                          static_cast<int>(YRUtils::ToNumber(skill.conf)));
    text->SetString(fmt::format("{}:{}", skill.name, skill.desc));

    panel->SetScale(0.3F);
    // Grows from 0.3 to 1 in 0.5 seconds and waits another 0.1 before the button is unlocked.
    panel->RunAction(
        Sequence(ElasticOut(ScaleTo(0.5, 1), 0.5F), Delay(0.1), [this] { ShowUpActionFinished(); }));
  }

  void ShowUpActionFinished() {
    close->SetIsRespondTouch(true);
    if (YRNewUserGuideManager::GetIsInUserGuideState()) YRUtils::PostNewGuideJustWatchDoneEvent();
  }
};
REGISTER_LOGIC(YRCombSkillEnabledLogic);
