#include "framework/Payments.h"

#include <algorithm>
#include <iterator>

void Payments::Make(ZAVLogicExtend& screen, const Payment& payment, const std::function<void()>& send) {
  const auto pay = [this, payment, send] {
    std::erase(unanswered, payment);
    unanswered.push_back(payment);
    send();
  };
  const bool isRepeated = std::ranges::find(unanswered, payment) != unanswered.end();
  if (isRepeated && confirm) return confirm(screen, pay);
  pay();
}

void Payments::Settle(int messageId) {
  const auto latest = std::find_if(unanswered.rbegin(), unanswered.rend(),
                                   [=](const Payment& one) { return one.messageId == messageId; });
  if (latest != unanswered.rend()) unanswered.erase(std::next(latest).base());
}
