#pragma once

#include <cstdint>
#include <memory>
#include <vector>

#include "framework/lists/ChosenRows.h"
#include "framework/lists/RowList.h"
#include "framework/lists/TickedTabs.h"
#include "framework/lists/ZAVDataListLogicExExtend.h"

/// A list by the page whose rows the player ticks, to do something with several at once. Each cell has a box
/// "btn_check"; a tick stays when the cell goes and comes again. The buttons are those of `TickedTabs`.
template <class Row>
class TickedList : public PagedList<Row, ZAVDataListLogicExExtend>, public TickedRows {
 public:
  std::shared_ptr<CZAVDataGrid> CreateDataGrid(const ModelPtr& model) override {
    auto cell = PagedList<Row, ZAVDataListLogicExExtend>::CreateDataGrid(model);
    if (cell) ticked.Show(*cell);
    return cell;
  }

 protected:
  /// By which the server knows the row.
  virtual std::int64_t IdOf(const Row& row) const = 0;
  RowKey KeyOf(const Row& row) const final { return IdOf(row); }
  virtual void AskToDelete(const std::vector<std::int64_t>& ids) = 0;
  void DeleteTicked() override {
    std::vector<std::int64_t> ids;
    for (const Row& row : GetTicked()) ids.push_back(IdOf(row));
    if (!ids.empty()) AskToDelete(ids);
  }
  /// From the first row to the last.
  std::vector<Row> GetTicked() const { return ticked.Get(); }
  /// They are gone, and the server tells what is left.
  void OnDeleted() {
    this->GetPageDataContainer().RemoveRows(
        [this](const ModelPtr& row) { return ticked.Has(this->RowOf(*row)); });
    this->ShowRows();
    OnNotDeleted();
  }
  void OnNotDeleted() {
    ticked.Clear();
    this->Reload();
  }

  bool AreAllTicked() const override { return ticked.HasAll(); }
  void TickAll(bool tick) override { ticked.SetAll(tick); }

 private:
  ChosenRows<Row> ticked{*this, "btn_check"};
};
