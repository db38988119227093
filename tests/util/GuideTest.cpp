/*
 * Checks where an interrupted beginners' guide resumes and how functions opened by level are
 * introduced. The first depends on the saved step and state, the rank and the cards owned; the
 * second shows one step per call and remembers what was shown.
 */
#include "util/Guide.h"

#include "data/cache/GuideProgress.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/cache/YRTeamCacheModel.h"
#include "define/Features.h"
#include "tests/data/StateTest.h"

using testing::ElementsAre;

using GuideTest = StateTest;

TEST_F(GuideTest, WhereTheGuideGoesOn) {
  YRRoleCacheModel& role = YRCacheManager::GetRoleInfoModel();
  // Stands for the empty answer, which means that no guide is needed.
  constexpr int over = -1;
  const struct {
    int step, state, rank, expected;
  } cases[]{{5, 1, 0, over},  {0, 0, 0, 1},     {27, 0, 0, 27},    {250, 0, 3, over}, {250, 0, 0, 250},
            {205, 0, 0, 203}, {206, 0, 0, 203}, {305, 0, 0, over}, {950, 0, 0, over}, {310, 0, 3, 310}};
  // Some steps cannot be resumed where they stopped: 205 and 206 go back to 203, and 0 starts at
  // 1. Step 250 is over for rank 3 but goes on for rank 0. State 1 ends the guide at whatever
  // step.
  for (const auto& one : cases) {
    role.SetNewUserGuideStep(one.step);
    role.SetNewUserGuideState(one.state);
    role.table.attr.officer_rank = static_cast<std::int8_t>(one.rank);
    EXPECT_EQ(YRUtils::CheckNeedNewUserGuide().value_or(over), one.expected) << one.step;
  }
  Own({.card_uuid = 1, .card_type = 1, .card_pos = "1,0,0"}, {});
  Own({.card_uuid = 2, .card_type = 1, .card_pos = "2,0,0"}, {});
  // The same step 27 gave 27 above. With two cards in places it resumes at 33.
  role.SetNewUserGuideStep(27);
  EXPECT_EQ(YRUtils::CheckNeedNewUserGuide(), 33);
}

TEST_F(GuideTest, EachLevelIsIntroducedOnce) {
  namespace Opened = YRDefine::FunctionsOpenedByLevel;
  namespace Step = YRDefine::FunctionsOpenedUserGuideStep;
  YRRoleCacheModel& role = YRCacheManager::GetRoleInfoModel();
  std::vector<int> steps;
  // Called in place of showing a step, so the test sees the steps in their order.
  The<YRNewUserGuideManager::Progress>().show = [&] { steps.push_back(YRNewUserGuideManager::GetCurStep()); };

  // What was open at the login is known.
  role.UpdateLvNum(Opened::YR_LevelUp_Award_9);
  YRUtils::NewUserGuidePatch();
  EXPECT_FALSE(YRUtils::CheckNewFuncionEnabled(Opened::YR_LevelUp_Award_9));

  // The palace fight is for those with a rank; the login rewards open at a lower level than the award, but
  // come after it.
  EXPECT_TRUE(YRUtils::CheckNewFuncionEnabled(Opened::YR_LevelUp_Award_12));
  // Without a rank the call above could show just the award. The rank frees the palace fight, the
  // next call brings the login rewards, and then nothing is left, so the fourth answer is false.
  role.table.attr.officer_rank = 1;
  EXPECT_TRUE(YRUtils::CheckNewFuncionEnabled(Opened::YR_LevelUp_Award_12));
  EXPECT_TRUE(YRUtils::CheckNewFuncionEnabled(Opened::YR_LevelUp_Award_12));
  EXPECT_FALSE(YRUtils::CheckNewFuncionEnabled(Opened::YR_LevelUp_Award_12));
  EXPECT_THAT(steps, ElementsAre(Step::YR_LevelUp_Award_12, Step::YR_PalaceFight, Step::YR_Login_Rewards));

  // A level that only a notice announces, and one that reminds of the account.
  role.UpdateLvNum(30);
  YRUtils::NewUserGuidePatch();
  Events();
  EXPECT_TRUE(YRUtils::CheckNewFuncionEnabled(Opened::YR_League));
  EXPECT_TRUE(YRUtils::CheckNewFuncionEnabled(30));
  EXPECT_THAT(Events(), ElementsAre("remind_bind_acc_event"));
  // Both answers were true, yet no guide step was added to the three from before.
  EXPECT_EQ(steps.size(), 3u);
}
