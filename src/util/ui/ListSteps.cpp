/*
 * Scrolls a list by one item with a short tween, and tells whether it is near its end. Both arrow
 * functions go through `StepBy`, which keeps to one tween at a time by its tag.
 */
#include "util/ui/ListSteps.h"

#include <algorithm>

#include "engine/actions/Actions.h"
#include "framework/lists/ZAVListLogicExtend.h"

namespace {

constexpr int stepTag = -31;

/// From one item to the next; all are of one width.
float StepOf(const std::vector<NodePtr>& items) {
  if (items.empty()) return 0;
  const float width = items.front()->GetContentSize().width;
  // Counts the gap between items too: widths of 100 at 0 and 110 give 110.
  return items.size() < 2 ? width : std::max(width, items[1]->GetPositionX() - items.front()->GetPositionX());
}

void StepBy(ZAVListLogicExtend* list, float items) {
  if (!list) return;
  ScrollView& view = list->GetMoveView();
  // A tap during a step halts it, and the next is measured from where the list is now.
  view.StopActionByTag(stepTag);
  view.StopMoving();
  const float start = view.GetOffset();
  const float end =
      std::clamp(start + items * StepOf(view.GetPage().GetChildren()), 0.0f, view.GetMaxOffset());
  view.RunAction(Tween(0.15,
                       [=](CZAVNode& node) {
                         return [=, &node](float part) {
                           static_cast<ScrollView&>(node).MoveTo(start + (end - start) * part, false);
                         };
                       }))
      .WithTag(stepTag);
}

}  // namespace

namespace YRUIUtils {

void MoveHorListToLeft(ZAVListLogicExtend* list) { StepBy(list, 1); }
void MoveHorListToRight(ZAVListLogicExtend* list) { StepBy(list, -1); }

bool CheckLastItemVisibleInDataGridPage(ZAVListLogicExtend* list) {
  if (!list) return true;
  ScrollView& view = list->GetMoveView();
  const auto& items = view.GetPage().GetChildren();
  // With a maximum of 500, a goal of 450 and a last item 80 high, 50 < 80 counts as the end.
  return items.empty() || view.GetMaxOffset() - view.GetGoal() < items.back()->GetContentSize().height;
}

}  // namespace YRUIUtils
