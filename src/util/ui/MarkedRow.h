#pragma once

#include <string>
#include <string_view>
#include <utility>
#include <variant>

#include "engine/nodes/CZAVBtn.h"
#include "engine/nodes/PartOf.h"
#include "framework/lists/ZAVDataListLogicExtend.h"

/// Whether the list has a row of that key.
inline bool HasRow(const ZAVDataListLogicExtend& list, const RowKey& key) {
  for (const auto& [number, rows] : list.GetPageDataContainer().Pages())
    for (const ModelPtr& row : rows)
      if (row->key == key) return true;
  return false;
}

/// The mark of the chosen row of a list: a node that only this row shows, or a background button that looks
/// selected. It stays with the row wherever that goes:
///
///     MarkedRow marked{*this, "spt_bg_selected"};
///     marked.Mark(cell);               // on a tap
///     marked.Show(cell);               // in `FillCell`
class MarkedRow {
 public:
  MarkedRow(ZAVDataListLogicExtend& list, std::string_view markName) : list(list), markName(markName) {}

  bool IsMarked(const CZAVDataGrid& cell) const { return key != RowKey() && key == cell.GetModel()->key; }
  void Show(CZAVDataGrid& cell) const { Show(cell, IsMarked(cell)); }
  void Mark(CZAVDataGrid& cell) {
    HideAll();
    key = cell.GetModel()->key;
    Show(cell, true);
  }
  /// Takes the mark away.
  void Forget() {
    key = {};
    HideAll();
  }

  /// Where the list's keys are names, that of the marked row. "" for none, also when that row has gone.
  std::string GetName() const {
    const auto* const name = std::get_if<std::string>(&key);
    return name && HasRow(list, key) ? *name : "";
  }

 private:
  ZAVDataListLogicExtend& list;
  std::string_view markName;
  RowKey key;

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
