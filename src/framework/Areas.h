#pragma once

#include <algorithm>

#include "engine/nodes/CZAVNode.h"

/// What two areas have in common; without width or height when that is nothing.
inline Rect CommonArea(const Rect& a, const Rect& b) {
  const float left = std::max(a.x, b.x), bottom = std::max(a.y, b.y);
  return {left, bottom, std::max(0.0F, std::min(a.x + a.width, b.x + b.width) - left),
          std::max(0.0F, std::min(a.y + a.height, b.y + b.height) - bottom)};
}

/// The smallest area around both.
inline Rect AreaAround(const Rect& a, const Rect& b) {
  const float left = std::min(a.x, b.x), bottom = std::min(a.y, b.y);
  return {left, bottom, std::max(a.x + a.width, b.x + b.width) - left,
          std::max(a.y + a.height, b.y + b.height) - bottom};
}

/// The upright area of the stage that holds one of a node, however that is turned.
inline Rect AreaOnStage(const Affine& toStage, const Rect& area) {
  const float right = area.x + area.width, top = area.y + area.height;
  const Point a = toStage.Apply({area.x, area.y}), b = toStage.Apply({right, area.y}),
              c = toStage.Apply({area.x, top}), d = toStage.Apply({right, top});
  const auto [left, rightmost] = std::minmax({a.x, b.x, c.x, d.x});
  const auto [bottom, highest] = std::minmax({a.y, b.y, c.y, d.y});
  return {left, bottom, rightmost - left, highest - bottom};
}
/// The same of a whole node.
inline Rect AreaOnStage(const CZAVNode& node) {
  const Size size = node.GetContentSize();
  return AreaOnStage(node.ToStage(), {0, 0, size.width, size.height});
}

inline Point CentreOnStage(const CZAVNode& node) {
  const Size size = node.GetContentSize();
  return node.ConvertToWorldSpace({size.width / 2, size.height / 2});
}
