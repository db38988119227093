/*
 * Moves a node with the finger and, once it is let go, sends it to the place that findPlace
 * answers. Each change first stops the running actions, so that an old fade or glide doesn't pull
 * against the new one. While the node is held, Settle and StepAside do nothing.
 */
#include "engine/nodes/CZAVAutoAttachNode.h"

#include "engine/actions/Actions.h"

void CZAVAutoAttachNode::Settle() {
  if (isHeld || !findPlace) return;
  const std::optional<Point> place = findPlace(home);
  constexpr Seconds fading = 0.15, gliding = 0.25;
  StopAllActions();
  if (!place) {
    RunAction(FadeTo(fading, 0));
    return;
  }
  // An unseen node jumps to its place and only fades in there; the comparison below then finds it
  // in place and no glide starts.
  if (GetOpacity() == 0) SetPosition(*place);
  RunAction(FadeTo(fading, 255));
  if (*place != GetPosition()) RunAction(EaseOut(MoveTo(gliding, *place), 3));
}

void CZAVAutoAttachNode::StepAside() {
  if (isHeld || !findPlace) return;
  StopAllActions();
  SetOpacity(0);
}

bool CZAVAutoAttachNode::TakesDrag(const Touch& touch) {
  constexpr float slack = 10;  // a tap's own trembling
  return Distance(touch.start, touch.position) > slack;
}

void CZAVAutoAttachNode::OnDrag(const Touch&, Point step) {
  isHeld = true;
  StopAllActions();
  SetPosition(GetPosition() + step);
}

void CZAVAutoAttachNode::OnDragEnd(const Touch&, Point) {
  // Has to be cleared before Settle, which would otherwise return at once. The place where the
  // finger left the node becomes the home that findPlace is told.
  isHeld = false;
  home = GetPosition();
  Settle();
}
