/*
 * Lays cells out on a wall in rows, like words on a page, then checks the drawn words and saves a
 * picture if a folder is set. Hanging a cell and taking a picture both arrange the wall anew from
 * the kept list of cells.
 */
#include "tests/GalleryTest.h"

#include <cstdlib>

#include "engine/nodes/CZAVSprite.h"
#include "framework/lists/CellBuilder.h"
#include "tests/FakeScreens.h"
#include "tests/Words.h"

void TakePicture(HeadlessScreen& screen, std::string_view name) {
  screen.Refresh();
  // These failures do not end the test, so the picture is still saved and can show the fault.
  for (const std::string& line : FindHardWords(screen)) ADD_FAILURE() << name << ": " << line;
  const char* const folder = std::getenv("PALACE_PICTURES");
  if (!folder) return;
  std::filesystem::create_directories(folder);
  EXPECT_TRUE(screen.SavePng(fmt::format("{}/{}.png", folder, name)));
}

GalleryTest::GalleryTest() : wall(OpenFake("Wall")) {
  auto back = std::make_shared<CZAVSprite>("theme/backdrop");
  back->SetContentSize(Stage::size);
  wall->GetView()->AddChild(back, -1);
  OpenOverlay();
}

CZAVNode& GalleryTest::Hang(std::string_view style, float width) {
  const auto cell = BuildCell(*wall, std::make_shared<CZAVModel>(), style, width);
  if (!cell) {
    // The wall's view is returned so that the reference stays valid and the test can go on, though
    // it has failed.
    ADD_FAILURE() << "there is no style " << style;
    return *wall->GetView();
  }
  wall->GetView()->AddChild(cell);
  cells.push_back(cell);
  Arrange();
  return *cell;
}

void GalleryTest::Arrange() {
  constexpr float gap = 16;
  Point next{20, 940};  // the upper left corner of the next cell
  float shelf = 0;      // the height of the highest cell beside it
  for (const auto& cell : cells) {
    cell->FitContent();
    const Size size = cell->GetContentSize();
    // After a cell 300 wide and 120 high, the next starts at x 336. If it is 300 wide too, it
    // would end at 636, so it moves to x 20 and y 940 - 120 - 16 = 804.
    if (next.x + size.width > 630) {
      next = {20, next.y - shelf - gap};
      shelf = 0;
    }
    // The y axis points up and a cell is placed by its lower edge, hence the height is taken off.
    cell->SetPosition(next.x, next.y - size.height);
    next.x += size.width + gap;
    shelf = std::max(shelf, size.height);
  }
}

void GalleryTest::Picture(std::string_view name) {
  Run(50ms);
  Arrange();
  TakePicture(screen, name);
}
