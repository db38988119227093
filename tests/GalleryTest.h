#pragma once

#include <string_view>

#include "engine/window/HeadlessScreen.h"
#include "tests/GameTest.h"

/// Hangs cells on a wall and opens windows, as a player sees them. With `PALACE_PICTURES=/tmp/gallery` each
/// picture is also written there, for a person to look at:
///
///     CZAVNode& cell = Hang("small_card");
///     YRUIUtils::ShowPlayer(cell, {.name = "Lady Wen"}, "");
///     Picture("players");
class GalleryTest : public GameTest {
 protected:
  GalleryTest();
  /// A cell of a named style, right of the last one or below it. Pass a width for rows of lists.
  CZAVNode& Hang(std::string_view style, float width = 0);
  /// Draws what is in view.
  void Picture(std::string_view name);

 private:
  HeadlessScreen screen;
  std::shared_ptr<ZAVUILogicExtend> wall;
  Point next{20, 940};  // the upper left corner of the next cell
  float shelf = 0;      // the height of the highest cell beside it
};
