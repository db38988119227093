/*
 * Shows the card to be raised and what the marked material would do for it, then asks the server
 * to raise it. At the start it hands its card to the material list, which lists nothing without
 * one; from then on the list reports experience and silver back, and this screen redraws the bar
 * and the cost. Pressing the button collects the marked uuids from the list, copies the card and
 * sends the request; the reply leads on to the result screen, which gets the copy.
 */
#include "data/cache/YRBagCacheModel.h"
#include "data/config/Cards.h"
#include "define/Features.h"
#include "module/bag/CardWork.h"
#include "module/bag/Doors.h"
#include "module/bag/StrengthParts.h"
#include "module/bag/Views.h"
#include "module/mall/BuyNumber.h"
#include "module/treasures/Doors.h"
#include "util/Guide.h"
#include "util/Screen.h"
#include "util/screens/Subject.h"
#include "util/things/Cards.h"
#include "util/ui/cards/CardFaceParts.h"
#include "util/ui/cards/SmallCard.h"
#include "util/ui/Meters.h"

/// Raises a card with others as material.
class YRStrengthLogic final : public ZAVUILogicExtend, public StrengthScreen {
  BottomBarHere bar{*this};
  Child<CZAVNode> nodeCardSmall{*this, "node_card_small"}, nodeBottom{*this, "node_bottom"},
      nodeSelect{*this, "node_select"}, nodeAtk{*this, "node_atk"}, nodeDfs{*this, "node_dfs"},
      nodeEquipAttr{*this, "node_equip_attr"}, nodeExp{*this, "node_exp"}, nodeYlCost{*this, "node_yl_cost"},
      nodeYlOwn{*this, "node_yl_own"}, nodeShop{*this, "node_shop"};
  Child<CZAVLabel> lblIntroShop{*this, "lbl_intro_shop"}, lblLevel{*this, "lbl_lvl"},
      lblName{*this, "lbl_card_name"};
  Child<CZAVBtn> btnSelect{*this, "btn_select"};

  const CardPtr target = YRUtils::GivenCard(*this, Param::strength_model);
  CardPtr before;  // a copy of it as it was when the request went out
  // The last totals that the list reported; kept here so that ShowTarget can redraw the bar
  // without asking for them again.
  std::int64_t expOfMaterial = 0, silverForIt = 0;

  void RegisterCallback() override {
    OnClick("btn_strength", &YRStrengthLogic::OnStrengthBtnClicked);
    OnClick("btn_quit", [this] { YRUtils::GoBack(*this); });
    OnClick("spt_goto_at_once", &YRStrengthLogic::OnGotoShop);
    RegisterMessageFunc("btn_select", MFT_ClickDown, &YRStrengthLogic::OnNodeSelectClicked);
    Follow(&YRStrengthLogic::ShowTarget);
    Follow(&YRStrengthLogic::ShowSilver);
    OnReply(YRBridge::SendStrengthMessage_1143, &YRStrengthLogic::OnStrengthened);
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    SetText(*nodeYlOwn, "lbl_type", XMLManager::GetString("title_hold"));
    // The hints are for a screen without a card; with one, node_target is shown instead.
    for (const std::string_view name : {"lbl_intro", "lbl_card_tip_1", "lbl_card_tip_2"})
      PartOf(*GetView(), name)->SetVisible(!target);
    PartOf(*GetView(), "node_target")->SetVisible(target != nullptr);
    if (StrengthMaterial* const material = Material(); material && target) material->target = target;
  }

  static StrengthMaterial* Material() { return FindLogic<StrengthMaterial>(); }

  // The card.

