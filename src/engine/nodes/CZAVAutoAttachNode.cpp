#include "engine/nodes/CZAVAutoAttachNode.h"

#include <algorithm>

#include "engine/actions/Actions.h"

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
  if (!GetParent()) return;
  const Size room = GetParent()->GetContentSize(), own = GetContentSize();
  const Point anchor = GetAnchorPoint();
  const float left = own.width * anchor.x, right = room.width - own.width * (1 - anchor.x);
  const float bottom = own.height * anchor.y, top = room.height - own.height * (1 - anchor.y);
  GlideTo({GetPositionX() - left < right - GetPositionX() ? left : right,
           std::clamp(GetPositionY(), bottom, std::max(bottom, top))});
}

void CZAVAutoAttachNode::GlideTo(Point place) {
  if (!isHeld && place != GetPosition()) RunAction(EaseOut(MoveTo(0.25, place), 3));
}
