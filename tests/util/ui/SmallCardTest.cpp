/*
 * Checks the parts of a small card one at a time: name, quality frame, camp badge and the face a
 * speaker makes. Cards are reused for other people, so several checks set a part twice and expect
 * nothing to remain from the first time. The faces are animations, so that test steps the clock
 * with Run and measures positions against those noted before any face began.
 */
#include "util/ui/cards/SmallCard.h"

#include "tests/util/ui/CellTest.h"
#include "util/ui/cards/QualityFrames.h"
#include "util/ui/HeadAnimations.h"

TEST_F(CellTest, ALongNameFitsUnderASmallCard) {
  CZAVNode& card = Hang("small_card");
  const auto label = PartOf<CZAVLabel>(card, "label_name");
  YRUIUtils::SetSmallCardNodeName(card, "Wen");
  EXPECT_EQ(label->GetScale(), 1);
  YRUIUtils::SetSmallCardNodeName(card, "The Most Serene Lady of the Western Gardens");
  // Limits the label's own width, so shrinking it by scale alone would not do.
  EXPECT_LE(label->GetContentSize().width, 128.8);
}

TEST_F(CellTest, FramesTellTheQuality) {
  CZAVNode& card = Hang("small_card");
  YRUIUtils::SetVipFrameInNodeSmallCard(card, 0);
  EXPECT_EQ(PictureOf(card, "spt_frame"), "spt_frame_01.png");
  YRUIUtils::SetVipThingFrameInNodeSmallCard(card, 5);
  EXPECT_EQ(PictureOf(card, "spt_frame"), "spt_frame3_03.png");
  YRUIUtils::SetVipTupFrameInNodeSmallCard(card, 20);
  EXPECT_EQ(PictureOf(card, "spt_head_frame"), "spt_frame_06.png");

  // Even a negative quality yields a picture here, whereas AddFrameOfItem below adds no frame at
  // all for -1.
  EXPECT_EQ(YRUIUtils::FrameOfQuality(-3, true), "spt_frame_01.png");
  EXPECT_EQ(YRUIUtils::FrameOfQuality(8, false), "spt_frame3_07.png");

  CZAVNode dish;
  dish.SetContentSize({60, 40});
  YRUIUtils::AddFrameOfItem(dish, -1, false);
  EXPECT_TRUE(dish.GetChildren().empty());
  YRUIUtils::AddFrameOfQuality(dish, 1, false);
  ASSERT_EQ(dish.GetChildren().size(), 1u);
  // The frame sits in the middle of the dish: half of 60 by 40.
  EXPECT_EQ(dish.GetChildren()[0]->GetPosition(), (Point{30, 20}));
}

TEST_F(CellTest, OnlyTwoCampsHaveABadge) {
  CZAVNode& card = Hang("small_card");
  YRUIUtils::ShowRoleCampInSmallCardNode(card, 1);
  EXPECT_TRUE(Shows(card, "spt_camp"));
  EXPECT_EQ(PictureOf(card, "spt_camp"), "icon_camp_east.png");
  EXPECT_EQ(PartOf(card, "spt_camp")->GetPosition(), (Point{83.3f, 12.3f}));
  // The same card again: a camp without a badge has to hide the one shown before.
  YRUIUtils::ShowRoleCampInSmallCardNode(card, 0);
  EXPECT_FALSE(Shows(card, "spt_camp"));
}

TEST_F(CellTest, SpeakersMakeFaces) {
  CZAVNode& card = Hang("small_card");
  const auto sign = PartOf<CZAVSprite>(card, "spt_ani");
  const auto head = PartOf(card, "node_head_container");
  // Must be read before the first face, because the animations move both nodes.
  const Point headPlace = head->GetPosition(), signPlace = sign->GetPosition();

  // None of these is a known face, so nothing may start. "11" in particular must not be taken for
  // face 1.
  for (const char* unknown : {"0", "8", "", "11"}) YRUIUtils::ActionInSmallCardNode(card, unknown);
  EXPECT_EQ(sign->GetPicturePath(), "");
  EXPECT_EQ(head->GetRunningActions() + sign->GetRunningActions(), 0);

  YRUIUtils::ActionInSmallCardNode(card, "3");
  Run(100ms);
  EXPECT_NEAR(head->GetPositionY(), headPlace.y + 39, 0.5);
  Run(500ms);
  EXPECT_NEAR(head->GetPositionY(), headPlace.y, 0.5);

  // A card that gets another speaker ends the face of the one before.
  Run(100ms);
  // The new face has to put the head back in its place at once; starting from wherever the old one
  // left it would shift the card a little with each speaker.
  YRUIUtils::ActionInSmallCardNode(card, "6");
  EXPECT_EQ(head->GetRunningActions(), 1);
  EXPECT_EQ(head->GetPosition(), headPlace);
  YRUIUtils::ActionInSmallCardNode(card, "7");
  Run(200ms);
  YRUIUtils::ActionInSmallCardNode(card, "5");
  // Face 5 moves only the sign, so the head's action from face 7 must be gone.
  EXPECT_EQ(head->GetRunningActions(), 0);
  EXPECT_EQ(sign->GetPicturePath(), "face_icon_5.png");
  EXPECT_TRUE(sign->GetIsVisible());
  // A pass lasts 500 + 1633 = 2133 ms. The sign has to return to its start before repeating, or
  // the second pass would be off by the distance of the first.
  for (int pass = 0; pass < 2; ++pass) {  // the second pass begins where the first did
    Run(500ms);
    EXPECT_NEAR(sign->GetPositionX(), signPlace.x - 25, 0.5);
    EXPECT_NEAR(sign->GetPositionY(), signPlace.y + 13, 1.5);
    EXPECT_GT(sign->GetOpacity(), 200);
    Run(1633ms);
  }
}
