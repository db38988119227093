#include "framework/TouchDispatcher.h"

#include <algorithm>

#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "engine/nodes/CZAVTextField.h"
#include "engine/nodes/Stage.h"
#include "engine/nodes/TextFocus.h"
#include "framework/Areas.h"
#include "framework/Cover.h"
#include "framework/lists/CZAVDataGrid.h"
#include "framework/LogicManager.h"
#include "framework/NodeMessages.h"
#include "framework/StateChanges.h"
#include "framework/TouchPace.h"
#include "platform/Events.h"
#include "platform/proxy/ClickManager.h"

namespace {

/// Whether a tap on the node means something: to itself, or to a screen that listens for its name.
bool IsWanted(const CZAVNode& node) {
  if (!node.GetIsRespondTouch() || node.WatchesTouch() || node.RefusesTouch()) return false;
  return node.IsTappable() || node.ShieldsTouch() || TouchDispatcher::IsHeard(node);
}

/// Whether a finger that lies on the node can move something; layers and screens that let touches through
/// have their own switch off.
bool IsGround(const CZAVNode& node) { return node.GetIsRespondTouch() && !node.WatchesTouch(); }

/// Whether every screen around the node takes touches, and the guide allows this one.
bool IsOpen(const CZAVNode& node) {
  const ZAVUILogicExtend* nearest = nullptr;
  for (const CZAVNode* above = &node; above; above = above->GetParent()) {
    const NodeListener* listener = above->GetListener();
    if (!listener) continue;
    if (!listener->PassesTouch()) return false;
    if (!nearest) nearest = dynamic_cast<const ZAVUILogicExtend*>(listener);
  }
  return !nearest || The<CSingleT_CZAVClickManager_>().Allows(nearest->GetLogicName(), node.GetNodeName());
}

/// In the order of drawing, also before the first frame: the topmost is the last.
const std::vector<NodePtr>& ChildrenAsDrawn(CZAVNode& node) {
  node.FirstUncovered();  // which brings them into their order
  return node.GetChildren();
}

/// The nodes below one that pass the test, from the topmost down; a place narrows it to what lies there.
class Search {
 public:
  bool (*wanted)(const CZAVNode&);
  const Point* place = nullptr;
  bool onlyFirst = false;
  std::vector<CZAVNode*> found;

