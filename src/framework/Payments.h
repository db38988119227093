#pragma once

#include <functional>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

class ZAVLogicExtend;

/// A request that costs money, such as a `PaidRequest`.
template <class Request>
concept Payable = requires { Request::isPaid; };

/// A payment may have to wait for the player's consent, so it keeps its texts.
template <class Value>
using Kept = std::conditional_t<std::is_convertible_v<const Value&, std::string_view>, std::string,
                                std::decay_t<Value>>;

/// Requests that the player has paid for and the server has not answered. A lost connection can lose the
/// answer and free the window: before she pays for the same good once more, she is asked whether she means
/// it.
class Payments {
 public:
  /// What is paid for: the id of the request, and its first value, by which the server knows the good.
  struct Payment {
    int messageId;
    std::string good;
    bool operator==(const Payment&) const = default;
  };
  static Payment For(int messageId) { return {messageId, ""}; }
  template <class Good, class... Others>
  static Payment For(int messageId, const Good& good, const Others&...) {
    if constexpr (std::is_convertible_v<const Good&, std::string_view>)
      return {messageId, std::string(good)};
    else
      return {messageId, std::to_string(good)};
  }

  /// Asks the player; the session sets both.
  std::function<void(ZAVLogicExtend& screen, std::function<void()> pay)> confirm;
  /// Tells her that the answer to a payment got lost.
  std::function<void()> tellLost;

  /// Pays at once or after the question.
  void Make(ZAVLogicExtend& screen, const Payment& payment, const std::function<void()>& send);
  /// The latest payment of that kind has been answered, or never went out. False when there is none.
  bool Settle(int messageId);
  /// A request got no answer: perhaps it was a payment.
  void OnLost(int messageId) const;
  void Forget() { unanswered.clear(); }

 private:
  std::vector<Payment> unanswered;  // the latest last
};
