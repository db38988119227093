/*
 * Shows the kitchen with its fire, sign and cook level, and opens the larder, the cook book and
 * the stove over itself. ShowFire takes both the flames and the picture of the sign from one test
 * on the cached queue. The animations start once after loading and repeat for good, whether the
 * fire is visible or not.
 */
#include "module/kitchen/Views.h"
#include "protocol/requests/Kitchen.h"
#include "util/Screen.h"
#include "util/ui/Meters.h"

/// The kitchen of the mansion, with the ways to the stove, the cook book and the larder. While something is
/// in the pots the fire burns.
class YRKitchenMainLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  BottomBarHere bar{*this};
  Need dishes{*this, YRBridge::SendKitchenQuery_1511};
  Child<CZAVSprite> sign{*this, "sp_cook_state"};
  Child<CZAVNode> level{*this, "datagrid_cook_info"}, fire{*this, "node_fire"};

  void RegisterCallback() override {
    OnClick("btn_return", [this] { YRUtils::LeaveFor(*this, UIView::UIMansion); });
    OnClick("btn_house", [this] { YRUtils::OpenOver(*this, UIView::UIKitchenHouse); });
    OnClick("btn_book", [this] { YRUtils::OpenOver(*this, UIView::UIKitchenCookBook); });
    OnClick("btn_cook", [this] { YRUtils::OpenOver(*this, UIView::UIKitchenCookMain); });
    Follow(&YRKitchenMainLogic::ShowFire);
    Follow(&YRKitchenMainLogic::ShowLevel);
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    GetView()->SetCoversStage(true);
    Animate();
  }

  void ShowLevel() { YRUIUtils::UpdateCookLvInfo(*level); }

  void ShowFire() {
    // An entry counts whatever its status, so a finished dish keeps the fire burning until it
    // leaves the queue.
    const bool isCooking = !YRCacheManager::GetRoleInfoModel().GetCookingQueue().empty();
    fire->SetVisible(isCooking);
    sign->SetSpriteFilePathRelative(isCooking ? "MIRELOT_M_RES/image/kitchen/kitchen_tag_unknown.png"
                                              : "MIRELOT_M_RES/image/kitchen/kitchen_logo_done.png");
  }

  void Animate() {
    sign->RunAction(RepeatForever(
        Sequence(ScaleTo(0.15, 1.2F), ScaleTo(0.15, 1), ScaleTo(0.15, 1.2F), ScaleTo(0.15, 1), Delay(1))));
    FindNode("spt_arm")->RunAction(
        RepeatForever(Sequence(SineOut(RotateTo(0.6, 6)), SineOut(RotateTo(0.6, -6)))));
    // Different paces keep the two flames from flickering in step.
    for (const auto& [flame, pace] : {std::pair("spt_flame_1", 0.23), std::pair("spt_flame_2", 0.31)})
      FindNode(flame)->RunAction(RepeatForever(Sequence(ScaleTo(pace, 1, 1.15F), ScaleTo(pace, 1, 0.9F))));
    const auto steam = FindNode("spt_steam");
    constexpr Point rise{0, 60};
    // MoveBy is relative, so Place first puts the steam back where it stood at the start; without
    // it each round would begin 60 higher. The fades add up to 0.5 + 0.3 + 0.8 = 1.6 seconds, so
    // it's gone just as the rise ends.
    steam->RunAction(RepeatForever(
        Sequence(Place(steam->GetPosition()),
                 Together(MoveBy(1.6, rise), Sequence(FadeTo(0.5, 255), Delay(0.3), FadeTo(0.8, 0))))));
  }
};
REGISTER_LOGIC(YRKitchenMainLogic);
