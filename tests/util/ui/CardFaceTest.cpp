/*
 * Checks the large card face, its single parts and the plan for a running experience bar. Two rows
 * made up here, a role and a piece of equipment, are turned into cards and shown one after the
 * other on the same face, so whatever one card leaves visible would show up in the checks of the
 * next. The remaining tests call the fillers for picture, values, badge and name directly, and the
 * last one works on plain numbers without a node.
 */
#include "util/ui/cards/CardFace.h"

#include <array>
#include <vector>

#include "data/config/Cards.h"
#include "data/config/Items.h"
#include "define/Values.h"
#include "engine/nodes/CZAVProgressBar.h"
#include "engine/nodes/CZAVSWFNode.h"
#include "platform/device/ZAVPlatformUtil.h"
#include "tests/FakeScreens.h"
#include "tests/util/ui/CellTest.h"
#include "util/ui/cards/CardFaceParts.h"
#include "util/ui/ExpRun.h"

namespace {

// The numbers are chosen for the checks: 50 of 200 experience makes a bar of 25 percent, and a
// lowest defence of 0 leaves just "40" to show.
const CardRow lady{.cid = 7,
                   .type = 1,
                   .cname = "Lady Wen",
                   .icon = "7",
                   .quality = 5,
                   .iexp = 200,
                   .lvshow = "5",
                   .group = 6,
                   .adType = 2,
                   .minatk = 120,
                   .maxatk = 180,
                   .mindfs = 0,
                   .maxdfs = 40};
// Equipment has its value in base and growth: "A40" and "A4" give 40 + 4 × (2 - 1) = 44 at level
// 2.
const CardRow robe{.cid = 8,
                   .type = 3,
                   .cname = "Robe",
                   .icon = "8",
                   .quality = 6,
                   .iexp = 100,
                   .lvshow = "2",
                   .base = "A40",
                   .grow = "A4"};

// The row is handed to the card directly, so these tests do not depend on the contents of the
// game's card table. The uuid decides whether the card is shown as owned: with 0, its level and
// experience are ignored.
CardPtr CardOf(const CardRow& row, std::int64_t uuid, int level, int exp) {
  auto card = std::make_shared<YRCardItemModel>(CardRecord{.card_uuid = uuid,
                                                           .card_id = row.cid,
                                                           .card_type = static_cast<std::uint8_t>(row.type),
                                                           .card_level = static_cast<std::int16_t>(level),
                                                           .card_exp = exp});
  card->PrepareCardConfig(row);
  return card;
}

float BarOf(CZAVNode& face) { return PartOf<CZAVProgressBar>(face, "progressbar_exp")->GetPercent(); }

}  // namespace

