#pragma once

/// What others call on the login screen, "YRLoginLogic".
struct LoginScreen {
  virtual ~LoginScreen() = default;
  /// The player has logged in through the channel SDK. The event "event_login_finish" follows.
  virtual void OnSdkLoginFinishEvent() = 0;
};
