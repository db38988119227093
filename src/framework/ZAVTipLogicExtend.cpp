/*
 * Closes the tip on a tap on "tip_ground" and works out where its frame stands from a stage point,
 * with y growing upwards.
 */
#include "framework/ZAVTipLogicExtend.h"

#include <algorithm>

#include "engine/nodes/Stage.h"
#include "framework/LogicManager.h"

REGISTER_LOGIC(ZAVTipLogicExtend);

void ZAVTipLogicExtend::OnViewMade(const NodeAttributes& /*config*/) {
  OnClick("tip_ground", [this] { ZAVLogicUtil::CloseLogic(this); });
}

void ZAVTipLogicExtend::PlaceAt(Point stagePoint) {
  const NodePtr frame = FindNode("tip_frame");
  if (!frame) return;
  Flow::Settle();  // its texts have just been filled in
  constexpr float finger = 40, edge = 12;
  const Size size = frame->GetContentSize();
  const float above = stagePoint.y + finger + size.height / 2;
  // With a stage 640 high, a frame 200 high and y 500, 640 + 100 + 12 exceeds 640, so the centre
  // goes below, to 360.
  const bool fits = above + size.height / 2 + edge <= Stage::size.height;
  const float y = fits ? above : stagePoint.y - finger - size.height / 2;
  const auto within = [](float centre, float length, float whole) {
    // The cap at half the stage keeps the lower bound of the clamp from passing the upper; an
    // oversized frame is centred.
    const float half = std::min(length / 2 + edge, whole / 2);
    return std::clamp(centre, half, whole - half);
  };
  frame->SetPosition(within(stagePoint.x, size.width, Stage::size.width),
                     within(y, size.height, Stage::size.height));
}
