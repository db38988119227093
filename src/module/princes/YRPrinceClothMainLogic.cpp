/*
 * Shows one prince at a time and opens the windows that concern him. The page scroller decides who
 * is in view: it hands his id over through RefreshPrinceInfoView, which stores it in inView, and
 * the drawing, the requests and the doors start from that id. He is looked up anew in the prince
 * cache on use, so a null result has to be expected once he is gone. The item list asks this
 * screen, as its root logic, for the same prince. Replies and cache events lead back to Refresh or
 * ShowPrince, which differ in whether the open item list is closed.
 */
#include "common/YRFileUtils.h"
#include "data/cache/YRPrinceInfoCacheModel.h"
#include "define/Features.h"
#include "engine/nodes/CZAVCheckBox.h"
#include "module/attires/Doors.h"
#include "module/guide/NewFunctionNotice.h"
#include "module/hunt/Doors.h"
#include "module/princes/Doors.h"
#include "module/princes/NurseryDoors.h"
#include "module/princes/PrinceCare.h"
#include "module/princes/PrinceOf.h"
#include "module/princes/PrinceScroller.h"
#include "module/princes/PrinceValues.h"
#include "module/princes/Views.h"
#include "protocol/requests/Princes.h"
#include "util/ui/PrinceItems.h"

using YRCacheManager::GetPrinceInfoCacheModel;

/// Things that feed, wash or cure him.
class YRPrinceClothMainVerListLogic final : public PrinceItems {
 public:
  YRPrinceClothMainVerListLogic() : PrinceItems("btn_item") {}

 private:
  // Asked anew on each call, so an item goes to the prince whose page is open at that moment. The
  // cast is to a reference: under a root logic that is no PrinceCare it throws std::bad_cast.
  std::int64_t GetPrince() override { return dynamic_cast<PrinceCare&>(*GetRootLogic()).GetPrinceInView(); }
};
REGISTER_LOGIC(YRPrinceClothMainVerListLogic);

/// The princes at home, one a page: how they are, what they need, and the doors to everything that they do.
class YRPrinceClothMainLogic final : public ZAVUILogicExtend, public PrinceCare {
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVNode> panel{*this, "node_panel"}, items{*this, "node_items"};
  Child<CZAVBtn> fold{*this, "btn_fold"}, unfold{*this, "btn_unfold"};
  Child<CZAVBtn> left{*this, "btn_left"}, right{*this, "btn_right"};
  Child<CZAVCheckBox> battle{*this, "btn_battle"};
  PrinceValues values{*this};
  // It is 0 until the scroller first calls RefreshPrinceInfoView.
  std::int64_t inView = 0;  // a prince
  // The panel's place in the layout, from which Fold works out both ends of its slide.
  Point panelPlace;

  void RegisterCallback() override {
    OnClick("btn_return", [this] { YRUtils::LeaveFor(*this, UIView::UIMansion); });
    OnClick("btn_fold", [this] { Fold(true); });
    OnClick("btn_unfold", [this] { Fold(false); });
    OnClick("btn_left", [] { FindLogic<PrinceScroller>()->ScrollPrePageHandler(); });
    OnClick("btn_right", [] { FindLogic<PrinceScroller>()->ScrollNextPageHandler(); });
    RegisterMessageFunc("btn_battle", MFT_ClickDown, &YRPrinceClothMainLogic::OnBattle);
    // Both handlers are Refresh, so the check box is set again from the battle prince in the cache
    // and not left as the player's tap put it.
    OnReply(YRBridge::SendBattlePrince_1664, &YRPrinceClothMainLogic::Refresh,
            &YRPrinceClothMainLogic::Refresh);
    Follow(&YRPrinceClothMainLogic::ShowBattlePrince);
    OnEvent(YRDefine::Event::PrinceInfoChanged, &YRPrinceClothMainLogic::OnChanged);
    RegisterDoors();
  }

  void RegisterDoors() {
    const std::pair<const char*, YRDefine::View> doors[]{{"spt_prince", UIView::UIPrinceList},
                                                         {"spt_interact", UIView::UIPrinceInteract},
                                                         {"btn_attribute", UIView::UIPrinceAttribute},
                                                         {"btn_study", UIView::UIPrinceStudy},
                                                         {"btn_go_out", UIView::UIPrinceSelectActivity}};
    // The view is copied into the handler, because the table of doors is a local that is gone when
    // the player taps.
    for (const auto& [door, view] : doors) OnClick(door, [this, view = view] { OpenForHim(view); });
    OnClick("spt_loving", &YRPrinceClothMainLogic::OnLoving);
    OnClick("spt_decorate", [] { YRUtils::ShowNotice("function_not_enabled"); });
    OnClick("btn_wardrobe", &YRPrinceClothMainLogic::OnWardrobe);

    constexpr int food = 23, baths = 24, medicine = 25;
    OnClick("btn_feed", [this] { ShowItems(food); });
    OnClick("btn_wash", [this] { ShowItems(baths); });
    OnClick("btn_cure", [this] { ShowItems(medicine); });
    // The node around the items closes itself when tapped. The three buttons above open it again
    // with another kind.
    OnClick("node_items", [this] { items->SetVisible(false); });
  }

  // Read once, before a fold has moved the panel. Taken later, it could be a place in the middle
  // of a slide.
  void CustomInitializeAfterDataAndResLoaded() override { panelPlace = panel->GetPosition(); }

  // The prince in view.