TEST_F(CellTest, ACardFaceShowsTheCardThatItIsGiven) {
  CZAVNode& face = Hang("card_info");
  YRUIUtils::SetInfoInCardInfoNode(face, nullptr);
  EXPECT_FALSE(Shows(face, "node_role_info"));
  EXPECT_FALSE(Shows(face, "spt_star_01"));

  YRUIUtils::SetInfoInCardInfoNode(face, CardOf(lady, 1, 3, 50));
  EXPECT_EQ(TextOf(face, "lbl_role_name"), "Lady Wen");
  EXPECT_EQ(TextOf(face, "lbl_level"), "3");
  EXPECT_EQ(BarOf(face), 25);
  EXPECT_EQ(TextOf(*PartOf(face, "node_attack"), "lbl_data"), "120-180");
  EXPECT_EQ(TextOf(*PartOf(face, "node_defense"), "lbl_data"), "40");
  EXPECT_TRUE(Shows(face, "node_role_info"));
  EXPECT_FALSE(Shows(face, "node_equip_attr"));
  EXPECT_EQ(PictureOf(face, "spt_group"), "card_group_6.png");
  EXPECT_EQ(PictureOf(face, "spt_card_type"), "icon_type_defend.png");
  EXPECT_EQ(PictureOf(face, "spt_rolecard_cover"), "card_frame_05.png");

  // A card of the tables is shown as it begins.
  YRUIUtils::SetInfoInCardInfoNode(face, CardOf(lady, 0, 30, 50));
  EXPECT_EQ(TextOf(face, "lbl_level"), "1");
  EXPECT_EQ(BarOf(face), 0);

  const CardPtr owned = CardOf(robe, 2, 2, 50);
  // The face showed a role until now. Attack row and card type have to be hidden here, since
  // nothing clears the face between two cards.
  YRUIUtils::SetInfoInCardInfoNode(face, owned);
  EXPECT_EQ(PictureOf(face, "spt_group"), "equip_type_03.png");
  // The number in the picture runs against the one in the row: 5 - 2 = 3.
  EXPECT_EQ(PictureOf(face, "spt_card_reborn_level"), "equip_reborn_3.png");
  EXPECT_FALSE(Shows(face, "node_attack"));
  EXPECT_FALSE(Shows(face, "spt_card_type"));
  EXPECT_EQ(TextOf(*PartOf(face, "node_equip_attr"), "lbl_data"), "Attack +44");
  YRUIUtils::SetInfoInCardInfoNode(face, CardOf(robe, 0, 1, 0));
  EXPECT_FALSE(Shows(face, "spt_card_reborn_level")) << "the badge of the card before";

  // No defence is given, so its row is hidden instead of showing a zero.
  const PlayerTeam::RoleCard other{.id = 1001, .level = 9, .attackLow = 5, .attackHigh = 6};
  YRUIUtils::SetRoleCardInfoOfOthers(face, &other);
  EXPECT_EQ(TextOf(*PartOf(face, "node_attack"), "lbl_data"), "5-6");
  EXPECT_FALSE(Shows(face, "node_defense"));
  // A fragment has no level of its own. The label is not rewritten and still holds the 9 of the
  // card before, out of sight with its parent node.
  YRUIUtils::SetTreasureFragmentInfo(face, {.name = "Torn Portrait", .icon = "3", .quality = 2});
  EXPECT_EQ(TextOf(face, "lbl_level"), "9");
  EXPECT_FALSE(Shows(face, "node_role_info"));
  // Brings back the stars and the group before the next fragment, which must then leave both
  // showing.
  YRUIUtils::SetDefaultRoleCardInfo(face);
  YRUIUtils::SetTreasureFragmentInfo(face, {.icon = "3", .quality = 2});
  EXPECT_TRUE(Shows(face, "node_stars") && Shows(face, "spt_group"));
  // A null card hides the whole face here, whereas SetInfoInCardInfoNode hides parts of it.
  YRUIUtils::SetRoleCardInfoOfOthers(face, nullptr);
  EXPECT_FALSE(face.GetIsVisible());
}

TEST_F(CellTest, TheBestCardsMove) {
  CZAVNode& face = Hang("card_info");
  const auto holder = PartOf(face, "swf_container");
  const NodePtr moving = YRUIUtils::SetRoleCardPic(face, robe, YRDefine::cardPicType::whole);
  // Stops the test if the node is of another type, because the cast in the next line does not
  // check.
  ASSERT_NE(std::dynamic_pointer_cast<CZAVSWFNode>(moving), nullptr);
  EXPECT_EQ(static_cast<CZAVSWFNode&>(*moving).GetPath(), "MIRELOT_M_RES/image/swf_card/8.swf");
  EXPECT_EQ(moving->GetParent(), holder.get());
  EXPECT_FALSE(Shows(face, "spt_role_image"));
  // The fade has to reach the container as well as the still picture, or the moving card would
  // stay on the screen.
  YRUIUtils::RunFadeToActionRoleCard(face, 0.1, 0);
  Run(100ms);
  EXPECT_EQ(holder->GetOpacity(), 0) << "it fades with its card";

  // Changing to a card with a still picture must empty the container and show the sprite again, or
  // both cards would be seen at once.
  YRUIUtils::SetRoleCardPic(face, lady, YRDefine::cardPicType::whole);
  EXPECT_TRUE(holder->GetChildren().empty());
  EXPECT_TRUE(Shows(face, "spt_role_image"));
}

