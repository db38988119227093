/*
 * Puts pages side by side in a scroll with a row of dots below, and can fill them from records as
 * the player comes near. A page change reaches the virtual OnPageRests; the data class first asks
 * there for the pages around it, then lets the base mark the dot and tell OnCurrentPageChanged.
 * Records arrive in TakePage, which builds a sheet of cells and keeps it in shown.
 */
#include "framework/lists/ZAVScrollLogicExtend.h"

#include <algorithm>

#include "engine/nodes/CZAVBtn.h"
#include "framework/lists/CellBuilder.h"

namespace {
constexpr float dotsHeight = 30, dotsWidth = 24;
}

REGISTER_LOGIC(ZAVScrollLogicExtend);
REGISTER_LOGIC(ZAVDataScrollLogicExtend);

void ZAVScrollLogicExtend::OnViewPlaced() {
  CZAVNode& view = *GetView();
  const std::vector<NodePtr> pages = view.GetChildren();
  const Size size = view.GetContentSize();
  // The lowest 30 points stay free for the dots. In a view of 600 by 400 the scroll is 600 by 370
  // from y 30, and the second page has its centre at x 900, y 185.
  scroll->SetContentSize({size.width, size.height - dotsHeight});
  scroll->SetPosition(0, dotsHeight);
  for (std::size_t i = 0; i < pages.size(); ++i) {
    pages[i]->SetAnchorPoint({0.5f, 0.5f});
    pages[i]->SetPosition((static_cast<float>(i) + 0.5f) * size.width, (size.height - dotsHeight) / 2);
    scroll->GetPage().AddChild(pages[i]);
  }
  view.AddChild(scroll);
  scroll->onPageChange = [this](int page) { OnPageRests(page); };
  // Without pages in the layout the count is still open; the data class sets it in
  // OnNotifyPagesCountSetted.
  if (!pages.empty()) SetPages(static_cast<int>(pages.size()));
}

void ZAVScrollLogicExtend::SetPages(int count) {
  pagesCount = count;
  const Size size = scroll->GetContentSize();
  scroll->GetPage().SetContentSize({size.width * static_cast<float>(std::max(1, count)), size.height});
  for (const auto& dot : dots) dot->RemoveFromParent();
  dots.clear();
  // The dots come together or not at all: a width of 600 has room for 25, so 26 pages show none.
  const bool haveRoom = static_cast<float>(count) * dotsWidth <= size.width;
  for (int i = 0; i < count && count > 1 && haveRoom; ++i) {
    auto dot = std::make_shared<CZAVBtn>("", CZAVBtn::Look::Dot);
    dot->SetAnchorPoint({0.5f, 0.5f});
    dot->SetPosition(size.width / 2 + (static_cast<float>(i) - static_cast<float>(count - 1) / 2) * dotsWidth,
                     dotsHeight / 2);
    dot->SetIsRespondTouch(false);
    dot->Select(i == GetCurPageIndex());
    GetView()->AddChild(dot);
    dots.push_back(std::move(dot));
  }
}

void ZAVScrollLogicExtend::OnPageRests(int page) {
  for (std::size_t i = 0; i < dots.size(); ++i) dots[i]->Select(static_cast<int>(i) == page);
  OnCurrentPageChanged(page, pagesCount);
}

void ZAVDataScrollLogicExtend::OnViewMade(const NodeAttributes& config) {
  rowStyle = config.Get("row");
  // At least 1, because widths are divided by it.
  columns = std::max(1, static_cast<int>(config.Number("columns", 1)));
  gap = config.Number("gap", 12);
}

void ZAVDataScrollLogicExtend::OnNotifyPagesCountSetted() {
  SetPages(maxPages);
  // No swipe has happened, so the page in view is reported by hand; that loads it and its
  // neighbours.
  OnPageRests(GetCurPageIndex());
}

void ZAVDataScrollLogicExtend::OnPageRests(int page) {
  LoadNear(page);
  ZAVScrollLogicExtend::OnPageRests(page);
}

