#pragma once

#include <any>
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/base/Geometry.h"

class Action;
class ActionList;
class Canvas;
class CZAVNode;

using NodePtr = std::shared_ptr<CZAVNode>;

/// Layouts in which a node has got another size, so that its neighbours may have to move.
struct SizeChanges {
  std::vector<std::weak_ptr<CZAVNode>> layouts;
};

/// One touch of a finger or the mouse, in stage points.
struct Touch {
  Point position;
  Point start;
};

/// What can happen on a node.
enum class NodeEvent : std::uint8_t { Click, ClickDown, ClickUp, Move, UnFocus, AnimationStopped };

/// Who hears what happens on the nodes below it; the screens are such listeners.
class NodeListener {
 public:
  virtual ~NodeListener() = default;
  /// True when it has taken the event; otherwise the next listener above is asked.
  virtual bool OnNodeEvent(NodeEvent event, CZAVNode& node, const Touch& touch) = 0;
  /// Whether touches on the node mean something to this listener.
  virtual bool HearsTouchOn(const CZAVNode& node) const = 0;
  /// False while touches on everything below it are to be ignored.
  virtual bool PassesTouch() const = 0;
  /// Its own node has got another size, as when texts around it have changed.
  virtual void OnResized() {}
};

/// Anything on the stage: it has a place below its parent, a look, a name and children. Every visible
/// thing of the game is a node or derived from one.
class CZAVNode : public std::enable_shared_from_this<CZAVNode> {
 public:
  CZAVNode();
  virtual ~CZAVNode();
  CZAVNode(const CZAVNode&) = delete;
  CZAVNode& operator=(const CZAVNode&) = delete;

  // Names.
  const std::string& GetNodeName() const { return name; }
  void SetNodeName(std::string_view newName) { name = newName; }
  int GetTag() const { return tag; }
  void SetTag(int newTag) { tag = newTag; }
  void SetUserData(std::any value) { userData = std::move(value); }
  const std::any& GetUserData() const { return userData; }
  /// `WatchedNodes` hears when this node is destroyed.
  void SetWatched() { watched = true; }

  // The tree. Children are drawn in the order of their z order, then of their arrival.
  void AddChild(NodePtr child, int zOrder = 0);
  void AddChild(NodePtr child, int zOrder, int childTag);
  void RemoveFromParent();
  void RemoveAllChildren();
  void RemoveChildByTag(int childTag);
  CZAVNode* GetParent() const { return parent; }
  const std::vector<NodePtr>& GetChildren() const { return children; }
  CZAVNode* GetChildByTag(int childTag) const;
  /// The node of that name at or below this one, nearest to the top first. List cells and embedded
  /// screens keep the names below them to themselves.
  NodePtr FindNode(std::string_view nodeName);
  void SetKeepsNames(bool keep) { keepsNames = keep; }
  /// The child that drawing begins with: the last one that covers all before it.
  std::size_t FirstUncovered();
  int GetZOrder() const { return zOrder; }
  void SetZOrder(int order);

  // Place. The anchor is a part of the size: (0.5, 0.5) puts the node's centre on its position.
  Point GetPosition() const { return position; }
  void SetPosition(Point place);
  void SetPosition(float x, float y) { SetPosition(Point{x, y}); }
  float GetPositionX() const { return position.x; }
  float GetPositionY() const { return position.y; }
  Size GetContentSize() const { return size; }
  virtual void SetContentSize(Size newSize);
  Point GetAnchorPoint() const { return anchor; }
  void SetAnchorPoint(Point newAnchor);
  float GetScale() const { return scale.x; }
  float GetScaleX() const { return scale.x; }
  float GetScaleY() const { return scale.y; }
  void SetScale(float both) { SetScale(both, both); }
  void SetScale(float x, float y);
  void SetScaleX(float x) { SetScale(x, scale.y); }
  void SetScaleY(float y) { SetScale(scale.x, y); }
  float GetRotation() const { return rotation; }
  void SetRotation(float degreesClockwise);
  /// About its own upright axis, like a card: edge-on at 90 degrees.
  void SetTurn(float degrees);
  Point GetSkew() const { return skew; }
  void SetSkew(Point degrees);

  /// What a layout keeps on the topmost of its nodes in order to arrange them again.
  void SetLayout(std::shared_ptr<void> kept) { layout = std::move(kept); }
  const std::shared_ptr<void>& GetLayout() const { return layout; }

  // Look. Opacity and tint reach down to the children.
  bool GetIsVisible() const { return visible; }
  void SetVisible(bool show);
  void SetVisibleRecur(bool show);
  /// While it is hidden, a layout gives its room to its neighbours.
  void SetFolds(bool on) { folds = on; }
  std::uint8_t GetOpacity() const { return opacity; }
  void SetOpacity(std::uint8_t newOpacity);
  Colour GetColour() const { return colour; }
  void SetColour(Colour tint);

