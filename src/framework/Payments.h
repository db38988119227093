#pragma once

#include <functional>
#include <set>

class ZAVLogicExtend;

/// What the player has paid for and the server has not answered. An answer can get lost with the connection,
/// and then the window is free again: whoever pays there once more is asked first whether she means it.
class Payments {
 public:
  /// Asks the player; the session sets it.
  std::function<void(ZAVLogicExtend& screen, std::function<void()> pay)> confirm;

  /// Pays with the request of that id, at once or after the question.
  void Make(ZAVLogicExtend& screen, int messageId, const std::function<void()>& send) {
    const auto pay = [this, messageId, send] {
      unanswered.insert(messageId);
      send();
    };
    if (unanswered.erase(messageId) > 0 && confirm) return confirm(screen, pay);
    pay();
  }
  void OnReply(int messageId) { unanswered.erase(messageId); }

 private:
  std::set<int> unanswered;
};
