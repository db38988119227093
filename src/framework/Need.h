#pragma once

#include <algorithm>
#include <functional>
#include <optional>
#include <set>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "framework/ZAVUILogicExtend.h"

/// The messages that have come since the last login, but for refusals: what the state has been told.
struct ToldMessages : std::set<int> {};

/// Known once one of these has come, whoever has asked.
template <class... Messages>
std::function<bool()> ToldBy(const Messages&... messages) {
  return [ids = std::vector{MessageId(messages).number...}] {
    return std::ranges::any_of(ids, [](int id) { return The<ToldMessages>().contains(id); });
  };
}

/// What it has told holds no longer: it is asked for until the new answer is here.
inline void Outdate(MessageId query) { The<ToldMessages>().erase(query.number); }

/// Asks for something again until it is known, by whatever road it comes: after 4 seconds, 8, 16 and then
/// each half minute. It waits while an answer is still due, shows no spinner, and tells of no refusal: the
/// player has read of the first.
///
/// A list has one for its missing pages. It asks for them the first time as ever, and says itself that they
/// have not come:
///
///     UntilKnown pages{*this, [this] { return missing.empty(); }, [this] { AskForMissing(); }};
class UntilKnown {
 public:
  UntilKnown(ZAVLogicExtend& screen, std::function<bool()> isKnown, std::function<void()> ask);
  UntilKnown(const UntilKnown&) = delete;
  UntilKnown& operator=(const UntilKnown&) = delete;

 protected:
  const std::function<bool()> isKnown;
  const std::function<void()> ask;

 private:
  Scheduler::Id timer = 0;  // while it is unknown
  int pause = 0, secondsLeft = 0;

  void Watch(ZAVLogicExtend& screen);
  void OnSecond(ZAVLogicExtend& screen);
};

/// What a screen stands on, or a part of one: without it, it would show what isn't true and sell what it does
/// not know. A member says what that is and how it is asked for:
///
///     Need prices{*this, YRBridge::SendRebateQuery_1165};
///     Need trial{*this, standing, YRBridge::SendTrialQuery_1530};
///     Need plots{*this, ToldBy(YRBridge::Push::farmPlots), [this] { LookAgain(); }};
///
/// The first stands in the state, and is known once the query has been answered, to whomever. The second is a
/// `std::optional` of the screen, as is all that one asks for by a value, such as a name. Any other is a
/// function.
///
/// It is asked for when the screen has set itself up, after each login and on a new day, and then until it is
/// known. As long as it isn't, and no answer is due, the screen is covered with a word that it has not come
/// yet. A screen may have several.
class Need : public UntilKnown {
 public:
  Need(ZAVUILogicExtend& screen, std::function<bool()> isKnown, std::function<void()> ask);
  template <class Query>
    requires(Query::id > 0)
  Need(ZAVUILogicExtend& screen, const Query& query) : Need(screen, ToldBy(query), Asks(screen, query)) {}
  template <class Fact>
  Need(ZAVUILogicExtend& screen, const std::optional<Fact>& fact, std::function<void()> ask)
      : Need(screen, [&fact] { return fact.has_value(); }, std::move(ask)) {}
  template <class Fact, class Query, class... Values>
    requires(Query::id > 0)
  Need(ZAVUILogicExtend& screen, const std::optional<Fact>& fact, const Query& query, const Values&... values)
      : Need(
            screen, [&fact, isTold = ToldBy(query)] { return fact && isTold(); },
            Asks(screen, query, values...)) {}

  /// Only this node of the screen can't be read without it.
  void CoverOnly(std::string_view name) { nodeName = name; }
  bool IsMet() const { return isKnown(); }

 private:
  std::string nodeName;
  bool isCovering = false;

  template <class Query, class... Values>
  static std::function<void()> Asks(ZAVUILogicExtend& screen, const Query& query, const Values&... values) {
    return [&screen, query, ... kept = Kept<Values>(values)] { screen.Ask(query, kept...); };
  }
  void CoverOrShow(ZAVUILogicExtend& screen);
};
