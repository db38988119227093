/*
 * Holds the tree of nodes and passes place, look and changes through it. Parents own their
 * children by shared pointers, while a child knows its parent by a plain one, which has to be
 * cleared whenever the two part. Setters mark what became stale: the cached transform, the flag
 * for a new frame, and the nearest layout to be arranged again. Drawing goes down from `Visit`,
 * handing on transform and tint, and sorts children only when their order was disturbed.
 */
#include "engine/nodes/CZAVNode.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "engine/actions/Actions.h"
#include "engine/base/Game.h"
#include "engine/nodes/ButtonChanges.h"
#include "engine/nodes/Stage.h"
#include "engine/nodes/WatchedNodes.h"

namespace {

// Hidden descendants count as well, since only `IsTappable` is asked.
bool HoldsButton(const CZAVNode& node) {
  return node.IsTappable() ||
         std::ranges::any_of(node.GetChildren(), [](const NodePtr& child) { return HoldsButton(*child); });
}

}  // namespace

CZAVNode::CZAVNode() = default;

CZAVNode::~CZAVNode() {
  // Children held elsewhere outlive this node and must not keep a pointer to it.
  for (const NodePtr& child : children) child->parent = nullptr;
  if (!watched || !Game::IsRunning()) return;
  const WatchedNodes* listener = Game::Current().services.Peek<WatchedNodes>();
  if (listener && listener->onDestroyed) listener->onDestroyed(this);
}

void CZAVNode::Redraw() const {
  bool& anyChange = The<StageChanges>().any;
  // Climbs until a node without a parent is reached, which marks the change; a hidden node on the
  // way ends the climb with nothing marked.
  for (const CZAVNode* node = this; !anyChange && node->visible; node = node->parent) {
    anyChange = !node->parent;
    // Unsorted children do not tell which of them lies above, so covering is not judged there. The
    // search from the back needs no end check, because a node with a parent is among that parent's
    // children.
    if (anyChange || !node->parent->childrenSorted) continue;
    // Movements on a covered screen are not seen.
    for (auto above = node->parent->children.rbegin(); above->get() != node; ++above)
      if ((*above)->coversStage && (*above)->visible) return;
  }
}

bool CZAVNode::IsBehindScreen() const {
  for (const CZAVNode* node = this; node->parent; node = node->parent) {
    if (!node->parent->childrenSorted) continue;
    for (auto above = node->parent->children.rbegin(); above->get() != node; ++above)
      if ((*above)->visible && ((*above)->shadesStage || (*above)->CoversStage())) return true;
  }
  return false;
}

// The tree.

void CZAVNode::AddChild(NodePtr child, int order) {
  if (!child || child.get() == this) return;
  // This comes before the order is checked below, as the child may already be the last one of this
  // very node.
  child->RemoveFromParent();
  child->zOrder = order;
  child->parent = this;
  // The list stays sorted if the newcomer belongs at the end: after orders 0 and 5, a 5 keeps the
  // flag and a 3 clears it.
  childrenSorted = childrenSorted && (children.empty() || children.back()->zOrder <= order);
  children.push_back(std::move(child));
  Redraw();
}

void CZAVNode::AddChild(NodePtr child, int order, int childTag) {
  if (child) child->SetTag(childTag);
  AddChild(std::move(child), order);
}

void CZAVNode::RemoveFromParent() {
  if (!parent) return;
  // The parent's pointer may be the last one; without this copy the node would be destroyed in the
  // middle of its own method.
  const NodePtr keep = shared_from_this();
  std::erase(parent->children, keep);
  parent = nullptr;
  // With the parent gone a visible node counts as a root here, so its removal is marked even if a
  // screen covered it.
  Redraw();
}

void CZAVNode::RemoveAllChildren() {
  for (const NodePtr& child : children) child->parent = nullptr;
  children.clear();
  Redraw();
}

void CZAVNode::RemoveChildByTag(int childTag) {
  if (CZAVNode* child = GetChildByTag(childTag)) child->RemoveFromParent();
}

