#pragma once

#include "engine/nodes/CZAVNode.h"

/// Shows of its children only what lies inside its stencil, a node of its own: moving the stencil moves the
/// visible window. At first it covers the whole node.
class CZAVClippingNode : public CZAVNode {
 public:
  CZAVClippingNode();

  CZAVNode& GetStencilNode() { return *stencil; }

  void SetContentSize(Size newSize) override;
  bool ClipsTouch() const override { return true; }

 protected:
  void VisitChildren(Canvas& canvas, const Affine& toStage, Colour tint) override;

 private:
  NodePtr stencil;
};
