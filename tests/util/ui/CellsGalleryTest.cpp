/*
 * Draws players, awards and progress values in one picture, with complete, overlong and empty data
 * next to each other.
 */
#include "data/config/Items.h"
#include "tests/GalleryTest.h"
#include "util/ui/cards/SmallCard.h"
#include "util/ui/Meters.h"
#include "util/ui/Things.h"

namespace {

TEST_F(GalleryTest, PlayersAndThings) {
  const ShownPlayer players[] = {
      {.name = "Lady Wen", .headInfo = "s_1001", .vipLevel = 2, .campId = 1, .level = 36},
      {.name = "The Most Serene Lady of the Western Gardens",
       .gender = 1,
       .vipLevel = 15,
       .campId = 2,
       .level = 120},
      {}};
  for (const ShownPlayer& player : players) YRUIUtils::ShowPlayer(Hang("small_card"), player);
  // The awards differ in kind and number of parts, and "?" has no parts at all.
  for (const char* award : {"D_1012_3", "A_100", "C_1001_1_1", "D_9_1", "?"})
    YRUIUtils::ShowThing(Hang("thing"), YRUIUtils::ShownAward(award));
  YRUIUtils::UpdateCommonDataGridValue(Hang("value"), 123'456'789);
  YRUIUtils::UpdateProgressValue(Hang("meter"), 30, 120);
  // A maximum of 0 leaves nothing to divide by, and the meter must still be filled.
  YRUIUtils::UpdateProgressValue(Hang("meter"), 30, 0);
  EXPECT_TRUE(Sees("30/120"));
  Picture("players-and-things");
}

}  // namespace
