#include "engine/nodes/Stage.h"

#include <algorithm>

#include "engine/base/Game.h"

namespace {

/// A layer covers those below it while one of its screens does.
class Layer final : public CZAVNode {
 public:
  bool CoversStage() const override {
    const auto covers = [](const NodePtr& screen) { return screen->GetIsVisible() && screen->CoversStage(); };
    return std::ranges::any_of(GetChildren(), covers);
  }
};

}  // namespace

Stage::Stage()
    : root(std::make_shared<CZAVNode>()),
      windows(std::make_shared<Layer>()),
      popups(std::make_shared<Layer>()),
      overlay(std::make_shared<Layer>()) {
  for (const NodePtr& layer : {windows, popups, overlay}) {
    layer->SetContentSize(size);
    layer->SetIsRespondTouch(false);  // a layer lies over the whole stage and takes no touch itself
    root->AddChild(layer);
  }
  root->SetContentSize(size);
}

bool Stage::IsInShade() const {
  const auto isSeen = [](const NodePtr& screen) { return screen->GetIsVisible(); };
  if (std::ranges::any_of(popups->GetChildren(), isSeen)) return true;
  const CZAVNode* lowest = nullptr;  // the last screen that covers the stage, else the first one
  for (const NodePtr& screen : windows->GetChildren())
    if (isSeen(screen) && (!lowest || screen->CoversStage())) lowest = screen.get();
  return lowest && lowest->IsBehindScreen();
}

void Stage::Draw(Canvas& canvas) {
  root->Visit(canvas, Affine{}, Colour{});
  The<StageChanges>().any = false;
}
