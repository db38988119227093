#include "data/cache/YRMansionFarmCacheModel.h"
#include "data/cache/YRPrinceInfoCacheModel.h"
#include "module/farm/Doors.h"
#include "module/kitchen/Doors.h"
#include "module/mansion/MansionHub.h"
#include "module/princes/Doors.h"
#include "module/princes/PrinceBedroom.h"
#include "module/princes/PrinceScroller.h"
#include "module/trade/Doors.h"
#include "protocol/requests/Mansion.h"
#include "protocol/requests/Session.h"
#include "util/Screen.h"

/// The yard of the mansion, with the ways to the farm, the kitchen, the princes and the market. It may be a
/// friend's: who visits finds the kitchen closed and only the friend's prince at home.
class YRMansionLogic final : public ZAVUILogicExtend, public MansionHub {
  BottomBarHere bars{*this, true};
  Child<CZAVNode> visit{*this, "node_friend"};
  Child<CZAVLabel> owner{*this, "label_name"};
  YRMansionFarmCacheModel& farm = YRCacheManager::GetMansionFarmCacheModel();
  std::string host;  // "" at home

  bool IsVisit() const { return farm.GetMansionFarmOpenType() == 1; }

  void RegisterCallback() override {
    for (const char* way : {"btn_farm", "spt_farm"})
      OnClick(way, [this] { YRUtils::OpenOver(*this, UIView::UIMansionFarm); });
    for (const char* keeper : {"ShopNpc", "shop_1"})
      OnClick(keeper, [this] { YRUtils::LeaveFor(*this, UIView::UIMansionTrade); });
    OnClick("btn_cook", [this] {
      if (IsVisit()) return YRUtils::ShowNotice("str_tips_14");
      YRUtils::LeaveFor(*this, UIView::UIKitchenMain);
    });
    OnClick("btn_room", &YRMansionLogic::OnRoom);
    OnClick("btn_exit", [] { YRUtils::OpenFromMainScene(UIView::friends); });
    OnMessage(YRBridge::SendEnterGame_1003, &YRMansionLogic::StayWithHost);
    OnReply(YRBridge::SendVisitedPrinceQuery_1666, [this](const VisitedPrince& prince) {
      if (prince.prince_name.empty() && prince.prince_lv <= 0)
        return YRUtils::ShowNotice("mansion_no_prince", farm.GetMansionFarmFriendName());
      YRUtils::LeaveFor(*this, UIView::UIBedroom, Param::prince_visit_bedroom(prince));
    });
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    GetView()->SetCoversStage(true);
    FindNode("shop_1")->RunAction(RepeatForever(
        Sequence(ScaleTo(0.2, 0.9F), ScaleTo(0.2, 1), ScaleTo(0.2, 0.9F), ScaleTo(0.2, 1), Delay(1))));
    InitFriendInfo();
  }

  /// With a new connection the model has forgotten whose mansion it is.
  void StayWithHost() {
    if (host.empty()) return;
    farm.SetMansionFarmOpenType(1);
    farm.SetMansionFarmFriendName(host);
  }

  void InitFriendInfo() override {
    host = IsVisit() ? farm.GetMansionFarmFriendName() : "";
    visit->SetVisibleAndRespondTouchRecur(IsVisit());
    owner->SetString(IsVisit() ? host + std::string(XMLManager::GetString("str_tips_6")) : "");
  }

  void OnRoom() {
    if (IsVisit()) return Ask(YRBridge::SendVisitedPrinceQuery_1666, farm.GetMansionFarmFriendName());
    const auto& princes = YRCacheManager::GetPrinceInfoCacheModel();
    if (princes.GetOwnPrinceNum() <= 0) return void(YRUtils::LeaveFor(*this, UIView::UIBedroom));
    YRUtils::LeaveFor(*this, UIView::UIPrinceActivity);
    if (auto* care = FindLogic<PrinceScroller>())
      care->JumpCurrentSelecteDataGrid(princes.GetDefaultPrinceId());
  }

  /// However she leaves, the visit is over.
  void OnDestroy() override {
    if (IsVisit()) farm.SetMansionFarmNum(0);  // nor are the friend's plots hers
    farm.SetMansionFarmOpenType(0);
    farm.SetMansionFarmFriendName("");
  }
};
REGISTER_LOGIC(YRMansionLogic);
