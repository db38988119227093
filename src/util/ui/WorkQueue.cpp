/*
 * Fills the rows of a queue and follows the one work that is under way. FillCell remembers it in
 * running and starts the countdown, whose steps refresh the labels and whose end leads through
 * OnTimeOver to TellOver. TellOver calls OnOver and sets itself up again as long as that work is
 * in the list.
 */
#include "util/ui/WorkQueue.h"

#include <algorithm>

#include "common/ServerTime.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/PartOf.h"
#include "util/screens/Dialogs.h"

WorkQueue::WorkQueue() { OnRowClick("btn_complete", &WorkQueue::OnFinish); }

void WorkQueue::FillCell(CZAVDataGrid& cell, const QueuedWork& work) {
  YRUIUtils::ShowThing(cell, work.thing);
  PartOf(cell, "node_remain")->SetVisible(work.IsRunning());
  PartOf(cell, "node_usetime")->SetVisible(!work.IsRunning());
  PartOf(cell, "btn_complete")->SetVisible(false);
  SetText(cell, "lbl_use_time", work.minutes);
  if (!work.IsRunning()) return;
  ShowTimeLeftIn(cell, std::max<std::int64_t>(work.end - YRUtils::GetExactServerTime(), 0));
  // A cell filled again for the same id and end leaves the countdown alone; another work or a
  // changed end starts it anew.
  if (std::exchange(running, work) == work) return;
  After(0s, &WorkQueue::CountDown);  // once the cell stands in the list
}

void WorkQueue::ShowTimeLeft(std::int64_t left) {
  ForEachCell([&](CZAVDataGrid& cell, const QueuedWork& work) {
    if (work.IsRunning()) ShowTimeLeftIn(cell, left);
  });
}
void WorkQueue::ShowTimeLeftIn(CZAVNode& cell, std::int64_t left) const {
  SetText(cell, "lbl_remain_time", YRUtils::GetCDTimeStr(left));
  PartOf(cell, "btn_complete")->SetVisible(left > 0 && MayFinish());  // nobody pays for what is done
}

// Compares id and end, so a work whose end has been moved counts as gone.
bool WorkQueue::IsStillRunning(const QueuedWork& work) {
  // Its cell may have been scrolled away.
  return std::ranges::any_of(GetPageDataContainer().GetPageDataAtPageIndex(0),
                             [&](const ModelPtr& model) { return RowOf(*model) == work; });
}

void WorkQueue::OnTimeOver() {
  if (!IsStillRunning(running)) return;  // the player has paid for it
  ShowTimeLeft(0);
  patience = 5s;
  TellOver();
}

void WorkQueue::TellOver() {
  const bool isOver = running.end <= YRUtils::GetExactServerTime();
  if (!isOver || !IsStillRunning(running)) return;
  // Uses the present patience before it grows: OnOver comes at once, again after 5 seconds, and
  // then every 60.
  After(patience, &WorkQueue::TellOver);
  patience = 60s;
  OnOver(running);
}

void WorkQueue::OnFinish(const QueuedWork& work) {
  // Reads the clock at each call, so the question and the check go by the time left at that
  // moment. The work is captured by copy, so the answer does not hang on the row.
  const auto left = [end = work.end] { return end - YRUtils::GetExactServerTime(); };
  if (left() <= 0) return;
  YRUtils::OpenConfirmBuyLogic(*this,
                               {.text = [this, left] { return AskToFinish(left()); },
                                .stands = [this, left, work] { return left() > 0 && IsStillRunning(work); },
                                .answer = [this, work] { Finish(work); }});
}
