/*
 * Checks which prince is shown by default, what remains when one leaves, whose heart the player
 * sees and which attires fit a sex. Bear adds a prince through the same call that removes one when
 * it is given an empty record. Marriage and role are shared state here: the battle prince's id and
 * the player's name are set in the role, and the choice of heart depends on the marriage.
 */
#include "data/cache/YRMarriageCacheModel.h"
#include "data/cache/YRPrinceInfoCacheModel.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/config/Princes.h"
#include "tests/data/StateTest.h"

class PrincesTest : public StateTest {
 protected:
  void Bear(std::int64_t id, const char* name) {
    PrinceInfo prince;
    prince.princeID = id;
    prince.princeName = name;
    // The two hearts differ so that a test can tell which one was chosen.
    prince.princeFatherHeart = 10;
    prince.princeMotherHeart = 20;
    princes.UpdatePrinceInfo(id, prince);
  }
  YRPrinceInfoCacheModel& princes = YRCacheManager::GetPrinceInfoCacheModel();
};

TEST_F(PrincesTest, TheBattlePrinceComesBeforeTheNewest) {
  auto& battlePrince = YRCacheManager::GetRoleInfoModel().table.attr.cur_battle_prince_id;
  EXPECT_EQ(princes.GetDefaultPrinceId(), 0);
  // These ids do not fit into 32 bits. The list is sorted by id with the highest first, whatever
  // the order of arrival, and without a battle prince the highest is the default.
  Bear(9'000'000'001, "Long");
  Bear(9'000'000'010, "Hu");
  Bear(9'000'000'002, "Feng");
  EXPECT_EQ(princes.GetAllPrinceData().front().princeName, "Hu");
  EXPECT_EQ(princes.GetAllPrinceData().back().princeName, "Long");
  EXPECT_EQ(princes.GetDefaultPrinceId(), 9'000'000'010);
  battlePrince = 7;  // not told about yet
  EXPECT_EQ(princes.GetDefaultPrinceId(), 7);
}

TEST_F(PrincesTest, APrinceWhoLeavesKeepsHisCourses) {
  Bear(1, "Long");
  princes.UpdatePrinceCourseInfo(1, {{3, 2, 4, 1000}});
  princes.UpdatePrinceClothInfo(1, {{101}});
  // An empty record removes the prince, and an empty list his clothes. Neither call touches the
  // courses, so the one entry stays.
  princes.UpdatePrinceInfo(1, {});
  princes.UpdatePrinceClothInfo(1, {});
  EXPECT_EQ(princes.GetOwnPrinceNum(), 0);
  EXPECT_EQ(princes.GetPrinceSexById(1), std::nullopt);
  EXPECT_TRUE(princes.GetPrinceClothDataById(1).empty());
  EXPECT_EQ(princes.GetPrinceCourseDataById(1).size(), 1u);
}

TEST_F(PrincesTest, OnlyAMotherHasAMothersHeart) {
  Bear(1, "Long");
  const PrinceInfo& prince = *princes.GetPrinceInfoById(1);
  YRCacheManager::GetRoleInfoModel().table.accountInfo.roleName = "Wen";
  // Without a marriage the father's heart is taken, even for a player who is no father. Once the
  // record names her as the wife, it is the mother's.
  EXPECT_EQ(princes.GetHeartForMe(prince), 10);
  MarriageRecord marriage;
  marriage.husband_role_name = "Li";
  marriage.wife_role_name = "Wen";
  YRCacheManager::GetMarriageCacheModel().UpdateMarriageInfo(marriage);
  EXPECT_EQ(princes.GetHeartForMe(prince), 20);
}

TEST_F(PrincesTest, AttiresComeForBoysAndForGirls) {
  const auto& attires = ModelManager::GetJsonModel(YRDefine::JSON::tzarevichFashion);
  for (const int sex : {0, 1}) {
    // Attire 101 exists once for each sex, so the id alone does not name a row. Sex 2 finds none.
    EXPECT_EQ(attires.GetItemInfoByIDAndSex(101, sex)->ngender, sex);
    for (const PrinceFashionRow* hat : attires.GetItemInfoTabBySexAndPlace(sex, 1)) {
      EXPECT_EQ(hat->ngender, sex);
      EXPECT_EQ(hat->ntype, 1);
    }
  }
  EXPECT_EQ(attires.GetItemInfoByIDAndSex(101, 2), nullptr);
  EXPECT_EQ(ModelManager::GetJsonModel(YRDefine::JSON::TzarevichLvExp).GetPrinceEatCeilByLv(5), 150);
}
