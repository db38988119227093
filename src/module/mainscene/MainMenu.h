#pragma once

/// What others call on the main scene's menu, found as "YRMainSceneMeneLogic".
struct MainMenu {
  virtual ~MainMenu() = default;
  /// Redraws the badge of unread mail.
  virtual void UpdateNewMailCount() = 0;
};
