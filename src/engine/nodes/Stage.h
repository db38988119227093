#pragma once

#include "engine/nodes/CZAVNode.h"

/// Whether anything visible has changed since the last frame; an unchanged stage is not drawn again.
struct StageChanges {
  bool any = true;
};

/// The stage of 640 x 960 points that every window shows, scaled to its size, and the layers on it.
class Stage {
 public:
  static constexpr Size size{640, 960};

  Stage();

  CZAVNode& Root() { return *root; }
  /// The screens of the running scene, in opening order.
  CZAVNode& Windows() { return *windows; }
  /// Pop-ups that belong to no screen; they stay when the scene is replaced.
  CZAVNode& Popups() { return *popups; }
  /// Above every scene: notices, the spinner.
  CZAVNode& Overlay() { return *overlay; }

  /// Whether a window shades the screen below it.
  bool IsInShade() const;
  void Draw(Canvas& canvas);

 private:
  NodePtr root, windows, popups, overlay;
};
