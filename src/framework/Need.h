#pragma once

#include <functional>
#include <optional>
#include <set>
#include <utility>

#include "framework/ZAVUILogicExtend.h"

/// The messages that have come since the last login, but for refusals: what the state has been told.
struct ToldMessages : std::set<int> {};

/// Asks for something again until it is known, by whatever road it comes: after 4 seconds, 8, 16 and then
/// each half minute. It waits while an answer is still due, shows no spinner, and what is refused to it
/// nobody hears: the player has read of the first refusal.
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
  int pause = 0, secondsLeft = 0;

  void OnSecond(const ZAVLogicExtend& screen);
};

/// What a screen stands on, or a part of one: without it, it would show what isn't true and sell what it does
/// not know. A member says what that is and how it is asked for:
///
///     Need trial{*this, standing, [this] { Ask(YRBridge::SendTrialQuery_1530); }};
///     Need prices{*this, YRBridge::SendRebateQuery_1165};
///
/// The first is a fact that the screen keeps itself, a `std::optional`, which a login empties. The second
/// stands in the state once a message of that id has come, whoever has asked. Any other fact is a function.
///
/// It is asked for when the screen has set itself up, after each login and on a new day, and then until it is
/// known. As long as it isn't, and no answer is due, the screen is covered with a word that it has not come
/// yet. A screen may have several.
class Need : public UntilKnown {
 public:
  Need(ZAVUILogicExtend& screen, std::function<bool()> isKnown, std::function<void()> ask);
  template <class Fact>
  Need(ZAVUILogicExtend& screen, std::optional<Fact>& fact, std::function<void()> ask)
      : Need(screen, [&fact] { return fact.has_value(); }, std::move(ask), [&fact] { fact.reset(); }) {}
  template <class Query, class... Values>
    requires(Query::id > 0)
  Need(ZAVUILogicExtend& screen, const Query& query, const Values&... values)
      : Need(
            screen, [] { return The<ToldMessages>().contains(Query::id); },
            [&screen, query, values...] { screen.Ask(query, values...); }) {}

 private:
  bool isCovering = false;

  Need(ZAVUILogicExtend& screen, std::function<bool()> isKnown, std::function<void()> ask,
       const std::function<void()>& forget);
  void CoverOrShow(ZAVUILogicExtend& screen);
};
