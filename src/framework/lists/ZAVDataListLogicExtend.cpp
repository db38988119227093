#include "framework/lists/ZAVDataListLogicExtend.h"

#include <algorithm>
#include <utility>

#include "engine/nodes/Look.h"
#include "framework/lists/CellBuilder.h"
#include "framework/lists/ListTip.h"
#include "platform/texts/XMLManager.h"

namespace {

/// What a player sees of a cell and can tap there: also the names by which its buttons are heard.
std::uint64_t FaceOf(CZAVNode& cell) {
  std::uint64_t sum = LookOf(cell);
  const auto add = [&sum](const auto& self, const CZAVNode& node) -> void {
    if (!node.GetIsVisible()) return;
    sum = (sum ^ std::hash<std::string>()(node.GetNodeName()) ^ std::uint64_t{node.GetIsRespondTouch()}) *
          1099511628211U;
    for (const NodePtr& child : node.GetChildren()) self(self, *child);
  };
  add(add, cell);
  return sum;
}

/// While one lives, cells are being built and placed.
struct Placing {
  bool& now;
  explicit Placing(bool& now) : now(now) { now = true; }
  ~Placing() { now = false; }
};

}  // namespace

ZAVDataListLogicExtend::~ZAVDataListLogicExtend() = default;

ZAVDataListLogicExtend::ZAVDataListLogicExtend() {
  OnEvent("net_connection_time_out", [this] {
    if (Awaited().empty()) return;
    ForgetAwaited();
    TakeRefusal();
  });
}

void ZAVDataListLogicExtend::OnViewMade(const NodeAttributes& config) {
  ZAVListLogicExtend::OnViewMade(config);
  rowStyle = config.Get("row");
  emptyText = config.Get("empty", "list_empty");
  onPicture = config.Flag("on-picture");
  gap = config.Number("gap", 8);
  columns = std::max(1, static_cast<int>(config.Number("columns", 1)));
}

void ZAVDataListLogicExtend::OnViewPlaced() {
  ZAVListLogicExtend::OnViewPlaced();
  scroll->onMove = [this](float) { OnMoved(); };
  const Size size = GetView()->GetContentSize();
  tip = ListTip::Make("", size.width, onPicture);
  tip->SetPosition(size.width / 2, size.height / 2);
  GetView()->AddChild(tip, 1);
}

void ZAVDataListLogicExtend::OnResized() {
  if (tip && GetView()->GetContentSize() != scroll->GetContentSize()) TakeSlots();
}

// Pages.

void ZAVDataListLogicExtend::AskFirst(int page) {
  if (slots.empty()) ListTip::ShowWait(tip.get());
  AskForPage(page);
}

void ZAVDataListLogicExtend::OnShownAgain() {
  if (slots.empty() && Awaited().empty()) return ReloadFromStart();  // its answer got lost, or was a refusal
  AskAgain();
  if (isOutdated) DrawAgain();
}

void ZAVDataListLogicExtend::TakePage(int page, bool hasData, bool wasAsked) {
  const bool isBeyond = hasData && knownPages && page >= *knownPages;
  const bool isOfNone = !wasAsked && knownPages && *knownPages <= 0;
  if (page < 0 || isBeyond || isOfNone) {  // a reply that names no page; what was asked for is not there
    GetPageDataContainer().RemovePageAtPageIndex(page);
    if (!Awaited().empty()) OnNotifyOnePageDataLoaded(*Awaited().begin(), false);
    return;
  }
  if (!wasAsked && page > lastPage + 1) {
    // A late answer from before the list began anew; the pages before it are still to come.
    GetPageDataContainer().RemovePageAtPageIndex(page);
    return;
  }
  if (page <= lastPage) ++changes;  // rows that stayed may have changed
  lastPage = std::max(lastPage, page);
  wasRefused = false;
  if (page == lastPage) complete = !hasData || (knownPages && page + 1 >= *knownPages);
  ShowRows();
  // Rows that leave room can't be scrolled, so the player could never ask for more.
  const bool canBePulled = scroll->GetMaxOffset() > 0 || scroll->onReleaseEnd;
  if (hasData && !canBePulled && GetDataGridByIndex(0)) AskForNextPage();
}

void ZAVDataListLogicExtend::TakeRefusal() {
  wasRefused = slots.empty();
  if (wasRefused) SayWhyEmpty();
}

