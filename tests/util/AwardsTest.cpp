/*
 * Checks how award texts such as "A_100_50" turn into names, pictures, joined lines and amounts.
 * The letter chooses the kind of award, and what the numbers behind it mean depends on that
 * letter. Unknown kinds and ids must give empty results, not errors. The functions treat the same
 * text differently in places, above all extra amounts and unknown entries, so each has its own
 * expectations.
 */
#include "util/things/Awards.h"

#include "data/cache/YRPrinceInfoCacheModel.h"
#include "tests/GameTest.h"

using testing::ElementsAre;

TEST_F(GameTest, AwardsInWords) {
  // For A the second number is added, 100 + 50 = 150, and a third is ignored; for E the second is
  // ignored too. For C the last number is the count, and without it the count is 1. For S the last
  // number is shown as days, so "S_3002_7" ends in 7d.
  const struct {
    const char *award, *name;
  } cases[]{{"A_100", "Silver*100"},
            {"A_100_50", "Silver*150"},
            {"A_100_50_7", "Silver*150"},
            {"E_100_50", "Yuanbao*100"},
            {"F_3", "Fate*3"},
            {"L_3", "VIP 3"},
            {"C_2001_1_4", "Lady Orchid Rain*4"},
            {"C_2001_1", "Lady Orchid Rain*1"},
            {"C_24001_2_1", "Phoenix Tail Crown*1"},
            {"D_1004_3", "Lotus Dew*3"},
            {"O_1004", "Lotus Dew*1"},
            {"S_3002_7", "Beloved of the Palace*7d"},
            {"Y_21001", "Two-star Companion*1"},
            {"Y_21001_4", "Two-star Companion*4"},
            {"d_2_1", "Painted Fan*1"},
            {"c_101_7", ""},  // for no prince
            {"D_99999_1", ""},
            {"Z_5", ""},
            {"", ""}};
  for (const auto& one : cases) {
    EXPECT_EQ(YRUtils::ParserAwardDescByAwardConfig(one.award), one.name) << one.award;
    EXPECT_EQ(YRUtils::Get_Award_By_Config(one.award).name, one.name) << one.award;
  }
  const AwardDisplay card = YRUtils::Get_Award_By_Config("C_2001_1_1");
  EXPECT_EQ(card.picture, "MIRELOT_M_RES/image/card/role/head/2001_h.jpg");
  EXPECT_EQ(card.frame, "spt_frame3_02.png");
  // The second argument switches the picture off; "F_3" has none even without it.
  EXPECT_EQ(YRUtils::Get_Award_By_Config("C_2001_1_1", false).picture, "");
  EXPECT_EQ(YRUtils::Get_Award_By_Config("F_3").picture, "");
}

TEST_F(GameTest, AnAttireIsShownInTheSizeOfItsPrince) {
  // The attire needs a chosen prince who is in the cache: his sex, 1, leads to the boy folder.
  // Without a chosen prince the same text gives an empty name.
  YRCacheManager::GetPrinceInfoCacheModel().UpdatePrinceInfo(7, PrinceInfo{.princeID = 7, .princeSex = 1});
  The<PrinceForAttire>().id = 7;
  const AwardDisplay attire = YRUtils::Get_Award_By_Config("c_101_7");
  EXPECT_EQ(attire.name, "Tiger Hat 7d");
  EXPECT_EQ(attire.picture, "MIRELOT_M_RES/image/prince/show/boy/icon/101.jpg");
  // A second lookup must not add the days to a name that already has them.
  EXPECT_EQ(YRUtils::Get_Award_By_Config("c_101_7").name, "Tiger Hat 7d") << "however often it is drawn";
}

TEST_F(GameTest, ListsOfAwardsInOneLine) {
  EXPECT_EQ(YRUtils::ParserAwardString("A_100,Z_1,D_1004_2"), "Silver*100, Lotus Dew*2");
  EXPECT_EQ(YRUtils::ParserAwardString("a pony"), "a pony");
  // Here the unknown Z_1 leaves an empty place between two separators, whereas ParserAwardString
  // drops it.
  EXPECT_EQ(YRUtils::GetAwardStringByAward("A_100,Z_1,D_1004_2"), "Silver*100，，Lotus Dew*2");
  // Items are listed one by one, but money is summed over all texts and put last: 100 + 50 = 150.
  // The 9 in "A_50_9" is not added here, and G_3 does not appear.
  EXPECT_EQ(YRUtils::GetAwardStringByAwards({"D_1004_2,A_100", "D_1005_1,A_50_9,E_10,G_3"}),
            "Lotus Dew*2,White Flag*1,Silver+150,Yuanbao+10");
  // Another player's name is cut to three letters and two asterisks, while the player's own name
  // becomes "You".
  EXPECT_THAT(YRUtils::GetChristmasAwardDesHandle("Lady Wen", "A_1", "99", 0, 1),
              ElementsAre("Lad** received Silver*1"));
  EXPECT_EQ(YRUtils::GetChristmasAwardDesHandle("Lan Yue", "A_1", "99", 0, 2)[1], "You received Silver*1");
}

TEST_F(GameTest, AwardsAsNumbers) {
  // Of two D entries the later one wins, giving item 2 five times. Silver is the base 100 plus the
  // extra 50. "Z_4" and the bare "B" are skipped without disturbing the rest.
  const AwardAmounts amounts = YRUtils::ParseAwards("D_1_1,A_100_50,D_2_5,E_9,Z_4,B");
  EXPECT_EQ(amounts.prop_id, 2);
  EXPECT_EQ(amounts.prop_count, 5);
  EXPECT_EQ(amounts.money_base + amounts.money_buf, 150);
  EXPECT_EQ(amounts.exp_base, 0);
  // Without a G entry the value is absent, which is different from zero.
  EXPECT_FALSE(amounts.prestige_value);
  EXPECT_EQ(YRUtils::ParseAwards("G_7").prestige_value, 7);
  // The number counts places from 1, so 3 picks the 30. A place that is no number, or an empty
  // text, gives 0.
  EXPECT_EQ(YRUtils::GetLeagueAward("10_x_30", 3), 30);
  EXPECT_EQ(YRUtils::GetLeagueAward("10_x", 2), 0);
  EXPECT_EQ(YRUtils::GetLeagueAward("", 1), 0);
}

TEST_F(GameTest, ARobberTakesAQuarterAtMost) {
  // At level 30 the treasure is worth 1400 silver, and 350 are certain.
  EXPECT_EQ(YRUtils::GetRobTreasureWinAcquire_YL(1001, 30, 10, 2), 250 + 350);
  // A quarter of 1'000'000 would be 250'000, so a limit based on the treasure's worth applies:
  // 1960 is 1.4 times 1400. In the next case the different last two arguments bring it down to a
  // tenth, 140.
  EXPECT_EQ(YRUtils::GetRobTreasureWinAcquire_YL(1'000'000, 30, 10, 2), 1960 + 350);
  EXPECT_EQ(YRUtils::GetRobTreasureWinAcquire_YL(1'000'000, 30, 0, 40), 140 + 350);
}
