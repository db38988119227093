#include "engine/nodes/Stage.h"

Stage::Stage()
    : root(std::make_shared<CZAVNode>()),
      windows(std::make_shared<CZAVNode>()),
      overlay(std::make_shared<CZAVNode>()) {}

void Stage::Draw(Canvas& canvas) {
  if (!windows->GetParent()) {
    root->AddChild(windows, 0);
    root->AddChild(overlay, 1);
  }
  root->Visit(canvas, Affine{}, Colour{});
  needsDrawing = false;
}
