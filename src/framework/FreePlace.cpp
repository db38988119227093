#include "framework/FreePlace.h"

#include <algorithm>
#include <limits>
#include <utility>
#include <vector>

#include "engine/nodes/Stage.h"
#include "framework/Areas.h"
#include "framework/ReadableThings.h"
#include "framework/TouchDispatcher.h"

namespace {

bool IsWithin(const CZAVNode* node, const CZAVNode& outer) {
  while (node && node != &outer) node = node->GetParent();
  return node != nullptr;
}

/// What is seen of it in the lists around it.
Rect SeenArea(const CZAVNode& node) {
  Rect area = AreaOnStage(node);
  for (const CZAVNode* above = node.GetParent(); above; above = above->GetParent())
    if (above->ClipsTouch()) area = CommonArea(area, AreaOnStage(*above));
  return area;
}

std::vector<Rect> ButtonsBelow(const CZAVNode& cover) {
  constexpr float half = 0.5F;  // of the stage: a wider one, such as a row, can be pressed beside the cover
  std::vector<Rect> areas;
  for (const CZAVNode* node : TouchDispatcher::Tappable())
    if (!IsWithin(node, cover) && node->GetContentSize().width < Stage::size.width * half)
      areas.push_back(SeenArea(*node));
  return areas;
}

}  // namespace

FreePlace FindFreePlace(const CZAVNode& node, KeepOff what, Point wish, std::span<const float> leftEdges,
                        float lowest, std::span<const Rect> news) {
  std::vector<Rect> things = ButtonsBelow(node);
  if (what == KeepOff::Everything)
    for (const Rect& thing : FindReadableThings()) things.push_back(thing);
  const Rect now = AreaOnStage(node);
  const auto covered = [&](Point corner) {
    constexpr float worthOfNews = 8;  // it is gone soon: as bad as eight times as much of the screen
    const auto areaOn = [&](const Rect& thing) {
      const Rect common = CommonArea(thing, {corner.x, corner.y, now.width, now.height});
      return common.width * common.height;
    };
    float sum = 0;
    for (const Rect& thing : news) sum += worthOfNews * areaOn(thing);
    for (const Rect& thing : things) sum += areaOn(thing);
    return sum;
  };

  constexpr float step = 8;
  const float top = Stage::size.height - now.height;
  Point best = wish;
  std::pair least{std::numeric_limits<float>::max(), 0.0F};
  const auto consider = [&](Point place) {
    constexpr float worthAPoint = 20;  // of the way: rather a little more covered than far off
    const float way = Distance(place, wish);
    if (std::pair(0.0F, way) >= least) return;  // even if it covers nothing
    const float hidden = covered(place);
    const std::pair cost{hidden > 0 ? hidden + way * worthAPoint : 0, way};
    if (cost >= least) return;
    least = cost;
    best = place;
  };
  for (const float left : leftEdges) {
    consider({left, std::clamp(wish.y, lowest, top)});
    for (float bottom = lowest; bottom <= top; bottom += step) consider({left, bottom});
  }
  return {node.GetPosition() + best - Point{now.x, now.y}, least.first == 0};
}
