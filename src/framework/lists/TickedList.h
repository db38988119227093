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
  bool DeleteTicked() override {
    if (const auto ids = TickedIds(); !ids.empty()) AskToDelete(ids);
    return true;
  }
  /// After a deletion, also a refused one.
  void ShowWhatIsLeft() {
    ticked.Clear();
    this->ReloadFromStart();
  }

  /// The server has a new row: asks for the pages again. What stands there stays until they come.
  void Renew() {
    const auto& pages = this->GetPageDataContainer().Pages();
    if (pages.empty()) return this->ReloadFromStart();
    lastToRenew = pages.rbegin()->first;
    RenewPage(0);
  }
  void TakePage(int page, bool hasData, bool wasAsked) override {
    PagedList<Row, ZAVDataListLogicExExtend>::TakePage(page, hasData, wasAsked);
    if (!wasAsked) return;  // an answer that names another page than the one being renewed
    if (page < lastToRenew)
      RenewPage(page + 1);
    else
      lastToRenew = 0;
  }

  void TakeRefusal() override {
    lastToRenew = 0;
    PagedList<Row, ZAVDataListLogicExExtend>::TakeRefusal();
  }

  bool IsTicked(const Row& row) const { return ticked.Has(row); }
  /// From the first row to the last.
  std::vector<std::int64_t> TickedIds() {
    std::vector<std::int64_t> ids;
    for (const Row& row : ticked.Get()) ids.push_back(IdOf(row));
    return ids;
  }
  void TickAll(bool tick) override { ticked.SetAll(tick); }

  /// The function takes the row and its cell, or nothing while that is not built.
  template <class Function>
  void ForEachRow(Function function) {
    for (const auto& [number, page] : this->GetPageDataContainer().Pages())
      for (const ModelPtr& model : page)
        function(this->RowOf(*model), this->GetDataGridByIndex(model->index));
  }

 private:
  ChosenRows<Row> ticked{*this, "btn_check"};
  int lastToRenew = 0;

  void RenewPage(int page) {
    this->Await(page);
    this->AskPage(page);
  }
};
