#pragma once

#include <string_view>

#include "framework/View.h"
#include "framework/ZAVUILogicExtend.h"

/// A small screen beside the finger that asked for it: what an item is, what a buff does. The next tap
/// anywhere closes it. Its layout says `as="tip"`.
class ZAVTipLogicExtend : public ZAVUILogicExtend {
 public:
  void OnViewMade(const NodeAttributes& config) override;
  /// Beside the point, above it where there is room, and always wholly on the stage.
  void PlaceAt(Point stagePoint);
};

namespace ZAVLogicUtil {
/// Shows a tip at a touch and gives its screen, or nothing when there is no such view.
ZAVTipLogicExtend* ShowTip(const Touch& touch, const YRDefine::View& view, ZAVLogicExtend* parent);
}  // namespace ZAVLogicUtil
