#pragma once

#include <string>
#include <string_view>

#include "engine/nodes/CZAVBtn.h"
#include "engine/nodes/PartOf.h"
#include "framework/lists/ZAVDataListLogicExtend.h"

/// The mark of the chosen row of a list: a node that only this row shows, or a background button that looks
/// selected. The row is known by a key of its own, since its cell may go and come again:
///
///     MarkedRow marked{*this, "spt_bg_selected"};
///     marked.Mark(member.role_name, cell);               // on a tap
///     marked.Show(cell, member.role_name);               // in `FillCell`
class MarkedRow {
 public:
  MarkedRow(ZAVDataListLogicExtend& list, std::string_view markName) : list(list), markName(markName) {}

  const std::string& GetKey() const { return key; }
  bool IsMarked(std::string_view row) const { return !key.empty() && key == row; }

  void Show(CZAVNode& cell, std::string_view row) const { Show(cell, IsMarked(row)); }
  void Mark(std::string_view row, CZAVNode& cell) {
    for (int i = 0; i < list.GetRowsCount(); ++i)
      if (CZAVDataGrid* const other = list.GetDataGridByIndex(i)) Show(*other, false);
    key = row;
    Show(cell, true);
  }
  void Forget() { key.clear(); }

 private:
  ZAVDataListLogicExtend& list;
  std::string_view markName;
  std::string key;

  void Show(CZAVNode& cell, bool isMarked) const {
    const auto mark = PartOf(cell, markName);
    if (auto* button = dynamic_cast<CZAVBtn*>(mark.get()))
      button->Select(isMarked);
    else
      mark->SetVisible(isMarked);
  }
};