  void ShowTarget() {
    if (!target) return;
    YRUIUtils::SetInfoInSmallCardNode(*nodeCardSmall, *target);
    YRUIUtils::SetFrameSptInNodeSmallCard(*nodeCardSmall, target->GetCardConfig().quality);
    YRUIUtils::ShowNameNodeInSmallCardNode(*nodeCardSmall, false);
    lblName->SetString(target->GetCardConfig().cname);
    ShowMaterial();
    lblLevel->SetString(fmt::format("{}/{}", target->GetCardLevel(), target->GetCardConfig().maxlevel));

    const bool isRole = YRUtils::CardTypeIsRole(target->GetCardType());
    nodeAtk->SetVisible(isRole);
    nodeDfs->SetVisible(isRole);
    nodeEquipAttr->SetVisible(!isRole);
    if (!isRole) {
      const EquipCardEffect effect = target->GetEquipCardEffect();
      // Equipment is done here: it has an effect instead of the attack and defence ranges below.
      return YRUIUtils::SetEquipCardAttrNodeInfo(*nodeEquipAttr, effect.effect_type, effect.effect_desc);
    }
    YRUIUtils::UpdateCommonDataGridValue(*nodeAtk, RangeText(target->GetAttackRange()));
    YRUIUtils::UpdateCommonDataGridValue(*nodeDfs, RangeText(target->GetDefenseRange()));
  }

  void ShowMaterial() {
    const std::int64_t gathered = target ? target->GetCardExp() : 0;
    // Both value and end include what the card already has. With 300 gathered, 200 needed and 150
    // from the material the bar shows 450 of 500.
    YRUIUtils::UpdateProgressValue(*nodeExp, gathered + expOfMaterial,
                                   gathered + (target ? target->GetUpgradeNeedExp() : 0));
    YRUIUtils::UpdateCommonDataGridValue(*nodeYlCost, silverForIt);
  }
  void ShowSilver() {
    YRUIUtils::UpdateCommonDataGridValue(*nodeYlOwn, YRCacheManager::GetRoleInfoModel().GetYinliangNum());
  }

  // What the list of material calls.

  void ShowBottomNode(bool show) override {
    nodeBottom->SetVisible(show);
    nodeSelect->SetVisible(show);
  }
  void ShowShopIntro(bool show, bool buy) override {
    nodeShop->SetVisible(show);
    lblIntroShop->SetString(XMLManager::GetString(buy ? "strength_buy_material" : "strength_rob_material"));
  }
  void UpdateSacrificeInfo(std::int64_t exp, std::int64_t silver) override {
    expOfMaterial = exp;
    silverForIt = silver;
    ShowMaterial();
  }

  void OnNodeSelectClicked() {
    // Passes on whether the button is now selected: selected marks small cards of the list,
    // unselected clears them.
    if (StrengthMaterial* const material = Material())
      material->SetLevel1And2CardsSelected(btnSelect->GetIsSelected());
  }

  // Strengthening.

  void OnStrengthBtnClicked() {
    const StrengthMaterial* const material = Material();
    if (!material || !target) return;
    // The refusals come before anything is copied or sent; a card at full level and experience is
    // turned away even with material marked.
    if (target->IsMaxLevelAndFullExp()) return YRUtils::ShowNotice("max_level");
    // The list leaves out marked cards that have gone, so this may be empty although something was
    // marked.
    const std::vector<std::int64_t> cards = material->GetSacrificeIDsTable();
    if (cards.empty()) return YRUtils::ShowNotice("strength_too_few");
    // A copy, since the card in the bag may have changed by the time the reply comes, and the
    // result compares old with new.
    before = std::make_shared<YRCardItemModel>(*target);
    Ask(YRBridge::SendStrengthMessage_1143, target->GetCardType(), target->GetCardUUID(), cards);
  }

  void OnStrengthened(const YRBridge::StrengthMessage_1143& strengthened) {
    using namespace YRDefine;
    YRUtils::LeaveFor(*this, UIView::strength_result, Param::strength_result_ret(strengthened),
                      Param::strength_result_target(before));
  }

  // Ways out.

  void OnGotoShop() {
    using namespace YRDefine;
    if (!target) return;
    // Treasures lead to robbing and other cards to the mall. Robbing must be enabled for the
    // player, or the screen stays. The page is handed over as an index, one less than
    // mallPage::bag.
    if (target->GetCardType() != cardType::treasure)
      YRUtils::LeaveFor(*this, UIView::mall, Param::mallLogic_openby_pageIndex(mallPage::bag - 1));
    else if (YRUtils::CheckFunctionEnabled(FunctionsOpenedByLevel::YR_Scramble))
      YRUtils::LeaveFor(*this, UIView::rob_treasure);
  }
};
REGISTER_LOGIC(YRStrengthLogic);
