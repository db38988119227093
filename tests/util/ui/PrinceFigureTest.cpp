/*
 * Dresses a prince from a list of cards and a gender, then checks which pictures his places hold
 * and in what order they lie. The nursery figure and the battle card come from different
 * functions, and both must keep the same order of layers.
 */
#include "util/ui/cards/PrinceFigure.h"

#include "module/battle/FightCards.h"
#include "tests/util/ui/CellTest.h"

TEST_F(CellTest, APrinceTakesOffWhatHeNoLongerWears) {
  CZAVNode& figure = Hang("prince_figure");
  YRUIUtils::UpdateCardDataGrid_SetPracticeShow(figure, {{301}, {101}, {9999}}, 1);
  EXPECT_EQ(PictureOf(figure, "sprite_show"), "prince_boy.png");
  EXPECT_EQ(PictureOf(figure, "sprite_place_1_2"), "boy_101_1_2.png");
  EXPECT_EQ(PictureOf(figure, "sprite_place_3"), "boy_301_3.png");
  EXPECT_TRUE(Shows(figure, "sprite_place_3"));

  // The same figure is dressed again, so nothing of the boy may remain: places 1 and 2 fall back
  // to the girl's 0000 pictures, while places 3 to 8 have no default and are hidden.
  YRUIUtils::UpdateCardDataGrid_SetPracticeShow(figure, {}, 0);
  EXPECT_EQ(PictureOf(figure, "sprite_place_1_1"), "girl_0000_1_1.png");
  EXPECT_EQ(PictureOf(figure, "sprite_place_2"), "girl_0000_2.png");
  EXPECT_TRUE(Shows(figure, "sprite_place_2"));
  for (int place = 3; place <= 8; ++place)
    EXPECT_FALSE(Shows(figure, fmt::format("sprite_place_{}", place))) << place;
}

TEST_F(CellTest, APrincesHairFallsBehindHimAndHisFringeBefore) {
  CZAVNode& figure = Hang("prince_figure");
  YRUIUtils::UpdateCardDataGrid_SetPracticeShow(figure, {}, 1);
  // Must outlive the loop, which takes only a raw pointer to the figure inside.
  const NodePtr card = FightUtils::CreatePrinceNode({.name = "Little Jun", .gender = 1});
  for (const CZAVNode* prince :
       {PartOf(figure, "sprite_show")->GetParent(), card->GetChildren().front().get()}) {
    // Joined in the order of the children, so _1_2 has to come before the body and _1_1 after it.
    std::string layers;
    for (const NodePtr& child : prince->GetChildren())
      if (const auto* sprite = dynamic_cast<const CZAVSprite*>(child.get()))
        for (const char* layer : {"_1_1", "prince_boy", "_1_2"})
          if (sprite->GetPicturePath().find(layer) != std::string::npos) layers += layer;
    EXPECT_EQ(layers, "_1_2prince_boy_1_1") << "in the nursery and in battle";
  }
}
