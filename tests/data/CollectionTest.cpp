/*
 * Fills two caches with what the server sends and checks what they keep. Achievements are listed
 * with what is still missing, while the star catalogue gathers cards by group.
 */
#include "data/cache/YRAchievementCacheModel.h"
#include "data/cache/YRStarListCacheModel.h"
#include "tests/data/StateTest.h"

namespace {

using CollectionTest = StateTest;

TEST_F(CollectionTest, AnAchievementIsFinishedWhenNothingIsMissing) {
  YRAchievementCacheModel achievements;
  achievements.UpdateData(2, {{55, "3_4"}, {56, ""}});
  EXPECT_FALSE(achievements.IsFinished(55, 2));
  EXPECT_TRUE(achievements.IsFinished(56, 2));
  EXPECT_FALSE(achievements.IsFinished(56, 1));
  EXPECT_FALSE(achievements.IsFinished(57, 2));
  // A new list replaces the old one of its type, so 56 is now unknown and counts as unfinished.
  achievements.UpdateData(2, {{55, ""}});
  EXPECT_FALSE(achievements.IsFinished(56, 2));
}

TEST_F(CollectionTest, TheStarCatalogueOnlyGrows) {
  const auto& cards = ModelManager::GetJsonModel(YRDefine::JSON::card_define);
  const CardRow& one = cards.Rows().front();
  YRStarListCacheModel stars;
  // The second id has no row in the table and is passed over; sending the first again must not
  // double it.
  stars.UpdateData({one.cid, 987654321});
  stars.UpdateData({one.cid});
  EXPECT_THAT(stars.GetCampDataByType(one.group), testing::ElementsAre(&one));
  EXPECT_THAT(stars.GetCampDataByType(one.group + 100), testing::IsEmpty());
}

}  // namespace
