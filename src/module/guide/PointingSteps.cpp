#include <algorithm>

#include "common/ScreenStack.h"
#include "framework/lists/CellFinder.h"
#include "framework/lists/CZAVDataGrid.h"
#include "framework/LogicManager.h"
#include "framework/ZAVMultiplexLogicExtend.h"
#include "module/guide/GuideScreens.h"
#include "module/guide/GuideSteps.h"
#include "module/guide/GuideTarget.h"
#include "module/guide/YRNewUserGuideManager.h"
#include "platform/layout/Flow.h"

namespace {

bool IsSeen(const CZAVNode& node) {
  for (const CZAVNode* above = &node; above; above = above->GetParent())
    if (!above->GetIsVisible()) return false;
  return true;
}

/// Points at something until it is tapped.
class PointingStep : public YRNewUserGuideShow {
 public:
  using YRNewUserGuideShow::YRNewUserGuideShow;

  void StartShowGuideStep() override {
    YRNewUserGuideShow::StartShowGuideStep();
    PointToTargetNode();
  }
  void OnStartCurStep() override { PointToTargetNode(); }
  void OnPlaceClosed() override { PointToTargetNode(); }
  void OnBtnClicked(std::string_view nodeName) override {
    if (!nodeName.empty() && std::ranges::find(awaited, nodeName) != awaited.end()) FinishShowGuideStep();
  }

 protected:
  virtual void PointToTargetNode() = 0;

  /// The tap that ends the step, once `point` has shown where. Whatever is lit beside the node takes it too.
  void Await(ZAVLogicExtend& logic, const CZAVNode& node, const std::function<void()>& point,
             const std::vector<NodePtr>& lit = {}) {
    awaited = {node.GetNodeName()};
    for (const NodePtr& other : lit) awaited.push_back(other->GetNodeName());
    for (const std::string& name : awaited) AddOtherClickNode(GetTouchedLogicName(), name);
    BringHome(logic);
    Flow::Settle();  // a screen that has just opened has its nodes in place only now
    point();
    HappensIn(logic);
  }
  virtual std::string_view GetTouchedLogicName() const { return ext[0]; }
  void FinishShowGuideStep() override {
    if (GuidePointer* pointer = overlay.GetInstructionLogic()) pointer->EndShowTips();
    YRNewUserGuideShow::FinishShowGuideStep();
  }

 private:
  std::vector<std::string> awaited;  // the names of the nodes whose tap ends the step

  /// Closes the other screens when the step points at the palace: the player could not go there herself.
  static void BringHome(ZAVLogicExtend& logic) {
    const ZAVUILogicExtend* const front = The<LiveLogics>().Front();
    if (logic.GetRootLogic() == YRUtils::GetMainLogic() && front && front != YRUtils::GetMainLogic() &&
        front->GetView()->CoversStage())
      YRUtils::BackToMainLogic();
  }
};

/// "logic&node&direction", and other nodes that give the light its shape: a building and its name.
struct PointAtNode final : PointingStep {
  using PointingStep::PointingStep;

  void PointToTargetNode() override {
    GuidePointer* const pointer = overlay.GetInstructionLogic();
    if (!pointer) return YRNewUserGuideManager::ExitWithException();
    auto* const screen = FindLogic<ZAVUILogicExtend>(ext[0]);
    if (!screen) return overlay.TryAgain();
    const NodePtr node = screen->FindNode(ext[1]);
    if (!node) return YRNewUserGuideManager::ExitWithException();
    if (!IsSeen(*node)) return overlay.TryAgain();  // nobody could tap it
    std::vector<NodePtr> lit;
    for (std::size_t i = 3; i < ext.size(); ++i)
      if (NodePtr other = screen->FindNode(ext[i])) lit.push_back(std::move(other));
    const auto point = [&] { pointer->ShowInstructionTips(*node, ext[2], lit); };
    Await(*screen, *node, point, lit);
  }
};

/// "list&row&direction", and a node of the row.
struct PointAtRow final : PointingStep {
  using PointingStep::PointingStep;

  void PointToTargetNode() override {
    GuidePointer* const pointer = overlay.GetInstructionLogic();
    if (!pointer) return;
    ZAVLogicExtend* const list = LogicManager::FindLogic(ext[0]);
    const NodePtr node = list ? FindIn(*list) : nullptr;
    if (!node) return overlay.TryAgain();
    Await(*list, *node, [&] { pointer->ShowInstructionTipsOfList(*node, ext[2]); });
  }
  /// The row has changed and got a new cell, or the rows are just coming anew.
  void OnTargetGone() override {
    if (ZAVLogicExtend* const list = LogicManager::FindLogic(ext[0]); list && FindIn(*list))
      PointToTargetNode();
  }

  NodePtr FindIn(ZAVLogicExtend& list) const {
    const int row = static_cast<int>(ext.Number(1));
    CZAVDataGrid* cell = nullptr;
    if (auto* chooser = dynamic_cast<GuideTarget*>(&list))
      cell = chooser->GetDataGridByIndex(row);
    else if (auto* finder = dynamic_cast<CellFinder*>(&list))
      cell = finder->BringCellIntoView(row);
    if (!cell) return nullptr;
    return ext[3].empty() ? cell->shared_from_this() : cell->FindNode(ext[3]);
  }
};

/// "tabbed screen&screen of the touch&tab&direction".
struct PointAtTab final : PointingStep {
  using PointingStep::PointingStep;

  void PointToTargetNode() override {
    GuidePointer* const pointer = overlay.GetInstructionLogic();
    if (!pointer) return;
    auto* const screen = FindLogic<ZAVMultiplexLogicExtend>(ext[0]);
    if (!screen) return overlay.TryAgain();
    CZAVBtn* const tab = screen->GetTabBtnByIndex(static_cast<int>(ext.Number(2)));
    if (!tab) return;
    Await(*screen, *tab, [&] { pointer->ShowInstructionTipsOfList(*tab, ext[3]); });
  }
  std::string_view GetTouchedLogicName() const override { return ext[1]; }
};

}  // namespace

std::shared_ptr<YRNewUserGuideShow> MakePointingStep(const GuideStepRow& step, GuideOverlay& overlay) {
  switch (step.guide_type) {
    case 1:
      return std::make_shared<PointAtNode>(step, overlay);
    case 5:
      return std::make_shared<PointAtRow>(step, overlay);
    case 7:
      return std::make_shared<PointAtTab>(step, overlay);
    default:
      return nullptr;
  }
}
