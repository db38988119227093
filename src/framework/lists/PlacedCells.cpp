#include "framework/lists/PlacedCells.h"

#include <algorithm>
#include <optional>
#include <unordered_map>
#include <utility>

#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "engine/nodes/Look.h"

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

void PlacedCells::TakeRows() {
  if (isPlacing) return void(hasNewRows = true);
  const std::vector<Seen> before = RowsInView();
  {
    const Placing placing(isPlacing);
    const float offset = scroll.GetOffset();
    scroll.SetContentSize(
        scroll.GetParent()->GetContentSize());  // which the texts around it may have changed
    TakeSlots();
    // A cell tells how large the rows are; the others follow it until they are built.
    for (Slot& slot : slots) {
      Build(slot);
      if (slot.cell) break;
    }
    Place();
    KeepInView(before, offset);
  }
  BuildInView();
  // Moved cells far from the view are brought up to date when it comes near. Until then nobody shall find
  // them.
  for (const Slot& slot : slots)
    if (slot.cell && slot.drawnFor == never) slot.cell->SetVisible(false);
  GuardFromTaps(before);
}

void PlacedCells::Forget() {
  for (const Slot& slot : slots)
    if (slot.cell) slot.cell->RemoveFromParent();
  slots.clear();
}

void PlacedCells::TakeSlots() {
  std::unordered_map<const CZAVModel*, Slot> built;
  for (Slot& slot : slots)
    if (slot.cell) built.emplace(slot.model.get(), std::move(slot));
  slots.clear();
  for (const auto& [number, page] : rows.Pages())
    for (const ModelPtr& model : page) {
      auto old = built.extract(model.get());
      slots.push_back(old ? std::move(old.mapped()) : Slot{.model = model});
    }
  for (const auto& [model, slot] : built) slot.cell->RemoveFromParent();
  for (int place = 0; Slot & slot : slots) {
    if (slot.model->index != place) slot.drawnFor = never;  // the cell may say where it stands
    slot.model->index = place++;
  }
}

std::vector<PlacedCells::Seen> PlacedCells::RowsInView() const {
  std::vector<Seen> seen;
  const float offset = scroll.GetOffset(), end = offset + LengthOf(scroll.GetContentSize());
  for (const Slot& slot : slots) {
    if (!slot.cell || StartOf(slot.area) >= end || EndOf(slot.area) <= offset) continue;
    Rect place = slot.area;
    (IsSideways() ? place.x : place.y) -= offset;
    seen.push_back({slot.model, place});
  }
  return seen;
}

/// Rows may have come, gone or moved: the view goes with the one that has moved least. At the beginning of
/// the list the player sees what comes.
void PlacedCells::KeepInView(const std::vector<Seen>& seen, float offset) {
  if (offset <= 0) return;
  std::optional<float> shift;
  for (const Seen& row : seen) {
    if (!HasRow(row.model->index) || At(row.model->index).model != row.model) continue;  // it has gone
    const float moved = StartOf(At(row.model->index).area) - offset - StartOf(row.place);
    if (!shift || std::abs(moved) < std::abs(*shift)) shift = moved;
  }
  if (shift && *shift != 0)
    scroll.ShiftBy(std::clamp(offset + *shift, 0.0F, scroll.GetMaxOffset()) - scroll.GetOffset());
}

/// A tap that is on its way means the row that the player has seen there until now.
void PlacedCells::GuardFromTaps(const std::vector<Seen>& before) const {
  for (const auto& [model, place] : RowsInView()) {
    const Point middle{place.x + place.width / 2, place.y + place.height / 2};
    const bool isOther = std::ranges::any_of(
        before, [&](const Seen& row) { return row.place.Contains(middle) && row.model->key != model->key; });
    if (isOther) model->meantFrom = The<Clock>().Now() + 500;
  }
}

void PlacedCells::Build(Slot& slot) {
  if (slot.cell || slot.isVoid) return;
  slot.cell = make(slot.model);
  slot.isVoid = !slot.cell;
  slot.drawnFor = changes;
  if (!slot.cell) return;
  slot.face = FaceOf(*slot.cell);
  scroll.GetPage().AddChild(slot.cell);
}

/// The cell stays unless the row would look different today: under a finger nothing is built for nothing, and
/// what has been written or runs in it goes on.
void PlacedCells::Renew(Slot& slot) {
  slot.drawnFor = changes;
  slot.cell->SetVisible(true);
  auto cell = make(slot.model);
  const std::uint64_t face = cell ? FaceOf(*cell) : 0;
  if (!cell || std::exchange(slot.face, face) == face || FaceOf(*slot.cell) == face) return;
  slot.cell->RemoveFromParent();
  slot.cell = std::move(cell);
  scroll.GetPage().AddChild(slot.cell);
}

/// Gives every row its place: lines of `columns` cells, one below the other or, sideways, side by side.
void PlacedCells::Place() {
  const Size view = scroll.GetContentSize();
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
  const Size page = sideways ? Size{std::max(view.width, length), view.height}
                             : Size{view.width, std::max(view.height, length)};
  scroll.GetPage().SetContentSize(page);
  for (Slot& slot : slots)
    if (slot.cell) slot.cell->SetPosition(slot.area.x, page.height - slot.area.y - slot.area.height);
  onPlaced();
}

void PlacedCells::BuildInView() {
  if (isPlacing) return;
  {
    const Placing placing(isPlacing);
    // A row that turns out larger or smaller than the usual one moves those behind it, perhaps into view.
    while (BuildNear(scroll.GetOffset())) PlaceAnew();
  }
  if (std::exchange(hasNewRows, false)) TakeRows();
}

/// True when a row has got another size than it was given room for.
bool PlacedCells::BuildNear(float offset) {
  const float view = LengthOf(scroll.GetContentSize());
  const float height = scroll.GetPage().GetContentSize().height;
  const auto first =
      std::lower_bound(slots.begin(), slots.end(), offset - view / 2,
                       [&](const Slot& slot, float place) { return EndOf(slot.area) < place; });
  bool isUneven = false;
  for (auto slot = first; slot != slots.end() && StartOf(slot->area) < offset + view * 1.5f; ++slot) {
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
void PlacedCells::PlaceAnew() {
  const float offset = scroll.GetOffset();
  const bool wasAtEnd = offset > 0 && offset >= scroll.GetMaxOffset();
  const bool goesToEnd = scroll.IsMoving() && scroll.GetGoal() >= scroll.GetMaxOffset();
  const auto seen = std::partition_point(slots.begin(), slots.end(),
                                         [&](const Slot& slot) { return StartOf(slot.area) < offset; });
  const float before = seen == slots.end() ? 0 : StartOf(seen->area);
  Place();
  const float moved = seen == slots.end() ? 0 : StartOf(seen->area) - before;
  if (wasAtEnd)
    scroll.ShiftBy(scroll.GetMaxOffset() - scroll.GetOffset());
  else if (moved != 0)
    scroll.ShiftBy(moved);
  if (goesToEnd) scroll.MoveGoalTo(scroll.GetMaxOffset());
}

void PlacedCells::MoveTo(int index, bool animated) {
  if (HasRow(index)) scroll.MoveTo(std::min(StartOf(At(index).area), scroll.GetMaxOffset()), animated);
}
