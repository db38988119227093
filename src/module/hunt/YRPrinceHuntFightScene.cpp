/*
 * Plays a fight whose result is known from the start. Once the view is loaded, a coroutine lets
 * the two sides strike in turn; each hit moves both health bars, and the end opens the window for
 * victory or defeat. The skip button stops the coroutine and takes the same way out, where a flag
 * lets only the first arrival through.
 */
#include <array>

#include "engine/base/Script.h"
#include "engine/nodes/CZAVProgressBar.h"
#include "engine/nodes/CZAVSWFNode.h"
#include "engine/nodes/Effects.h"
#include "module/hunt/HuntFight.h"
#include "module/hunt/PrinceHunt.h"
#include "module/hunt/Views.h"
#include "module/princes/PrinceOf.h"
#include "util/Screen.h"

namespace {

const Effects huntEffects{
    {"hunt_hit",
     0.5,
     {{.picture = "burst", .time = {0, 0.6}, .size = {40, 190}, .turn = 30, .colour = {255, 244, 214}},
      {.picture = "slash", .time = {0, 0.7}, .size = {110, 210}, .colour = {214, 255, 190}},
      {.picture = "theme/petal",
       .copies = 10,
       .size = {26, 14},
       .way = {20, 150},
       .rise = -60,
       .turn = 200,
       .colour = {150, 190, 90},
       .adds = false,
       .scatters = true}}}};

}  // namespace

/// The clearing in the woods: three strikes between the prince and a beast, one after the other. Meanwhile
/// the player can only watch, or skip it.
class YRPrinceHuntFightScene final : public ZAVUILogicExtend {
  struct Side {
    Child<CZAVNode> node, body;
    Child<CZAVProgressBar> bar;
    // An offset from the target's home: the monster strikes from 140 beyond the prince, the prince
    // from 140 short of the monster.
    float reach;  // where the other one stands before it
    Point home{};
  };

  BottomBarHere bar{*this};
  HiddenTaskIcon taskIcon{*this};  // it would lead away from the fight
  const std::int64_t hunter = PrinceOf(*this);
  const HuntFight fight = YRUtils::Given(*this, Param::prince_hunt_fight);
  Side prince{{*this, "node_prince"}, {*this, "datagrid_practice_show"}, {*this, "progress_prince"}, 140};
  Side monster{{*this, "node_monster"}, {*this, "spt_monster"}, {*this, "progress_monster"}, -140};
  // Kept so that the skip button can stop the fight between two strikes.
  Script playback;
  bool isOver = false;

  void RegisterCallback() override {
    OnClick("btn_pass", &YRPrinceHuntFightScene::OnBtn_PassClick);
    PrinceHunt::FollowHead(*this, hunter);
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    ShowFighters(*GetView(), hunter, fight);
    for (Side* const side : {&prince, &monster}) {
      // Taken before the first strike, since strikes aim at these positions and return to them.
      side->home = side->node->GetPosition();
      side->bar->MoveTo(100, 0.4);
    }
    playback = Play();
  }

  Script Play() {
    // The loser's health after each strike, whoever lands it. With strengths of 200 against 100
    // the winner's bar goes to 85, 70 and 50 meanwhile.
    constexpr std::array loserKeeps{70, 40, 0};
    for (std::size_t strike = 0; strike < loserKeeps.size(); ++strike) {
      co_await Delay(0.2);
      const bool isFirst = strike % 2 == 0;
      // The attacker has strikes 0 and 2, the defender strike 1. If the monster attacks, it
      // begins; if it defends, the prince does.
      if (isFirst == fight.IsAttackedByMonster())
        Strike(monster, prince, loserKeeps[strike]);
      else
        Strike(prince, monster, loserKeeps[strike]);
      // A strike takes 0.25 seconds, so the striker is home again before this wait is over.
      co_await Delay(0.4);
    }
    if (fight.IsWon()) {
      monster.body->RunAction(FadeOut(0.5));
      // As long as the fade, because End hides the monster's node at once.
      co_await Delay(0.5);
    }
    End();
  }

  void Strike(Side& striker, Side& target, int loserKeeps) {
    const Point before{target.home.x + target.reach, target.home.y};
    // The hit is part of the sequence, so it lands only when the striker has arrived. The target
    // can be captured by reference because both sides are members of this screen.
    striker.node->RunAction(Sequence(
        MoveTo(0.1, before), [this, &target, loserKeeps] { Hit(target, loserKeeps); }, Delay(0.1),
        MoveTo(0.05, striker.home)));
  }
  void Hit(Side& target, int loserKeeps) {
    const float recoil = target.reach < 0 ? -60.0F : 60.0F;
    target.body->RunAction(Sequence(MoveBy(0.1, {recoil, 0}), MoveBy(0.1, {-recoil, 0})));

    const Size size = target.node->GetContentSize();
    auto flash = std::make_shared<CZAVSWFNode>();
    flash->InitWithSWFRelativePath("hunt_hit", false);
    flash->SetRemovedAtEnd(true);
    AddCentred(*target.node, flash, {size.width / 2, size.height / 2}, 5)->Play();

    // Both bars move on each hit, as the winner's value depends on the loser's.
    const HuntFight::Percents left = fight.GetLeft(loserKeeps);
    prince.bar->MoveTo(static_cast<float>(left.prince), 0.4);
    monster.bar->MoveTo(static_cast<float>(left.monster), 0.4);
  }

  void OnBtn_PassClick() {
    playback.Stop();
    // Stopping the script does not end a strike that is already running; its hit would still land
    // behind the result window.
    prince.node->StopAllActions();
    monster.node->StopAllActions();
    End();
  }

  void End() {
    // A tap on skip can come after the script has ended by itself, and must not open a second
    // result.
    if (std::exchange(isOver, true)) return;
    FindNode("node_shield")->SetVisible(false);
    (fight.IsWon() ? monster : prince).node->SetVisible(false);
    YRUtils::OpenOver(*this, fight.IsWon() ? UIView::UIPrinceFightWin : UIView::UIPrinceFightFail,
                      Param::prince(hunter), Param::prince_hunt_fight(fight));
  }
};
REGISTER_LOGIC(YRPrinceHuntFightScene);
