#include <tuple>

#include "data/cache/YRBagCacheModel.h"
#include "data/cache/YRTeamCacheModel.h"
#include "data/config/Cards.h"
#include "engine/nodes/CZAVCheckBox.h"
#include "module/bag/BagTabs.h"
#include "module/bag/CardWork.h"
#include "module/team/CardWindows.h"
#include "module/team/ReturnTarget.h"
#include "util/Awards.h"
#include "util/Cards.h"
#include "util/Requests.h"
#include "util/Screen.h"
#include "util/ui/BigCard.h"
#include "util/ui/MarkedRow.h"
#include "util/ui/SmallCard.h"

namespace {

/// What a card's button leads to.
enum class Work : std::uint8_t { None, Strengthen, Rebirth, Advance };

constexpr std::string_view TitleOf(Work work) {
  return work == Work::Strengthen ? "bag_btnname_strength"
         : work == Work::Rebirth  ? "bag_btnname_reborn"
                                  : "s_tip_9025";
}

Work WorkOn(const YRCardItemModel& card) {
  if (card.GetCardLevel() < card.GetCardConfig().maxlevel) return Work::Strengthen;
  return card.CanReborn() ? Work::Rebirth : card.CanJinjie() ? Work::Advance : Work::None;
}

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
  const std::optional<CardToChange> toChange = Copy(YRDefine::Param::lineup_cardmodel_tobe_change);
  const std::optional<ReturnTarget> openedFrom = Copy(YRDefine::Param::bagLogicOpenedFrom);
  MarkedRow marked{*this, "btn_rect_bg"};
  CardPtr picked;

  template <class T>
  static std::optional<T> Copy(const ParamKey<T>& param) {
    const T* value = YRUtils::GetParam(param);
    return value ? std::optional(*value) : std::nullopt;
  }
  BagTabs* Bag() { return dynamic_cast<BagTabs*>(GetRootLogic()); }
  const BagFilter* Filter() { return Bag() && Bag()->bagUIFilter ? &*Bag()->bagUIFilter : nullptr; }

  void RegisterCallback() override {
    OnRowClick("btn_rect_bg_shadow_", &YRBagListLogic::OnBtnRectBgShadowClicked);
    OnRowClick("node_card_small", &YRBagListLogic::OnNodeCardSmallClicked);
    if (!Filter()) OnRowClick("btn_right", &YRBagListLogic::OnBtnRightClicked);
    OnReply(YRBridge::SendEquipChangeMessage_1145, &YRBagListLogic::OnEquipped);
    OnReply(YRBridge::SendTeamRoleCardChangeMessage_1146, &YRBagListLogic::OnMemberChanged);
    OnMessage(1147, &YRBagListLogic::OnReceiveServerMsg_1147);
  }

  void OnDestroy() override {
    YRUtils::RemoveParam(YRDefine::Param::lineup_cardmodel_tobe_change);
    YRUtils::RemoveParam(YRDefine::Param::bagLogicOpenedFrom);
  }

  // Rows.

  std::vector<CardPtr> Rows() override {
    const BagFilter* filter = Filter();
    auto cards = YRCacheManager::GetBagDataModel().GetFilteredWholeDataListByType(
        type, filter ? filter->cards_filtered : std::vector<std::int64_t>());
    // Where the player picks somebody for the team, those who are in one don't come first.
    if (openedFrom)
      std::ranges::stable_sort(cards, {}, [](const CardPtr& card) {
        const CardRow& row = card->GetCardConfig();
        return std::tuple(-row.quality, -card->GetCardLevel(), row.cid, card->GetCardUUID());
      });
    BagTabs* bag = Bag();
    const int quality = bag ? bag->GetFilterType() : 0;
    if (quality != 0)
      std::erase_if(cards, [&](const CardPtr& card) { return card->GetCardConfig().quality != quality; });
    if (bag) {
      bag->cardGroupTypeTbl[type] = cards.empty();
      if (cards.empty()) bag->cardGroupType = type;
      bag->ShowGoto(cards.empty());
    }
    return cards;
  }

  void FillCell(CZAVDataGrid& cell, const CardPtr& card) override {
    const CardRow& row = card->GetCardConfig();
    const auto number = std::to_string(cell.GetIndex() % 6 + 1);  // the guide counts six to a page
    cell.SetNodeName("datagrid_" + number);
    PartOf(cell, "btn_rect_bg_shadow")->SetNodeName("btn_rect_bg_shadow_" + number);
    marked.Show(cell, std::to_string(card->GetCardUUID()));

    const auto head = PartOf(cell, "datagrid_card_small");
    YRUIUtils::SetInfoInSmallCardNode(*head, *card);
    YRUIUtils::SetFrameSptInNodeSmallCard(*head, row.quality);
    YRUIUtils::ShowNameNodeInSmallCardNode(*head, false);  // the row has room for a larger one
    SetText(cell, "lbl_card_name", row.cname);
    YRUIUtils::SetStarsNodeInHorStarsNode(*PartOf(cell, "node_level_star"), row.quality);

    const auto inTeam = PartOf<CZAVSprite>(cell, "spt_state");
    inTeam->SetVisible(!openedFrom && card->IsUsed());
    inTeam->SetSpriteNameUsingBatch(type == YRDefine::cardType::role ? "spt_new_44.png" : "spt_new_43.png");

    const Work work = WorkOn(*card);
    const auto button = PartOf<CZAVBtn>(cell, "btn_right");
    button->SetVisible(work != Work::None && !Filter());
    button->SetNormalTitle(XMLManager::GetString(TitleOf(work)));
    PartOf(cell, "btn_check")->SetVisible(CanTakeApart(*card) && !Filter());
    if (Filter()) PartOf(cell, Filter()->btns_added)->SetVisible(true);
  }

