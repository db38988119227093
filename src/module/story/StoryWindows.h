#pragma once

struct TaskDialogRow;

/// The story as its own windows call it, `YRDefine::Logic::stagelogic`.
struct StoryLines {
  virtual ~StoryLines() = default;
  virtual int GetCurrDifficulty() const = 0;
  virtual bool CheckHasPreStepHandler() const = 0;
  virtual bool CheckHasNextStepHandler() const = 0;
  /// Lines still to come, -1 when none are being played.
  virtual int GetDialogLength() const = 0;
  virtual void PlaySingleDialogHandler() = 0;
  /// The mask has slid away.
  virtual void HideMaskHandler() = 0;
};

/// The mask that takes taps while lines play, `YRDefine::Logic::YRWatchActingMaskLogic`.
struct StoryMask {
  virtual ~StoryMask() = default;
  virtual void HideMask() = 0;
};

/// The lines on show, `YRDefine::Logic::plot`.
struct PlotList {
  virtual ~PlotList() = default;
  virtual void AddMessage(const TaskDialogRow& line, bool animated = true, bool toBottom = true,
                          bool sound = true) = 0;
  /// At once, also when it still glides.
  virtual void MoveToTop() = 0;
  /// Before the lines of another step.
  virtual void Clear() = 0;
};
