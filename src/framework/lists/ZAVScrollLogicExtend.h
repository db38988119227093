#pragma once

#include <map>
#include <memory>
#include <set>
#include <vector>

#include "engine/nodes/ScrollView.h"
#include "framework/lists/PageDataContainer.h"
#include "framework/ZAVUILogicExtend.h"

class CZAVBtn;

/// Pages side by side that the player swipes through, with a dot for each below them. What its layout lists
/// below it are the pages.
class ZAVScrollLogicExtend : public ZAVUILogicExtend {
 public:
  virtual void OnCurrentPageChanged(int /*page*/, int /*pagesCount*/) {}
  virtual void OnFarLeftPage() {}
  virtual void OnFarRightPage() {}

  int GetCurPageIndex() const { return scroll->GetPageIndex(); }
  int GetPagesCount() const { return pagesCount; }
  void SelectPage(int page) { scroll->MoveToPage(page, false); }
  void ScrollToPage(int page) { scroll->MoveToPage(page, true); }
  void SelectEndPage() { SelectPage(pagesCount - 1); }
  void ScrollToEndPage() { ScrollToPage(pagesCount - 1); }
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

/// The same with pages of cells that are filled from records, each when the player comes near it.
class ZAVDataScrollLogicExtend : public ZAVScrollLogicExtend {
 public:
  ZAVDataScrollLogicExtend();

  /// To be answered with `SetMaxPagesCount`, then `OnNotifyPagesCountSetted`.
  virtual void SetPagesCount() { OnNotifyPagesCountSetted(); }
  /// Ends in `OnNotifyOnePageDataLoaded`.
  virtual void LoadOnePageData(int page) { OnNotifyOnePageDataLoaded(page, false); }
  virtual std::shared_ptr<CZAVDataGrid> CreateDataGrid(const ModelPtr& model);

  void SetMaxPagesCount(int count) { maxPages = count; }
  int GetMaxPagesCount() const { return maxPages; }
  void OnNotifyPagesCountSetted();
  void OnNotifyOnePageDataLoaded(int page, bool hasData);
  PageDataContainer& GetPageDataContainer() { return pages; }
  void RefreshWithClearInnerData(int page = 0);
  CZAVDataGrid* GetDataGridByIndex(int page, int position) const;

  void OnViewMade(const NodeAttributes& config) override;
  void OnFirstPageShown() override { SetPagesCount(); }
  void OnShownAgain() override;

 protected:
  void OnPageRests(int page) override;

 private:
  PageDataContainer pages;
  std::map<int, NodePtr> shown;
  std::set<int> awaited;  // pages that were asked for and not yet reported
  std::string rowStyle;
  int columns = 1, maxPages = 0;
  float gap = 12;

  void LoadNear(int page);
  void AskForPage(int page);
};
