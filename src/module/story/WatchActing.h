#pragma once

/// The screen that plays the story as other screens call it, found as `YRDefine::Logic::stagelogic`.
struct WatchActing {
  virtual ~WatchActing() = default;
  virtual bool GetWatchBtnEnabled() const = 0;
  /// Disabling its buttons also locks touch for all screens, enabling them undoes that.
  virtual void ToggleViewBtnsStatus(bool enabled) = 0;
};

/// How the story goes on after the level-up window; also on `YRDefine::Logic::stagelogic`.
struct StoryAfterLevelUp {
  virtual ~StoryAfterLevelUp() = default;
  /// Moves to the next step at once, without a guide that waits.
  virtual void ResetLogicStatusHandler() = 0;
  virtual void PlayLvUpCompleteCallback() = 0;
};
