/*
 * Shows the player's cards of one type, either to work on them or to pick one for the team. The
 * errand given at opening decides which: with one, a tap sends a change request and the reply
 * leads back; without one, rows offer strengthening, rebirth or advancement, and ticks for taking
 * apart. The lists lean on the bag's root for the quality filter and for keeping the position, and
 * the root calls back through BagCardList to take cards apart or ask whether the list is empty.
 */
#include <tuple>

#include "data/cache/YRBagCacheModel.h"
#include "data/cache/YRTeamCacheModel.h"
#include "data/config/Cards.h"
#include "framework/lists/ChosenRows.h"
#include "module/bag/BagErrand.h"
#include "module/bag/BagRoot.h"
#include "module/bag/CardWork.h"
#include "module/bag/Doors.h"
#include "module/team/CardWindows.h"
#include "module/team/Doors.h"
#include "util/Screen.h"
#include "util/screens/Trail.h"
#include "util/server/Requests.h"
#include "util/things/Awards.h"
#include "util/things/Cards.h"
#include "util/ui/cards/BigCard.h"
#include "util/ui/cards/SmallCard.h"
#include "util/ui/MarkedRow.h"

namespace {

/// What a card's button leads to.
enum class Work : std::uint8_t { None, Strengthen, Rebirth, Advance };

// Work::None also gets the last title, but FillCell hides the button in that case.
constexpr std::string_view TitleOf(Work work) {
  return work == Work::Strengthen ? "bag_btnname_strength"
         : work == Work::Rebirth  ? "bag_btnname_reborn"
                                  : "s_tip_9025";
}

// The order matters: a card at level 39 of 40 is strengthened whatever else it could do. At 40
// rebirth comes before advancement, and a card fit for neither gets no button. Drawing and
// clicking both ask here, so they follow the same rule.
Work WorkOn(const YRCardItemModel& card) {
  if (card.GetCardLevel() < card.GetCardConfig().maxlevel) return Work::Strengthen;
  return card.CanReborn() ? Work::Rebirth : card.CanJinjie() ? Work::Advance : Work::None;
}

// Decides both whether a row has a tick box and whether a ticked card is really sent.
bool CanTakeApart(const YRCardItemModel& card) {
  const int quality = card.GetCardConfig().quality;
  return card.GetCardType() != YRDefine::cardType::treasure && (quality == 3 || quality == 4) &&
         !card.IsUsed();
}

}  // namespace

/// The bag's cards of one type. Opened from the team, a tap picks the card that comes in for another.
class YRBagListLogic : public RowList<CardPtr>, public BagCardList {
 protected:
  explicit YRBagListLogic(int type) : type(type) {}

 private:
  const int type;
  const BagErrand errand = YRUtils::Given(*this, Param::bag_open_filter);
  MarkedRow marked{*this, "btn_rect_bg"};
  ChosenRows<CardPtr> ticked{*this, "btn_check"};
  // The card last tapped, kept for the reply, from which only the card going out is read.
  CardPtr picked;

  // The cast throws if the root is not a BagRoot, so these lists can live only under such a
  // screen.
  BagRoot& Bag() { return dynamic_cast<BagRoot&>(*GetRootLogic()); }

  void RegisterCallback() override {
    OnRowClick("btn_rect_bg_shadow_", &YRBagListLogic::OnBtnRectBgShadowClicked);
    OnRowClick("node_card_small", &YRBagListLogic::OnNodeCardSmallClicked);
    OnRowClick("btn_right", &YRBagListLogic::OnBtnRightClicked);
    OnReply(YRBridge::SendEquipChangeMessage_1145, &YRBagListLogic::OnEquipped);
    OnReply(YRBridge::SendTeamRoleCardChangeMessage_1146, &YRBagListLogic::OnMemberChanged);
    OnReply(YRBridge::SendExchangeFragmentMessage_1147, &YRBagListLogic::OnTakenApart);
  }

  // Rows.