  void Mark(const CardPtr& card) {
    picked = card;
    for (int i = 0; i < GetRowsCount(); ++i)
      if (CZAVDataGrid* cell = GetDataGridByIndex(i); cell && RowOf(*cell->GetModel()) == card)
        marked.Mark(std::to_string(card->GetCardUUID()), *cell);
  }

  std::vector<std::int64_t> GetSelectedCardList() const override {
    std::vector<std::int64_t> uuids;
    for (int i = 0; i < GetRowsCount(); ++i) {
      CZAVDataGrid* const cell = GetDataGridByIndex(i);
      if (!cell || !PartOf<CZAVCheckBox>(*cell, "btn_check")->GetIsSelected()) continue;
      const CardPtr& card = RowOf(*cell->GetModel());
      if (CanTakeApart(*card)) uuids.push_back(card->GetCardUUID());
    }
    return uuids;
  }

  // Picking a card for the team.

  void OnBtnRectBgShadowClicked(const CardPtr& card) {
    Mark(card);
    if (!toChange) return;
    if (toChange->card_type == YRDefine::cardType::role)
      Ask(YRBridge::SendTeamRoleCardChangeMessage_1146, card->GetCardUUID(),
          toChange->card_model ? toChange->card_model->GetCardUUID() : 0);
    else if (openedFrom && openedFrom->cardmodel)
      Ask(YRBridge::SendEquipChangeMessage_1145, openedFrom->cardmodel->GetCardUUID(), card->GetCardUUID(),
          1);
  }

  void OnMemberChanged(const YRBridge::TeamRoleCardChangeMessage_1146& change) {
    YRCacheManager::GetTeamCacheModel().UpdateByRoleCardInAndOut(picked->GetCardUUID(),
                                                                 change.rolecard_out_id);
    NevigateToPreLogic(picked);
  }
  void OnEquipped(const YRBridge::EquipChangeMessage_1145& change) {
    NevigateToPreLogic(YRCacheManager::GetBagDataModel().GetCardItemByCardUId(change.cur_equip_card_uid));
  }

  void NevigateToPreLogic(const CardPtr& card) {
    if (!openedFrom || !Bag()) return;
    Bag()->SetCloseCallbackFn([target = *openedFrom, card] { GoBackTo(target, card); });
    ZAVLogicUtil::CloseLogic(GetRootLogic());
  }

  // What can be done to a card.

  void OnNodeCardSmallClicked(const CardPtr& card) { YRUtils::ShowCardInfo(false, card, GetRootLogic()); }

  void OnBtnRightClicked(const CardPtr& card) {
    using namespace YRDefine;
    Mark(card);
    auto* strip = FindLogic<ZAVListLogicExtend>("YRBagMenuLogic");
    const BagPosition place{type, strip ? strip->GetMoveView().GetOffset() : 0};
    ZAVLogicExtend* const bag = GetRootLogic();
    const auto open = [](const YRDefine::View& view) {
      return ZAVLogicUtil::OpenLogic(view, YRUtils::GetMainLogic());
    };
    switch (WorkOn(*card)) {
      case Work::Strengthen:
        YRUtils::LeaveFor(*this, UIView::strength, Param::strength_model(card));
        break;
      case Work::Rebirth: {
        YRUtils::AddParam(YRDefine::Param::reborn_model, card);
        ZAVLogicUtil::CloseLogicNow(bag);
        const bool isRole = type == cardType::role;
        auto* screen = open(isRole ? UIView::reborn : UIView::UIReborn2);
        if (auto* rebirth = dynamic_cast<RebornScreen*>(screen); rebirth && !isRole)
          rebirth->openedfrom = "YRBagRootLogic";
        break;
      }
      case Work::Advance:
        YRUtils::LeaveFor(*this, UIView::UIJinJie, Param::jinjie_card_info(card));
        break;
      case Work::None:
        return;
    }
    YRUtils::AddParam(YRDefine::Param::bag_position_data, place);
  }

  void OnReceiveServerMsg_1147(const YRBridge::ExchangeFragmentMessage_1147& apart) {
    if (!IsShown()) return;
    YRUtils::PlayAcquireAwardHandler(GetRootLogic(), apart.rewards_get);
    YRCacheManager::GetBagDataModel().RemoveCardByUUIDTable(apart.cards_decomposed);
    marked.Forget();
    RefreshWithClearInnerData(0);
  }
};

REGISTER_LOGIC_AS(YRBagListLogic, YRBagRoleListLogic, YRDefine::cardType::role);
REGISTER_LOGIC_AS(YRBagListLogic, YRBagJewListLogic, YRDefine::cardType::jew);
REGISTER_LOGIC_AS(YRBagListLogic, YRBagDressListLogic, YRDefine::cardType::dress);
REGISTER_LOGIC_AS(YRBagListLogic, YRBagPetListLogic, YRDefine::cardType::pet);
REGISTER_LOGIC_AS(YRBagListLogic, YRBagTreasureListLogic, YRDefine::cardType::treasure);
