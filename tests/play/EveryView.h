#pragma once

#include <chrono>
#include <set>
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

/// As the player finds it: by its name, and which it is of those with that name, from 1.
struct Button {
  std::string name;
  int number = 1;

  bool operator==(const Button&) const = default;
};
/// Back to where she came from, or out of a window.
bool LeadsAway(std::string_view button);
/// To another page of the view, and does nothing else.
bool IsTab(std::string_view button);

/// All that open over the main scene but `others`. The variable `PALACE_VIEWS=bag,mail` keeps to those whose
/// names begin so.
std::vector<NamedView> ViewsBut(std::span<const std::string_view> others);

/// A test that holds for every view. It runs in parts, side by side:
///
///     struct PriceTest : ViewsTest {};
///     TEST_P(PriceTest, SheReadsWhatSheWillPay) {
///       for (const NamedView& view : Part(ViewsBut({}))) ...
///     }
///     INSTANTIATE_TEST_SUITE_P(Views, PriceTest, ViewsTest::parts);
struct ViewsTest : testing::TestWithParam<int> {
  static constexpr int count = 32;
  static inline const auto parts = testing::Range(0, count);
  static std::vector<NamedView> Part(const std::vector<NamedView>& views);
};

/// Whether a text holds a time or a share that the clock moves.
bool SaysTime(std::string_view text);

/// Fails the test for every text that one of them lacks.
void ExpectSame(const Seen& before, const Seen& after);

/// The player of such a test, who opens views and taps their buttons. It is made by the test, as often as
/// worlds are compared:
///
///     class Visit final : public EveryView { ... };
///     ExpectSame(Visit(Connection::Holds).Look(view), Visit(Connection::IsLost).Look(view));
class EveryView : public PalaceTest {
 protected:
  using Received = PracticeServer::Received;

  /// In few frames, for there are many views.
  void Wait(std::chrono::milliseconds time, std::chrono::milliseconds frame = 100ms);
  /// The same for a phone that sleeps, which takes the connection. By the end the game has asked for
  /// everything.
  void SleepWithoutConnection(std::chrono::milliseconds time = 1s);

  /// Into the main scene, with nothing open over it.
  void GoHome();
  /// Opens the view, and nothing else, over the main scene.
  void Show(const NamedView& view);
  /// From here on, what opens is what the player's taps have opened.
  void Settle() { standing = player.Screens(); }
  bool Stands() const { return player.Screens() == standing; }
  bool HasOpenedMore() const;
  void CloseWhatHasOpened();

  /// Taps it. False when it is not there, or can't be tapped.
  bool Take(const Button& button, std::chrono::milliseconds timeAfter = 1500ms);
  /// What the game has asked since then, or since `Show`. Not the chat server, nor by the way: for the time,
  /// how a plot that she chooses has grown, or to say that she has read a letter.
  std::vector<Received> Asked() const;
  static std::set<int> IdsOf(const std::vector<Received>& requests);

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
  std::size_t askedBefore = 0;

  void TestBody() override {}
};
