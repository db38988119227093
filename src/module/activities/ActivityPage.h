#pragma once

#include <string_view>

#include "data/cache/YRActivityCacheModel.h"

/// The activity whose page the window shows, as it was when the page opened.
struct ShownActivity {
  ActivityMenuEntry menu{.ployId = -1};
  ActivityContents contents;
};
ShownActivity GetShownActivity();

/// The head above it as the list or the form of a page calls it.
struct ActivityPage {
  virtual ~ActivityPage() = default;
  /// A line below the description, such as what the player has spent so far.
  virtual void ShowTip(std::string_view text) = 0;
};