  void In(CZAVNode& node, const Affine& parentToStage) {
    if (!node.GetIsVisible() || node.GetOpacity() == 0) return;
    const Affine toStage = node.ToParent().Then(parentToStage);
    bool inside = true;
    if (place) {
      const Size size = node.GetContentSize();
      inside = Rect{0, 0, size.width, size.height}.Contains(toStage.Inverse().Apply(*place));
      if (!inside && node.ClipsTouch()) return;
    }
    const auto& children = ChildrenAsDrawn(node);
    for (auto child = children.rbegin(); child != children.rend(); ++child) {
      In(**child, toStage);
      if (onlyFirst && !found.empty()) return;
    }
    if (inside && wanted(node)) found.push_back(&node);
  }
};

/// Where touches can go now, the topmost first.
std::vector<CZAVNode*> OpenLayers() {
  std::vector<CZAVNode*> layers{&The<Stage>().Overlay()};
  const ZAVUILogicExtend* front = The<LiveLogics>().Front();
  // Screens that let touches through lie above the one in front.
  for (CZAVNode* layer : {&The<Stage>().Popups(), &The<Stage>().Windows()}) {
    const auto& views = ChildrenAsDrawn(*layer);
    for (auto view = views.rbegin(); view != views.rend(); ++view) {
      layers.push_back(view->get());
      if (front && view->get() == front->GetView()) return layers;
    }
  }
  return layers;
}

CZAVNode* FirstAt(Point place, bool (*wanted)(const CZAVNode&)) {
  for (CZAVNode* layer : OpenLayers()) {
    Search search{wanted, &place, true, {}};
    search.In(*layer, layer->GetParent() ? layer->GetParent()->ToStage() : Affine{});
    if (!search.found.empty()) return search.found.front();
  }
  return nullptr;
}

/// What a finger can drag there; nothing while the screens are locked, or the guide waits for a tap.
CZAVNode* GroundAt(Point place) {
  CZAVNode* const ground = FirstAt(place, IsGround);
  return ground && IsOpen(*ground) ? ground : nullptr;
}

bool IsSeenAt(const CZAVNode& node, Point place) {
  for (const CZAVNode* above = node.GetParent(); above; above = above->GetParent())
    if (above->ClipsTouch() && !above->IsUnderThumb(place)) return false;
  return true;
}

/// The small button beside which a thumb came down, where nothing else takes the tap. Buttons below the given
/// shield don't count.
CZAVNode* ButtonBeside(Point place, const CZAVNode* shield) {
  CZAVNode* nearest = nullptr;
  float least = 0;
  for (CZAVNode* layer : OpenLayers()) {
    Search search{IsWanted, nullptr, false, {}};
    search.In(*layer, layer->GetParent() ? layer->GetParent()->ToStage() : Affine{});
    for (CZAVNode* node : search.found) {
      if (node == shield) return nearest;
      if (node->ShieldsTouch() || !node->IsUnderThumb(place) || !IsSeenAt(*node, place)) continue;
      const float away = Distance(place, CentreOnStage(*node));
      if (nearest && away >= least) continue;
      nearest = node;
      least = away;
    }
  }
  return nearest;
}

/// Not a row that has just come there: a tap that was on its way means the one before it.
bool IsMeant(CZAVNode& node) {
  const CZAVDataGrid* const cell = CZAVDataGrid::Around(node);
  return !cell || !cell->GetModel() || The<Clock>().Now() >= cell->GetModel()->meantFrom;
}

void Tell(NodeEvent happened, CZAVNode& node, const Touch& touch) {
  The<EventQueue>().Push(NodeMessages::Make(happened, node, touch));
}

}  // namespace

bool TouchDispatcher::IsHeard(const CZAVNode& node) {
  for (const CZAVNode* above = &node; above; above = above->GetParent())
    if (above->GetListener() && above->GetListener()->HearsTouchOn(node)) return true;
  return false;
}

CZAVNode* TouchDispatcher::TargetAt(Point stage) {
  if (!Rect{0, 0, Stage::size.width, Stage::size.height}.Contains(stage)) return nullptr;
  CZAVNode* node = FirstAt(stage, IsWanted);
  if (!node || node->ShieldsTouch()) node = ButtonBeside(stage, node);
  return node && IsOpen(*node) ? node : nullptr;
}

std::vector<CZAVNode*> TouchDispatcher::Tappable() {
  std::vector<CZAVNode*> result;
  for (CZAVNode* layer : OpenLayers()) {
    Search search{IsWanted, nullptr, false, {}};
    search.In(*layer, layer->GetParent() ? layer->GetParent()->ToStage() : Affine{});
    std::copy_if(
        search.found.begin(), search.found.end(), std::back_inserter(result),
        [](const CZAVNode* node) { return !node->ShieldsTouch() && IsOpen(*node) && !Cover::Hides(*node); });
  }
  return result;
}

void TouchDispatcher::TouchDown(Point stage) {
  The<StateChanges>().FingerDown();
  touch = {stage, stage};
  last = beforeMoves = stage;
  speed = {};
  dragged.reset();
  target.reset();
  if (The<TextFocus>().GetField()) {
    The<TextFocus>().OnTouchDown(TargetAt(stage));
    The<EventQueue>().Dispatch();  // a button that waits for the end of the input takes this very touch
  }
  if (CZAVNode* watching = FirstAt(stage, [](const CZAVNode& any) { return any.WatchesTouch(); }))
    Tell(NodeEvent::ClickDown, *watching, touch);
  CZAVNode* const ground = GroundAt(stage);
  under = ground ? ground->shared_from_this() : nullptr;
  CZAVNode* const node = TargetAt(stage);
  if (node && (!IsMeant(*node) || !The<TouchPace>().Accept())) return OfferDrag();
  if (node) {
    target = node->weak_from_this();
    node->OnTouchDown(touch);
    Tell(NodeEvent::ClickDown, *node, touch);
  }
  OfferDrag();
}

