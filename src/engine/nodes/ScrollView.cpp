#include "engine/nodes/ScrollView.h"

#include <algorithm>
#include <cmath>

#include "engine/actions/Actions.h"
#include "engine/graphics/Canvas.h"
#include "engine/graphics/Theme.h"

namespace {

constexpr float dragSlack = 10;       // a tap's own trembling
constexpr float flingPace = 0.32F;    // seconds in which a fling loses most of its speed
constexpr float commandPace = 0.09F;  // of moves by code, the wheel, and the way back from beyond an end
constexpr float wheelStep = 90;
constexpr int glideTag = -21;
constexpr float resting = 0.5F;  // points from its end at which a glide is over

/// How far the content follows a finger beyond an end: less and less, never more than half the view.
float SoftEdge(float beyond, float viewLength) {
  constexpr float stiffness = 0.55F;
  return viewLength <= 0 ? 0 : (1 - 1 / (beyond * stiffness / viewLength + 1)) * viewLength;
}

}  // namespace

/// Tells the view when what it shows grows or shrinks, and draws only the children in view.
class ScrollView::Page final : public CZAVNode {
 public:
  void SetContentSize(Size newSize) override {
    if (newSize == GetContentSize()) return;
    CZAVNode::SetContentSize(newSize);
    if (GetParent()) static_cast<ScrollView*>(GetParent())->PlacePage();
  }

 protected:
  void VisitChildren(Canvas& canvas, const Affine& toStage, Colour tint) override {
    SortChildren();
    const Size room = GetParent()->GetContentSize();
    const Point corner = GetPosition();
    for (const NodePtr& child : GetChildren()) {
      const Affine& place = child->ToParent();
      const Size size = child->GetContentSize();
      const Point a = place.Apply({0, 0}) + corner, b = place.Apply({size.width, size.height}) + corner;
      // A part that stands out of its node's area, such as a badge, may still be seen.
      constexpr float overhang = 60;
      const bool inView = std::max(a.x, b.x) > -overhang && std::min(a.x, b.x) < room.width + overhang &&
                          std::max(a.y, b.y) > -overhang && std::min(a.y, b.y) < room.height + overhang;
      // A turned node covers more than its two corners; one without a size may reach anywhere.
      const bool isPlain = size.width > 0 && size.height > 0 && place.b == 0 && place.c == 0;
      if (inView || !isPlain) child->Visit(canvas, toStage, tint);
    }
  }
};

ScrollView::ScrollView(Way way) : page(std::make_shared<Page>()), way(way) { AddChild(page); }

void ScrollView::SetWay(Way newWay) {
  way = newWay;
  PlacePage();
}

void ScrollView::SetContentSize(Size newSize) {
  CZAVNode::SetContentSize(newSize);
  PlacePage();
}

float ScrollView::GetViewLength() const {
  return IsSideways() ? GetContentSize().width : GetContentSize().height;
}

float ScrollView::GetPageLength() const {
  const Size size = page->GetContentSize();
  return IsSideways() ? size.width : size.height;
}

float ScrollView::GetMaxOffset() const { return std::max(GetPageLength() - GetViewLength(), 0.0F); }

float ScrollView::GetGoal() const { return moving ? goal : offset; }

// Moving.

/// After a change of size: what is shown stays, as far as the page still reaches.
void ScrollView::PlacePage() {
  goal = std::min(goal, GetMaxOffset());
  Show(moving || dragged ? offset : std::clamp(offset, 0.0F, GetMaxOffset()));
}

void ScrollView::Show(float newOffset) {
  const bool moved = newOffset != offset;
  offset = newOffset;
  page->SetPosition(IsSideways() ? Point{-offset, 0} : Point{0, GetViewLength() - GetPageLength() + offset});
  if (moved && onMove) onMove(offset);
}

void ScrollView::StopMoving() {
  StopActionByTag(glideTag);
  moving = false;
}

void ScrollView::ShiftBy(float length) {
  held += length;
  goal += length;
  Show(offset + length);
}

void ScrollView::MoveGoalTo(float newGoal) { goal = std::clamp(newGoal, 0.0F, GetMaxOffset()); }

void ScrollView::GlideTo(float end, float pace) {
  StopMoving();
  goal = end;
  const float distance = std::abs(goal - offset);
  if (distance <= resting) {
    Show(goal);
    Redraw();
    TellPage();
    return;
  }
  moving = true;
  const double time = pace * std::log(2 * distance / resting);
  // Each moment takes the same part off the way that is left, so the goal may move meanwhile.
  RunAction(Sequence(Tween(time,
                           [this, pace, time](CZAVNode&) {
                             return [this, pace, time, before = 0.0F](float part) mutable {
                               const float left = std::exp((before - part) * static_cast<float>(time) / pace);
                               before = part;
                               Show(goal - (goal - offset) * left);
                             };
                           }),
                     [this, pace] { GlideTo(goal, pace); }))
      .WithTag(glideTag);
}

void ScrollView::MoveTo(float newOffset, bool animated) {
  newOffset = std::clamp(newOffset, 0.0F, GetMaxOffset());
  if (animated) return GlideTo(newOffset, commandPace);
  StopMoving();
  Show(newOffset);
  TellPage();
}

