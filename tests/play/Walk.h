#pragma once

#include <set>

#include "tests/play/EveryView.h"

/// As the player finds it: by its name, and which it is of those with that name, from 1.
struct Button {
  std::string name;
  int number = 1;

  bool operator==(const Button&) const = default;
};
/// The buttons that lead from a view to where the player stands.
using Way = std::vector<Button>;

/// A tap that asks the server for something, and the ids of its requests.
struct Deed {
  Way way;
  std::set<int> requests;
};
/// Those of the view and of the windows behind its buttons. They were found in a world of their own, where
/// the test can no longer do them: it makes a new one for each.
std::vector<Deed> DeedsOf(const NamedView& view, int ofOneName = 1);

/// "bag > btn_tab_1 > btn_use #2".
std::string InWords(const NamedView& view, const Way& way);

/// For tests that look behind the buttons of a view: a player who taps each of them, and each in the windows
/// that open.
class Walk : public EveryView {
 protected:
  /// Of the buttons with one name, such as those of a list's rows, she takes so many.
  explicit Walk(const NamedView& view, int ofOneName = 1) : view(view), ofOneName(ofOneName) {}

  /// Through everything behind that way, two windows deep in all.
  void Explore(const Way& way = {});
  /// She has tapped the last button of the way. `hasMoved`: there are other buttons than before, those of a
  /// window or of another page.
  virtual void OnTap(const Way& /*way*/, bool /*hasMoved*/) {}

  /// From the main scene. False when a button is not there, or can't be tapped.
  bool Go(const Way& way);
  bool Take(const Button& button, std::chrono::milliseconds timeAfter = 1500ms);
  /// Back to where she came from, or out of a window.
  static bool LeadsAway(std::string_view button);
  /// What the game has asked since the last tap.
  std::vector<int> Asked() const;

  const NamedView& view;

 private:
  const int ofOneName;
  std::size_t askedBefore = 0;
};
