/*
 * Three pop-ups that take their content from a parameter given on opening: a question before a
 * step, the outcome of a fight, and the news of a divorce. The question is registered under four
 * names, so one class serves four windows that differ in their layout. Its callback runs only on
 * OK, and only while the reason for asking still stands. The other two fill in their words once
 * and close on OK.
 */
#include "common/NodeEffects.h"
#include "module/marriage/MarriageNotice.h"
#include "module/marriage/MarriageWords.h"
#include "module/windows/Reason.h"
#include "util/Screen.h"

/// Asks before the player joins or leaves a contest or an intrigue. The words are those of the layout.
class YRMarriageTipLogic final : public ZAVUILogicExtend {
  const MarriageQuestion question = YRUtils::Given(*this, Param::marriage_question);
  Child<CZAVLabel> words{*this, "lbl_question"};
  std::optional<Reason> reason;

  void RegisterCallback() override {
    OnClick("btn_cancel", [this] { ZAVLogicUtil::CloseLogic(this); });
    OnClick("btn_ok", [this] {
      // The window closes before the callback runs, so what the callback opens doesn't meet it.
      // The members are still read afterwards, so the object has to outlive this call.
      ZAVLogicUtil::CloseLogic(this);
      // The reason is tested again at the click, since it may have lapsed while the window was
      // open; then OK just closes. Without a reason, as when there was no parent, nothing holds
      // the callback back.
      if (question.agreed && (!reason || reason->Stands())) question.agreed();
    });
    Follow(&YRMarriageTipLogic::EndWithReason);
  }
  void EndWithReason() {
    // IsLeaving keeps a window that is already closing from being ended a second time.
    if (reason && !IsLeaving() && !reason->Stands()) reason->End(*this);
  }
  void CustomInitializeAfterDataAndResLoaded() override {
    if (auto* const asker = GetParentLogic()) reason.emplace(*asker, question.stands);
    // The label's own text is the template, and its marks are filled with the name first and the
    // partner second.
    words->SetString(FillMarks(words->GetString(), {question.name, question.partner}));
  }
};
REGISTER_LOGIC_AS(YRMarriageTipLogic, YRMarriageTipRobLogic);
REGISTER_LOGIC_AS(YRMarriageTipLogic, YRMarriageTipUndermineLogic);
REGISTER_LOGIC_AS(YRMarriageTipLogic, YRMarriageTipUndermineQuitLogic);
REGISTER_LOGIC_AS(YRMarriageTipLogic, YRMarriageTipZhaoqinQuitLogic);

/// How a fight in a contest or an intrigue has ended. It waits below the battle.
class YRMarriageTipRobResultLogic final : public ZAVUILogicExtend {
  const MarriageNotice fight = YRUtils::Given(*this, Param::marriage_operate_param);
  Child<CZAVFormatLabel> content{*this, "node_content"};
  Child<CZAVSprite> picture{*this, "spt_card"};

  void RegisterCallback() override {
    OnClick("btn_ok", [this] { ZAVLogicUtil::CloseLogic(this); });
  }
  void CustomInitializeAfterDataAndResLoaded() override {
    const bool won = fight.battle_result;
    // Only the size is shown, as the choice between the won and the lost text tells the direction:
    // -15 reads as 15.
    const std::string points = std::to_string(std::abs(fight.intimate_add));
    const std::string &wanted = fight.wanted_role_name, &opponent = fight.target_role_name;
    picture->SetSpriteFilePathRelative(won ? "MIRELOT_M_RES/image/marriage/favour_won.png"
                                           : "MIRELOT_M_RES/image/marriage/favour_lost.png");
    // The type is tested before the stype, so "rob" uses 1031 or 1032 whatever its stype. The
    // arguments go in by position, which is why a name is repeated where the text needs it again;
    // their order has to follow the text.
    if (fight.type == "rob")
      ShowWords(*content, won ? 1031 : 1032,
                {fight.attack_role_name, wanted, points, wanted, std::to_string(fight.rank), wanted});
    else if (fight.stype == "attack")
      ShowWords(*content, won ? 1029 : 1030, {opponent, wanted, points, wanted});
    else
      ShowWords(*content, won ? 1043 : 1044, {opponent, wanted, points});
  }
};
REGISTER_LOGIC(YRMarriageTipRobResultLogic);

/// The marriage is over.
class YRMarriageTipDivorceLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  const MarriageNotice parting = YRUtils::Given(*this, Param::marriage_operate_param);
  Child<CZAVFormatLabel> content{*this, "node_content"};
  Child<CZAVNode> effect{*this, "node_effect"};

  void RegisterCallback() override {
    OnClick("btn_ok", [this] { ZAVLogicUtil::CloseLogic(this); });
  }
  void CustomInitializeAfterDataAndResLoaded() override {
    ShowWords(*content, 1033, {parting.target_role_name});
    YRUtils::PopIn(*effect);
  }
};
REGISTER_LOGIC(YRMarriageTipDivorceLogic);
