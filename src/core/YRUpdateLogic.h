#pragma once

/// The update screen as other screens call it, the first one of every run. Its logic name is "YRUpdateLogic".
struct UpdateScreen {
  virtual ~UpdateScreen() = default;
  /// The announcement has been read: start-up goes on.
  virtual void StartCheckCurPlatform() = 0;
  /// The channel SDK is ready, or this build has none.
  virtual void CheckIsNeedUpdate() = 0;
};

/// The versions of the game's pictures, texts and tables, as the update screen learnt them; 0 before that.
struct ResourceVersions {
  int current = 0, latest = 0;
};
