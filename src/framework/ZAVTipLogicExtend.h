#pragma once

#include <string_view>

#include "framework/ZAVUILogicExtend.h"

/// The base of small explanations that open beside the finger. Its layout holds one node, the bubble. The
/// next tap anywhere closes it, unless the tip itself listens to what was tapped.
class ZAVTipLogicExtend : public ZAVUILogicExtend {
 public:
  /// Puts the bubble above the touch, or below it where there is no room, and all of it on the stage.
  void PlaceAt(Point touch);

  bool HearsTouchOn(const CZAVNode&) const override { return true; }
  bool OnNodeEvent(NodeEvent event, CZAVNode& node, const Touch& touch) override;
};

namespace ZAVLogicUtil {

/// Nothing when the view has no class yet.
ZAVUILogicExtend* ShowTip(const Touch& touch, std::string_view view, std::string_view configuration,
                          ZAVLogicExtend* parent);

}  // namespace ZAVLogicUtil
