#pragma once

#include "framework/ZAVUILogicExtend.h"

/// A small screen beside the finger that asked for it: what an item is, what a buff does. The next tap
/// anywhere closes it. Its layout says `as="tip"`.
class ZAVTipLogicExtend : public ZAVUILogicExtend {
 public:
  void OnViewMade(const NodeAttributes& config) override;
  /// Beside the point, above it where there is room, and always wholly on the stage.
  void PlaceAt(Point stagePoint);
};
