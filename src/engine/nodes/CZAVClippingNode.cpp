/*
 * Draws the children between a pushed and a popped clip, which is the stencil's area carried
 * through its own transform to the stage. Resizing the node resizes the stencil too.
 */
#include "engine/nodes/CZAVClippingNode.h"

#include "engine/graphics/Canvas.h"

CZAVClippingNode::CZAVClippingNode() : stencil(std::make_shared<CZAVNode>()) {}

void CZAVClippingNode::SetContentSize(Size newSize) {
  CZAVNode::SetContentSize(newSize);
  stencil->SetContentSize(newSize);
}

void CZAVClippingNode::VisitChildren(Canvas& canvas, const Affine& toStage, Colour tint) {
  const Size size = stencil->GetContentSize();
  canvas.PushClip(stencil->ToParent().Then(toStage), {0, 0, size.width, size.height});
  CZAVNode::VisitChildren(canvas, toStage, tint);
  canvas.PopClip();
}
