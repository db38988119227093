#include "framework/ReplyWait.h"

#include <algorithm>
#include <vector>

#include "engine/base/Game.h"
#include "framework/EventDelivery.h"
#include "framework/lists/PageLoads.h"
#include "framework/MissingAnswer.h"
#include "framework/NamedReplies.h"
#include "framework/ZAVLogicExtend.h"

namespace {

using State = AskedRequest::State;

constexpr int pauses[]{4, 8, 16, 30, 30, 30, 30, 30};
/// Without a spinner, which has a patience of its own.
constexpr int patience = 15;

bool IsGivenUp(const AskedRequest& request) { return request.repeats >= std::ssize(pauses); }

bool IsSameScreen(const AskedRequest& a, const AskedRequest& b) {
  return a.asker.hasScreen && b.asker.hasScreen && a.asker.screen.lock() == b.asker.screen.lock();
}

}  // namespace

Asker::Asker(ZAVLogicExtend& screen, int messageId, bool isNeeded)
    : hearer(screen.AskerFor(messageId)),
      screen(screen.weak_from_this()),
      hasScreen(true),
      isNeeded(isNeeded) {}

bool Asker::IsThere() const {
  const auto live = screen.lock();
  return !hasScreen || (live && !live->IsLeaving());
}

// The spinner.

void ReplyWait::Begin(int messageId) {
  if (isRepeating) return;
  awaited.insert(messageId);
  if (showSpinner) showSpinner();
}

bool ReplyWait::OnReply(int messageId) {
  const bool isAwaited = awaited.erase(messageId) > 0;
  if (isAwaited && awaited.empty() && hideSpinner) hideSpinner();
  return isAwaited;
}

bool ReplyWait::IsAnswerDue(const ZAVLogicExtend& screen) const {
  return IsWaiting() || std::ranges::any_of(requests, [&](const AskedRequest& request) {
           const bool mayCome = request.state != State::Rests && request.isQuery;
           return mayCome && request.asker.screen.lock().get() == &screen;
         });
}

// Who asks.

void ReplyWait::Repeat(const std::function<void()>& ask) {
  const AskedByPlayer whoAsks(true);
  isRepeating = true;
  ask();
  isRepeating = false;
}

ReplyWait::AskedByPlayer::AskedByPlayer(bool isHers)
    : before(std::exchange(The<ReplyWait>().isByPlayer, isHers)) {}
ReplyWait::AskedByPlayer::~AskedByPlayer() { The<ReplyWait>().isByPlayer = before; }

AskedRequest ReplyWait::NewRequest(int messageId, bool isQuery) const {
  return {.messageId = messageId,
          .asker = asker,
          .isQuery = isQuery,
          .isByPlayer = isByPlayer,
          .isRepeat = isRepeating};
}

// The requests.

void ReplyWait::OnSent(AskedRequest request) {
  if (request.repeats == 0) TakePlaceOfEarlier(request);
  request.state = State::Sent;
  request.secondsLeft = request.isQuery && request.asker.hasScreen ? patience : 0;
  if (request.secondsLeft > 0) StartClock();
  requests.push_back(std::move(request));
}

/// She has asked again herself, or the screen has. What a list asks for its rows also ends all that it was
/// refused before: the late answer would take away whom she has found by name since.
void ReplyWait::TakePlaceOfEarlier(AskedRequest& request) {
  const auto* const list = dynamic_cast<const PageLoads*>(request.asker.screen.lock().get());
  const bool isForRows = list && list->IsAwaiting();
  std::erase_if(requests, [&](const AskedRequest& earlier) {
    if (isForRows && earlier.messageId != request.messageId && earlier.state == State::Rests &&
        IsSameScreen(earlier, request))
      return true;
    const bool isReplaced = earlier.messageId == request.messageId && IsSameScreen(earlier, request) &&
                            (earlier.state == State::Rests ||
                             (earlier.state == State::WaitsForLogin && earlier.bytes == request.bytes));
    if (isReplaced && earlier.isMissing) {
      request.isMissing = true;
      request.isByPlayer = false;
    }
    return isReplaced;
  });
}

void ReplyWait::WaitForLogin(AskedRequest request) {
  request.state = State::WaitsForLogin;
  if (!IsAsked(request)) requests.push_back(std::move(request));
}

