#pragma once

#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "framework/lists/CellFinder.h"
#include "framework/lists/PageLoads.h"
#include "framework/lists/ZAVListLogicExtend.h"

/// A list of records, loaded page by page as the player comes to them, downwards or sideways. Cells are built
/// only near what is in view; rows may have different heights. Most lists derive from `RowList<Row>` or
/// `PagedList<Row>`, which say all this with less.
class ZAVDataListLogicExtend : public ZAVListLogicExtend, public PageLoads, public CellFinder {
 public:
  ZAVDataListLogicExtend();
  ~ZAVDataListLogicExtend() override;

  std::shared_ptr<CZAVDataGrid> CreateDataGrid(const ModelPtr& model) override;
  /// A cell from a named style; the layout's `row="..."` names the usual one.
  std::shared_ptr<CZAVDataGrid> CreateDataGridByDataGridConfig(const ModelPtr& model, std::string_view style);

  /// Draws at once what `Rows` and `FillCell` say now. After a message or an event this happens by itself; it
  /// is for what the list itself remembers, such as a row that the player has chosen.
  void DrawRows();
  /// Shows the page store anew, each row in a new cell.
  void Refresh();
  /// Drops the rows and asks for them again, as far as the player had come.
  void Reload();
  /// The same from the first row on.
  void ReloadFromStart();

  /// The cell of a row, from 0; nothing while it is not built.
  CZAVDataGrid* GetDataGridByIndex(int index) const;
  CZAVDataGrid* BringCellIntoView(int index) override;
  int GetRowsCount() const override { return static_cast<int>(slots.size()); }
  void MoveToItemAtIndex(int index, bool animated = false) override;
  void MoveLastItemToSuitablePos() { MovePageToBottom(); }

  void OnViewMade(const NodeAttributes& config) override;
  void OnViewPlaced() override;
  void OnResized() override;
  void OnFirstPageShown() override { AskFirst(0); }
  void OnShownAgain() override;
  void DrawAgain() override;

 protected:
  void TakePage(int page, bool hasData, bool wasAsked) override;
  void TakeRefusal() override;
  const std::string& GetRowStyle() const { return rowStyle; }
  /// For the rows that are shown next, where a list shows different kinds.
  void SetColumns(int count) { columns = count; }
  /// It lies over a picture, on which its own words could not be read.
  bool IsOnPicture() const { return onPicture; }
  /// Whether the last page is known.
  bool IsComplete() const { return complete; }
  /// The server has said how many pages there are: none is asked for in vain.
  void SetKnownPages(int count) { knownPages = count; }
  void AskForNextPage();
  /// The pages that come now take the place of all others.
  void BeginAnew();
  /// For a list that grows at its end, such as a chat: who is there sees what comes, and who reads further up
  /// keeps her place.
  void StayAtEnd() { staysAtEnd = true; }
  /// The page store has got other rows: they get cells, those that were there keep theirs. What the player
  /// looks at stays in its place.
  void ShowRows() { ShowRows(staysAtEnd); }
  /// Rows were added at the end; a player who was there sees them.
  void ShowAppended() { ShowRows(true); }
  /// Rows of the first page that nobody needs any more.
  void DropFirst(int count);
  /// For cells that were written into and may have got larger or smaller.
  void MakeRoom();
  /// The page has got a new size.
  virtual void OnPageSized() {}
  /// Brings the rows in the page store up to date, where they are at hand.
  virtual void RenewRows() {}

 private:
  static constexpr int never = -1;
  struct Slot {
    ModelPtr model;
    std::shared_ptr<CZAVDataGrid> cell;
    std::uint64_t face = 0;  // of the cell, when it was built
    int drawnFor = never;    // the number of changes that it knows
    Rect area;               // from the upper left corner of the page, downwards
    bool isVoid = false;     // no cell can be made for it
  };
  std::vector<Slot> slots;
  int lastPage = -1;
  std::optional<int> knownPages;
  bool complete = false;  // there is no further page
  bool wasRefused = false;
  std::string rowStyle;
  std::string emptyText;  // the key of what is said when there are no rows
  bool onPicture = false;
  float gap = 8;
  int columns = 1;
  bool staysAtEnd = false;
  bool isPlacing = false;   // amid the cells: nothing else may begin with them
  bool hasNewRoom = false;  // has changed meanwhile
  int changes = 0;          // of the state, while it was shown
  bool isOutdated = false;  // something has changed while it was hidden
  NodePtr tip;

  struct SeenRow {
    ModelPtr model;
    float start;
  };

  bool IsSideways() const { return scroll->GetWay() != ScrollView::Way::Down; }
  float StartOf(const Slot& slot) const { return IsSideways() ? slot.area.x : slot.area.y; }
  float LengthOf(Size size) const { return IsSideways() ? size.width : size.height; }
  void ShowRows(bool followEnd);
  void AskFirst(int page);
  void DropRows();
  void SayWhyEmpty();
  void TakeSlots();
  std::vector<SeenRow> RowsInView() const;
  void KeepInView(const std::vector<SeenRow>& seen, float offset);
  void Build(Slot& slot);
  void Renew(Slot& slot);
  void PlaceSlots();
  void PutCells();
  void BuildInView();
  bool BuildNear(float offset);
  void PlaceAnew();
  void OnMoved();
};
