#pragma once

/// The login screen as other screens call it, "YRLoginLogic".
struct LoginScreen {
  virtual ~LoginScreen() = default;
  /// The player has logged in through the channel SDK. The event "event_login_finish" follows.
  virtual void OnSdkLoginFinishEvent() = 0;
  /// Shows which game server the login leads to, after the player may have chosen another.
  virtual void SelectedServer() = 0;
};