bool ReplyWait::IsAsked(const AskedRequest& request) const {
  return std::ranges::any_of(requests, [&](const AskedRequest& other) {
    return other.messageId == request.messageId && other.asker.hearer == request.asker.hearer &&
           other.bytes == request.bytes && other.state != State::Rests;
  });
}

void ReplyWait::OnConnectionLost() {
  for (AskedRequest& request : requests) {
    request.state = State::WaitsForLogin;
    request.repeats = 0;
  }
}

void ReplyWait::CatchUp() {
  std::vector<AskedRequest> waiting;
  std::erase_if(requests, [&](AskedRequest& request) {
    if (request.state != State::WaitsForLogin) return false;
    waiting.push_back(std::move(request));
    return true;
  });
  for (AskedRequest& request : waiting)
    if (request.bytes.empty())
      EventDelivery::TellUnanswered(request.messageId, request.asker.hearer);
    else if (request.asker.IsThere() && !IsAsked(request))
      sendAgain(std::move(request));
}

void ReplyWait::ForgetWaiting() {
  std::erase_if(requests, [](const AskedRequest& request) { return request.state != State::Sent; });
}

bool ReplyWait::IsReply(int messageId, std::string_view body) const {
  const std::string_view name = NamedReplies::NameIn(messageId, body);
  if (name.empty()) return true;
  const auto oldest = std::ranges::find_if(requests, [&](const AskedRequest& request) {
    return request.messageId == messageId && request.state == State::Sent;
  });
  return oldest != requests.end() && !oldest->name.empty() && name.starts_with(oldest->name);
}

bool ReplyWait::MayBeAnswered(int messageId) const {
  return std::ranges::any_of(requests, [=](const AskedRequest& request) {
    return request.messageId == messageId && request.state == State::Sent;
  });
}

std::optional<AskedRequest> ReplyWait::TakeSent(int messageId) {
  const auto oldest = std::ranges::find_if(requests, [&](const AskedRequest& request) {
    return request.messageId == messageId && request.state == State::Sent;
  });
  if (oldest == requests.end()) return {};
  AskedRequest request = std::move(*oldest);
  requests.erase(oldest);
  return request;
}

// Asking again.

bool ReplyWait::AskLater(AskedRequest request) {
  if (!request.isQuery || request.isByPlayer || !request.asker.hasScreen || !request.asker.IsThere())
    return false;
  request.isMissing = true;
  request.state = State::Rests;
  request.secondsLeft = IsGivenUp(request) ? 0 : pauses[request.repeats++];
  if (request.secondsLeft > 0) StartClock();
  MissingAnswer::SettleAfter(requests.emplace_back(std::move(request)));
  return true;
}

void ReplyWait::StartClock() {
  if (clock == 0) clock = The<GlobalScheduler>().Repeat(1, [this](double) { OnSecond(); });
}

/// Counted by turns: a device that sleeps gives one, however long that lasts.
void ReplyWait::OnSecond() {
  std::vector<AskedRequest> due;
  bool isNeeded = false;
  std::erase_if(requests, [&](AskedRequest& request) {
    if (!request.asker.IsThere() && request.state == State::Rests) return true;
    if (request.secondsLeft == 0 || request.state == State::WaitsForLogin) return false;
    isNeeded = true;
    const bool hasSpinner = request.state == State::Sent && awaited.contains(request.messageId);
    if (hasSpinner || --request.secondsLeft > 0) return false;
    due.push_back(std::move(request));
    return true;
  });
  if (!isNeeded) {
    The<GlobalScheduler>().Cancel(std::exchange(clock, 0));
    return;
  }
  for (AskedRequest& request : due) {
    if (request.state == State::Rests) {
      sendAgain(std::move(request));
      continue;
    }
    if (request.isRepeat) continue;
    const int messageId = request.messageId, hearer = request.asker.hearer;
    const bool isGivenUp = IsGivenUp(request) && !request.isRefused;
    if (!AskLater(std::move(request)) || isGivenUp) EventDelivery::TellUnanswered(messageId, hearer);
  }
}

bool ReplyWait::IsMissing(const std::function<bool(const AskedRequest&)>& concerns) const {
  return std::ranges::any_of(
      requests, [&](const AskedRequest& request) { return request.isMissing && concerns(request); });
}
