#pragma once

#include "engine/nodes/CZAVNode.h"

/// A veil over the whole stage with light on some nodes. They are drawn a second time, above the veil, so
/// they keep their shape and go on moving; for a rectangle the veil leaves out the place where the only one
/// stands.
class Spotlight final : public CZAVNode {
 public:
  enum class Shape : std::uint8_t { Node, Rectangle };
  Spotlight(const std::vector<NodePtr>& lit, Shape shape, Size stage);

  void Draw(Canvas& canvas, const Affine& toStage, Colour tint) override;

 private:
  const std::vector<std::weak_ptr<CZAVNode>> lit;
  const Shape shape;
};

/// Where a node stands on the stage, as the smallest rectangle around it and what hangs out of it, such as
/// the name below a card.
Rect AreaWithParts(const CZAVNode& node);