void ScrollView::Reveal(const CZAVNode& node, bool animated) {
  const Affine toPage = node.ToStage().Then(page->ToStage().Inverse());
  const Size size = node.GetContentSize();
  const Point a = toPage.Apply({0, 0}), b = toPage.Apply({size.width, size.height});
  const float start = IsSideways() ? std::min(a.x, b.x) : GetPageLength() - std::max(a.y, b.y);
  const float end = IsSideways() ? std::max(a.x, b.x) : GetPageLength() - std::min(a.y, b.y);
  if (start < offset)
    MoveTo(start, animated);
  else if (end > offset + GetViewLength())
    MoveTo(std::min(end - GetViewLength(), start), animated);
}

// Pages.

int ScrollView::GetPagesCount() const {
  return GetViewLength() > 0 ? static_cast<int>(std::lround(GetPageLength() / GetViewLength())) : 0;
}

int ScrollView::GetPageIndex() const {
  return GetViewLength() > 0 ? static_cast<int>(std::lround(offset / GetViewLength())) : 0;
}

void ScrollView::MoveToPage(int index, bool animated) {
  MoveTo(static_cast<float>(index) * GetViewLength(), animated);
}

void ScrollView::TellPage() {
  if (way != Way::Pages || GetPageIndex() == lastPage) return;
  lastPage = GetPageIndex();
  if (onPageChange) onPageChange(lastPage);
}

// The player.

bool ScrollView::TakesDrag(const Touch& touch) {
  const bool canMove = GetMaxOffset() > 0 || onReleaseStart || onReleaseEnd;
  if (!canMove) return false;
  const Point gone = touch.position - touch.start;
  const float along = std::abs(IsSideways() ? gone.x : gone.y),
              across = std::abs(IsSideways() ? gone.y : gone.x);
  // A finger put onto moving content holds it and taps nothing.
  if (!moving && (along < dragSlack || along < across)) return false;
  StopMoving();
  dragged = true;
  held = offset;
  return true;
}

void ScrollView::OnDrag(const Touch&, Point step) {
  held += IsSideways() ? -step.x : step.y;
  const float end = GetMaxOffset();
  if (held < 0) {
    const float beyond = SoftEdge(-held, GetViewLength());
    Show(-beyond);
    if (onPullStart) onPullStart(beyond);
  } else if (held > end) {
    const float beyond = SoftEdge(held - end, GetViewLength());
    Show(end + beyond);
    if (onPullEnd) onPullEnd(beyond);
  } else {
    Show(held);
  }
}

void ScrollView::OnDragEnd(const Touch&, Point pointsPerSecond) {
  dragged = false;
  Redraw();
  const float beyondStart = -offset, beyondEnd = offset - GetMaxOffset();
  Fling(IsSideways() ? -pointsPerSecond.x : pointsPerSecond.y);
  // Last, since a list may load more now and change everything.
  if (beyondStart > 0 && onReleaseStart)
    onReleaseStart(beyondStart);
  else if (beyondEnd > 0 && onReleaseEnd)
    onReleaseEnd(beyondEnd);
}

void ScrollView::Fling(float speed) {
  const float end = GetMaxOffset();
  if (way == Way::Pages) {
    constexpr float turningSpeed = 250;
    const float view = GetViewLength();
    const float here = view > 0 ? offset / view : 0;
    const float next = speed > turningSpeed    ? std::ceil(here)
                       : speed < -turningSpeed ? std::floor(here)
                                               : std::round(here);
    return GlideTo(std::clamp(next * view, 0.0F, end), commandPace);
  }
  if (offset < 0 || offset > end) return GlideTo(std::clamp(offset, 0.0F, end), commandPace);
  const float reach = offset + speed * flingPace;
  const float stop = std::clamp(reach, 0.0F, end);
  // Stopped by an end it gets there in less time, from the same speed.
  const float pace = stop == reach || speed == 0 ? flingPace : std::max((stop - offset) / speed, 0.02F);
  GlideTo(stop, pace);
}

bool ScrollView::OnWheel(float notches) {
  if (GetMaxOffset() <= 0) return false;
  if (way == Way::Pages)
    MoveToPage(GetPageIndex() + (notches < 0 ? 1 : -1), true);
  else
    MoveTo(GetGoal() - notches * wheelStep, true);
  return true;
}

// Look.

void ScrollView::VisitChildren(Canvas& canvas, const Affine& toStage, Colour tint) {
  const Size size = GetContentSize();
  canvas.PushClip(toStage, {0, 0, size.width, size.height});
  CZAVNode::VisitChildren(canvas, toStage, tint);
  canvas.PopClip();
  if ((moving || dragged) && way != Way::Pages && GetMaxOffset() > 0) DrawMark(canvas, toStage, tint);
}

/// Where in the whole the view stands, at its edge while it moves.
void ScrollView::DrawMark(Canvas& canvas, const Affine& toStage, Colour tint) const {
  constexpr float thickness = 4, shortest = 30;
  const float view = GetViewLength(), whole = GetPageLength();
  const float length = std::min(std::max(view * view / whole, shortest), view);
  const float start = std::clamp(offset / GetMaxOffset(), 0.0F, 1.0F) * (view - length);
  const Size size = GetContentSize();
  const Rect area = IsSideways()
                        ? Rect{start, 0, length, thickness}
                        : Rect{size.width - thickness, size.height - start - length, thickness, length};
  canvas.FillRect(toStage, area, Colour{Theme::gold.r, Theme::gold.g, Theme::gold.b, 170} * tint);
}
