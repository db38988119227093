#pragma once

#include <string>
#include <string_view>
#include <utility>
#include <variant>

#include "engine/nodes/CZAVBtn.h"
#include "engine/nodes/PartOf.h"
#include "framework/lists/ZAVDataListLogicExtend.h"

/// The mark of the chosen row of a list: a node that only this row shows, or a background button that looks
/// selected. It stays with the row wherever that goes:
///
///     MarkedRow marked{*this, "spt_bg_selected"};
///     marked.Mark(cell);               // on a tap
///     marked.Show(cell);               // in `FillCell`
///
/// Where others ask for the chosen one, the row may be known by a name of its own instead.
class MarkedRow {
 public:
  MarkedRow(ZAVDataListLogicExtend& list, std::string_view markName) : list(list), markName(markName) {}

  bool IsMarked(const CZAVDataGrid& cell) const { return key != RowKey() && key == cell.GetModel()->key; }
  void Show(CZAVDataGrid& cell) const { Show(cell, IsMarked(cell)); }
  void Mark(CZAVDataGrid& cell) { Choose(cell.GetModel()->key, cell); }
  /// Takes the mark away.
  void Forget() {
    key = {};
    HideAll();
  }

  const std::string& GetKey() const {
    static const std::string none;
    const auto* const name = std::get_if<std::string>(&key);
    return name ? *name : none;
  }
  bool IsMarked(std::string_view row) const { return !row.empty() && GetKey() == row; }
  void Show(CZAVNode& cell, std::string_view row) const { Show(cell, IsMarked(row)); }
  void Mark(std::string_view row, CZAVNode& cell) { Choose(std::string(row), cell); }

 private:
  ZAVDataListLogicExtend& list;
  std::string_view markName;
  RowKey key;

  void Choose(RowKey row, CZAVNode& cell) {
    HideAll();
    key = std::move(row);
    Show(cell, true);
  }
  void HideAll() const {
    for (int i = 0; i < list.GetRowsCount(); ++i)
      if (CZAVDataGrid* const cell = list.GetDataGridByIndex(i)) Show(*cell, false);
  }
  void Show(CZAVNode& cell, bool isMarked) const {
    const auto mark = PartOf(cell, markName);
    if (auto* button = dynamic_cast<CZAVBtn*>(mark.get()))
      button->Select(isMarked);
    else
      mark->SetVisible(isMarked);
  }
};
