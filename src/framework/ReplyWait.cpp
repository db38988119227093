/*
 * Tracks requests in one list, the oldest first, from sending to answer. `Send` puts a template
 * into `next`, from which `NewRequest` makes the request that comes back through `OnSent` or
 * `WaitForLogin`. `TakeAnswered` removes it when its reply comes. If the connection is lost first,
 * `OnConnectionLost` makes it wait for the login, and `CatchUp` then sends it again or tells its
 * asker that it stays unanswered. `Add`, `End` and `TakeAnswered` change the list inside
 * `KeepSpinner`, which tells the overlay.
 */
#include "framework/ReplyWait.h"

#include <algorithm>
#include <vector>

#include "engine/base/Game.h"
#include "framework/EventDelivery.h"
#include "framework/NamedReplies.h"
#include "framework/ZAVLogicExtend.h"

namespace {

using State = AskedRequest::State;

/// After that no answer is expected without a spinner, which has a patience of its own.
constexpr Clock::Milliseconds patience = 15'000;

bool IsUnderWay(const AskedRequest& request) {
  return request.state == State::Sent || request.state == State::WaitsForLogin;
}

}  // namespace

Asker::Asker(ZAVLogicExtend& screen, int messageId)
    : hearer(screen.AskerFor(messageId)), screen(screen.weak_from_this()), hasScreen(true) {}

bool Asker::IsThere() const {
  const auto live = screen.lock();
  // An expired pointer looks like one that was never set; `hasScreen` tells them apart, and an
  // asker without a screen always counts as there.
  return !hasScreen || (live && !live->IsLeaving());
}

// The spinner.

bool ReplyWait::IsWaiting() const { return std::ranges::any_of(requests, &AskedRequest::hasSpinner); }

/// Shows or hides it, where the change makes a difference.
template <class Change>
void ReplyWait::KeepSpinner(const Change& change) {
  // Only the step between none and some is told: when one of two spinners ends, `IsWaiting` stays
  // true and nothing is called.
  const bool wasWaiting = IsWaiting();
  change();
  if (const auto& tell = wasWaiting ? hideSpinner : showSpinner; tell && IsWaiting() != wasWaiting) tell();
}

void ReplyWait::Begin(int messageId) {
  Add({.messageId = messageId, .hasSpinner = true, .state = State::Expected});
}

void ReplyWait::End(int messageId) {
  KeepSpinner([&] {
    for (AskedRequest& request : requests)
      if (request.messageId == messageId) request.hasSpinner = false;
    // An expected answer is listed for its spinner alone. Sent requests stay, since their replies
    // must still find them.
    std::erase_if(requests, [](const AskedRequest& request) {
      return request.state == State::Expected && !request.hasSpinner;
    });
  });
}

void ReplyWait::Forget() {
  for (AskedRequest& request : requests) request.hasSpinner = false;
  std::erase_if(requests, [](const AskedRequest& request) { return request.state == State::Expected; });
}

// Who asks.

void ReplyWait::Send(AskedRequest request, const std::function<void()>& send) {
  const AskedRequest before = std::exchange(next, std::move(request));
  send();
  // Putting the former template back lets one `Send` run inside another.
  next = before;
}

void ReplyWait::Repeat(const std::function<void()>& ask) {
  const bool before = std::exchange(isRepeating, true);
  ask();
  isRepeating = before;
}

void ReplyWait::OnRefused(int messageId, std::function<void()> undo) {
  // Searched from the end, because several requests of one id can be under way and the undo
  // belongs to the newest.
  const auto latest = std::find_if(requests.rbegin(), requests.rend(), [=](const AskedRequest& request) {
    return request.messageId == messageId && IsUnderWay(request);
  });
  if (latest == requests.rend()) return undo();  // it never went out
  latest->undo = std::move(undo);
}

bool ReplyWait::IsAnswerDue(const ZAVLogicExtend& screen) const {
  return std::ranges::any_of(requests, [&, now = The<Clock>().Now()](const AskedRequest& request) {
    // Waiting for the login has no time limit. A spinner counts whichever screen asked for it.
    const bool mayCome = request.state == State::WaitsForLogin || now < request.dueUntil;
    return request.hasSpinner || (mayCome && request.asker.screen.lock().get() == &screen);
  });
}

bool ReplyWait::MayBeAnswered(int messageId) const {
  return std::ranges::any_of(requests, [=, now = The<Clock>().Now()](const AskedRequest& request) {
    const bool isDue = request.state == State::Sent && (request.hasSpinner || now < request.dueUntil);
    // Without bytes `CatchUp` cannot send it again, so no answer would come.
    const bool goesOutAgain = request.state == State::WaitsForLogin && !request.bytes.empty();
    return request.messageId == messageId && (isDue || goesOutAgain);
  });
}

// The requests are only marked, not removed: the server still answers them, and `TakeAnswered`
// matches replies by order.
void ReplyWait::Disown(const ZAVLogicExtend& screen) {
  for (AskedRequest& request : requests)
    if (request.isQuery && request.asker.screen.lock().get() == &screen) request.isReplaced = true;
}

// Payments.

