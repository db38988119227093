#pragma once

#include <cstdint>
#include <functional>
#include <list>
#include <memory>
#include <optional>
#include <set>
#include <string>
#include <string_view>
#include <utility>

#include "engine/base/Scheduler.h"

class ZAVLogicExtend;

/// Who asks the server.
struct Asker {
  Asker(int hearer = 0) : hearer(hearer) {}  // NOLINT: most are known by their number alone
  Asker(ZAVLogicExtend& screen, int messageId, bool isNeeded);
  /// False once its screen has closed.
  bool IsThere() const;

  int hearer = 0;  // whom the reply belongs to, see `ZAVLogicExtend::AskerFor`
  std::weak_ptr<ZAVLogicExtend> screen;
  bool hasScreen = false;
  bool isNeeded = false;  // the screen can't be read without the answer
};

/// A request, from the moment when it is made until it is answered.
struct AskedRequest {
  enum class State : std::uint8_t {
    Sent,
    WaitsForLogin,
    Rests,  // it was refused, or nobody answered: it is asked again in a while
  };

  int messageId = 0;
  Asker asker;
  std::string bytes;  // none when it must not go out once more
  std::string name;   // which only its own reply repeats, see `NamedReplies`
  bool isQuery = false;
  bool isByPlayer = false;  // asked with a tap, which she can repeat herself
  bool isRefused = false;   // the player has been told
  bool isMissing = false;   // refused or unanswered since the screen has asked first
  bool isRepeat = false;    // see `Repeat`
  State state = State::Sent;
  int repeats = 0;
  int secondsLeft = 0;  // until something is done about it; 0 for never
};

/// What the game has asked the server, and the spinner of the screens that wait for it. A query that is
/// refused without a reason, or gets no answer, is asked again while its screen stands open, a few times and
/// more and more rarely. The player reads of the first refusal only, and what the screen shows without the
/// answer is covered, see `MissingAnswer`.
class ReplyWait {
 public:
  // The spinner shows until the reply of that id is there, refused or not. The notification overlay lends it.
  std::function<void()> showSpinner, hideSpinner;
  void Begin(int messageId);
  /// Whether a screen has waited for it.
  bool OnReply(int messageId);
  bool IsWaiting() const { return !awaited.empty(); }
  /// Whether the spinner shows, or something that this screen has asked may still be answered.
  bool IsAnswerDue(const ZAVLogicExtend& screen) const;
  /// After a time-out or a lost connection nothing is awaited any more.
  void Forget() { awaited.clear(); }

  // Who asks.
  int NewAsker() { return ++lastAsker; }
  /// Requests sent during `send` are that one's.
  template <class Send>
  void SendFor(Asker one, const Send& send) {
    const Asker before = std::exchange(asker, std::move(one));
    send();
    asker = before;
  }
  /// Asks without a spinner for what has been refused before, or got lost: nobody hears of another refusal.
  void Repeat(const std::function<void()>& ask);
  /// While it lives, what is asked is asked by the player, with a tap, or by the screens themselves.
  class AskedByPlayer {
   public:
    explicit AskedByPlayer(bool isHers);
    ~AskedByPlayer();
    AskedByPlayer(const AskedByPlayer&) = delete;
    AskedByPlayer& operator=(const AskedByPlayer&) = delete;

   private:
    const bool before;
  };

  // The requests. The connection reports them, and sends those that are asked again.
  std::function<void(AskedRequest request)> sendAgain;
  AskedRequest NewRequest(int messageId, bool isQuery) const;
  void OnSent(AskedRequest request);
  void WaitForLogin(AskedRequest request);
  /// A new connection: what the old one owes never comes.
  void OnConnectionLost();
  /// The game has been entered again. Queries are asked again; for any other request the screen does what it
  /// does when refused.
  void CatchUp();
  /// Nobody waits for them any more: the screens have closed, or another player is here.
  void ForgetWaiting();

  /// Whether the message answers a request, or is a push of the same id.
  bool IsReply(int messageId, std::string_view body) const;
  /// The request that has been answered; the server answers those of one id in their order.
  std::optional<AskedRequest> TakeSent(int messageId);
  /// Keeps a refused or unanswered query, to ask again. False when there is no use in that.
  bool AskLater(AskedRequest request);
  /// Whether a request of that id is under way.
  bool MayBeAnswered(int messageId) const;
  /// Whether one of those that `concerns` names was refused or lost, and has not been answered since.
  bool IsMissing(const std::function<bool(const AskedRequest&)>& concerns) const;

 private:
  std::set<int> awaited;
  std::list<AskedRequest> requests;  // the oldest first
  Asker asker;
  int lastAsker = 0;
  bool isByPlayer = false, isRepeating = false;
  Scheduler::Id clock = 0;  // while a request needs it

  void TakePlaceOfEarlier(AskedRequest& request);
  bool IsAsked(const AskedRequest& request) const;
  void StartClock();
  void OnSecond();
};
