/*
 * Keeps a list's pages, its cells and the words shown when it is empty in step. The reload methods
 * put page numbers into `missing` and ask; `TakePage` then judges the answer, moves `lastPage` and
 * `complete`, and has `ShowRows` place the cells. While `beginsAnew` is set the old rows stay and
 * no further page is asked for, until an accepted answer replaces them.
 */
#include "framework/lists/ZAVDataListLogicExtend.h"

#include <algorithm>
#include <utility>

#include "framework/lists/CellBuilder.h"
#include "framework/lists/ListTip.h"
#include "platform/texts/XMLManager.h"

void ZAVDataListLogicExtend::OnViewMade(const NodeAttributes& config) {
  ZAVListLogicExtend::OnViewMade(config);
  rowStyle = config.Get("row");
  emptyText = config.Get("empty", "list_empty");
  onPicture = config.Flag("on-picture");
  cells.gap = config.Number("gap", 8);
  cells.columns = std::max(1, static_cast<int>(config.Number("columns", 1)));
}

void ZAVDataListLogicExtend::OnViewPlaced() {
  ZAVListLogicExtend::OnViewPlaced();
  scroll->onMove = [this](float offset) {
    if (cells.IsBusy()) return;
    cells.BuildInView();
    if (offset >= scroll->GetMaxOffset() - 40) AskForNextPage();
  };
  tip = ListTip::Make("", GetView()->GetContentSize().width, onPicture);
  GetView()->AddChild(tip, 1);
  OnPageSized();
}

void ZAVDataListLogicExtend::OnPageSized() {
  const Size room = scroll->GetContentSize();
  tip->SetPosition(room.width / 2, room.height / 2);
}

void ZAVDataListLogicExtend::OnResized() {
  if (tip && GetView()->GetContentSize() != scroll->GetContentSize()) cells.TakeRows();
}

// Pages.

void ZAVDataListLogicExtend::Reload() {
  // Before anything has come `lastPage` is -1 and the loop adds nothing, so page 0 is put in by
  // itself; with `lastPage` 2 the set gets 0, 1 and 2.
  missing.insert(0);
  for (int page = 0; page <= lastPage; ++page) missing.insert(page);
  AskForMissing();
  SayWhyEmpty();
}

void ZAVDataListLogicExtend::ReloadFromStart() {
  The<ReplyWait>().Disown(*this);
  beginsAnew = true;
  knownPages.reset();
  missing = {0};
  AskForMissing();
  SayWhyEmpty();
}

void ZAVDataListLogicExtend::Renew() {
  // A list that has never loaded gets nothing here, as `OnFirstPageShown` starts it. A hidden one
  // keeps the numbers until `OnShownAgain` asks.
  for (int page = 0; page <= lastPage; ++page) missing.insert(page);
  if (IsShown()) AskForMissing();
}

void ZAVDataListLogicExtend::OnShownAgain() {
  if (GetRowsCount() == 0 && !IsAwaiting()) return Reload();  // there may be some by now
  AskForMissing();
  if (isOutdated) DrawAgain();
}

void ZAVDataListLogicExtend::AskForNextPage() {
  if (!complete && !beginsAnew && lastPage >= 0 && !missing.contains(lastPage + 1)) AskForPage(lastPage + 1);
}