void ReplyWait::Pay(ZAVLogicExtend& screen, int messageId, const std::string& good,
                    const std::function<void()>& send) {
  const auto isSame = [=](const AskedRequest& one) {
    return one.messageId == messageId && one.paidGood == good;
  };
  // Everything but `this` is captured by value, as the player may consent long after `Pay` has
  // returned.
  const auto pay = [this, isSame, send] {
    // Only lost payments are replaced by the new one; one that is still under way keeps its place
    // for its own reply.
    std::erase_if(requests, [&](const AskedRequest& one) { return one.state == State::Lost && isSame(one); });
    send();
  };
  if (confirmPayment && std::ranges::any_of(requests, isSame)) return confirmPayment(screen, pay);
  pay();
}

void ReplyWait::ForgetPayments() {
  // The requests stay to be matched with their replies, but `Pay` no longer finds them as the same
  // purchase.
  for (AskedRequest& request : requests) request.paidGood.reset();
  std::erase_if(requests, [](const AskedRequest& request) { return request.state == State::Lost; });
}

// The requests.

AskedRequest ReplyWait::NewRequest(int messageId, bool isQuery) const {
  AskedRequest request = next;
  request.messageId = messageId;
  request.isQuery = isQuery;
  request.isRepeat = isRepeating;
  request.hasSpinner &= !isRepeating;
  return request;
}

void ReplyWait::Add(AskedRequest request) {
  KeepSpinner([&] { requests.push_back(std::move(request)); });
}

void ReplyWait::OnSent(AskedRequest request) {
  request.state = State::Sent;
  // Sent at 20'000, it is due until 35'000, and at 35'000 itself no longer.
  request.dueUntil = The<Clock>().Now() + patience;
  Add(std::move(request));
}

void ReplyWait::WaitForLogin(AskedRequest request) {
  request.state = State::WaitsForLogin;
  if (!IsAsked(request)) Add(std::move(request));
}

bool ReplyWait::IsAsked(const AskedRequest& request) const {
  return std::ranges::any_of(requests, [&](const AskedRequest& other) {
    return IsUnderWay(other) && other.messageId == request.messageId &&
           other.asker.hearer == request.asker.hearer && other.bytes == request.bytes;
  });
}

void ReplyWait::OnConnectionLost() {
  // Replaced queries were kept only to match replies that this connection owed.
  std::erase_if(requests, [](const AskedRequest& request) { return request.isReplaced; });
  for (AskedRequest& request : requests)
    if (request.state == State::Sent) request.state = State::WaitsForLogin;
}

void ReplyWait::CatchUp() {
  // The waiting requests leave the list before anything is called: `IsAsked` would otherwise find
  // each request itself, and the calls below may add to `requests`.
  std::vector<AskedRequest> waiting;
  std::erase_if(requests, [&](AskedRequest& request) {
    if (request.state != State::WaitsForLogin) return false;
    waiting.push_back(std::move(request));
    return true;
  });
  for (AskedRequest& request : waiting) {
    if (!request.bytes.empty()) {
      // A query is dropped if its screen has closed, or if the same one is already under way
      // again.
      if (request.asker.IsThere() && !IsAsked(request)) sendAgain(std::move(request));
      continue;
    }
    EventDelivery::TellUnanswered(request);
    if (!request.paidGood) continue;
    if (tellPaymentLost) tellPaymentLost();
    // What remains is the id and the good, enough for `Pay` to ask before the same good is bought
    // again.
    requests.push_back(
        {.messageId = request.messageId, .paidGood = std::move(request.paidGood), .state = State::Lost});
  }
}

void ReplyWait::ForgetWaiting() {
  std::erase_if(requests, [](const AskedRequest& request) {
    // Payments stay, so that `CatchUp` can still report them as lost.
    return request.state == State::WaitsForLogin && !request.paidGood;
  });
}

bool ReplyWait::IsReply(int messageId, std::string_view body) const {
  const std::string_view name = NamedReplies::NameIn(messageId, body);
  // A message without a name cannot be told from a push, so it counts as a reply.
  if (name.empty()) return true;
  const auto oldest = std::ranges::find_if(requests, [&](const AskedRequest& request) {
    return request.messageId == messageId && request.state == State::Sent;
  });
  // The request's name need only begin the message's: "ab" accepts "abc". If the oldest sent
  // request has no name, a named message is a push.
  return oldest != requests.end() && !oldest->name.empty() && name.starts_with(oldest->name);
}

std::optional<AskedRequest> ReplyWait::TakeAnswered(int messageId) {
  std::optional<AskedRequest> answered;
  KeepSpinner([&] {
    std::erase_if(requests, [&, now = The<Clock>().Now()](AskedRequest& request) {
      if (request.messageId != messageId) return false;
      if (request.state == State::Expected) return true;
      // An overdue query without a spinner gives way to the next sent request. Of two queries sent
      // at 0 and 14'000, a reply at 16'000 goes to the second, because the first was due until
      // 15'000; both leave the list. Had the first been alone, it would still get the late reply.
      const bool isLost = answered && answered->isQuery && !answered->hasSpinner && now > answered->dueUntil;
      if (request.state != State::Sent || (answered && !isLost)) return false;
      answered = std::move(request);
      return true;
    });
  });
  return answered;
}
