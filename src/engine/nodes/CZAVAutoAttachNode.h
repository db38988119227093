#pragma once

#include <functional>

#include "engine/nodes/CZAVNode.h"

/// A node that the player drags about; let go, it glides to a place that its owner chooses.
class CZAVAutoAttachNode : public CZAVNode {
 public:
  std::function<Point()> findPlace;

  /// Glides to its place, unless a finger holds it.
  void Settle();

  bool TakesDrag(const Touch& touch) override;
  void OnDrag(const Touch& touch, Point step) override;
  void OnDragEnd(const Touch& touch, Point pointsPerSecond) override;

 private:
  bool isHeld = false;
};
