#pragma once

/// What others call on the main scene, found as `YRDefine::Logic::main`.
struct MainScene {
  virtual ~MainScene() = default;
  /// Lays out the row of extra buttons again: which of them show depends on rank, salary and level.
  virtual void ResetExtraBtnsPositionHandler() = 0;
  /// The story building's bubble, which says that strength is full.
  virtual void ShowWatchactingTip(bool on) = 0;
};
