#pragma once

#include <string_view>

#include "engine/window/HeadlessScreen.h"
#include "framework/lists/CZAVDataGrid.h"
#include "tests/GameTest.h"

/// Draws the stage, where all words must be good to read. With `PALACE_PICTURES=/tmp/gallery` the picture is
/// also written there, for a person to look at.
void TakePicture(HeadlessScreen& screen, std::string_view name);

/// Hangs cells on a wall and opens windows, as a player sees them:
///
///     CZAVNode& cell = Hang("small_card");
///     YRUIUtils::ShowPlayer(cell, {.name = "Lady Wen"});
///     Picture("players");
class GalleryTest : public GameTest {
 protected:
  GalleryTest();
  /// A cell of a named style, right of the last one or below it. Pass a width for rows of lists.
  CZAVNode& Hang(std::string_view style, float width = 0);
  /// Draws what is in view. Cells that have grown since they were hung push the next ones down.
  void Picture(std::string_view name);

 private:
  HeadlessScreen screen;
  std::shared_ptr<ZAVUILogicExtend> wall;
  std::vector<std::shared_ptr<CZAVDataGrid>> cells;

  void Arrange();
};
