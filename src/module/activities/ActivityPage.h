#pragma once

#include <string_view>

#include "data/cache/YRActivityCacheModel.h"

/// The activity whose page the window shows, as it was when the page opened.
struct ShownActivity {
  ActivityMenuEntry menu{.ployId = -1};
  ActivityContents contents;

  /// Whether it still offers what its page shows.
  bool IsOn() const { return menu.hours.IsOn(); }
  /// Whether she may still claim what she has earned in it.
  bool GivesRewards() const { return menu.listed.IsOn(); }
};
ShownActivity GetShownActivity();

/// The head above it as the list or the form of a page calls it.
struct ActivityPage {
  virtual ~ActivityPage() = default;
  /// A line below the description, such as what the player has spent so far.
  virtual void ShowTip(std::string_view text) = 0;
};
