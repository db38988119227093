/*
 * Shows how a prince's fight in the hunt has ended and lets the player go on from there. There is
 * a window for a win with its awards, one for a defeat, and one that compares both strengths. All
 * three take the prince and the fight from their parameters, and the defeat window hands the same
 * fight on to the comparison. The win and defeat windows go on through LeaveFight, which reads the
 * hunt's record to choose the next view.
 */
#include "module/hunt/HuntFight.h"
#include "module/hunt/PrinceHunt.h"
#include "module/hunt/Views.h"
#include "module/princes/PrinceOf.h"
#include "util/Screen.h"
#include "util/things/Awards.h"
#include "util/ui/AwardCells.h"

namespace {

/// To the next beast, or to the camp when the hunt is over. The scene closes with all that lies over it.
void LeaveFight(ZAVLogicExtend& tip, std::int64_t prince) {
  const PrinceHuntRecord hunt = PrinceHunt::GetRecord();
  // Both conditions are needed: a pass state of 0 ends the hunt at any stage, and after the last
  // stage there is no next beast. If the last stage were 30, a prince at 29 would go on to the map
  // and one at 30 back to the camp.
  const bool goesOn = hunt.prince_pass_state != 0 && hunt.now_test_num < PrinceHunt::GetLastStage();
  ZAVLogicExtend* const scene = LogicManager::FindLogic("YRPrinceHuntFightScene");
  // If no scene is found, the window itself is the one to leave, so the button still leads on.
  YRUtils::LeaveFor(scene ? *scene : tip, goesOn ? UIView::UIPrinceHuntMap : UIView::UIPrinceHuntMain,
                    Param::prince(prince));
}

}  // namespace

/// The prince has won: what he brings home.
class YRPrinceHuntFightWinTips final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  const std::int64_t prince = PrinceOf(*this);
  const HuntFight fight = YRUtils::Given(*this, Param::prince_hunt_fight);

  void RegisterCallback() override {
    OnClick("btn_go_on", [this] { LeaveFight(*this, prince); });
  }
  void CustomInitializeAfterDataAndResLoaded() override {
    YRUIUtils::ShowAwards(*GetView(), "card_big_", fight.award, 3);
    FindNode("lbl_no_award")->SetVisible(fight.award.empty());
  }
};
REGISTER_LOGIC(YRPrinceHuntFightWinTips);

/// The prince has lost.
class YRPrinceHuntFightFailTips final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  const std::int64_t prince = PrinceOf(*this);
  const HuntFight fight = YRUtils::Given(*this, Param::prince_hunt_fight);

  void RegisterCallback() override {
    OnClick("btn_go_on", [this] { LeaveFight(*this, prince); });
    OnClick("btn_compare", [this] {
      YRUtils::OpenOver(*this, UIView::UIPrinceVsMonsterTips, Param::prince(prince),
                        Param::prince_hunt_fight(fight));
    });
  }
};
REGISTER_LOGIC(YRPrinceHuntFightFailTips);

/// Why he has lost: the strength of both side by side.
class YRPrinceHuntVsMonsterTips final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  const std::int64_t prince = PrinceOf(*this);
  const HuntFight fight = YRUtils::Given(*this, Param::prince_hunt_fight);

  void CustomInitializeAfterDataAndResLoaded() override {
    constexpr std::string_view attack = "card_atkdfs_type_1", defence = "card_atkdfs_type_2";
    // Only the captions change sides. When the monster attacks, the prince's value is captioned as
    // defence and the monster's as attack, otherwise the other way round.
    const bool isAttacked = fight.IsAttackedByMonster();
    ShowFighters(*GetView(), prince, fight);
    SetText(*GetView(), "lbl_prince_caption", XMLManager::GetString(isAttacked ? defence : attack));
    SetText(*GetView(), "lbl_monster_caption", XMLManager::GetString(isAttacked ? attack : defence));
    SetText(*GetView(), "lbl_prince_value", fight.strength);
    SetText(*GetView(), "lbl_monster_value", fight.GetMonsterStrength());
  }
};
REGISTER_LOGIC(YRPrinceHuntVsMonsterTips);
