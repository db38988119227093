#pragma once

#include <functional>
#include <memory>
#include <string_view>
#include <utility>
#include <vector>

#include "framework/lists/ZAVDataListLogicExtend.h"

/// What typed lists share: a row's record in its cell, and taps that say which row they mean.
template <class Row>
class TypedList : public ZAVDataListLogicExtend {
 public:
  std::shared_ptr<CZAVDataGrid> CreateDataGrid(const ModelPtr& model) override {
    const Row& row = RowOf(*model);
    auto cell = CreateDataGridByDataGridConfig(model, StyleOf(row));
    if (!cell) return nullptr;
    FillCell(*cell, row);
    Flow::Settle();  // what it now holds decides how high it is
    cell->FitContent();
    return cell;
  }

 protected:
  /// Writes one row into its cell.
  virtual void FillCell(CZAVDataGrid& cell, const Row& row) = 0;
  /// Only lists with several kinds of rows replace it.
  virtual std::string_view StyleOf(const Row&) const { return GetRowStyle(); }

  static const Row& RowOf(const CZAVModel& model) { return *std::any_cast<Row>(&model.table); }

  /// A tap on a node of a cell, with the row that it belongs to: `OnRowClick("btn_buy", &Self::OnBuy)`.
  template <class Self>
  void OnRowClick(std::string_view nodeName, void (Self::*method)(const Row&)) {
    OnClick(nodeName, [self = static_cast<Self*>(this), method](CZAVNode& node) {
      if (const CZAVDataGrid* cell = CZAVDataGrid::Around(node)) (self->*method)(RowOf(*cell->GetModel()));
    });
  }

  bool AddRows(int page, std::vector<Row> rows) {
    for (Row& row : rows)
      GetPageDataContainer().AddModelAtPageIndex(page,
                                                 std::make_shared<CZAVModel>(CZAVModel{std::move(row)}));
    return !rows.empty();
  }
};

/// A list whose rows are all at hand: it gives them and fills one cell. The rest is the base's.
template <class Row>
class RowList : public TypedList<Row> {
 public:
  void LoadOnePageData(int page) final {
    // All rows stand on the first page; there is never a second.
    const bool loaded = this->GetPageDataContainer().GetPageDataModelsCountAtPageIndex(page) > 0;
    this->OnNotifyOnePageDataLoaded(page, page == 0 && (loaded || this->AddRows(0, Rows())));
  }
  /// Shows the rows as they are now, without leaving the player's place.
  void Reload() { this->RefreshWithClearInnerData(); }

 protected:
  virtual std::vector<Row> Rows() = 0;
};

/// A list that asks the server for one page after the other.
template <class Row>
class PagedList : public TypedList<Row> {
 public:
  void LoadOnePageData(int page) final {
    if (this->GetPageDataContainer().GetPageDataModelsCountAtPageIndex(page) > 0)
      this->OnNotifyOnePageDataLoaded(page, true);
    else
      AskPage(page);
  }

 protected:
  /// Sends the request for a page, from 0; its reply ends in `ShowPage`, refused or not.
  virtual void AskPage(int page) = 0;
  /// No rows: there is nothing further.
  void ShowPage(int page, std::vector<Row> rows) {
    this->GetPageDataContainer().RemovePageAtPageIndex(page);
    this->OnNotifyOnePageDataLoaded(page, this->AddRows(page, std::move(rows)));
  }
};
