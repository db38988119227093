#pragma once

#include <cstdint>
#include <functional>
#include <list>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <utility>

#include "engine/base/Clock.h"

class ZAVByteArray;
class ZAVLogicExtend;

/// Who asks the server.
struct Asker {
  Asker() = default;
  Asker(ZAVLogicExtend& screen, int messageId);
  /// False once its screen has closed.
  bool IsThere() const;

  int hearer = 0;  // whom the reply belongs to, see `ZAVLogicExtend::AskerFor`
  std::weak_ptr<ZAVLogicExtend> screen;
  bool hasScreen = false;
};

/// A request, from the moment when it is made until it is answered.
struct AskedRequest {
  enum class State : std::uint8_t {
    Expected,  // nobody has asked here, but the spinner shows until it comes
    Sent,
    WaitsForLogin,
    Lost,  // she has paid, and nobody knows what has come of it
  };

  int messageId = 0;
  Asker asker = {};
  bool hasSpinner = false;
  std::optional<std::string> paidGood = {};            // by which the server knows what she pays for
  std::function<void(ZAVByteArray& reply)> hear = {};  // also when its screen has closed
  std::function<void()> undo = {};                     // what it has begun here, unless it is answered well

  std::string bytes = {};  // none when it must not go out once more
  std::string name = {};   // which only its own reply repeats, see `NamedReplies`
  bool isQuery = false;
  bool isRepeat = false;    // see `Repeat`
  bool isReplaced = false;  // its screen has asked for something else since
  State state = State::Sent;
  Clock::Milliseconds dueUntil = 0;
};

/// What the game has asked the server, and the spinner of those who wait for it. A request only matches its
/// reply: whoever needs a thing asks again itself, see `Need`.
class ReplyWait {
 public:
  // The spinner shows until the answer is there, refused or not. The notification overlay lends it.
  std::function<void()> showSpinner, hideSpinner;
  bool IsWaiting() const;
  /// For an answer that somebody else asks for.
  void Begin(int messageId);
  /// Something else has told what the answer is about.
  void End(int messageId);
  /// After a time-out or a lost connection nothing is awaited any more.
  void Forget();

  // Who asks.
  int NewAsker() { return ++lastAsker; }
  /// What is sent during `send` is this request.
  void Send(AskedRequest request, const std::function<void()>& send);
  /// Asks without a spinner for what has been refused before, or got lost: the player reads of no refusal.
  void Repeat(const std::function<void()>& ask);
  /// Undoes what the latest request of that id has begun here, unless it is answered well.
  void OnRefused(int messageId, std::function<void()> undo);
  /// Whether the spinner shows, or something that this screen has asked may still be answered.
  bool IsAnswerDue(const ZAVLogicExtend& screen) const;
  /// Whether an answer of that id may still come. After a while of silence none is expected any more.
  bool MayBeAnswered(int messageId) const;
  /// The screen asks for something else now: the answers to what it has asked before are not for it.
  void Disown(const ZAVLogicExtend& screen);

  // Payments. A lost connection can lose the answer and free the window: before she pays for the same good
  // once more, she is asked whether she means it. The session sets both functions.
  std::function<void(ZAVLogicExtend& screen, std::function<void()> pay)> confirmPayment;
  std::function<void()> tellPaymentLost;
  /// Pays at once or after the question.
  void Pay(ZAVLogicExtend& screen, int messageId, const std::string& good, const std::function<void()>& send);

  // The connection reports the requests, and sends those that are asked again.
  std::function<void(AskedRequest request)> sendAgain;
  AskedRequest NewRequest(int messageId, bool isQuery) const;
  void OnSent(AskedRequest request);
  void WaitForLogin(AskedRequest request);
  /// A new connection: what the old one owes never comes.
  void OnConnectionLost();
  /// The game has been entered again. Queries are asked again; for any other request the screen does what it
  /// does when refused.
  void CatchUp();
  /// Nobody waits for them any more: the screens have closed.
  void ForgetWaiting();
  /// She sees what she has, and may be another player.
  void ForgetPayments();

  /// Whether the message answers a request, or is a push of the same id.
  bool IsReply(int messageId, std::string_view body) const;
  /// The request that has been answered; the server answers those of one id in their order.
  std::optional<AskedRequest> TakeAnswered(int messageId);

 private:
  std::list<AskedRequest> requests;  // the oldest first
  AskedRequest next;                 // what is being sent
  int lastAsker = 0;
  bool isRepeating = false;

  void Add(AskedRequest request);
  bool IsAsked(const AskedRequest& request) const;
  template <class Change>
  void KeepSpinner(const Change& change);
};

/// A request that costs money, such as a `PaidRequest`.
template <class Request>
concept Payable = requires { Request::isPaid; };

/// What a request is given may have to wait, so it keeps its texts.
template <class Value>
using Kept = std::conditional_t<std::is_convertible_v<const Value&, std::string_view>, std::string,
                                std::decay_t<Value>>;

/// The first value of a payment names the good.
inline std::string GoodOf() { return ""; }
template <class Good, class... Others>
std::string GoodOf(const Good& good, const Others&...) {
  if constexpr (std::is_convertible_v<const Good&, std::string_view>)
    return std::string(good);
  else
    return std::to_string(good);
}
