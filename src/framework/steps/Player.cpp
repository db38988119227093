/*
 * Turns a player's actions into touches and keys for the TouchDispatcher, and reads from the node
 * tree what is in view. Tap picks from the nodes that the dispatcher calls tappable, while Find
 * and Sees walk the stage and so also meet nodes that take no touch. Input is followed by a
 * dispatch of the event queue, so its events are handled before the method returns. No game time
 * passes here; the caller has to run the loop.
 */
#include "framework/steps/Player.h"

#include <fmt/format.h>

#include <algorithm>
#include <functional>

#include "engine/base/Game.h"
#include "engine/nodes/CZAVTextField.h"
#include "engine/nodes/ScrollView.h"
#include "engine/nodes/Stage.h"
#include "framework/Areas.h"
#include "framework/LogicManager.h"
#include "framework/TouchPace.h"
#include "platform/layout/Flow.h"

namespace {

/// Visits every node whose centre is in view: not hidden, covered, scrolled away or off the stage.
void ForEachInView(CZAVNode& node, Rect view, const std::function<void(CZAVNode&)>& visit) {
  // Ends the whole branch: children of a hidden or fully transparent node are not visited either.
  if (!node.GetIsVisible() || node.GetOpacity() == 0) return;
  const Point centre = CentreOnStage(node);
  // A node outside the view does not end the walk, as its children may lie inside. Its own
  // clipping narrows the view for them, not for itself.
  if (view.Contains(centre)) visit(node);
  if (node.ClipsTouch()) view = CommonArea(view, AreaOnStage(node));
  const auto children = node.GetChildren();
  for (std::size_t i = node.FirstUncovered(); i < children.size(); ++i)
    ForEachInView(*children[i], view, visit);
}

void ForEachInView(const std::function<void(CZAVNode&)>& visit) {
  ForEachInView(The<Stage>().Root(), {0, 0, Stage::size.width, Stage::size.height}, visit);
}

/// As a person reads: line by line from the top, each from the left.
void SortByPlace(std::vector<NodePtr>& nodes) {
  std::stable_sort(nodes.begin(), nodes.end(), [](const NodePtr& a, const NodePtr& b) {
    const Point first = CentreOnStage(*a), second = CentreOnStage(*b);
    if (std::abs(first.y - second.y) > 4) return first.y > second.y;
    return first.x < second.x;
  });
}

bool IsDigit(char letter) { return letter >= '0' && letter <= '9'; }

/// A number only as a whole: there is no 12 in "125".
bool Contains(std::string_view shown, std::string_view text) {
  // A rejected match does not end the search: for "12" in "125 or 12" the first is followed by a
  // digit, the second counts. Only digits at the edge of the text matter, so "Lv" is found in
  // "Lv12". The text must not be empty, which Sees makes sure of.
  for (std::size_t at = shown.find(text); at != std::string_view::npos; at = shown.find(text, at + 1)) {
    const std::size_t end = at + text.size();
    const bool beginsAmidst = at > 0 && IsDigit(text.front()) && IsDigit(shown[at - 1]);
    const bool endsAmidst = end < shown.size() && IsDigit(text.back()) && IsDigit(shown[end]);
    if (!beginsAmidst && !endsAmidst) return true;
  }
  return false;
}

}  // namespace

std::vector<NodePtr> Player::Tappable() const {
  Flow::Settle();
  std::vector<NodePtr> nodes;
  for (CZAVNode* node : TouchDispatcher::Tappable()) nodes.push_back(node->shared_from_this());
  SortByPlace(nodes);
  return nodes;
}

void Player::Tap(std::string_view nodeName, int number) {
  std::vector<NodePtr> named = Tappable();
  std::erase_if(named, [&](const NodePtr& node) { return node->GetNodeName() != nodeName; });
  // Numbers below 1 are refused before the cast, which would turn a negative one into a huge
  // index.
  if (number < 1 || static_cast<std::size_t>(number) > named.size())
    throw CannotDo(
        fmt::format("{} \"{}\" in front can be tapped", named.empty() ? "no" : "not so many", nodeName));
  Press(*named[static_cast<std::size_t>(number) - 1]);
}

