#pragma once

#include <memory>
#include <optional>
#include <string>

#include "framework/lists/CellFinder.h"
#include "framework/lists/PageLoads.h"
#include "framework/lists/PlacedCells.h"
#include "framework/lists/ZAVListLogicExtend.h"
#include "framework/Need.h"

/// A list of records, loaded page by page as the player comes to them, downwards or sideways. Most lists
/// derive from `RowList<Row>` or `PagedList<Row>`, which say all this with less.
class ZAVDataListLogicExtend : public ZAVListLogicExtend, public PageLoads, public CellFinder {
 public:
  std::shared_ptr<CZAVDataGrid> CreateDataGrid(const ModelPtr& model) override;
  /// A cell from a named style; the layout's `row="..."` names the usual one.
  std::shared_ptr<CZAVDataGrid> CreateDataGridByDataGridConfig(const ModelPtr& model, std::string_view style);

  /// Draws at once what `Rows` and `FillCell` say now. After a message or an event this happens by itself; it
  /// is for what the list itself remembers, such as a row that the player has chosen.
  void DrawRows();
  /// Asks for its rows again, as far as the player has come. Those that stand there stay until the new ones
  /// are here, and so does her place.
  void Reload();
  /// Asks for other rows, such as those of another search: the first of them take the place of all that stand
  /// there.
  void ReloadFromStart();
  /// The server may have other news of them now: the same as `Reload`, but a hidden tab asks when it is
  /// opened.
  virtual void Renew();

  CZAVDataGrid* GetDataGridByIndex(int index) const { return cells.Get(index); }
  CZAVDataGrid* BringCellIntoView(int index) override;
  int GetRowsCount() const override { return cells.GetCount(); }
  void MoveToItemAtIndex(int index, bool animated = false) override { cells.MoveTo(index, animated); }
  void MoveLastItemToSuitablePos() { MovePageToBottom(); }

  void OnViewMade(const NodeAttributes& config) override;
  void OnViewPlaced() override;
  void OnResized() override;
  void OnFirstPageShown() override { Reload(); }
  void OnShownAgain() override;
  void DrawAgain() override;

 protected:
  void TakePage(int page, bool hasData, bool wasAsked) override;
  const std::string& GetRowStyle() const { return rowStyle; }
  /// For the rows that are shown next, where a list shows different kinds.
  void SetColumns(int count) { cells.columns = count; }
  /// It lies over a picture, on which its own words could not be read.
  bool IsOnPicture() const { return onPicture; }
  /// Whether the last page is known.
  bool IsComplete() const { return complete; }
  /// The server has said how many pages there are: none is asked for in vain.
  void SetKnownPages(int count) { knownPages = count; }
  void AskForNextPage();
  /// For a list that grows at its end, such as a chat: who is there sees what comes, and who reads further up
  /// keeps her place.
  void StayAtEnd() { staysAtEnd = true; }
  /// The page store has got other rows.
  void ShowRows();
  /// The page has got a new size.
  virtual void OnPageSized();
  /// Brings the rows in the page store up to date, where they are at hand.
  virtual void RenewRows() {}

 private:
  PlacedCells cells{*scroll, GetPageDataContainer(),
                    [this](const ModelPtr& row) { return CreateDataGrid(row); }, [this] { OnPageSized(); }};
  UntilKnown pages{*this, [this] { return !IsAwaiting() || !IsShown(); }, [this] { AskForMissing(); }};
  int lastPage = -1;
  std::optional<int> knownPages;
  bool complete = false;    // there is no further page
  bool beginsAnew = false;  // with the next page that comes
  std::string rowStyle;
  std::string emptyText;  // the key of what is said when there are no rows
  bool onPicture = false;
  bool staysAtEnd = false;
  bool isOutdated = false;  // something has changed while it was hidden
  NodePtr tip;

  void EndBefore(int page);
  void SayWhyEmpty();
};