void TouchDispatcher::TouchMove(Point stage) {
  const Point step = stage - last;
  touch.position = stage;
  // The clock stands still between two frames, in which a mouse may tell of many small moves.
  if (const std::int64_t now = The<Clock>().Now(); now > lastMoved) {
    speed = (last - beforeMoves) * (1000.0f / static_cast<float>(now - lastMoved));
    beforeMoves = last;
    lastMoved = now;
  }
  last = stage;
  if (const NodePtr node = dragged.lock()) return node->OnDrag(touch, step);

  if (const NodePtr node = target.lock()) {
    node->OnTouchMove(touch);
    Tell(NodeEvent::Move, *node, touch);
  }
  OfferDrag();
}

void TouchDispatcher::OfferDrag() {
  for (CZAVNode* node = under.get(); node; node = node->GetParent()) {
    if (!node->TakesDrag(touch)) continue;
    dragged = node->weak_from_this();
    // The tap is over, unless the node drags its own (a text field's caret).
    if (const NodePtr tapped = target.lock(); tapped && tapped.get() != node) {
      tapped->OnTouchUp(touch, false);
      target.reset();
    }
    node->OnDrag(touch, touch.position - touch.start);
    return;
  }
}

void TouchDispatcher::TouchUp(Point stage) {
  The<StateChanges>().FingerUp();
  touch.position = stage;
  under.reset();
  const bool wasDrag = !dragged.expired();
  if (const NodePtr node = dragged.lock())
    node->OnDragEnd(touch, The<Clock>().Now() - lastMoved > 100 ? Point{} : speed);
  dragged.reset();
  const NodePtr node = target.lock();
  target.reset();
  if (!node) return;
  const bool inside = !wasDrag && node->IsUnderThumb(stage);
  node->OnTouchUp(touch, inside);
  Tell(NodeEvent::ClickUp, *node, touch);
  if (inside && IsOpen(*node)) Tell(NodeEvent::Click, *node, touch);
}

void TouchDispatcher::FurtherTouchDown(Point stage) {
  if (!The<TouchPace>().CountsEach()) return;
  if (CZAVNode* const node = TargetAt(stage)) Tell(NodeEvent::ClickDown, *node, {stage, stage});
}

void TouchDispatcher::Wheel(Point at, float notches) {
  for (CZAVNode* node = GroundAt(at); node; node = node->GetParent())
    if (node->OnWheel(notches)) return;
}

void TouchDispatcher::BackKey() { ZAVAppUtil::CreateAndSendUserDefinedEvent("event_key_back_click"); }

void TouchDispatcher::Text(std::string_view utf8) { The<TextFocus>().OnText(utf8); }
void TouchDispatcher::Composition(std::string_view utf8, int caret) {
  The<TextFocus>().OnComposition(utf8, caret);
}

void TouchDispatcher::EditKey(::EditKey key, bool shift, bool) {
  const std::shared_ptr<CZAVTextField> field = The<TextFocus>().GetField();
  if (!The<TextFocus>().OnKey(key, shift) || key != EditKey::Enter) return;
  The<EventQueue>().Dispatch();
  PressEnterButtonOf(*field);
  if (field->StaysAfterEnter()) The<TextFocus>().Give(*field);
}

/// If a finger could.
void TouchDispatcher::PressEnterButtonOf(const CZAVTextField& field) {
  if (field.GetEnterButton().empty() || field.HasFocus()) return;
  for (CZAVNode* above = field.GetParent(); above; above = above->GetParent()) {
    const NodePtr button = above->FindNode(field.GetEnterButton());
    if (!button) continue;
    const Point centre = CentreOnStage(*button);
    if (TargetAt(centre) == button.get()) Tell(NodeEvent::Click, *button, {centre, centre});
    return;
  }
}