CZAVNode* CZAVNode::GetChildByTag(int childTag) const {
  const auto found = std::find_if(children.begin(), children.end(),
                                  [childTag](const NodePtr& child) { return child->tag == childTag; });
  return found == children.end() ? nullptr : found->get();
}

NodePtr CZAVNode::FindNode(std::string_view nodeName) {
  // Goes level by level, so that a match nearer to the start wins over a deeper one.
  std::vector<CZAVNode*> level{this};
  std::vector<CZAVNode*> next;
  while (!level.empty()) {
    for (CZAVNode* node : level) {
      if (node->name == nodeName) return node->shared_from_this();
      // Such a node can be found itself, but the names below it only when the search starts at it.
      if (node->keepsNames && node != this) continue;
      for (const NodePtr& child : node->children) next.push_back(child.get());
    }
    level.swap(next);
    next.clear();
  }
  return nullptr;
}

void CZAVNode::SetZOrder(int order) {
  zOrder = order;
  // Sorting waits until `SortChildren` is next called, so several changes cost one sort.
  if (parent) parent->childrenSorted = false;
  Redraw();
}

void CZAVNode::SortChildren() {
  if (childrenSorted) return;
  // Stable, because equal orders must keep their order of arrival.
  std::stable_sort(children.begin(), children.end(),
                   [](const NodePtr& a, const NodePtr& b) { return a->zOrder < b->zOrder; });
  childrenSorted = true;
}

// Place.

void CZAVNode::Moved() {
  transformFresh = false;
  Redraw();
}

void CZAVNode::SetPosition(Point place) {
  if (place == position) return;
  position = place;
  Moved();
}

void CZAVNode::SetContentSize(Size newSize) {
  if (newSize == size) return;
  size = newSize;
  Moved();
  Resized();
}

// Queues the nearest layout, beginning with the node itself. Only the last entry is compared, so a
// run of changes in one layout adds it once, but it may return after another. The entries are weak
// and do not keep a layout alive.
void CZAVNode::Resized() {
  if (listener) listener->OnResized();
  for (CZAVNode* above = this; above; above = above->parent) {
    if (!above->layout) continue;
    auto& layouts = The<SizeChanges>().layouts;
    if (layouts.empty() || layouts.back().lock().get() != above) layouts.push_back(above->weak_from_this());
    return;
  }
}

void CZAVNode::SetAnchorPoint(Point newAnchor) {
  anchor = newAnchor;
  Moved();
}

void CZAVNode::SetScale(float x, float y) {
  if (scale == Point{x, y}) return;
  scale = {x, y};
  Moved();
}

void CZAVNode::SetRotation(float degreesClockwise) {
  rotation = degreesClockwise;
  Moved();
}

void CZAVNode::SetTurn(float degrees) {
  turn = degrees;
  Moved();
}

void CZAVNode::SetSkew(Point degrees) {
  skew = degrees;
  Moved();
}

// Computed on demand and kept until `Moved` declares it stale. The order matters: scaling about
// the anchor, skew, rotation, and the position last, so that the anchor lands on it. With anchor
// 0.5, width 100 and scale 2 the shift is -100.
const Affine& CZAVNode::ToParent() const {
  if (transformFresh) return toParent;
  transformFresh = true;
  constexpr float radians = std::numbers::pi_v<float> / 180;
  // A turn of 60 degrees halves the width; past 90 the cosine is negative and the node appears
  // mirrored.
  const float scaleX = turn == 0 ? scale.x : scale.x * std::cos(turn * radians);
  Affine local{scaleX, 0, 0, scale.y, -anchor.x * size.width * scaleX, -anchor.y * size.height * scale.y};
  if (skew != Point{})
    local = local.Then({1, std::tan(skew.y * radians), std::tan(skew.x * radians), 1, 0, 0});
  if (rotation != 0) {
    const float sine = std::sin(rotation * radians), cosine = std::cos(rotation * radians);
    local = local.Then({cosine, -sine, sine, cosine, 0, 0});
  }
  local.tx += position.x;
  local.ty += position.y;
  return toParent = local;
}

