#include "util/ui/cards/PrinceFigure.h"

#include "tests/util/ui/CellTest.h"

TEST_F(CellTest, APrinceTakesOffWhatHeNoLongerWears) {
  CZAVNode& figure = Hang("prince_figure");
  YRUIUtils::UpdateCardDataGrid_SetPracticeShow(figure, {{301}, {101}, {9999}}, 1);
  EXPECT_EQ(PictureOf(figure, "sprite_show"), "prince_boy.png");
  EXPECT_EQ(PictureOf(figure, "sprite_place_1_2"), "boy_101_1_2.png");
  EXPECT_EQ(PictureOf(figure, "sprite_place_3"), "boy_301_3.png");
  EXPECT_TRUE(Shows(figure, "sprite_place_3"));

  YRUIUtils::UpdateCardDataGrid_SetPracticeShow(figure, {}, 0);
  EXPECT_EQ(PictureOf(figure, "sprite_place_1_1"), "girl_0000_1_1.png");
  EXPECT_EQ(PictureOf(figure, "sprite_place_2"), "girl_0000_2.png");
  EXPECT_TRUE(Shows(figure, "sprite_place_2"));
  for (int place = 3; place <= 8; ++place)
    EXPECT_FALSE(Shows(figure, fmt::format("sprite_place_{}", place))) << place;
}
