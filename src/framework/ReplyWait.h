#pragma once

#include <deque>
#include <functional>
#include <map>
#include <set>
#include <utility>

/// The spinner of a screen that has asked the server something: it shows until the reply of that id is there,
/// refused or not. The notification overlay lends its spinner.
class ReplyWait {
 public:
  std::function<void()> showSpinner, hideSpinner;

  void Begin(int messageId) {
    awaited.insert(messageId);
    if (showSpinner) showSpinner();
  }
  /// Whether a screen has waited for it.
  bool OnReply(int messageId) {
    const bool isAwaited = awaited.erase(messageId) > 0;
    if (isAwaited && awaited.empty() && hideSpinner) hideSpinner();
    return isAwaited;
  }
  bool IsWaiting() const { return !awaited.empty(); }
  /// After a time-out or a lost connection nothing is awaited any more.
  void Forget() { awaited.clear(); }

  /// Each screen that waits for replies of its own has a number.
  int NewAsker() { return ++lastAsker; }
  /// Requests sent during `send` count as that screen's.
  template <class Send>
  void SendFor(int screen, const Send& send) {
    const int before = std::exchange(asker, screen);
    send();
    asker = before;
  }
  /// A request has gone out. The server answers those of one id in their order, so each reply finds its
  /// asker.
  void OnSent(int messageId) { askers[messageId].push_back(asker); }
  /// Who has asked for the reply that is here; 0 for nobody, or a push.
  int TakeAsker(int messageId) {
    auto& waiting = askers[messageId];
    if (waiting.empty()) return 0;
    const int first = waiting.front();
    waiting.pop_front();
    return first;
  }
  /// With a new login: what the lost connection owes never comes.
  void ForgetAskers() { askers.clear(); }

 private:
  std::set<int> awaited;
  std::map<int, std::deque<int>> askers;  // by the request's id, the oldest first
  int lastAsker = 0, asker = 0;
};
