#pragma once

#include <functional>
#include <optional>

#include "engine/nodes/CZAVNode.h"

/// A node that the player drags about; let go, it glides to a place that its owner chooses.
class CZAVAutoAttachNode : public CZAVNode {
 public:
  /// Told where the player has let it go last, if she ever has. Without an answer the node is not seen until
  /// it settles anew.
  std::function<std::optional<Point>(std::optional<Point> home)> findPlace;

  /// Goes to its place, unless a finger holds it.
  void Settle();
  /// Is not seen until it settles.
  void StepAside();

  bool TakesDrag(const Touch& touch) override;
  void OnDrag(const Touch& touch, Point step) override;
  void OnDragEnd(const Touch& touch, Point pointsPerSecond) override;

 private:
  bool isHeld = false;
  std::optional<Point> home;
};
