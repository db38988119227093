#pragma once

#include <set>

#include "tests/play/EveryView.h"

/// The buttons that lead from a view to where the player stands.
using Way = std::vector<Button>;
/// Where its last button is.
inline Way PlaceOf(const Way& way) { return {way.begin(), way.end() - 1}; }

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
  /// From where she stands.
  bool TakeAll(const Way& way);
  /// Those that don't lead away, so many of one name.
  std::vector<Button> ButtonsToTry() const;

  const NamedView& view;

 private:
  const int ofOneName;
};
