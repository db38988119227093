#pragma once

#include <chrono>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "framework/steps/AllViews.h"
#include "tests/PalaceTest.h"

/// What was to be seen at some place of a walk: the texts in view with the names of their nodes, and what
/// could be tapped.
struct Seen {
  using Texts = std::vector<std::string>;
  std::string where;
  Texts texts;
};

/// All that open over the main scene but `others`. The variable `PALACE_VIEWS=bag,mail` keeps to those whose
/// names begin so.
std::vector<NamedView> ViewsBut(std::span<const std::string_view> others);

/// Whether a text holds a time or a share that the clock moves.
bool SaysTime(std::string_view text);

/// Fails the test for every text that one of them lacks.
void ExpectSame(const Seen& before, const Seen& after);

/// For tests that hold for every view: a player who walks through them and taps their buttons. It is made by
/// the test, as often as worlds are compared:
///
///     class Visit final : public EveryView { ... };
///     ExpectSame(Visit(Connection::Holds).Look(view), Visit(Connection::IsLost).Look(view));
class EveryView : public PalaceTest {
 protected:
  /// In few frames, for there are many views.
  void Wait(std::chrono::milliseconds time);
  /// The phone sleeps for a moment, which takes the connection. By the end the game has asked for everything.
  void SleepWithoutConnection();

  /// Into the main scene, with nothing open over it.
  void GoHome();
  /// Opens the view, and nothing else, over the main scene.
  void Show(const NamedView& view);
  /// From here on, what opens is what the player's taps have opened.
  void Settle() { standing = player.Screens(); }
  bool Stands() const { return player.Screens() == standing; }
  bool HasOpenedMore() const;
  void CloseWhatHasOpened();

  /// What can be tapped in what lies over the main scene, from the top down, without the bars and the talk
  /// that all pages borrow.
  std::vector<std::string> Buttons() const;
  /// All that is to be seen there but what the clock says, shares that it moves, and the levels, which only
  /// players have who are there.
  Seen::Texts InView() const;
  /// The same for what lies over all others, from the top down.
  Seen::Texts InFront() const;
  /// Whether something there says how long it lasts, or when it is.
  bool TellsTime() const;

 private:
  std::vector<std::string> standing;

  void TestBody() override {}
};
