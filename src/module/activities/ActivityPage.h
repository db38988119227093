#pragma once

#include <string_view>

#include "data/cache/YRActivityCacheModel.h"

/// The activity whose page the window shows, as it was when the page opened.
struct ShownActivity {
  ActivityMenuEntry menu{.ployId = -1};
  ActivityContents contents;
};
ShownActivity GetShownActivity();

/// The calls of the list or the form of a page to the head above it.
struct ActivityPage {
  virtual ~ActivityPage() = default;
  /// A line below the description, such as what the player has spent so far.
  virtual void ShowTip(std::string_view text) = 0;
};
