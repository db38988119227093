#pragma once

#include <algorithm>
#include <limits>
#include <set>

#include "data/cache/YRItemBagCacheModel.h"
#include "data/config/Items.h"
#include "util/Screen.h"
#include "util/ui/MarkedRow.h"
#include "util/ui/Things.h"

/// Items that the player holds, one a row, with what can be done to them. It follows the model: new items get
/// rows. One whose last item has gone stays for now, so that the next one does not slide under her finger.
class HeldItemList : public RowList<ItemPtr> {
 protected:
  static constexpr std::size_t allItems = std::numeric_limits<std::int16_t>::max();

  explicit HeldItemList(std::string_view nameLabel) : nameLabel(nameLabel) {
    OnClick("node_bg", &HeldItemList::OnNodeBgClicked);
  }

  /// The buttons of a row, by how many of the item are held.
  virtual void ShowButtons(CZAVDataGrid& cell, const YRItemDefineModel& item, int held) = 0;

  RowKey KeyOf(const ItemPtr& item) const override { return item->GetItemID(); }
  void FillCell(CZAVDataGrid& cell, const ItemPtr& item) override {
    const ItemRow& row = item->GetItemConfig();
    YRUIUtils::ShowThing(
        cell, YRUIUtils::ShownItem(row),
        {.picture = "sprite_head", .frame = "spt_frame", .name = nameLabel, .count = "lbl_prop_num"});
    SetText(cell, "lbl_desc", row.desc);
    marked.Show(cell);
    ShowHeld(cell, *item);
  }

  ItemPtr pressed;  // last

 private:
  const std::string_view nameLabel;
  MarkedRow marked{*this, "spt9_bg_select"};

  void RenewRows() override {
    std::set<int> shown;
    for (const ModelPtr& row : GetPageDataContainer().GetPageDataAtPageIndex(0))
      shown.insert(RowOf(*row)->GetItemID());
    const auto hasRow = [&](const ItemPtr& item) { return shown.contains(item->GetItemID()); };
    if (!std::ranges::all_of(Rows(), hasRow)) RowList::RenewRows();
  }

  void ShowHeld(CZAVDataGrid& cell, const YRItemDefineModel& item) {
    const int held = YRCacheManager::GetItemBagDataModel().GetItemCount(item.GetItemID());
    SetText(cell, "lbl_prop_num", held);
    ShowButtons(cell, item, held);
  }

  void OnNodeBgClicked(CZAVNode& ground) {
    CZAVDataGrid* const cell = CZAVDataGrid::Around(ground);
    if (!cell) return;
    pressed = RowOf(*cell->GetModel());
    marked.Mark(*cell);
  }
};
