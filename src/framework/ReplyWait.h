#pragma once

#include <functional>
#include <set>

/// The spinner of a screen that has asked the server something: it shows until the reply of that id is there,
/// refused or not. The notification overlay lends its spinner.
class ReplyWait {
 public:
  std::function<void()> showSpinner, hideSpinner;

  void Begin(int messageId) {
    awaited.insert(messageId);
    if (showSpinner) showSpinner();
  }
  void OnReply(int messageId) {
    if (awaited.erase(messageId) > 0 && awaited.empty() && hideSpinner) hideSpinner();
  }
  bool IsWaiting() const { return !awaited.empty(); }
  /// After a time-out or a lost connection nothing is awaited any more.
  void Forget() { awaited.clear(); }

 private:
  std::set<int> awaited;
};
