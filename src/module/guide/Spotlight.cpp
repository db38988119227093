/*
 * Draws a dark veil over the stage that leaves some nodes bright, either by painting around a
 * rectangle or by visiting the nodes again above the veil. The nodes are held weakly, so the veil
 * keeps none of them alive, and once the first is gone it draws nothing at all.
 */
#include "module/guide/Spotlight.h"

#include "engine/graphics/Canvas.h"
#include "framework/Areas.h"

namespace {

constexpr std::uint8_t darkness = 180;
constexpr float rim = 3;

Rect Grown(const Rect& area, float by) {
  return {area.x - by, area.y - by, area.width + 2 * by, area.height + 2 * by};
}

/// The frame between two rectangles, one inside the other.
void FillAround(Canvas& canvas, const Affine& toStage, const Rect& outer, const Rect& inner, Colour colour) {
  // The lower and upper strips take the full width, the ones at the sides only the height of the
  // inner rectangle. So they do not overlap, and a translucent colour is not laid twice at the
  // corners.
  const float right = outer.x + outer.width, top = outer.y + outer.height;
  const float innerRight = inner.x + inner.width, innerTop = inner.y + inner.height;
  for (const Rect& side : {Rect{outer.x, outer.y, outer.width, inner.y - outer.y},
                           Rect{outer.x, innerTop, outer.width, top - innerTop},
                           Rect{outer.x, inner.y, inner.x - outer.x, inner.height},
                           Rect{innerRight, inner.y, right - innerRight, inner.height}})
    if (side.width > 0 && side.height > 0) canvas.FillRect(toStage, side, colour);
}

}  // namespace

Rect AreaWithParts(const CZAVNode& node) {
  Rect area = AreaOnStage(node);
  for (const NodePtr& child : node.GetChildren())
    if (child->GetIsVisible()) area = AreaAround(area, AreaWithParts(*child));
  return area;
}

Spotlight::Spotlight(const std::vector<NodePtr>& lit, Shape shape, Size stage)
    : lit(lit.begin(), lit.end()), shape(shape) {
  SetContentSize(stage);
}

void Spotlight::Draw(Canvas& canvas, const Affine& toStage, Colour tint) {
  constexpr Colour night{16, 6, 10, darkness}, gold{255, 214, 120, 255};
  const Size size = GetContentSize();
  const Rect stage{0, 0, size.width, size.height};
  if (lit.empty() || lit.front().expired()) return;
  if (shape == Shape::Rectangle) {
    const Rect area = AreaWithParts(*lit.front().lock());
    FillAround(canvas, toStage, stage, area, night * tint);
    return FillAround(canvas, toStage, Grown(area, rim), area, gold * tint);
  }
  canvas.FillRect(toStage, stage, night * tint);
  for (const auto& one : lit)
    if (const NodePtr node = one.lock()) {
      // Visit gets the transform of the parent, so that the node lands where it already stands;
      // one without a parent gets the identity.
      const CZAVNode* const parent = node->GetParent();
      node->Visit(canvas, parent ? parent->ToStage() : Affine{}, {});
    }
}
