#include "data/cache/YRPrinceInfoCacheModel.h"
#include "module/princes/Doors.h"
#include "module/princes/NurseryDoors.h"
#include "module/princes/PrinceBedroom.h"
#include "module/princes/Views.h"
#include "util/ui/cards/PrinceFigure.h"

/// The nursery at night: the room of a player who has no child yet, and the one in which a friend's prince is
/// visited.
class YRPrinceMainLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVNode> figure{*this, "datagrid_practice_show"}, info{*this, "node_info"},
      doors{*this, "node_doors"}, cradle{*this, "spt_cradle"};
  const std::optional<VisitedPrince> visited = YRUtils::Given(*this, Param::prince_visit_bedroom);

  static bool IsChildOnTheWay() {
    return YRCacheManager::GetPrinceInfoCacheModel().GetBearInfo_status() == 1;
  }

  void RegisterCallback() override {
    OnClick("btn_return", [this] { YRUtils::LeaveFor(*this, UIView::UIMansion); });
    OnClick("spt_prince", [this] { AskForChild(UIView::UIPrinceList); });
    OnClick("spt_loving", [this] { AskForChild(UIView::UIWedding); });
    for (const char* closed : {"btn_go_out", "spt_decorate"})
      OnClick(closed, [] { YRUtils::ShowNotice("function_not_enabled"); });
    OnEvent(YRDefine::Event::PrinceInfoChanged, &YRPrinceMainLogic::FollowChild);
    OnEvent("msg_dlg_enactive", &YRPrinceMainLogic::FollowChild);
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    figure->SetVisible(visited.has_value());
    info->SetVisible(visited.has_value());
    cradle->SetVisible(!visited);
    doors->SetVisibleAndRespondTouchRecur(!visited);
    if (visited) return ShowVisited(*visited);
    cradle->RunAction(RepeatForever(Sequence(RotateTo(1.2, 4), RotateTo(1.2, -4))));
    if (IsChildOnTheWay())
      After(0s, [this] { YRUtils::OpenOver(*this, UIView::UIWedding); });  // once the room itself is open
  }

  void ShowVisited(const VisitedPrince& prince) {
    SetText(*GetView(), "lbl_name", prince.prince_name);
    SetText(*GetView(), "lbl_lv", prince.prince_lv);
    YRUIUtils::UpdateCardDataGrid_SetPracticeShow(*figure, prince.clothTbl, prince.prince_sex);
  }

  /// She has one after all, of whom the server has told late. Windows that lie over the room end first.
  void FollowChild() {
    const bool hasChild = YRCacheManager::GetPrinceInfoCacheModel().GetOwnPrinceNum() > 0;
    if (hasChild && !visited && !GetView()->IsBehindScreen())
      After(0.01, [this] { YRUtils::LeaveFor(*this, UIView::UIPrinceActivity); });
  }

  /// Both doors lead to the couple's evening while there is no child.
  void AskForChild(const YRDefine::View& door) {
    if (IsWeddingMissing()) return OfferWedding(*this);
    if (!IsChildOnTheWay())
      return YRUtils::OpenWormTipsLogic(*this,
                                        {.text = XMLManager::GetString("prince_room_no_prince"),
                                         .stands = [] { return !IsChildOnTheWay(); },
                                         .answer = [this] { YRUtils::OpenOver(*this, UIView::UIWedding); }});
    if (door == UIView::UIWedding || !IsChildAwaited())  // one that is there gets its name
      YRUtils::OpenOver(*this, UIView::UIWedding);
    else
      YRUtils::ShowNotice("wedding_breeding");
  }
};
REGISTER_LOGIC(YRPrinceMainLogic);
