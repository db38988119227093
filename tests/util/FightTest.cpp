/*
 * Checks the fight state and what depends on it, then the silver won in a fight and the length of
 * a truce. The fight state is global and holds back level-up screens, so whatever ends a battle
 * has to clear it.
 */
#include "util/Fight.h"

#include "common/ServerTime.h"
#include "data/cache/YRRoleCacheModel.h"
#include "define/Views.h"
#include "platform/layout/Layouts.h"
#include "tests/GameTest.h"

TEST_F(GameTest, ALevelUpWaitsForTheEndOfTheBattle) {
  YRUtils::SetFightState(true);
  YRUtils::LevelUp(12);
  EXPECT_TRUE(YRUtils::GetNeedShowLevelUpAfterFight());
  EXPECT_FALSE(LogicManager::FindLogic("YRLevelUpLogic"));
  YRUtils::SetFightState(false);
  YRUtils::LevelUp(13);
  EXPECT_TRUE(LogicManager::FindLogic("YRLevelUpLogic"));
}

TEST_F(GameTest, ABattleThatCannotBeShownIsOver) {
  // With no layouts to read, the fight screen cannot be built. PlayFight must then clear the state
  // itself, or later level-ups would wait for good.
  Library<Layouts>().Read("fight", "<layouts/>");
  YRUtils::SetFightState(true);
  YRUtils::PlayFight(7, nullptr);
  EXPECT_FALSE(YRUtils::GetFightState());
  Library<Layouts>().OnFilesArrived();  // the other tests have theirs again
}

TEST_F(GameTest, SilverOfAFight) {
  // 1800 silver at level 30.
  EXPECT_EQ(YRUtils::GetBattlePKWinVC(1000, 30, 10, 2), 250);
  // The strengths scale the 1800: by 1.4 here, by 0.1 and by 6 in the lopsided fights below.
  // Above, a quarter of the loser's 1000 silver was the limit.
  EXPECT_EQ(YRUtils::GetBattlePKWinVC(1'000'000, 30, 10, 2), 2520);
  EXPECT_EQ(YRUtils::GetBattlePKWinVC(1'000'000, 30, 0, 40), 180);
  EXPECT_EQ(YRUtils::GetBattlePKWinVC(1'000'000, 30, 200, 0), 10800);
  EXPECT_EQ(YRUtils::GetBattlePKWinVC(1000, 999, 1, 0), 0);
}

TEST_F(GameTest, ATruceLastsToItsLastMoment) {
  YRCacheManager::GetRoleInfoModel().UpdateCDInfo({{.ctype = 4, .ctime = 1000}});
  // The truce is kept in seconds and the server time in milliseconds, so 1000 lasts up to and
  // including 1'000'000.
  YRUtils::UpdateCurrServerTime(1'000'000);
  EXPECT_TRUE(YRUtils::CheckIsInNoBattleState());
  YRUtils::UpdateCurrServerTime(1'000'001);
  EXPECT_FALSE(YRUtils::CheckIsInNoBattleState());
}
