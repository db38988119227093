/*
 * Checks the fillers for small cards, star rows, big cards and team slots. Each test hangs a cell
 * of the real layout, fills it and reads back pictures, texts and visibility. Several fill the
 * same cell repeatedly, because what an earlier call leaves behind is part of what is checked.
 */
#include "util/ui/cards/CardCells.h"

#include "data/config/Cards.h"
#include "data/config/TeamPlaces.h"
#include "tests/util/ui/CellTest.h"
#include "util/ui/cards/BigCard.h"
#include "util/ui/cards/CardMarks.h"
#include "util/ui/cards/TeamSlot.h"

TEST_F(CellTest, StarsTurnIntoMoons) {
  CZAVNode& cell = Hang("card_cell");
  CZAVNode& holder = *PartOf(cell, "spt_star_01")->GetParent();
  // Taken before the first call, so that both later positions are measured from the layout's own
  // place.
  const float place = holder.GetPositionX();

  YRUIUtils::UpdateCardDataGrid_SetCardStars(cell, 3);
  EXPECT_EQ(PictureOf(cell, "spt_star_01"), "star.png");
  EXPECT_TRUE(Shows(cell, "spt_star_03"));
  EXPECT_FALSE(Shows(cell, "spt_star_04"));
  // With false as the last argument the holder stays where it is. The call for six stars below
  // leaves that out, and the holder moves 10 to the left.
  YRUIUtils::UpdateCardDataGrid_SetCardStars(cell, 7, false);
  EXPECT_EQ(PictureOf(cell, "spt_star_05"), "moon.png");
  EXPECT_TRUE(Shows(cell, "spt_star_05"));
  EXPECT_EQ(holder.GetPositionX(), place);
  YRUIUtils::UpdateCardDataGrid_SetCardStars(cell, 6);
  EXPECT_EQ(holder.GetPositionX(), place - 10);

  CZAVNode& row = Hang("star_row");
  // The order matters: 0 hides all five, 7 shows all five and turns them into moons, and 2 then
  // changes visibility without bringing the star pictures back.
  for (const int count : {0, 7, 2}) {
    YRUIUtils::SetStarsNodeInHorStarsNode(row, count);
    for (int star = 1; star <= 5; ++star) EXPECT_EQ(Shows(row, fmt::format("star_{}", star)), star <= count);
  }
  EXPECT_EQ(PictureOf(row, "star_2"), "moon.png") << "a row keeps its moons";
}

TEST_F(CellTest, ABigCardKeepsItsLevelWithoutANewOne) {
  CZAVNode& card = Hang("big_card");
  YRUIUtils::SetLevelLabelInBigCardNode(card, 12);
  // Level 0 means that there is no new level, so the 12 must stay.
  YRUIUtils::SetLevelLabelInBigCardNode(card, 0);
  EXPECT_EQ(TextOf(card, "lbl_level"), "12");
  YRUIUtils::SetStarsNodeInBigCardNode(card, 4);
  EXPECT_EQ(PictureOf(card, "spt_frame"), "spt_frame2_04.png");
  EXPECT_EQ(PictureOf(card, "spt_level_bg"), "spt_level_bg_04.png");
}

TEST_F(CellTest, ATeamSlotSaysWhatItWaitsFor) {
  CZAVNode& byLevel = Hang("team_slot");
  YRUIUtils::UpdateRoleInfoInTeamDataGrid(byLevel, {.islock = true, .nextUnlockLvl = 30});
  EXPECT_EQ(TextOf(byLevel, "label_unlock_level"), "LV 30");
  EXPECT_EQ(PictureOf(byLevel, "spt_role_icon"), "lock_new.png");

  CZAVNode& extra = Hang("team_slot");
  const PosConfigRow* place =
      ModelManager::GetJsonModel(YRDefine::JSON::posconfig).GetPosConfigModelByCount(1);
  // Without this row the slot below would be locked with no model, and the checks would run on a
  // different case.
  ASSERT_NE(place, nullptr);
  // No unlock level is given here, so the two lines of text come from the row of the place instead
  // of the level label.
  YRUIUtils::UpdateRoleInfoInTeamDataGrid(extra, {.islock = true, .model = place});
  EXPECT_FALSE(Shows(extra, "label_unlock_level"));
  EXPECT_EQ(TextOf(extra, "label_1"), "LV 30");
  EXPECT_NE(TextOf(extra, "label_2"), "");

  CZAVNode& open = Hang("team_slot");
  // Counted before filling. The taken slot further down comes from the same layout, so this number
  // serves there as well.
  const std::size_t nodes = open.GetChildren().size();
  // Neither locked nor taken, the slot gains one child and loses its icon.
  YRUIUtils::UpdateRoleInfoInTeamDataGrid(open, {});
  EXPECT_EQ(open.GetChildren().size(), nodes + 1) << "an invitation";
  EXPECT_FALSE(Shows(open, "spt_role_icon"));

  CZAVNode& taken = Hang("team_slot");
  const CardRow card{.type = 1, .icon = "1001"};
  YRUIUtils::UpdateRoleInfoInTeamDataGrid(taken, {.card = &card});
  EXPECT_EQ(PictureOf(taken, "spt_role_icon"), "1001_h.jpg");
  EXPECT_EQ(taken.GetChildren().size(), nodes);
}
