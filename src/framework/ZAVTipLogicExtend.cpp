#include "framework/ZAVTipLogicExtend.h"

#include <algorithm>

#include "framework/LogicManager.h"

void ZAVTipLogicExtend::PlaceAt(Point touch) {
  if (GetView()->GetChildren().empty()) return;
  constexpr float distance = 20;
  CZAVNode& bubble = *GetView()->GetChildren().front();
  const Size stage = GetView()->GetContentSize(), size = bubble.GetContentSize();
  const bool fitsAbove = touch.y + distance + size.height <= stage.height;
  const Point corner{touch.x - size.width / 2,
                     fitsAbove ? touch.y + distance : touch.y - distance - size.height};
  const auto within = [](float place, float room) { return std::clamp(place, 0.0f, std::max(room, 0.0f)); };
  const Point anchor = bubble.GetAnchorPoint();
  bubble.SetPosition(within(corner.x, stage.width - size.width) + anchor.x * size.width,
                     within(corner.y, stage.height - size.height) + anchor.y * size.height);
}

bool ZAVTipLogicExtend::OnNodeEvent(NodeEvent event, CZAVNode& node, const Touch& touch) {
  if (!ZAVUILogicExtend::OnNodeEvent(event, node, touch) && event == NodeEvent::Click)
    ZAVLogicUtil::CloseLogic(this);
  return true;
}

ZAVUILogicExtend* ZAVLogicUtil::ShowTip(const Touch& touch, std::string_view view,
                                        std::string_view configuration, ZAVLogicExtend* parent) {
  ZAVUILogicExtend* screen = OpenLogic(view, configuration, parent);
  if (auto* tip = dynamic_cast<ZAVTipLogicExtend*>(screen)) tip->PlaceAt(touch.position);
  return screen;
}