Affine CZAVNode::ToStage() const {
  Affine result = ToParent();
  for (const CZAVNode* above = parent; above; above = above->parent) result = result.Then(above->ToParent());
  return result;
}

bool CZAVNode::IsUnderThumb(Point stagePoint) const {
  constexpr float thumb = 64;
  const Size size = GetContentSize();
  // A node 40 wide gets 12 more on either side, one of 64 or above nothing. This is in the node's
  // own units, so its scale acts on the margin too.
  const float across = std::max(0.0F, (thumb - size.width) / 2),
              down = std::max(0.0F, (thumb - size.height) / 2);
  return Rect{-across, -down, size.width + 2 * across, size.height + 2 * down}.Contains(
      ConvertToNodeSpace(stagePoint));
}

// Look.

void CZAVNode::SetVisible(bool show) {
  if (visible == show) return;
  // `Redraw` ignores hidden nodes, so it has to run while the flag is true, both for showing and
  // for hiding.
  visible = true;  // its going is seen as well
  Redraw();
  visible = show;
  if (folds) Resized();
  if (const auto& tell = The<ButtonChanges>().tell; tell && HoldsButton(*this)) tell();
}

// Children that were hidden on their own are shown as well when this is called with true.
void CZAVNode::SetVisibleRecur(bool show) {
  SetVisible(show);
  for (const NodePtr& child : children) child->SetVisibleRecur(show);
}

void CZAVNode::SetOpacity(std::uint8_t newOpacity) {
  if (opacity == newOpacity) return;
  opacity = newOpacity;
  Redraw();
}

void CZAVNode::SetColour(Colour tint) {
  if (colour == tint) return;
  colour = tint;
  Redraw();
}

void CZAVNode::Visit(Canvas& canvas, const Affine& parentToStage, Colour inherited) {
  if (!visible || opacity == 0) return;
  const Affine toStage = ToParent().Then(parentToStage);
  const Colour tint = inherited * colour * Colour{255, 255, 255, opacity};
  Draw(canvas, toStage, tint);
  VisitChildren(canvas, toStage, tint);
}

std::size_t CZAVNode::FirstUncovered() {
  SortChildren();
  // Searched from the top down: if the fourth of five children covers, the result is 3 and the
  // first three are not drawn. Without a covering child it is 0.
  for (std::size_t i = children.size(); i-- > 0;)
    if (children[i]->visible && children[i]->CoversStage()) return i;
  return 0;
}

void CZAVNode::VisitChildren(Canvas& canvas, const Affine& toStage, Colour tint) {
  for (std::size_t i = FirstUncovered(); i < children.size(); ++i) children[i]->Visit(canvas, toStage, tint);
}

// Touch.

void CZAVNode::SetIsRespondTouchRecur(bool respond) {
  SetIsRespondTouch(respond);
  for (const NodePtr& child : children) child->SetIsRespondTouchRecur(respond);
}

void CZAVNode::SetVisibleAndRespondTouchRecur(bool on) {
  SetVisible(on);
  SetIsRespondTouch(on);
  for (const NodePtr& child : children) child->SetVisibleAndRespondTouchRecur(on);
}

// Actions.

Action& CZAVNode::RunAction(Action action) {
  // The list is created with the first action; until then the other action methods find a null
  // pointer and do nothing.
  if (!actions) actions = std::make_unique<ActionList>();
  return actions->Add(*this, std::move(action));
}

void CZAVNode::RunFadeInAction(double seconds) { RunAction(FadeIn(seconds)); }
void CZAVNode::RunFadeOutAction(double seconds) { RunAction(FadeOut(seconds)); }

void CZAVNode::StopAllActions() {
  if (actions) actions->StopAll();
}

void CZAVNode::StopActionByTag(int actionTag) {
  if (actions) actions->StopByTag(actionTag);
}

int CZAVNode::GetRunningActions() const { return actions ? actions->Count() : 0; }

// A pause before the first action has no list to mark and is not remembered.
void CZAVNode::PauseActions() {
  if (actions) actions->paused = true;
}

void CZAVNode::ResumeActions() {
  if (actions) actions->paused = false;
}
