#pragma once

#include "engine/nodes/CZAVNode.h"

/// A node that the player drags about; let go, it glides to the nearer side of its parent.
class CZAVAutoAttachNode : public CZAVNode {
 public:
  bool TakesDrag(const Touch& touch) override;
  void OnDrag(const Touch& touch, Point step) override;
  void OnDragEnd(const Touch& touch, Point pointsPerSecond) override;
  /// Not while a finger holds it.
  void GlideTo(Point place);

 private:
  bool isHeld = false;
};