  std::int64_t GetPrinceInView() const override { return inView; }
  /// Nothing when he is gone.
  const PrinceInfo* PrinceInView() const { return GetPrinceInfoCacheModel().GetPrinceInfoById(inView); }
  // inView is read at the tap, so the window is about the prince on the page shown then, not the
  // one shown when the doors were registered.
  void OpenForHim(const YRDefine::View& view) { YRUtils::OpenOver(*this, view, Param::prince(inView)); }

  // The id has to be stored before Refresh, since everything drawn there is looked up by inView.
  void RefreshPrinceInfoView(std::int64_t prince) override {
    inView = prince;
    Refresh();
  }
  // Unlike ShowPrince, this also closes the item list. A new page or a battle reply ends the
  // choice of items, while a plain change of his values leaves the list open.
  void Refresh() {
    items->SetVisible(false);
    ShowPrince();
  }
  void ShowPrince() {
    const PrinceInfo* const prince = PrinceInView();
    // When he is not in the cache, the labels keep what they showed last.
    if (!prince) return;
    values.Show(*prince);
    SetText(*GetView(), "lbl_name", prince->princeName);
    SetText(*GetView(), "lbl_lv", prince->princeLevel);
    ShowBattlePrince();
  }
  // Only one id can match, so the box is ticked on the battle prince's page and clear on the
  // others.
  void ShowBattlePrince() { battle->Select(YRPrinceInfoCacheModel::GetCurrBattlePrinceId() == inView); }
  void UpdatePageBtnsHandler(int page, int pages) override {
    // Pages count from 0. Of three pages, page 0 enables only the right button, page 1 both, and
    // page 2 only the left one, as 2 < 2 is false. A single page enables neither.
    left->Enable(page > 0);
    right->Enable(page < pages - 1);
  }

  void OnChanged() {
    // This comes before the lookup: with no prince left PrinceInView gives null, and the return
    // below would keep the player on an empty screen.
    if (GetPrinceInfoCacheModel().GetOwnPrinceNum() == 0)
      return void(YRUtils::LeaveFor(*this, UIView::UIBedroom));  // the last one was taken away
    const PrinceInfo* const prince = PrinceInView();
    // He is gone but others remain. The scroller hears the same event and puts another prince in
    // view.
    if (!prince) return;
    // After a new connection the server tells of him once more, and her hand may be among the things for him.
    if (values.ShowRises(*prince))
      Refresh();
    else
      ShowPrince();
    TellOfHunt(prince->princeLevel);
  }

  /// Once on each device, when a prince has just grown big enough. An older one needs no news of it.
  void TellOfHunt(int princeLevel) {
    const int hunt = YRDefine::FunctionsOpenedByLevel::YR_PrinceHunt;
    // The level must be equal, not just high enough, so a prince already past it brings no notice.
    if (princeLevel != hunt || YRFileUtils::GetPrinceHuntTipStatus() == "true") return;
    // Noted before the window is opened, so the notice counts as given even when OpenOver returns
    // null.
    YRFileUtils::UpdatePrinceHuntTipStatus();
    if (auto* notice =
            YRUtils::OpenOver<NewFunctionNotice>(*this, UIView::new_func_opened, Param::prince(inView)))
      notice->UpdateView(hunt);
  }

  // What the player does.

  void OnBattle() {
    constexpr int goes = 1, staysAtHome = 2;
    // The wish is read off the check box: ticked sends 1, clear sends 2. The box is settled by the
    // reply.
    Ask(YRBridge::SendBattlePrince_1664, inView, battle->GetIsSelected() ? goes : staysAtHome);
  }

  void OnLoving() {
    if (IsWeddingMissing()) return OfferWedding(*this);
    YRUtils::OpenOver(*this, UIView::UIWedding);
  }

  void OnWardrobe() {
    constexpr int unwell = 30;
    const PrinceInfo* const prince = PrinceInView();
    // The limit itself counts as unwell: at a health of 30 the notice appears, at 31 the wardrobe
    // opens. A prince who is gone gets the same notice.
    if (!prince || prince->princeHealth <= unwell) return YRUtils::ShowNotice("s_tip_9101");
    OpenForHim(UIView::UIClothRoom);
  }

  void ShowItems(int kind) {
    items->SetVisible(true);
    if (auto* list = FindLogic<YRPrinceClothMainVerListLogic>()) list->ShowKind(kind);
  }

  /// The panel slides out at the top, to leave the room to the prince, or back in.
  void Fold(bool away) {
    // The goal is reckoned from panelPlace, not from where the panel is now, so broken-off slides
    // cannot add up. With a layout y of 100 it goes to 500 when folded and back to 100 when
    // unfolded.
    constexpr float out = 400;
    fold->SetVisible(!away);
    unfold->SetVisible(away);
    // Neither button can be tapped during the slide. The step at its end enables only the one that
    // is then visible.
    fold->EnableTouch(false);
    unfold->EnableTouch(false);
    // A folded panel was hidden at the end of its slide, so it must be made visible before it can
    // be seen sliding back.
    panel->SetVisible(true);
    panel->SetIsRespondTouchRecur(false);
    // This also drops the closing step of an earlier slide, which could otherwise hide a panel
    // that is just coming back.
    panel->StopAllActions();
    panel->RunAction(
        Sequence(MoveTo(0.4, {panelPlace.x, panelPlace.y + (away ? out : 0)}), Delay(0.1), [=, this] {
          panel->SetVisible(!away);
          panel->SetIsRespondTouchRecur(!away);
          (away ? unfold : fold)->EnableTouch(true);
        }));
  }
};
REGISTER_LOGIC(YRPrinceClothMainLogic);