void ZAVDataListLogicExtend::TakePage(int page, bool hasData, bool wasAsked) {
  const bool isThere = page >= 0 && hasData && (!knownPages || page < *knownPages);
  // An answer from before the list began anew.
  const bool isLate = isThere && !wasAsked && (beginsAnew || page > lastPage + 1);
  // `PagedList` stores the rows before it reports their page, so refused ones have to come out
  // again. With `lastPage` 1, a page 3 that was not asked for would leave a gap at 2.
  if (page < 0 || isLate) GetPageDataContainer().RemovePageAtPageIndex(page);
  if (isLate) return;
  // When `EndBefore` shortens the set, the answer has settled something; only if the size is
  // unchanged does the first missing page count as not there.
  const std::size_t asked = missing.size();
  if (!hasData) EndBefore(page);
  if (knownPages) EndBefore(*knownPages);
  // A reply that names no page: what was asked for is not there.
  if (!isThere && !wasAsked && !missing.empty() && missing.size() == asked)
    return OnNotifyOnePageDataLoaded(*missing.begin(), false);
  if (std::exchange(beginsAnew, false)) {
    EndBefore(page + 1);
    cells.Forget();
    MovePageToTop();
  }
  if (isThere) lastPage = std::max(lastPage, page);
  // Without a known count an empty page ends the list, and a page with rows keeps that end only if
  // it lies before the last: with `lastPage` 3, page 1 coming again changes nothing, but page 3
  // opens the end anew. So `lastPage` has to be raised first.
  complete = knownPages ? lastPage + 1 >= *knownPages : !hasData || (complete && page < lastPage);
  cells.Outdate();
  ShowRows();
  // Rows that leave room can't be scrolled, so the player could never ask for more.
  const bool canBePulled = scroll->GetMaxOffset() > 0 || scroll->onReleaseEnd;
  if (hasData && !canBePulled && GetDataGridByIndex(0)) AskForNextPage();
}

/// There is nothing from that page on.
void ZAVDataListLogicExtend::EndBefore(int page) {
  // For page 3, pages 0 to 2 stay. For page 0 `lastPage` becomes 0, not -1, which tells an empty
  // answer from none at all.
  GetPageDataContainer().ClearPagesAfterPageIndex(page - 1);
  missing.erase(missing.lower_bound(page), missing.end());
  lastPage = std::clamp(lastPage, 0, std::max(page - 1, 0));
}

void ZAVDataListLogicExtend::SayWhyEmpty() {
  if (!tip) return;
  tip->SetVisible(false);
  if (GetRowsCount() > 0) return;
  if (The<ReplyWait>().IsAnswerDue(*this)) return ListTip::ShowWait(tip.get());
  ListTip::SetText(*tip, XMLManager::GetString(IsAwaiting() ? "list_refused" : emptyText));
  ListTip::ShowNoData(tip.get());
}

// Cells.

void ZAVDataListLogicExtend::ShowRows() {
  Flow::Settle();  // what lies around may have changed, and with it the list's room
  // Measured before `TakeRows`, since new rows move the end away from a player who stood there.
  const bool isAtEnd = staysAtEnd && scroll->GetGoal() >= scroll->GetMaxOffset() - 4;
  const bool hadRows = GetRowsCount() > 0;
  cells.TakeRows();
  SayWhyEmpty();
  if (isAtEnd) MovePageToBottom(hadRows);
}

void ZAVDataListLogicExtend::DrawAgain() {
  ZAVListLogicExtend::DrawAgain();
  isOutdated = !IsShown();
  if (!isOutdated) DrawRows();
}

void ZAVDataListLogicExtend::DrawRows() {
  if (GetRowsCount() == 0) SayWhyEmpty();
  if (lastPage < 0) return;  // none have come
  cells.Outdate();
  RenewRows();
  Flow::Settle();  // as in `ShowRows`
  cells.BuildInView();
}

std::shared_ptr<CZAVDataGrid> ZAVDataListLogicExtend::CreateDataGrid(const ModelPtr& model) {
  return CreateDataGridByDataGridConfig(model, rowStyle);
}

std::shared_ptr<CZAVDataGrid> ZAVDataListLogicExtend::CreateDataGridByDataGridConfig(const ModelPtr& model,
                                                                                     std::string_view style) {
  return BuildCell(*this, model, style, cells.GetCellWidth());
}

CZAVDataGrid* ZAVDataListLogicExtend::BringCellIntoView(int index) {
  // A row out of view may have no cell to reveal yet, so the list first goes to its place.
  if (!GetDataGridByIndex(index)) MoveToItemAtIndex(index);
  if (const CZAVDataGrid* const cell = GetDataGridByIndex(index)) scroll->Reveal(*cell, false);
  return GetDataGridByIndex(index);  // which may be another one since it is in view
}
