#pragma once

#include <limits>

#include "data/cache/YRItemBagCacheModel.h"
#include "data/config/Items.h"
#include "util/Screen.h"
#include "util/ui/MarkedRow.h"
#include "util/ui/Things.h"

/// Items that the player holds, one a row, with what can be done to them. A row whose last item has gone
/// stays until the bag opens again.
class HeldItemList : public RowList<ItemPtr> {
 protected:
  static constexpr std::size_t allItems = std::numeric_limits<std::int16_t>::max();

  explicit HeldItemList(std::string_view nameLabel) : nameLabel(nameLabel) {
    OnClick("node_bg", &HeldItemList::OnNodeBgClicked);
  }

  /// The buttons of a row, for so many of the item.
  virtual void ShowButtons(CZAVDataGrid& cell, const YRItemDefineModel& item, int held) = 0;

  void FillCell(CZAVDataGrid& cell, const ItemPtr& item) override {
    const ItemRow& row = item->GetItemConfig();
    YRUIUtils::ShowThing(
        cell, YRUIUtils::ShownItem(row),
        {.picture = "sprite_head", .frame = "spt_frame", .name = nameLabel, .count = "lbl_prop_num"});
    SetText(cell, "lbl_desc", row.desc);
    marked.Show(cell, std::to_string(item->GetItemID()));
    ShowHeld(cell, *item);
  }

  /// After some of the item have been used or sold.
  void UpdateSingleDataGrid(const ItemPtr& item) {
    for (int i = 0; i < GetRowsCount(); ++i)
      if (CZAVDataGrid* const cell = GetDataGridByIndex(i); cell && RowOf(*cell->GetModel()) == item)
        ShowHeld(*cell, *item);
  }

  ItemPtr pressed;  // last

 private:
  const std::string_view nameLabel;
  MarkedRow marked{*this, "spt9_bg_select"};

  void ShowHeld(CZAVDataGrid& cell, const YRItemDefineModel& item) {
    const int held = YRCacheManager::GetItemBagDataModel().GetItemCount(item.GetItemID());
    SetText(cell, "lbl_prop_num", held);
    ShowButtons(cell, item, held);
  }

  void OnNodeBgClicked(CZAVNode& ground) {
    CZAVDataGrid* const cell = CZAVDataGrid::Around(ground);
    if (!cell) return;
    pressed = RowOf(*cell->GetModel());
    marked.Mark(std::to_string(pressed->GetItemID()), *cell);
  }
};