  /// A screen that hides whatever lies below it on its layer, which is then not drawn.
  virtual bool CoversStage() const { return coversStage; }
  void SetCoversStage(bool covers) { coversStage = covers; }
  /// A window that leaves what lies below it to be seen, in the shade.
  void SetShadesStage(bool shades) { shadesStage = shades; }
  /// Whether something that covers or shades the stage lies over this node.
  bool IsBehindScreen() const;

  // Touch. A node's own switch; whether its screen is in front and unlocked is the screen's matter.
  bool GetIsRespondTouch() const { return respondsToTouch; }
  void SetIsRespondTouch(bool respond) { respondsToTouch = respond; }
  void SetIsRespondTouchRecur(bool respond);
  void SetVisibleAndRespondTouchRecur(bool on);
  /// Whether a tap means something to the node itself: buttons, fields, and nodes marked so in a layout.
  virtual bool IsTappable() const { return tappable; }
  void SetTappable(bool on) { tappable = on; }
  /// True while it takes no taps for itself nor for any screen: a disabled button.
  virtual bool RefusesTouch() const { return false; }
  /// A panel that shields takes no taps itself, but keeps them from what lies below it.
  bool ShieldsTouch() const { return shieldsTouch; }
  void SetShieldsTouch(bool on) { shieldsTouch = on; }
  /// A node that watches hears every touch that goes down on it and takes none away from what lies below.
  bool WatchesTouch() const { return watchesTouch; }
  void SetWatchesTouch(bool on) { watchesTouch = on; }
  NodeListener* GetListener() const { return listener; }
  void SetListener(NodeListener* newListener) { listener = newListener; }
  /// Called before the listeners hear of it; buttons change their look, fields take the focus.
  virtual void OnTouchDown(const Touch&) {}
  /// A listener has acted on it.
  virtual void OnTouchDownHeard() {}
  virtual void OnTouchMove(const Touch&) {}
  virtual void OnTouchUp(const Touch&, bool inside) { (void)inside; }
  /// A finger's way, offered from the touched node upwards with the touch-down and each move after it; who
  /// takes it (a list that scrolls) ends the tap.
  virtual bool TakesDrag(const Touch&) { return false; }
  virtual void OnDrag(const Touch&, Point /*step*/) {}
  virtual void OnDragEnd(const Touch&, Point /*pointsPerSecond*/) {}
  /// Offered from the node under the mouse upwards, until one takes it.
  virtual bool OnWheel(float /*notches*/) { return false; }

  // Coordinates.
  const Affine& ToParent() const;
  Affine ToStage() const;
  Point ConvertToNodeSpace(Point stagePoint) const { return ToStage().Inverse().Apply(stagePoint); }
  Point ConvertToWorldSpace(Point ownPoint) const { return ToStage().Apply(ownPoint); }
  /// Whether a finger there can mean this node: it lies on it, or close beside one that is smaller than a
  /// thumb.
  bool IsUnderThumb(Point stagePoint) const;
  /// Whether children can only be touched inside this node's own area.
  virtual bool ClipsTouch() const { return false; }

  // Actions: they run on the game's clock and die with their node.
  Action& RunAction(Action action);
  void StopAllActions();
  void StopActionByTag(int actionTag);
  int GetRunningActions() const;
  void PauseActions();
  void ResumeActions();
  void RunFadeInAction(double seconds);
  void RunFadeOutAction(double seconds);

  /// The whole subtree, in order.
  void Visit(Canvas& canvas, const Affine& parentToStage, Colour inherited);
  /// Only the node itself.
  virtual void Draw(Canvas&, const Affine& /*toStage*/, Colour /*tint*/) {}
  /// Text that a person can read on this node, for step files and tests.
  virtual std::string GetShownText() const { return {}; }

 protected:
  /// Its look has changed: the next frame is drawn anew, unless the node is hidden.
  void Redraw() const;
  /// For nodes that draw their children in a way of their own (clipping, render to texture).
  virtual void VisitChildren(Canvas& canvas, const Affine& toStage, Colour tint);
  void SortChildren();

 private:
  std::string name;
  std::any userData;
  std::vector<NodePtr> children;
  CZAVNode* parent = nullptr;
  NodeListener* listener = nullptr;
  std::unique_ptr<ActionList> actions;
  std::shared_ptr<void> layout;

  Point position, anchor, scale{1, 1}, skew;
  Size size;
  float rotation = 0, turn = 0;
  int zOrder = 0;
  int tag = -1;
  Colour colour;
  std::uint8_t opacity = 255;
  bool visible = true;
  bool folds = false;
  bool respondsToTouch = true;
  bool tappable = false;
  bool keepsNames = false;
  bool watchesTouch = false;
  bool shieldsTouch = false;
  bool coversStage = false;
  bool shadesStage = false;
  bool watched = false;
  bool childrenSorted = true;
  mutable bool transformFresh = false;
  mutable Affine toParent;

  void Moved();
  void Resized();
};
