#pragma once

#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/nodes/ScrollView.h"
#include "framework/lists/CellFinder.h"
#include "framework/lists/PageLoads.h"
#include "framework/ZAVUILogicExtend.h"

class CZAVBtn;

/// Pages side by side that the player swipes through, with a dot for each below them. What its layout lists
/// below it are the pages.
class ZAVScrollLogicExtend : public ZAVUILogicExtend {
 public:
  virtual void OnCurrentPageChanged(int /*page*/, int /*pagesCount*/) {}

  int GetCurPageIndex() const { return scroll->GetPageIndex(); }
  int GetPagesCount() const { return pagesCount; }
  void SelectPage(int page) { scroll->MoveToPage(page, false); }
  void ScrollToPage(int page) { scroll->MoveToPage(page, true); }
  ScrollView& GetScrollView() { return *scroll; }

  void OnViewPlaced() override;

 protected:
  /// Gives the scroll its pages' width and the view its dots.
  void SetPages(int count);
  /// Another page is the one in view.
  virtual void OnPageRests(int page);
  std::shared_ptr<ScrollView> scroll = std::make_shared<ScrollView>(ScrollView::Way::Pages);

 private:
  int pagesCount = 0;
  std::vector<std::shared_ptr<CZAVBtn>> dots;
};

/// The same with pages of cells that are filled from records, each when the player comes near it. Most
/// derive from `RowPages<Row>`.
class ZAVDataScrollLogicExtend : public ZAVScrollLogicExtend, public PageLoads, public CellFinder {
 public:
  /// To be answered with `SetMaxPagesCount`, then `OnNotifyPagesCountSetted`.
  virtual void SetPagesCount() {
    SetMaxPagesCount(1);
    OnNotifyPagesCountSetted();
  }
  std::shared_ptr<CZAVDataGrid> CreateDataGrid(const ModelPtr& model) override;
  std::shared_ptr<CZAVDataGrid> CreateDataGridByDataGridConfig(const ModelPtr& model, std::string_view style);

  void SetMaxPagesCount(int count) { maxPages = count; }
  void OnNotifyPagesCountSetted();
  /// Drops the pages and asks for them again; the player stays on hers, or comes to another.
  void Reload() { ReloadAt(GetCurPageIndex()); }
  void ReloadAt(int page);
  void ReloadFromStart() { ReloadAt(0); }
  CZAVDataGrid* GetDataGridByIndex(int page, int position) const;
  /// By the number of its row over all pages.
  CZAVDataGrid* BringCellIntoView(int index) override;
  int GetRowsCount() const override;

  void OnViewMade(const NodeAttributes& config) override;
  void OnFirstPageShown() override { SetPagesCount(); }

 protected:
  void OnPageRests(int page) override;
  void TakePage(int page, bool hasData, bool wasAsked) override;
  const std::string& GetRowStyle() const { return rowStyle; }

 private:
  std::map<int, NodePtr> shown;
  std::string rowStyle;
  int columns = 1, maxPages = 0;
  float gap = 12;

  void LoadNear(int page);
};
