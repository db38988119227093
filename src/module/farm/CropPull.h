#pragma once

#include <memory>

#include "engine/nodes/CZAVNode.h"

namespace Farm {

/// A finger that pulls at a plant. The plant bends after it about its root, grows long and thin, and comes
/// out when it is drawn far enough; bent too far to one side, it slips out of the hand.
class CropPull {
 public:
  /// The finger comes down on the plant, or on its mark: `grip` is where it then has hold of the plant.
  void Begin(CZAVNode& plant, int plot, Point finger, Point grip);
  /// True when the plant comes out. While nobody ends the pull, it holds on to the plant.
  bool Move(Point finger);
  /// The finger lets go: the plant springs back.
  void LetGo();
  /// The plant is out.
  void End() { held.reset(); }

  int GetPlot() const { return plot; }
  /// Which way it was bent when it came out.
  bool IsToTheRight() const { return bend >= 0; }

 private:
  std::shared_ptr<CZAVNode> held;
  int plot = 0;
  Point start, last, root;
  Point toGrip;  // from the finger
  float startRotation = 0, startScale = 1;
  float bend = 0;  // degrees

  void Release(float rotation, float scale);
};

}  // namespace Farm