  std::vector<CardPtr> Rows() override {
    auto cards =
        errand ? CardsToPick() : YRCacheManager::GetBagDataModel().GetFilteredWholeDataListByType(type, {});
    // A filter of 0 counts as false and leaves every card in.
    if (const int quality = Bag().GetFilterType())
      std::erase_if(cards, [&](const CardPtr& card) { return card->GetCardConfig().quality != quality; });
    return cards;
  }

  /// Without those that the team has; members of the other two don't come first.
  std::vector<CardPtr> CardsToPick() const {
    auto cards = YRCacheManager::GetBagDataModel().GetFilteredWholeDataListByType(
        type, YRCacheManager::GetTeamCacheModel().GetCurTeamCardUidListByType(type));
    // Negated quality and level put the highest first: quality 5 at level 10 gives (-5, -10),
    // ahead of (-5, -8) and (-4, -60). The card's uuid settles what is still equal, so the order
    // stays the same between loads.
    std::ranges::stable_sort(cards, {}, [](const CardPtr& card) {
      const CardRow& row = card->GetCardConfig();
      return std::tuple(-row.quality, -card->GetCardLevel(), row.cid, card->GetCardUUID());
    });
    return cards;
  }

  void FillCell(CZAVDataGrid& cell, const CardPtr& card) override {
    const CardRow& row = card->GetCardConfig();
    // Index 0 gives 1, index 5 gives 6, and index 6 starts again at 1.
    const auto number = std::to_string(cell.GetIndex() % 6 + 1);  // the guide counts six to a page
    cell.SetNodeName("datagrid_" + number);
    // The click is registered for the name with the trailing underscore, so the button needs its
    // number to be heard.
    PartOf(cell, "btn_rect_bg_shadow")->SetNodeName("btn_rect_bg_shadow_" + number);
    marked.Show(cell);

    const auto head = PartOf(cell, "datagrid_card_small");
    YRUIUtils::SetInfoInSmallCardNode(*head, *card);
    YRUIUtils::SetFrameSptInNodeSmallCard(*head, row.quality);
    YRUIUtils::ShowNameNodeInSmallCardNode(*head, false);  // the row has room for a larger one
    SetText(cell, "lbl_card_name", row.cname);
    YRUIUtils::SetStarsNodeInHorStarsNode(*PartOf(cell, "node_level_star"), row.quality);

    const auto inTeam = PartOf<CZAVSprite>(cell, "spt_state");
    inTeam->SetVisible(!errand && card->IsUsed());
    inTeam->SetSpriteNameUsingBatch(type == YRDefine::cardType::role ? "spt_new_44.png" : "spt_new_43.png");

    const Work work = WorkOn(*card);
    const auto button = PartOf<CZAVBtn>(cell, "btn_right");
    button->SetVisible(work != Work::None && !errand);
    button->SetNormalTitle(XMLManager::GetString(TitleOf(work)));
    PartOf(cell, "btn_check")->SetVisible(CanTakeApart(*card) && !errand);
    ticked.Show(cell);
    // Comes after the lines that hide buttons, so that the errand's button shows even if it is one
    // of those.
    if (errand) PartOf(cell, errand.button)->SetVisible(true);
  }

  // Picking a card for the team.

  void OnBtnRectBgShadowClicked(const CardPtr& card, CZAVDataGrid& cell) {
    marked.Mark(cell);
    picked = card;
    if (!errand) return;
    // For a member, 0 as the second id means that nobody leaves. For other types there must be a
    // wearer; without one the tap only marks the row.
    if (type == YRDefine::cardType::role)
      Ask(YRBridge::SendTeamRoleCardChangeMessage_1146, card->GetCardUUID(),
          errand.leaves ? errand.leaves->GetCardUUID() : 0);
    else if (errand.wearer)
      Ask(YRBridge::SendEquipChangeMessage_1145, errand.wearer->GetCardUUID(), card->GetCardUUID(), 1);
  }

