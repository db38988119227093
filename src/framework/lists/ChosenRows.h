#pragma once

#include <functional>
#include <set>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Log.h"
#include "engine/nodes/CZAVBtn.h"
#include "engine/nodes/PartOf.h"
#include "framework/lists/RowList.h"
#include "framework/StateChanges.h"

/// What a list knows of its rows besides what they hold: which are ticked, opened, or already asked. It
/// belongs to the row and goes where that goes, whether or not the row has a cell just now; a row that a
/// filter hides keeps it.
///
///     ChosenRows<Person> asked{*this};
///     void FillCell(CZAVDataGrid& cell, const Person& person) override {
///       PartOf<CZAVBtn>(cell, "btn_right")->Enable(!asked.Has(person));
///     }
///     void OnAsk(const Person& person) { asked.Add(person); }  // and her cell follows
///
/// With the name of a check box, the player's taps choose, and `FillCell` says `ticked.Show(cell)`.
template <class Row>
class ChosenRows {
 public:
  template <class Base>
  explicit ChosenRows(TypedList<Row, Base>& list, std::string_view box = {})
      : list(list), keyOf([&list](const Row& row) { return list.KeyOf(row); }), box(box) {
    if (box.empty()) return;
    list.OnClick(box, [this](CZAVNode& tapped) {
      const CZAVDataGrid* const cell = CZAVDataGrid::Around(tapped);
      const auto* const button = dynamic_cast<const CZAVBtn*>(&tapped);
      if (!cell || !button) return;
      Put(cell->GetModel()->key, button->GetIsSelected());  // which has turned by itself
      this->list.DrawRows();
      The<StateChanges>().Tell();  // what lies around the list may count them
    });
  }

  bool Has(const Row& row) const { return keys.contains(keyOf(row)); }
  void Add(const Row& row) { Set(row, true); }
  void Set(const Row& row, bool isChosen) {
    Put(keyOf(row), isChosen);
    list.DrawRows();
  }
  /// All that the list has now, or none.
  void SetAll(bool areChosen) {
    keys.clear();
    if (areChosen) ForEachModel([this](const CZAVModel& model) { keys.insert(model.key); });
    list.DrawRows();
  }
  void Clear() { SetAll(false); }
  /// False for an empty list.
  bool HasAll() const {
    bool hasAll = list.GetRowsCount() > 0;
    ForEachModel([&](const CZAVModel& model) { hasAll &= keys.contains(model.key); });
    return hasAll;
  }
  /// Those that are in the list now, in its order.
  std::vector<Row> Get() const {
    std::vector<Row> rows;
    ForEachModel([&](const CZAVModel& model) {
      if (keys.contains(model.key)) rows.push_back(*std::any_cast<Row>(&model.table));
    });
    return rows;
  }

  /// Writes the tick into the row's box.
  void Show(CZAVDataGrid& cell) const {
    PartOf<CZAVBtn>(cell, box)->Select(keys.contains(cell.GetModel()->key));
  }

 private:
  ZAVDataListLogicExtend& list;
  const std::function<RowKey(const Row&)> keyOf;
  const std::string box;
  std::set<RowKey> keys;

  void Put(const RowKey& key, bool isChosen) {
    if (key == RowKey()) return WriteLog(list.GetLogicName() + " has no key for its rows, see `KeyOf`");
    if (isChosen)
      keys.insert(key);
    else
      keys.erase(key);
  }
  template <class Function>
  void ForEachModel(Function function) const {
    for (const auto& [number, page] : list.GetPageDataContainer().Pages())
      for (const ModelPtr& model : page) function(*model);
  }
};
