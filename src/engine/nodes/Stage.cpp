#include "engine/nodes/Stage.h"

#include "engine/base/Game.h"

Stage::Stage()
    : root(std::make_shared<CZAVNode>()),
      windows(std::make_shared<CZAVNode>()),
      popups(std::make_shared<CZAVNode>()),
      overlay(std::make_shared<CZAVNode>()) {
  for (const NodePtr& layer : {windows, popups, overlay}) {
    layer->SetContentSize(size);
    layer->SetIsRespondTouch(false);  // a layer lies over the whole stage and takes no touch itself
    root->AddChild(layer);
  }
  root->SetContentSize(size);
}

void Stage::Draw(Canvas& canvas) {
  root->Visit(canvas, Affine{}, Colour{});
  The<StageChanges>().any = false;
}
