/*
 * Holds payments in the order of sending until `Settle` removes them, and sends one that equals an
 * unanswered one only through `confirm`, where that is set.
 */
#include "framework/Payments.h"

#include <algorithm>
#include <iterator>

void Payments::Make(ZAVLogicExtend& screen, const Payment& payment, const std::function<void()>& send) {
  const auto pay = [this, payment, send] {
    // The equal entry goes first, so a repeated payment is listed once, as the latest.
    std::erase(unanswered, payment);
    unanswered.push_back(payment);
    send();
  };
  const bool isRepeated = std::ranges::find(unanswered, payment) != unanswered.end();
  if (isRepeated && confirm) return confirm(screen, pay);
  pay();
}

bool Payments::Settle(int messageId) {
  const auto latest = std::find_if(unanswered.rbegin(), unanswered.rend(),
                                   [=](const Payment& one) { return one.messageId == messageId; });
  if (latest == unanswered.rend()) return false;
  // `base()` of a reverse iterator lies one element further on, so the next one's `base()` is the
  // payment itself.
  unanswered.erase(std::next(latest).base());
  return true;
}

void Payments::OnLost(int messageId) const {
  if (tellLost && std::ranges::count(unanswered, messageId, &Payment::messageId) > 0) tellLost();
}
