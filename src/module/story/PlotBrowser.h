#pragma once

#include <optional>

#include "data/cache/YRStageTaskCacheModel.h"
#include "module/story/StoryWalk.h"

class StepDisplay;
class ZAVUILogicExtend;

/// What has been said so far in the chapter, a step at a time. The player pulls the list of lines past its
/// ends to read on, back to the chapter's beginning and forward to the step that she played last.
class PlotBrowser {
 public:
  /// `current` is the step that she plays next.
  PlotBrowser(ZAVUILogicExtend& screen, StepDisplay& display, const ChapterProgress& current);

  /// Shows the step that was played last.
  void InitPlotHandler();
  /// Its lines are on show already.
  void RestAt(StoryPlace played) { place = played; }

  bool CheckHasPreStepHandler() const { return GetBefore().has_value(); }
  bool CheckHasNextStepHandler() const { return GetAfter().has_value(); }

 private:
  StepDisplay& display;
  const ChapterProgress& current;
  std::optional<StoryPlace> place;  // none at the chapter's very beginning

  std::optional<StoryPlace> GetBefore() const;
  std::optional<StoryPlace> GetAfter() const;
  void TurnBack();
  void TurnOn();
  /// To another step, and to the top of its lines; where there is none, to the top of those on show.
  void TurnTo(std::optional<StoryPlace> other);
  void ShowProgress() const;
  void ShowPlotHandler(int stepId, bool toBottom) const;
};
