/*
 * Lets the player pick one entry from a mixed list of cards and items. The list logic takes its
 * entries from the opener and fills each cell as a card or as an item. Its use button hands the
 * entry to the window logic, which stores it and closes. The stored entry reaches the callback
 * only in OnDestroy, so the callback must be set before the window goes.
 */
#include <optional>
#include <utility>

#include "data/config/Cards.h"
#include "data/config/Items.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/PartOf.h"
#include "framework/lists/RowList.h"
#include "framework/LogicManager.h"
#include "module/windows/CardChooser.h"
#include "util/things/Cards.h"
#include "util/ui/cards/BigCard.h"
#include "util/ui/cards/SmallCard.h"
#include "util/ui/MarkedRow.h"
#include "util/ui/Things.h"

/// The player picks one of several cards, or an item that can stand in for one. The asker hears of it when
/// the window has closed.
class YRCommonSelectCardPopwinLogic final : public ZAVUILogicExtend, public CardChooser {
  std::function<void(const CardOrItem&)> answer;
  // Stays empty when the window closes without a pick, and then the answer is not called.
  std::optional<CardOrItem> pickedEntry;

  void SetCloseCallback(std::function<void(const CardOrItem&)> picked) override {
    answer = std::move(picked);
  }

  void OnDestroy() override {
    ZAVAppUtil::DispatchEventNow();
    if (answer && pickedEntry) answer(*pickedEntry);
  }

 public:
  void CloseWinBySelectedCardInfo(const CardOrItem& entry) {
    // Stored before the close, because OnDestroy reads it. It is a copy, so it does not depend on
    // the list's own entries, which belong to another logic.
    pickedEntry = entry;
    ZAVLogicUtil::CloseLogic(this);
  }
};
REGISTER_LOGIC(YRCommonSelectCardPopwinLogic);

/// The cards and items to choose from, in the order of the screen that asks. A tap on a row only marks it.
class YRCommonSelectCardPopwinVerLogic final : public RowList<CardOrItem> {
  const std::vector<CardOrItem> entries = YRUtils::Given(*this, YRDefine::Param::common_select_card_data);
  MarkedRow marked{*this, "spt_bg_selected"};

  void RegisterCallback() override {
    OnRowClick("btn_use", &YRCommonSelectCardPopwinVerLogic::Pick);
    OnRowClick("datagrid_card_small", &YRCommonSelectCardPopwinVerLogic::ShowDetails);
    OnRowClick("datagrid_common_selectcard", &YRCommonSelectCardPopwinVerLogic::Mark);
  }

  std::vector<CardOrItem> Rows() override { return entries; }

  void FillCell(CZAVDataGrid& cell, const CardOrItem& entry) override {
    marked.Show(cell);
    // Null when the entry holds an item. The same pointer then serves as the condition for both
    // halves of the cell.
    const auto* card = std::get_if<CardPtr>(&entry);
    // Both halves are set on each fill, one on and one off, so a cell that showed an item before
    // comes out right for a card.
    PartOf(cell, "node_card")->SetVisibleAndRespondTouchRecur(card);
    PartOf(cell, "node_prop")->SetVisibleAndRespondTouchRecur(!card);
    if (card)
      FillCard(cell, **card);
    else
      FillItem(cell, *std::get<ItemPtr>(entry));
  }

  static void FillCard(CZAVDataGrid& cell, const YRCardItemModel& card) {
    const NodePtr smallCard = PartOf(cell, "datagrid_card_small");
    const CardRow& row = card.GetCardConfig();
    YRUIUtils::ShowCard(*smallCard, row);
    YRUIUtils::SetSmallCardNodeName(*smallCard, row.cname);
    YRUIUtils::ShowLevelInSmallCardNode(*smallCard, true);
    YRUIUtils::SetLevelInSmallCardNode(*smallCard, card.GetCardLevel());
    YRUIUtils::SetStarsNodeInHorStarsNode(*PartOf(cell, "node_level_star"), row.quality);
    // A card of a team can't be given away.
    PartOf(cell, "spt_state")->SetVisible(card.IsUsed());
    // The button is there exactly when the state mark is not. A used card can still be marked and
    // looked at, but Pick itself does not check for it, so this line is what keeps such a card
    // from being chosen.
    PartOf(cell, "btn_use")->SetVisibleAndRespondTouchRecur(!card.IsUsed());
  }

  static void FillItem(CZAVDataGrid& cell, const YRItemDefineModel& item) {
    const ItemRow& row = item.GetItemConfig();
    YRUIUtils::ShowThing(
        cell, YRUIUtils::ShownItem(row, item.GetItemCount()),
        {.picture = "sprite_head", .frame = "spt_frame", .name = "lbl_title", .count = "lbl_prop_num"});
    SetText(cell, "lbl_desc", row.desc);
  }

  void Pick(const CardOrItem& entry) {
    // The cast is unchecked: this list may only stand in a window whose root logic is
    // YRCommonSelectCardPopwinLogic.
    static_cast<YRCommonSelectCardPopwinLogic&>(*GetRootLogic()).CloseWinBySelectedCardInfo(entry);
  }

  void ShowDetails(const CardOrItem& entry) {
    // For an item the pointer is null and the tap shows nothing.
    if (const auto* card = std::get_if<CardPtr>(&entry)) YRUtils::ShowCardInfo(false, *card, GetRootLogic());
  }

  void Mark(const CardOrItem& /*entry*/, CZAVDataGrid& cell) { marked.Mark(cell); }
};
REGISTER_LOGIC(YRCommonSelectCardPopwinVerLogic);