void ZAVDataListLogicExtend::SayWhyEmpty() {
  if (!tip) return;
  // There may be rows that have been refused: nobody can say that there are none.
  ListTip::SetText(*tip, XMLManager::GetString(wasRefused ? "list_refused" : emptyText));
  ListTip::ShowNoData(tip.get());
}

void ZAVDataListLogicExtend::ShowRows(bool followEnd) {
  Flow::Settle();  // what lies around may have changed, and with it the list's room
  const bool isAtEnd = followEnd && scroll->GetGoal() >= scroll->GetMaxOffset() - 4;
  const bool hadRows = !slots.empty();
  TakeSlots();
  if (slots.empty())
    SayWhyEmpty();
  else
    tip->SetVisible(false);
  if (isAtEnd) MovePageToBottom(hadRows);
}

void ZAVDataListLogicExtend::DropFirst(int count) {
  if (count <= 0 || count >= GetRowsCount()) return;
  GetPageDataContainer().RemoveFirstModels(0, static_cast<std::size_t>(count));
  TakeSlots();
}

void ZAVDataListLogicExtend::Refresh() {
  for (Slot& slot : slots)
    if (slot.cell) slot.cell->RemoveFromParent();
  slots.clear();
  TakeSlots();
}

void ZAVDataListLogicExtend::DropRows() {
  ForgetPages();
  lastPage = -1;
  complete = false;
  knownPages = {};
  Refresh();
}

void ZAVDataListLogicExtend::BeginAnew() {
  GetPageDataContainer().ClearPages();
  lastPage = -1;
  MovePageToTop();
}

void ZAVDataListLogicExtend::ReloadFromStart() {
  DropRows();
  AskFirst(0);
}

void ZAVDataListLogicExtend::Reload() {
  const int loaded = lastPage;
  const float offset = scroll->GetOffset();
  ReloadFromStart();
  // As far as the player had come, when the pages are at hand at once.
  for (int page = 1; page <= loaded && !complete && Awaited().empty(); ++page) AskForPage(page);
  scroll->MoveTo(std::min(offset, scroll->GetMaxOffset()), false);
}

void ZAVDataListLogicExtend::AskForNextPage() {
  if (!complete && lastPage >= 0 && !Awaited().contains(lastPage + 1)) AskForPage(lastPage + 1);
}

// Cells.

void ZAVDataListLogicExtend::TakeSlots() {
  if (isPlacing) return void(hasNewRoom = true);
  {
    const Placing placing(isPlacing);
    // The texts around the list may have changed the room that it has.
    const Size room = GetView()->GetContentSize();
    const std::vector<SeenRow> seen = RowsInView();
    const float offset = scroll->GetOffset();
    scroll->SetContentSize(room);
    tip->SetPosition(room.width / 2, room.height / 2);
    // Rows that were there before keep their cells.
    std::unordered_map<const CZAVModel*, Slot> built;
    for (Slot& slot : slots)
      if (slot.cell) built.emplace(slot.model.get(), std::move(slot));
    slots.clear();
    for (const auto& [number, page] : GetPageDataContainer().Pages())
      for (const ModelPtr& model : page) {
        auto old = built.extract(model.get());
        slots.push_back(old ? std::move(old.mapped()) : Slot{.model = model});
      }
    for (const auto& [model, slot] : built) slot.cell->RemoveFromParent();
    for (int place = 0; Slot & slot : slots) {
      if (slot.model->index != place) slot.drawnFor = never;  // the cell may say where it stands
      slot.model->index = place++;
    }
    // A cell tells how large the rows are; the others follow it until they are built.
    for (Slot& slot : slots) {
      Build(slot);
      if (slot.cell) break;
    }
    PlaceSlots();
    PutCells();
    KeepInView(seen, offset);
  }
  BuildInView();
  // Moved cells far from the view are brought up to date when it comes near. Until then nobody shall find
  // them.
  for (const Slot& slot : slots)
    if (slot.cell && slot.drawnFor == never) slot.cell->SetVisible(false);
}

/// The rows that the player looks at. None at the beginning of the list: there she sees what comes.
std::vector<ZAVDataListLogicExtend::SeenRow> ZAVDataListLogicExtend::RowsInView() const {
  std::vector<SeenRow> seen;
  const float offset = scroll->GetOffset(), end = offset + LengthOf(scroll->GetContentSize());
  if (offset <= 0) return seen;
  for (const Slot& slot : slots)
    if (slot.cell && StartOf(slot) < end &&
        StartOf(slot) + LengthOf({slot.area.width, slot.area.height}) > offset)
      seen.push_back({slot.model, StartOf(slot)});
  return seen;
}

