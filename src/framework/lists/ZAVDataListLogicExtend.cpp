#include "framework/lists/ZAVDataListLogicExtend.h"

#include <algorithm>

#include "framework/lists/CellBuilder.h"
#include "framework/lists/ListTip.h"
#include "platform/texts/XMLManager.h"

void ZAVDataListLogicExtend::OnViewMade(const NodeAttributes& config) {
  rowStyle = config.Get("row");
  emptyText = config.Get("empty", "list_empty");
  gap = config.Number("gap", 8);
  columns = std::max(1, static_cast<int>(config.Number("columns", 1)));
  uneven = config.Flag("uneven");
}

void ZAVDataListLogicExtend::OnViewPlaced() {
  ZAVListLogicExtend::OnViewPlaced();
  scroll->onMove = [this](float) { OnMoved(); };
  const Size size = GetView()->GetContentSize();
  tip = ListTip::Make("", size.width);
  tip->SetPosition(size.width / 2, size.height / 2);
  ListTip::SetText(*tip, XMLManager::GetString(emptyText));
  GetView()->AddChild(tip, 1);
}

// Pages.

void ZAVDataListLogicExtend::AskForPage(int page) {
  awaited.insert(page);
  if (slots.empty()) ListTip::ShowWait(tip.get());
  LoadOnePageData(page);
}

void ZAVDataListLogicExtend::OnShownAgain() {
  // Its answer may have been passed over while the tab was hidden.
  const std::set<int> unanswered = awaited;
  for (const int page : unanswered) AskForPage(page);
}

void ZAVDataListLogicExtend::OnNotifyOnePageDataLoaded(int page, bool hasData) {
  const bool wasAsked = awaited.erase(page) > 0;
  if (!wasAsked && page > lastPage + 1) {
    // A late answer from before the list began anew; the pages before it are still to come.
    pages.RemovePageAtPageIndex(page);
    return;
  }
  lastPage = std::max(lastPage, page);
  if (page == lastPage) complete = !hasData;
  TakeSlots();
  if (slots.empty())
    ListTip::ShowNoData(tip.get());
  else
    tip->SetVisible(false);
  // Rows that leave room can't be scrolled, so the player could never ask for more.
  const bool canBePulled = scroll->GetMaxOffset() > 0 || scroll->onReleaseEnd;
  if (hasData && !canBePulled && GetDataGridByIndex(0)) AskForNextPage();
}

void ZAVDataListLogicExtend::Refresh() {
  for (Slot& slot : slots)
    if (slot.cell) slot.cell->RemoveFromParent();
  slots.clear();
  TakeSlots();
}

void ZAVDataListLogicExtend::RefreshWithClearInnerData(std::optional<int> onlyPage) {
  const int loaded = lastPage;
  const float offset = scroll->GetOffset();
  pages.ClearPages();
  awaited.clear();
  lastPage = -1;
  complete = false;
  Refresh();
  if (onlyPage) return AskForPage(*onlyPage);
  AskForPage(0);
  // As far as the player had come, when the pages are at hand at once.
  for (int page = 1; page <= loaded && !complete && awaited.empty(); ++page) AskForPage(page);
  scroll->MoveTo(std::min(offset, scroll->GetMaxOffset()), false);
}

// Cells.

void ZAVDataListLogicExtend::TakeSlots() {
  // The texts around the list may have changed the room that it has.
  const Size room = GetView()->GetContentSize();
  scroll->SetContentSize(room);
  tip->SetPosition(room.width / 2, room.height / 2);
  // Rows that were there before keep their cells.
  std::unordered_map<const CZAVModel*, std::shared_ptr<CZAVDataGrid>> built;
  for (Slot& slot : slots)
    if (slot.cell) built.emplace(slot.model.get(), std::move(slot.cell));
  slots.clear();
  for (const auto& [number, page] : pages.Pages())
    for (const ModelPtr& model : page) {
      auto cell = built.extract(model.get());
      slots.push_back({model, cell ? std::move(cell.mapped()) : nullptr, {}});
    }
  for (const auto& [model, cell] : built) cell->RemoveFromParent();
  for (std::size_t i = 0; i < slots.size(); ++i) slots[i].model->index = static_cast<int>(i);
  PlaceSlots();
  BuildInView();
}

