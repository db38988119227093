/*
 * Checks the conditions under which buttons show that something waits to be collected, and the
 * shining node that marks them. The conditions are read from the role and VIP caches, which the
 * tests fill directly without a server. Each test changes one fact at a time, so the change in the
 * result can be traced to it.
 */
#include "util/screens/Badges.h"

#include "data/cache/YRRoleCacheModel.h"
#include "data/cache/YRVipCacheModel.h"
#include "engine/nodes/CZAVNode.h"
#include "tests/GameTest.h"

TEST_F(GameTest, ASignInRewardWaits) {
  // "12_1_1" gives false at VIP 3 and true at VIP 4, so the VIP level alone can make a reward
  // wait. An empty text counts as waiting.
  const struct {
    const char* days;
    int vip;
    bool waits;
  } cases[]{{"", 0, true},     {"1", 0, true},           {"12_1_1", 3, false},     {"12_1_1", 4, true},
            {"5_-1", 0, true}, {"7_1_1_1_1", 13, false}, {"3_1_1_1_1,4", 0, true}, {"3,4_1", 0, false}};
  for (const auto& one : cases) {
    YRCacheManager::GetRoleInfoModel().UpdateLimitInfo({{.ltype = 6, .lnum = 1, .ext = one.days}});
    YRCacheManager::GetVipCacheModel().table.level = one.vip;
    EXPECT_EQ(YRUtils::CheckSigninRewardNotReceived(), one.waits) << one.days;
  }
}

TEST_F(GameTest, OtherRewardsThatWait) {
  YRRoleCacheModel& role = YRCacheManager::GetRoleInfoModel();
  EXPECT_FALSE(YRUtils::CheckHasRewards2Get());
  // The entries are read in pairs of day and state. With 2 days reached, the pair "2", "0" waits.
  // In the next list day 2 is collected, and "12", "0" does not count because day 12 lies beyond
  // 2.
  role.table.loginrewards_table = LoginRewards{2, {"1", "1", "2", "0"}};
  EXPECT_TRUE(YRUtils::CheckHasRewards2Get());
  role.table.loginrewards_table = LoginRewards{2, {"1", "1", "2", "1", "12", "0"}};
  EXPECT_FALSE(YRUtils::CheckHasRewards2Get());

  role.UpdateReceivedSalaryStatus(0);
  EXPECT_FALSE(YRUtils::CheckPromotionSalaryCanReceive());
  EXPECT_FALSE(YRUtils::CheckAllPromotionChanllengeUsed());
  // An uncollected salary is not enough: without a rank there is none to collect, so the rank is
  // what turns the result.
  role.table.attr.officer_rank = 1;
  EXPECT_TRUE(YRUtils::CheckPromotionSalaryCanReceive());
  // The result is true while limit 5 has not been used up, and false without a rank or once its
  // count is 5.
  EXPECT_TRUE(YRUtils::CheckAllPromotionChanllengeUsed());
  role.UpdateLimitInfo({{.ltype = 5, .lnum = 5}});
  EXPECT_FALSE(YRUtils::CheckAllPromotionChanllengeUsed());
}

TEST_F(GameTest, AButtonShinesOnce) {
  CZAVNode button;
  // Adding twice must leave one child, and removing twice must be harmless, since a screen may
  // refresh its buttons repeatedly.
  for (int time = 0; time < 2; ++time) YRUtils::AddShinningPngNode("activity", &button, true);
  EXPECT_EQ(button.GetChildren().size(), 1u);
  for (int time = 0; time < 2; ++time) YRUtils::AddShinningPngNode("activity", &button, false);
  EXPECT_TRUE(button.GetChildren().empty());
}