/// Rows may have come, gone or moved: the view goes with the one that has moved least.
void ZAVDataListLogicExtend::KeepInView(const std::vector<SeenRow>& seen, float offset) {
  std::optional<float> shift;
  for (const SeenRow& row : seen) {
    const auto place = static_cast<std::size_t>(row.model->index);
    if (place >= slots.size() || slots[place].model != row.model) continue;  // it has gone
    const float moved = StartOf(slots[place]) - row.start;
    if (!shift || std::abs(moved) < std::abs(*shift)) shift = moved;
  }
  if (shift && *shift != 0)
    scroll->ShiftBy(std::clamp(offset + *shift, 0.0F, scroll->GetMaxOffset()) - scroll->GetOffset());
}

void ZAVDataListLogicExtend::Build(Slot& slot) {
  if (slot.cell || slot.isVoid) return;
  slot.cell = CreateDataGrid(slot.model);
  slot.isVoid = !slot.cell;
  slot.drawnFor = changes;
  if (!slot.cell) return;
  slot.face = FaceOf(*slot.cell);
  scroll->GetPage().AddChild(slot.cell);
}

// What has changed since.

void ZAVDataListLogicExtend::DrawAgain() {
  ZAVListLogicExtend::DrawAgain();
  isOutdated = !IsShown();
  if (!isOutdated) DrawRows();
}

void ZAVDataListLogicExtend::DrawRows() {
  ++changes;
  if (!Awaited().empty() || lastPage < 0) return;  // they are drawn when the page comes
  RenewRows();
  Flow::Settle();  // as in `ShowRows`
  BuildInView();
}

/// The cell stays unless the row would look different today: under a finger nothing is built for nothing, and
/// what has been written or runs in it goes on.
void ZAVDataListLogicExtend::Renew(Slot& slot) {
  slot.drawnFor = changes;
  slot.cell->SetVisible(true);
  auto cell = CreateDataGrid(slot.model);
  const std::uint64_t face = cell ? FaceOf(*cell) : 0;
  if (!cell || std::exchange(slot.face, face) == face || FaceOf(*slot.cell) == face) return;
  slot.cell->RemoveFromParent();
  slot.cell = std::move(cell);
  scroll->GetPage().AddChild(slot.cell);
}

/// Gives every row its place: lines of `columns` cells, one below the other or, sideways, side by side.
void ZAVDataListLogicExtend::PlaceSlots() {
  const Size view = scroll->GetContentSize();
  const bool sideways = IsSideways();
  const float room = ((sideways ? view.height : view.width) + gap) / static_cast<float>(columns);
  const auto built = std::ranges::find_if(slots, [](const Slot& slot) { return slot.cell != nullptr; });
  const Size usual = built == slots.end() ? Size{} : built->cell->GetContentSize();
  float along = 0, longest = 0;
  int column = 0;
  for (Slot& slot : slots) {
    if (slot.isVoid) {
      slot.area = sideways ? Rect{along, 0, 0, 0} : Rect{0, along, 0, 0};
      continue;
    }
    const Size size = slot.cell ? slot.cell->GetContentSize() : usual;
    const float across = static_cast<float>(column) * room;
    slot.area = sideways ? Rect{along, across + (room - gap - size.height) / 2, size.width, size.height}
                         : Rect{across + (room - gap - size.width) / 2, along, size.width, size.height};
    longest = std::max(longest, sideways ? size.width : size.height);
    if (++column < columns) continue;
    along += longest > 0 ? longest + gap : 0;
    longest = 0;
    column = 0;
  }
  const float length = along + (column > 0 ? longest : -gap);
  scroll->GetPage().SetContentSize(sideways ? Size{std::max(view.width, length), view.height}
                                            : Size{view.width, std::max(view.height, length)});
}

void ZAVDataListLogicExtend::PutCells() {
  const float height = scroll->GetPage().GetContentSize().height;
  for (Slot& slot : slots)
    if (slot.cell) slot.cell->SetPosition(slot.area.x, height - slot.area.y - slot.area.height);
  OnPageSized();
}

void ZAVDataListLogicExtend::BuildInView() {
  if (isPlacing) return;
  {
    const Placing placing(isPlacing);
    // A row that turns out larger or smaller than the usual one moves those behind it, perhaps into view.
    while (BuildNear(scroll->GetOffset())) PlaceAnew();
  }
  if (std::exchange(hasNewRoom, false)) TakeSlots();
}