void ZAVDataScrollLogicExtend::LoadNear(int page) {
  // The neighbours are there before the player swipes to them.
  for (const int near : {page, page + 1, page - 1})
    if (near >= 0 && near < maxPages && !shown.contains(near) && !missing.contains(near)) AskForPage(near);
}

void ZAVDataScrollLogicExtend::TakePage(int page, bool hasData, bool /*wasAsked*/) {
  if (const auto old = shown.find(page); old != shown.end()) {
    old->second->RemoveFromParent();
    shown.erase(old);
  }
  if (!hasData) return;
  const Size size = scroll->GetContentSize();
  auto sheet = std::make_shared<CZAVNode>();
  sheet->SetContentSize(size);
  sheet->SetPosition(size.width * static_cast<float>(page), 0);
  // The added gap makes up for the last column, which needs none after it. With a width of 600, a
  // gap of 12 and 3 columns, a step is 204 and a cell has 192, so the last ends at 2 * 204 + 192 =
  // 600.
  const float across = (size.width + gap) / static_cast<float>(columns);
  float y = size.height, rowHeight = 0;
  int column = 0;
  for (const ModelPtr& model : GetPageDataContainer().GetPageDataAtPageIndex(page)) {
    const auto cell = CreateDataGrid(model);
    if (!cell) continue;
    const Size own = cell->GetContentSize();
    cell->SetPosition(static_cast<float>(column) * across + (across - gap - own.width) / 2, y - own.height);
    sheet->AddChild(cell);
    rowHeight = std::max(rowHeight, own.height);
    if (++column < columns) continue;
    y -= rowHeight + gap;
    rowHeight = 0;
    column = 0;
  }
  scroll->GetPage().AddChild(sheet);
  shown[page] = sheet;
}

void ZAVDataScrollLogicExtend::ReloadAt(int page) {
  // Emptied before the count is asked for, since LoadNear passes over pages that are still in
  // shown or missing.
  GetPageDataContainer().ClearPages();
  missing.clear();
  for (const auto& [number, sheet] : shown) sheet->RemoveFromParent();
  shown.clear();
  SetPagesCount();
  // The page may be gone: 4 becomes 2 when 3 pages are left, and 0 when there are none.
  SelectPage(std::min(page, std::max(0, maxPages - 1)));
}

std::shared_ptr<CZAVDataGrid> ZAVDataScrollLogicExtend::CreateDataGrid(const ModelPtr& model) {
  return CreateDataGridByDataGridConfig(model, rowStyle);
}

std::shared_ptr<CZAVDataGrid> ZAVDataScrollLogicExtend::CreateDataGridByDataGridConfig(
    const ModelPtr& model, std::string_view style) {
  const float across = scroll->GetContentSize().width + gap;
  return BuildCell(*this, model, style, across / static_cast<float>(columns) - gap);
}

CZAVDataGrid* ZAVDataScrollLogicExtend::GetDataGridByIndex(int page, int position) const {
  const auto found = shown.find(page);
  if (found == shown.end() || position < 0) return nullptr;
  const auto& cells = found->second->GetChildren();
  return static_cast<std::size_t>(position) < cells.size()
             ? dynamic_cast<CZAVDataGrid*>(cells[static_cast<std::size_t>(position)].get())
             : nullptr;
}

int ZAVDataScrollLogicExtend::GetRowsCount() const {
  std::size_t count = 0;
  for (const auto& [number, page] : GetPageDataContainer().Pages()) count += page.size();
  return static_cast<int>(count);
}

// Takes off the rows of the pages it passes: with 8 rows on the first and 5 on the second, index
// 10 is position 2 on the second. Null when the index lies beyond the loaded rows.
CZAVDataGrid* ZAVDataScrollLogicExtend::BringCellIntoView(int index) {
  for (const auto& [number, page] : GetPageDataContainer().Pages()) {
    if (index < static_cast<int>(page.size())) {
      SelectPage(number);
      return GetDataGridByIndex(number, index);
    }
    index -= static_cast<int>(page.size());
  }
  return nullptr;
}
