#pragma once

#include "engine/nodes/CZAVNode.h"

/// A veil over the whole stage with light on one node. That node is drawn a second time, above the veil, so
/// it keeps its shape and goes on moving; for a rectangle the veil leaves out the place where it stands.
class Spotlight final : public CZAVNode {
 public:
  enum class Shape : std::uint8_t { Node, Rectangle };
  Spotlight(const CZAVNode& lit, Shape shape, Size stage);

  void Draw(Canvas& canvas, const Affine& toStage, Colour tint) override;

 private:
  const std::weak_ptr<const CZAVNode> lit;
  const Shape shape;
};

/// Where a node stands on the stage, as the smallest rectangle around it.
Rect AreaOnStage(const CZAVNode& node);
