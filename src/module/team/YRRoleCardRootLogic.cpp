#include "data/config/Cards.h"
#include "module/bag/BagErrand.h"
#include "module/bag/CardWork.h"
#include "module/bag/Doors.h"
#include "module/team/CardWindows.h"
#include "module/team/Doors.h"
#include "util/Screen.h"
#include "util/screens/Subject.h"
#include "util/things/Cards.h"

/// All about one role card. What the card is stands in its list, "YRRoleCardLogic"; here are the ways on from
/// it, for a card that the player can do something with.
class YRRoleCardRootLogic final : public ZAVUILogicExtend {
  const CardPtr card = YRUtils::GivenCard(*this, Param::Target_Card_Cache_Model);
  const bool hasButtons = YRUtils::Given(*this, Param::card_has_buttons);
  Child<CZAVNode> bottom{*this, "node_bottom"};
  Child<CZAVBtn> advance{*this, "btn_jinjie"};

  void RegisterCallback() override {
    OnClick("btn_close_rolecard", [this] { YRUtils::GoBack(*this); });
    OnClick("btn_go_strength", &YRRoleCardRootLogic::GoStrength);
    OnClick("btn_change", &YRRoleCardRootLogic::GoChange);
    OnClick("btn_jinjie", &YRRoleCardRootLogic::OnJinJieBtnClicked);
    Follow([this] { advance->Enable(card && card->CanJinjie()); });
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    if (!card || !hasButtons) bottom->SetVisibleAndRespondTouchRecur(false);
  }

  void GoStrength() {
    if (card->IsMaxLevelAndFullExp()) return YRUtils::ShowNotice("max_level");
    YRUtils::LeaveFor(*this, UIView::strength, Param::strength_model(card));
  }
  void GoChange() {
    YRUtils::LeaveFor(*this, UIView::bag, Param::bag_open_filter({.button = "btn_replace", .leaves = card}));
  }
  void OnJinJieBtnClicked() { YRUtils::LeaveFor(*this, UIView::UIJinJie, Param::jinjie_card_info(card)); }
};
REGISTER_LOGIC(YRRoleCardRootLogic);