void Player::Press(CZAVNode& node) {
  // Goes from the innermost scroll outwards and without animation, so that the centre read below
  // is where the node comes to rest.
  for (CZAVNode* above = node.GetParent(); above; above = above->GetParent())
    if (auto* scroll = dynamic_cast<ScrollView*>(above)) scroll->Reveal(node, false);
  const Point centre = CentreOnStage(node);
  // A real touch goes to whatever the dispatcher finds at that point. If that is another node,
  // even a child of this one, the tap is refused instead of landing there.
  const CZAVNode* reached = TouchDispatcher::TargetAt(centre);
  if (reached != &node)
    throw CannotDo(fmt::format("\"{}\" is covered by {}", node.GetNodeName(),
                               reached ? fmt::format("\"{}\"", reached->GetNodeName()) : "something"));
  The<TouchPace>().Forget();  // this player has all the time
  touches.TouchDown(centre);
  touches.TouchUp(centre);
  The<EventQueue>().Dispatch();
}

void Player::Slide(std::string_view nodeName, Point way) {
  const NodePtr node = Find(nodeName);
  if (!node) throw CannotDo(fmt::format("no \"{}\" is in view", nodeName));
  constexpr int steps = 8;
  // Read once, before the finger goes down: the node may move along with the finger, and the path
  // must not follow it. A way of 80 to the right gives moves at 10, 20 and so on up to 80.
  const Point start = CentreOnStage(*node);
  The<TouchPace>().Forget();
  touches.TouchDown(start);
  The<EventQueue>().Dispatch();
  for (int i = 1; i <= steps; ++i) {
    const float part = static_cast<float>(i) / steps;
    touches.TouchMove(start + Point{way.x * part, way.y * part});
    The<EventQueue>().Dispatch();
  }
  touches.TouchUp(start + way);
  The<EventQueue>().Dispatch();
}

void Player::Type(std::string_view fieldName, std::string_view text) {
  Tap(fieldName);
  // The tap must have given the field the focus, since the keys below name no field.
  const auto field = std::dynamic_pointer_cast<CZAVTextField>(Find(fieldName));
  if (!field || !field->HasFocus()) throw CannotDo(fmt::format("\"{}\" takes no text", fieldName));
  touches.EditKey(EditKey::SelectAll, false, true);
  touches.EditKey(EditKey::Delete, false, false);
  touches.Text(text);
  The<EventQueue>().Dispatch();
}

void Player::Back() {
  touches.BackKey();
  The<EventQueue>().Dispatch();
}

std::vector<std::string> Player::TextsInView() const {
  std::vector<std::string> texts;
  // These come in tree order, not sorted by place as in Find.
  ForEachInView([&](const CZAVNode& node) {
    if (std::string text = node.GetShownText(); !text.empty()) texts.push_back(std::move(text));
  });
  return texts;
}

bool Player::Sees(std::string_view text) const {
  if (text.empty()) return false;  // the text of a key that has none
  const auto texts = TextsInView();
  return std::ranges::any_of(texts, [&](const std::string& shown) { return Contains(shown, text); });
}

NodePtr Player::Find(std::string_view nodeName, int number) const {
  std::vector<NodePtr> named;
  ForEachInView([&](CZAVNode& node) {
    if (node.GetNodeName() == nodeName) named.push_back(node.shared_from_this());
  });
  SortByPlace(named);
  // A number out of range gives null here, where Tap throws.
  return number >= 1 && static_cast<std::size_t>(number) <= named.size()
             ? named[static_cast<std::size_t>(number) - 1]
             : nullptr;
}

std::vector<std::string> Player::Screens() const {
  std::vector<std::string> names;
  for (const auto& logic : The<LiveLogics>().All()) names.push_back(logic->GetLogicName());
  return names;
}