  void OnMemberChanged(const YRBridge::TeamRoleCardChangeMessage_1146& change) {
    // The team's cache is brought up to date before going back, so the screen returned to can read
    // the new team.
    YRCacheManager::GetTeamCacheModel().UpdateByRoleCardInAndOut(picked->GetCardUUID(),
                                                                 change.rolecard_out_id);
    YRUtils::GoBack(*this, Param::Target_Card_Cache_Model(picked));  // a card's page now shows this one
  }
  void OnEquipped() { YRUtils::GoBack(*this); }

  // What can be done to a card.

  void OnNodeCardSmallClicked(const CardPtr& card) { YRUtils::ShowCardInfo(false, card, GetRootLogic()); }

  void OnBtnRightClicked(const CardPtr& card) {
    // Must come before the switch, whose branches leave this screen; the root stores its tab and
    // the strip's offset for the return.
    Bag().KeepPosition();
    switch (WorkOn(*card)) {
      case Work::Strengthen:
        return void(YRUtils::LeaveFor(*this, UIView::strength, Param::strength_model(card)));
      case Work::Advance:
        return void(YRUtils::LeaveFor(*this, UIView::UIJinJie, Param::jinjie_card_info(card)));
      case Work::Rebirth:
        if (type != YRDefine::cardType::role)
          return void(YRUtils::LeaveFor(*this, UIView::UIReborn2, Param::reborn_model(card)));
        return YRUtils::ReplaceBy(*this, UIView::reborn,
                                  Param::reborn_model(card));  // which ends in the palace
      case Work::None:
        return;
    }
  }

  // Taking cards apart.

  bool IsEmpty() override { return Rows().empty(); }

  // Ticks are checked again, because a card may have joined the team since it was ticked.
  std::vector<std::int64_t> ToTakeApart() const {
    std::vector<std::int64_t> cards;
    for (const CardPtr& card : ticked.Get())
      if (CanTakeApart(*card)) cards.push_back(card->GetCardUUID());
    return cards;
  }
  /// She reads how many, for some of those that she has ticked may be far up the list.
  void TakeApart() override {
    if (ToTakeApart().empty())
      return YRUtils::OpenCommonTipsLogic(GetRootLogic(), nullptr,
                                          XMLManager::GetString("no_decompse_card_selected"), "");
    // Text, condition and request each work the list out afresh. If three cards are ticked and one
    // is then put to use, the text says two and two are sent.
    YRUtils::OpenWormTipsLogic(
        *this, {.text = [this] { return TextWith("ask_to_decompose_card_tip", ToTakeApart().size()); },
                .cancelTitle = XMLManager::GetString("confirm_create_rethink"),
                .stands = [this] { return !ToTakeApart().empty(); },
                .answer = [this] { Ask(YRBridge::SendExchangeFragmentMessage_1147, ToTakeApart()); }});
  }

  void OnTakenApart(const YRBridge::ExchangeFragmentMessage_1147& apart) {
    YRUtils::PlayAcquireAwardHandler(GetRootLogic(), apart.rewards_get);
    // Removes what the server says is gone, not what was ticked. The mark and the ticks are
    // dropped afterwards, since they may refer to removed cards.
    YRCacheManager::GetBagDataModel().RemoveCardByUUIDTable(apart.cards_decomposed);
    marked.Forget();
    ticked.Clear();
  }
};

// The root finds these lists by name through its table of tabs, so a new name must be changed
// there too.
REGISTER_LOGIC_AS(YRBagListLogic, YRBagRoleListLogic, YRDefine::cardType::role);
REGISTER_LOGIC_AS(YRBagListLogic, YRBagJewListLogic, YRDefine::cardType::jew);
REGISTER_LOGIC_AS(YRBagListLogic, YRBagDressListLogic, YRDefine::cardType::dress);
REGISTER_LOGIC_AS(YRBagListLogic, YRBagPetListLogic, YRDefine::cardType::pet);
REGISTER_LOGIC_AS(YRBagListLogic, YRBagTreasureListLogic, YRDefine::cardType::treasure);