void ZAVDataListLogicExtend::Build(Slot& slot) {
  if (slot.cell) return;
  slot.cell = CreateDataGrid(slot.model);
  if (slot.cell) scroll->GetPage().AddChild(slot.cell);
}

void ZAVDataListLogicExtend::PlaceSlots() {
  // A cell tells how high the rows are; the others follow it until they are built.
  if (!slots.empty()) Build(slots.front());
  if (uneven)
    for (Slot& slot : slots) Build(slot);
  const Size view = scroll->GetContentSize();
  const float across = (view.width + gap) / static_cast<float>(columns);
  const float usual = !slots.empty() && slots.front().cell ? slots.front().cell->GetContentSize().height : 0;
  float y = 0, rowHeight = 0;
  int column = 0;
  for (Slot& slot : slots) {
    const Size size = slot.cell ? slot.cell->GetContentSize() : Size{across - gap, uneven ? 0 : usual};
    slot.area = {static_cast<float>(column) * across + (across - gap - size.width) / 2, y, size.width,
                 size.height};
    rowHeight = std::max(rowHeight, size.height);
    if (++column < columns) continue;
    y += rowHeight > 0 ? rowHeight + gap : 0;
    rowHeight = 0;
    column = 0;
  }
  scroll->GetPage().SetContentSize({view.width, std::max(view.height, y + (column > 0 ? rowHeight : -gap))});
  // A page that has become shorter may have moved the view to its end, where the list has loaded more.
  const float height = scroll->GetPage().GetContentSize().height;
  for (Slot& slot : slots)
    if (slot.cell) slot.cell->SetPosition(slot.area.x, height - slot.area.y - slot.area.height);
  OnPageSized();
}

void ZAVDataListLogicExtend::BuildInView() {
  const float view = scroll->GetContentSize().height;
  const float top = scroll->GetOffset() - view / 2, bottom = scroll->GetOffset() + view * 1.5f;
  const float height = scroll->GetPage().GetContentSize().height;
  const auto first = std::lower_bound(slots.begin(), slots.end(), top, [](const Slot& slot, float y) {
    return slot.area.y + slot.area.height < y;
  });
  for (auto slot = first; slot != slots.end() && slot->area.y < bottom; ++slot) {
    if (slot->cell) continue;
    Build(*slot);
    if (slot->cell) slot->cell->SetPosition(slot->area.x, height - slot->area.y - slot->area.height);
  }
}

void ZAVDataListLogicExtend::OnMoved() {
  BuildInView();
  const bool nearEnd = scroll->GetOffset() >= scroll->GetMaxOffset() - 40;
  if (nearEnd) AskForNextPage();
}

void ZAVDataListLogicExtend::AskForNextPage() {
  if (!complete && lastPage >= 0 && !awaited.contains(lastPage + 1)) AskForPage(lastPage + 1);
}

std::shared_ptr<CZAVDataGrid> ZAVDataListLogicExtend::CreateDataGrid(const ModelPtr& model) {
  return CreateDataGridByDataGridConfig(model, rowStyle);
}

std::shared_ptr<CZAVDataGrid> ZAVDataListLogicExtend::CreateDataGridByDataGridConfig(const ModelPtr& model,
                                                                                     std::string_view style) {
  const float across = scroll->GetContentSize().width + gap;
  return BuildCell(*this, model, style, across / static_cast<float>(columns) - gap);
}

CZAVDataGrid* ZAVDataListLogicExtend::GetDataGridByIndex(int index) const {
  return index >= 0 && index < GetRowsCount() ? slots[static_cast<std::size_t>(index)].cell.get() : nullptr;
}

void ZAVDataListLogicExtend::MoveToItemAtIndex(int index, bool animated) {
  if (index < 0 || index >= GetRowsCount()) return;
  scroll->MoveTo(std::min(slots[static_cast<std::size_t>(index)].area.y, scroll->GetMaxOffset()), animated);
}
