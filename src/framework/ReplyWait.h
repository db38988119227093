#pragma once

#include <algorithm>
#include <deque>
#include <functional>
#include <iterator>
#include <map>
#include <set>
#include <string>
#include <utility>
#include <vector>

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
  int GetAsker() const { return asker; }
  /// A request that waits for its answer, or for a connection.
  struct Asked {
    int messageId;
    int asker;
    std::string bytes;  // none when it must not go out once more
    bool isQuery;
    bool operator==(const Asked&) const = default;
  };
  /// It has gone out. The server answers those of one id in their order, so each reply finds its asker.
  void OnSent(Asked request) { unanswered[request.messageId].push_back(std::move(request)); }
  /// Whether that screen has asked the same, and waits for the answer.
  bool IsAsked(const Asked& request) const {
    const auto same = unanswered.find(request.messageId);
    return same != unanswered.end() && std::ranges::find(same->second, request) != same->second.end();
  }
  /// Who has asked for the reply that is here; 0 for nobody, or a push.
  int TakeAsker(int messageId) {
    auto& waiting = unanswered[messageId];
    if (waiting.empty()) return 0;
    const int first = waiting.front().asker;
    waiting.pop_front();
    return first;
  }
  /// With a new login: what the lost connection owes never comes.
  std::vector<Asked> TakeUnanswered() {
    std::vector<Asked> lost;
    for (auto& [messageId, requests] : std::exchange(unanswered, {}))
      std::ranges::move(requests, std::back_inserter(lost));
    return lost;
  }

 private:
  std::set<int> awaited;
  std::map<int, std::deque<Asked>> unanswered;  // by their id, the oldest first
  int lastAsker = 0, asker = 0;
};
