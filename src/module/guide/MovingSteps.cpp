/*
 * Builds the steps in which the guide itself changes a tab or scrolls a list. Each finds its
 * screen by the first field of ext and asks the overlay for another try while that is not there;
 * the retry comes back through OnStartCurStep. A tab step ends when OnTabChanged finds the wanted
 * tab selected, a gliding one when the event posted behind its tween arrives, and a jumping one at
 * once.
 */
#include <algorithm>

#include "engine/actions/Actions.h"
#include "engine/nodes/CZAVBtn.h"
#include "framework/lists/CellFinder.h"
#include "framework/lists/CZAVDataGrid.h"
#include "framework/lists/ZAVListLogicExtend.h"
#include "framework/LogicManager.h"
#include "framework/ZAVMultiplexLogicExtend.h"
#include "module/guide/GuideScreens.h"
#include "module/guide/GuideSteps.h"
#include "module/guide/YRNewUserGuideManager.h"
#include "util/Guide.h"

namespace {

/// "tabbed screen&tab".
struct OpenTab final : YRNewUserGuideShow {
  using YRNewUserGuideShow::YRNewUserGuideShow;

  void StartShowGuideStep() override {
    YRNewUserGuideShow::StartShowGuideStep();
    NevigatedToTargetTab();
  }
  void OnStartCurStep() override { NevigatedToTargetTab(); }

  void NevigatedToTargetTab() {
    if (auto* screen = Screen())
      screen->ChangePageByPageIndex(Tab());
    else
      overlay.TryAgain();
  }
  // The step ends on this message and not on the call that asked for the change, so it does not
  // matter who changed the tab. If another tab of the screen is selected, the wanted one is asked
  // for again; messages of other screens are passed over.
  void OnTabChanged(std::string_view logicName) override {
    auto* const screen = logicName == ext[0] ? Screen() : nullptr;
    const CZAVBtn* const tab = screen ? screen->GetTabBtnByIndex(Tab()) : nullptr;
    if (!tab) return;
    tab->GetIsSelected() ? FinishShowGuideStep() : screen->ChangePageByPageIndex(Tab());
  }

  ZAVMultiplexLogicExtend* Screen() const { return FindLogic<ZAVMultiplexLogicExtend>(ext[0]); }
  int Tab() const { return static_cast<int>(ext.Number(1)); }
};

/// "list&child", from 0.
class ListStep : public YRNewUserGuideShow {
 public:
  using YRNewUserGuideShow::YRNewUserGuideShow;

  void StartShowGuideStep() override {
    YRNewUserGuideShow::StartShowGuideStep();
    MoveToRightPlace();
  }
  void OnStartCurStep() override { MoveToRightPlace(); }

 protected:
  virtual void Move(ZAVListLogicExtend& list, int child) = 0;

 private:
  void MoveToRightPlace() {
    auto* const list = FindLogic<ZAVListLogicExtend>(ext[0]);
    if (!list) return overlay.TryAgain();
    const int child = static_cast<int>(ext.Number(1));
    // A CellFinder is asked for its own count. In any other list the children of the page are
    // counted, the same ones that GlideToRow indexes, so the check below keeps that access in
    // range.
    const auto* rows = dynamic_cast<CellFinder*>(list);
    const int count =
        rows ? rows->GetRowsCount() : static_cast<int>(list->GetMoveView().GetPage().GetChildren().size());
    if (child < 0 || child >= count) return YRNewUserGuideManager::ExitWithException();
    Move(*list, child);
  }
};

/// Glides until the child stands in the middle.
struct GlideToRow final : ListStep {
  using ListStep::ListStep;

  void Move(ZAVListLogicExtend& list, int child) override {
    ScrollView& view = list.GetMoveView();
    auto* const rows = dynamic_cast<CellFinder*>(&list);
    const CZAVNode* const node = rows ? rows->BringCellIntoView(child)
                                      : view.GetPage().GetChildren()[static_cast<std::size_t>(child)].get();
    if (!node) return YRNewUserGuideManager::ExitWithException();
    // The position is that of the anchor point, so the way from there to the middle is added: for
    // a width of 100 that is 50 with an anchor of 0, and nothing with one of 0.5.
    const float middle =
        node->GetPositionX() + (0.5F - node->GetAnchorPoint().x) * node->GetContentSize().width;
    // Read after the cell was fetched, so that the glide starts from wherever BringCellIntoView
    // has left the view.
    const float from = view.GetOffset();
    // The offset that centres the child is held within the range of the view, so a child near an
    // end stops short of the middle. In a view 400 wide that stands at 200, a middle of 700 gives
    // 500 - 200 = 300; a middle of 100 gives -100, held at 0, and so a way of -200.
    const float way = std::clamp(middle - view.GetContentSize().width / 2, 0.0F, view.GetMaxOffset()) - from;
    view.RunAction(Sequence(Tween(0.15,
                                  [&view, from, way](CZAVNode&) {
                                    return [&view, from, way](float part) {
                                      view.MoveTo(from + way * part, false);
                                    };
                                  }),
                            Delay(0.1), YRUtils::PostNewGuideJustWatchDoneEvent));
  }
  void OnJustWatchFinished() override { FinishShowGuideStep(); }
};

/// Jumps there.
struct JumpToRow final : ListStep {
  using ListStep::ListStep;

  void Move(ZAVListLogicExtend& list, int child) override {
    list.MoveToItemAtIndex(child);
    FinishShowGuideStep();
  }
};

}  // namespace

std::shared_ptr<YRNewUserGuideShow> MakeMovingStep(const GuideStepRow& step, GuideOverlay& overlay) {
  switch (step.guide_type) {
    case 8:
      return std::make_shared<OpenTab>(step, overlay);
    case 11:
      return std::make_shared<GlideToRow>(step, overlay);
    case 12:
      return std::make_shared<JumpToRow>(step, overlay);
    default:
      return nullptr;
  }
}
