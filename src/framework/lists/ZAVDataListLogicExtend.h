#pragma once

#include <memory>
#include <optional>
#include <set>
#include <string>
#include <vector>

#include "framework/lists/PageDataContainer.h"
#include "framework/lists/ZAVListLogicExtend.h"

/// A list of records, loaded page by page as the player comes to them. The list asks for a page with
/// `LoadOnePageData`; whoever loads it fills the page store and reports with `OnNotifyOnePageDataLoaded`,
/// exactly once. Cells are built only near what is in view. Most lists derive from `RowList<Row>` or
/// `PagedList<Row>`, which say all this with less.
class ZAVDataListLogicExtend : public ZAVListLogicExtend {
 public:
  // What the list asks of its class.
  virtual void LoadOnePageData(int page) { OnNotifyOnePageDataLoaded(page, false); }
  /// The cell for a row; nothing when none can be made, and the list shows no row for it.
  virtual std::shared_ptr<CZAVDataGrid> CreateDataGrid(const ModelPtr& model);

  /// Ends every page load.
  void OnNotifyOnePageDataLoaded(int page, bool hasData);
  PageDataContainer& GetPageDataContainer() { return pages; }
  /// A cell from a named style of "UIDict"; the layout's `row="..."` names the usual one.
  std::shared_ptr<CZAVDataGrid> CreateDataGridByDataGridConfig(const ModelPtr& model, std::string_view style);

  /// Shows the page store anew.
  void Refresh();
  /// Drops the loaded pages and asks for them again.
  void RefreshWithClearInnerData(std::optional<int> page = {});

  /// The cell of a row, from 0; nothing while it is not built.
  CZAVDataGrid* GetDataGridByIndex(int index) const;
  int GetRowsCount() const { return static_cast<int>(slots.size()); }
  void MoveToItemAtIndex(int index, bool animated = false) override;
  void MoveLastItemToSuitablePos() { MovePageToBottom(); }

  void OnViewMade(const NodeAttributes& config) override;
  void OnViewPlaced() override;
  void OnFirstPageShown() override { AskForPage(0); }
  void OnShownAgain() override;

 protected:
  const std::string& GetRowStyle() const { return rowStyle; }
  /// Whether the last page is known.
  bool IsComplete() const { return complete; }
  void AskForNextPage();
  /// The page has got a new size.
  virtual void OnPageSized() {}

 private:
  struct Slot {
    ModelPtr model;
    std::shared_ptr<CZAVDataGrid> cell;
    Rect area;  // from the upper left corner of the page, downwards
  };
  PageDataContainer pages;
  std::vector<Slot> slots;
  std::set<int> awaited;  // pages that were asked for and not yet reported
  int lastPage = -1;
  bool complete = false;  // a page has answered that there is no more
  std::string rowStyle;
  std::string emptyText;  // the key of what is said when there are no rows
  float gap = 8;
  int columns = 1;
  bool uneven = false;  // rows of different heights are all built at once
  NodePtr tip;

  void AskForPage(int page);
  void TakeSlots();
  void Build(Slot& slot);
  void PlaceSlots();
  void BuildInView();
  void OnMoved();
};
