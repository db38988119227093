#include "engine/nodes/CZAVAutoAttachNode.h"

#include "engine/actions/Actions.h"

void CZAVAutoAttachNode::Settle() {
  if (isHeld || !findPlace) return;
  const Point place = findPlace();
  if (place == GetPosition()) return;
  StopAllActions();
  RunAction(EaseOut(MoveTo(0.25, place), 3));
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
  isHeld = false;
  Settle();
}
