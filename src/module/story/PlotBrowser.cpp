/*
 * Lets the player read again the steps of a chapter that are already behind her. It keeps a place
 * of its own, apart from the current step, and moves it when the two step events arrive. Each move
 * shows that step's dialogue in the plot list and brings the display's title and progress into
 * line with it.
 */
#include "module/story/PlotBrowser.h"

#include "common/YRMusicManager.h"
#include "data/manager/YRTaskDialogDataManager.h"
#include "data/manager/YRTaskStepDataManager.h"
#include "define/Sounds.h"
#include "module/story/Events.h"
#include "module/story/StepDisplay.h"
#include "module/story/StoryWindows.h"
#include "util/Screen.h"

PlotBrowser::PlotBrowser(ZAVUILogicExtend& screen, StepDisplay& display, const ChapterProgress& current)
    : display(display), current(current) {
  screen.OnEvent(YRDefine::Event::showPreStepDialogEvent, [this] { TurnBack(); });
  screen.OnEvent(YRDefine::Event::showNextStepDialogEvent, [this] { TurnOn(); });
}

void PlotBrowser::InitPlotHandler() {
  // Starts one step before the current one. At the chapter's beginning there may be none; place
  // then stays empty, and turning back or on does nothing.
  place = GetPreStepById(current.chapterId, {current.taskId, current.stepId});
  if (place) ShowPlotHandler(place->stepId, true);
}

std::optional<StoryPlace> PlotBrowser::GetBefore() const {
  return place ? GetPreStepById(current.chapterId, *place) : std::nullopt;
}

std::optional<StoryPlace> PlotBrowser::GetAfter() const {
  // The current step counts as the end, so for the step right before it the answer is nothing.
  const auto next = place ? GetNextStepById(current.chapterId, *place) : std::nullopt;
  return next == StoryPlace{current.taskId, current.stepId} ? std::nullopt : next;
}

void PlotBrowser::TurnBack() {
  if (place) TurnTo(GetBefore());
}

/// The step that is still to be played stays untold, and what she reads where it is.
void PlotBrowser::TurnOn() {
  if (!place) return;
  const auto next = GetNextStepById(current.chapterId, *place);
  if (next != StoryPlace{current.taskId, current.stepId}) TurnTo(next);
}

void PlotBrowser::TurnTo(std::optional<StoryPlace> other) {
  if (other) {
    // Set first, because ShowProgress reads the task and step from it.
    place = other;
    ShowPlotHandler(place->stepId, false);
    display.UpdateRoundTitle(place->taskId);
    ShowProgress();
  }
  // Also runs when there is no step to turn to, so the list goes back to its top either way.
  if (auto* plot = FindLogic<PlotList>()) plot->MoveToTop();
}

/// That of the task whose name stands there; one that she only reads about is finished.
void PlotBrowser::ShowProgress() const {
  // Needs a place; TurnTo calls it only after setting one.
  const auto [taskId, stepId] = *place;
  if (taskId == current.taskId) return display.UpdateCompleteProgressHandler(current);
  // A finished task is shown at its last step, whichever of its steps is being read.
  const int last = YRTaskStepDataManager::GetLastStepByTaskId(current.chapterId, taskId);
  display.UpdateCompleteProgressHandler({current.chapterId, taskId, last}, true);
}

void PlotBrowser::ShowPlotHandler(int stepId, bool toBottom) const {
  auto* plot = FindLogic<PlotList>();
  if (!plot) return;
  // Empties the list first, or the lines of the step before would stay above the new ones.
  plot->Clear();
  YRMusicManager::PlayEffect(YRDefine::MusicEffectType::Mirelot_SE_013_Message);
  for (const TaskDialogRow* line : YRTaskDialogDataManager::GetAllDialogByStepId(current.chapterId, stepId))
    plot->AddMessage(*line, false, toBottom, false);
}
