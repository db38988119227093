/*
 * Turns the moves of a finger into the bending and stretching of a held plant. Begin takes hold
 * and measures the root, Move follows until the plant comes out or slips away, and LetGo or End
 * closes the pull. Without a held plant, Move does nothing.
 */
#include "module/farm/CropPull.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "module/farm/FarmAnimations.h"

namespace Farm {

void CropPull::Begin(CZAVNode& plant, int newPlot, Point finger, Point grip) {
  held = plant.shared_from_this();
  plot = newPlot;
  start = last = grip;
  toGrip = grip - finger;
  YRMansionFarmAnimation::StopFarmSaplingAction(plant);
  startRotation = bend = plant.GetRotation();
  startScale = plant.GetScaleX();
  const Size size = plant.GetContentSize();
  const Point anchor = plant.GetAnchorPoint();
  root = plant.ConvertToWorldSpace({size.width * anchor.x, size.height * anchor.y});
}

bool CropPull::Move(Point touched) {
  constexpr float leastMove = 5, mostBend = 80, stretchToPull = 1.8F, stretchiness = 0.2F;
  const Point finger = touched + toGrip;
  if (!held || Distance(finger, last) < leastMove) return false;

  const Point from = start - root, to = finger - root;
  const float angle = std::atan2(from.x * to.y - from.y * to.x, from.x * to.x + from.y * to.y);
  // The signed angle at the root between the first and the present grip: going from straight above
  // it to 45 degrees right of it bends the plant by about +45.
  bend = startRotation - angle / 3.14F * 180;
  if (std::abs(bend) >= mostBend) return Release(0, 1), false;
  held->SetRotation(bend);

  // A finger that came down on the very root has nothing to measure by.
  const float grip = std::max(Distance(start, root), 1.0F);
  // Never below 1, so pushing towards the root doesn't squash the plant. At 3 times the first
  // distance it is 1.4; past 5 times it exceeds 1.8 and the plant comes out.
  const float stretch = std::max((Distance(finger, root) / grip - 1) * stretchiness + 1, 1.0F);
  if (stretch > stretchToPull) return true;
  held->SetScale(1 / stretch, stretch);
  last = finger;
  return false;
}

void CropPull::LetGo() {
  if (held) Release(startRotation, startScale);
}

void CropPull::Release(float rotation, float scale) {
  const auto plant = std::exchange(held, nullptr);
  YRMansionFarmAnimation::StopFarmSaplingAction(*plant);  // it may have grown meanwhile
  plant->SetRotation(rotation);
  plant->SetScale(scale);
  YRMansionFarmAnimation::FarmSaplingAction(*plant, 3, plot);
}

}  // namespace Farm
