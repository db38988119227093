#pragma once

#include "engine/nodes/CZAVNode.h"

/// The stage of 640 x 960 points that every window shows, scaled to its size, and the layers on it.
class Stage {
 public:
  static constexpr Size size{640, 960};

  Stage();

  /// Screens, in opening order.
  CZAVNode& Windows() { return *windows; }
  /// Above every scene, kept when the scene is replaced.
  CZAVNode& Overlay() { return *overlay; }

  void Draw(Canvas& canvas);

  /// Set by every visible change; an unchanged stage is not drawn again.
  bool needsDrawing = true;

 private:
  NodePtr root, windows, overlay;
};