TEST_F(CellTest, ValuesAndMarksOfACard) {
  CZAVNode& face = Hang("card_info");
  CZAVNode& row = *PartOf(face, "node_equip_attr");
  // An end of 0 counts as not given: {35, 0} becomes "35" and {0, 40} becomes "40". With both ends
  // at 0 a single "0" remains.
  const struct {
    ValueRange range;
    const char* text;
  } ranges[]{{{120, 180}, "120-180"}, {{35, 0}, "35"}, {{0, 40}, "40"}, {{0, 0}, "0"}};
  for (const auto& [range, text] : ranges) {
    YRUIUtils::SetDataLabelInAttrNode(row, range);
    EXPECT_EQ(TextOf(row, "lbl_data"), text);
  }
  // For a letter without a picture of its own the sprite is emptied, and the text is still shown.
  YRUIUtils::SetEquipCardAttrNodeInfo(row, 'P', "Something new");
  EXPECT_EQ(PictureOf(row, "spt_equip_effect_type"), "");
  EXPECT_EQ(TextOf(row, "lbl_data"), "Something new");

  // Roles and equipment read the same level differently. Equipment takes picture 5 - level, so "1"
  // gives 4 and "5" gives nothing to show; for a role "5" gives picture 2 in grey.
  const struct {
    const char* level;
    bool isRole;
    const char* picture;  // "" where the badge is hidden
    bool isGrey;
  } badges[]{{"3", true, "spt_new_cardreborn_3.png", false}, {"5", true, "spt_new_cardreborn_2.png", true},
             {"7", true, "spt_new_cardreborn_4.png", false}, {"", true, "", false},
             {"1", false, "equip_reborn_4.png", false},      {"5", false, "", false}};
  for (const auto& [level, isRole, picture, isGrey] : badges) {
    const auto badge = PartOf<CZAVSprite>(face, "spt_card_reborn_level");
    // Reset in each round, so that a badge hidden by the round before cannot pass for one hidden
    // by this call.
    badge->SetVisible(true);
    YRUIUtils::SetRebornFlagInCardInfoNode(face, level, isRole);
    EXPECT_EQ(badge->GetIsVisible() ? PictureOf(face, "spt_card_reborn_level") : "", picture) << level;
    EXPECT_EQ(badge->GetIsVisible() && badge->GetIsGrey(), isGrey) << level;
  }

  YRUIUtils::SetNameLabelInCardInfoNode(face, "Wen•Li（II）•");
  // Each dot and wide bracket gets a space on both sides. Where two of them meet, as at the end,
  // both spaces stay.
  EXPECT_EQ(TextOf(face, "lbl_role_name"), "Wen • Li （ II ）  • ");
  // On Android the name is left as it is. Changing the device in the middle of the test shows that
  // its type is read at each call.
  The<Device>().type = "android";
  YRUIUtils::SetNameLabelInCardInfoNode(face, "Wen•Li");
  EXPECT_EQ(TextOf(face, "lbl_role_name"), "Wen•Li");
}

TEST_F(CellTest, AnExperienceBarRunsThroughEachLevelGained) {
  UpgradeInfo upgrade{.isUpgrade = true, .dataBefore = {3, 40}, .dataAfter = {5, 20}};
  upgrade.PlanMove();

  // Holds the upgrade by reference, so one lambda checks both plans.
  const auto expect = [&upgrade](std::vector<std::array<double, 3>> passes) {
    // Ends the lambda when the counts differ, which keeps the loop from reading past the planned
    // passes.
    ASSERT_EQ(upgrade.moveInfo.ary.size(), passes.size());
    for (std::size_t i = 0; i < passes.size(); ++i) {
      const UpgradeInfo::Pass& pass = upgrade.moveInfo.ary[i];
      EXPECT_EQ(pass.percentBefore, passes[i][0]);
      EXPECT_EQ(pass.percentAfter, passes[i][1]);
      EXPECT_DOUBLE_EQ(pass.time, passes[i][2]);
    }
  };
  // From level 3 to 5 there are three passes: the rest of level 3, all of level 4 and the start of
  // level 5. The first and last take 0.005 seconds for each percent, so 60 percent take 0.3 and 20
  // take 0.1, while the full level between them takes 1 second.
  expect({{40, 100, 0.3}, {0, 100, 1}, {0, 20, 0.1}});
  // The level stays the same, so one pass runs from 40 to 70: 30 × 0.005 = 0.15 seconds.
  upgrade = {.dataBefore = {3, 40}, .dataAfter = {3, 70}};
  upgrade.PlanMove();
  expect({{40, 70, 0.15}});
}
