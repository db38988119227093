#include "framework/FreePlace.h"

#include <algorithm>
#include <limits>
#include <utility>
#include <vector>

#include "engine/nodes/Stage.h"
#include "framework/TouchDispatcher.h"

namespace {

bool IsWithin(const CZAVNode* node, const CZAVNode& outer) {
  while (node && node != &outer) node = node->GetParent();
  return node != nullptr;
}

Rect Common(const Rect& a, const Rect& b) {
  const float left = std::max(a.x, b.x), bottom = std::max(a.y, b.y);
  return {left, bottom, std::max(0.0F, std::min(a.x + a.width, b.x + b.width) - left),
          std::max(0.0F, std::min(a.y + a.height, b.y + b.height) - bottom)};
}

Rect WholeArea(const CZAVNode& node) {
  const Size size = node.GetContentSize();
  const Point one = node.ConvertToWorldSpace({0, 0}),
              other = node.ConvertToWorldSpace({size.width, size.height});
  const auto [left, right] = std::minmax(one.x, other.x);
  const auto [bottom, top] = std::minmax(one.y, other.y);
  return {left, bottom, right - left, top - bottom};
}

/// What is seen of it in the lists around it.
Rect SeenArea(const CZAVNode& node) {
  Rect area = WholeArea(node);
  for (const CZAVNode* above = node.GetParent(); above; above = above->GetParent())
    if (above->ClipsTouch()) area = Common(area, WholeArea(*above));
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

Point FindFreePlace(const CZAVNode& node, std::span<const float> leftEdges) {
  const std::vector<Rect> buttons = ButtonsBelow(node);
  const Rect now = WholeArea(node);
  const auto covered = [&](Point corner) {
    float sum = 0;
    for (const Rect& button : buttons) {
      const Rect common = Common(button, {corner.x, corner.y, now.width, now.height});
      sum += common.width * common.height;
    }
    return sum;
  };

  constexpr float step = 8;
  const float top = Stage::size.height - now.height;
  const Point start{now.x, now.y};
  Point best = start;
  std::pair least{std::numeric_limits<float>::max(), 0.0F};
  const auto consider = [&](Point place) {
    const std::pair cost{covered(place), Distance(place, start)};
    if (cost >= least) return;
    least = cost;
    best = place;
  };
  for (const float left : leftEdges) {
    consider({left, std::clamp(now.y, 0.0F, top)});
    for (float bottom = 0; bottom <= top; bottom += step) consider({left, bottom});
  }
  return node.GetPosition() + best - start;
}
