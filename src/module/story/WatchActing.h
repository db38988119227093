#pragma once

/// What others call on the screen that plays the story, found as `YRDefine::Logic::stagelogic`.
struct WatchActing {
  virtual ~WatchActing() = default;
  virtual bool GetWatchBtnEnabled() const = 0;
  /// Disabling its buttons also locks touch for all screens, enabling them undoes that.
  virtual void ToggleViewBtnsStatus(bool enabled) = 0;
};