/// True when a row has got another size than it was given room for.
bool ZAVDataListLogicExtend::BuildNear(float offset) {
  const float view = LengthOf(scroll->GetContentSize());
  const float height = scroll->GetPage().GetContentSize().height;
  const auto first =
      std::lower_bound(slots.begin(), slots.end(), offset - view / 2, [&](const Slot& slot, float place) {
        return StartOf(slot) + LengthOf({slot.area.width, slot.area.height}) < place;
      });
  bool isUneven = false;
  for (auto slot = first; slot != slots.end() && StartOf(*slot) < offset + view * 1.5f; ++slot) {
    if (slot->isVoid || (slot->cell && slot->drawnFor == changes)) continue;
    slot->cell ? Renew(*slot) : Build(*slot);
    isUneven |= slot->isVoid;
    if (!slot->cell) continue;
    slot->cell->SetPosition(slot->area.x, height - slot->area.y - slot->area.height);
    const float given = LengthOf({slot->area.width, slot->area.height});
    isUneven |= std::abs(LengthOf(slot->cell->GetContentSize()) - given) > 0.5f;
  }
  return isUneven;
}

/// The rows in view stay in place. Who is at the end of the list stays at its end, and who is on the way
/// there arrives.
void ZAVDataListLogicExtend::PlaceAnew() {
  const float offset = scroll->GetOffset();
  const bool wasAtEnd = offset > 0 && offset >= scroll->GetMaxOffset();
  const bool goesToEnd = scroll->IsMoving() && scroll->GetGoal() >= scroll->GetMaxOffset();
  const auto seen = std::partition_point(slots.begin(), slots.end(),
                                         [&](const Slot& slot) { return StartOf(slot) < offset; });
  const float before = seen == slots.end() ? 0 : StartOf(*seen);
  PlaceSlots();
  PutCells();
  const float moved = seen == slots.end() ? 0 : StartOf(*seen) - before;
  if (wasAtEnd)
    scroll->ShiftBy(scroll->GetMaxOffset() - scroll->GetOffset());
  else if (moved != 0)
    scroll->ShiftBy(moved);
  if (goesToEnd) scroll->MoveGoalTo(scroll->GetMaxOffset());
}

void ZAVDataListLogicExtend::MakeRoom() {
  Flow::Settle();
  for (const Slot& slot : slots)
    if (slot.cell) slot.cell->FitContent();
  PlaceAnew();
  BuildInView();
}

void ZAVDataListLogicExtend::OnMoved() {
  if (isPlacing) return;
  BuildInView();
  const bool nearEnd = scroll->GetOffset() >= scroll->GetMaxOffset() - 40;
  if (nearEnd) AskForNextPage();
}

std::shared_ptr<CZAVDataGrid> ZAVDataListLogicExtend::CreateDataGrid(const ModelPtr& model) {
  return CreateDataGridByDataGridConfig(model, rowStyle);
}

std::shared_ptr<CZAVDataGrid> ZAVDataListLogicExtend::CreateDataGridByDataGridConfig(const ModelPtr& model,
                                                                                     std::string_view style) {
  if (IsSideways()) return BuildCell(*this, model, style, 0);
  const float across = scroll->GetContentSize().width + gap;
  return BuildCell(*this, model, style, across / static_cast<float>(columns) - gap);
}

CZAVDataGrid* ZAVDataListLogicExtend::GetDataGridByIndex(int index) const {
  return index >= 0 && index < GetRowsCount() ? slots[static_cast<std::size_t>(index)].cell.get() : nullptr;
}

CZAVDataGrid* ZAVDataListLogicExtend::BringCellIntoView(int index) {
  if (index < 0 || index >= GetRowsCount()) return nullptr;
  if (!GetDataGridByIndex(index)) MoveToItemAtIndex(index);
  if (const CZAVDataGrid* const cell = GetDataGridByIndex(index)) scroll->Reveal(*cell, false);
  return GetDataGridByIndex(index);  // which may be another one since it is in view
}

void ZAVDataListLogicExtend::MoveToItemAtIndex(int index, bool animated) {
  if (index < 0 || index >= GetRowsCount()) return;
  const Rect& area = slots[static_cast<std::size_t>(index)].area;
  scroll->MoveTo(std::min(IsSideways() ? area.x : area.y, scroll->GetMaxOffset()), animated);
}
