/*
 * Sends pushes about tasks, raids, achievements, the world boss and activities, and checks the
 * caches they fill and the events they raise. An expected text of "" is a check too: the push must
 * be handled without any event or call to the scene. Several pushes act differently depending on
 * what came before or what is open, such as a running guide, known boss data or the activity
 * screen, so the tests send them in both situations.
 */
#include "data/cache/GuideProgress.h"
#include "data/cache/YRAchievementCacheModel.h"
#include "data/cache/YRActivityCacheModel.h"
#include "data/cache/YRBossCacheModel.h"
#include "data/cache/YRFightUpgradeCacheModel.h"
#include "data/cache/YRRaidCacheModel.h"
#include "data/cache/YRStageTaskCacheModel.h"
#include "data/cache/YRTaskCacheModel.h"
#include "data/cache/YRTravelFlowerCacheModel.h"
#include "define/Activities.h"
#include "tests/session/pushes/PushTest.h"

using YRCacheManager::GetBossBattleCacheModel;

namespace {

using ProgressPushesTest = PushTest;

// Writes count consecutive values from first on, as 32-bit numbers unless another writer is given.
// Numbers(10, 14) writes 10 to 23, so the check for 23 further down proves that the whole row was
// read.
Bytes Numbers(int first, int count, const std::function<Bytes(std::int64_t)>& write = I32) {
  Bytes bytes;
  for (int i = 0; i < count; ++i) bytes.raw += write(first + i).raw;
  return bytes;
}

TEST_F(ProgressPushesTest, StoryTasksRaidsAndTravel) {
  // The same row goes out as 3030 and as 1191; of the two, only 1191 raises an event.
  const Bytes raid{I16(3), I32(301), I32(305), U8(1), I32(2)};
  Expect({
      {3015, List8({{I32(4), I32(41), I32(412), U8(1), U8(2)}}), "",
       [] { EXPECT_EQ(YRCacheManager::GetStageTaskCacheModel().GetChapterDataById(4)->stepId, 412); }},
      {3052, List32({{I32(1001), Text("A_1"), U8(1)}}), "RefreshMainTaskStatus", {}},
      {3030, List16({raid}), "", {}},
      {1191, List16({raid}), "PostSocketLiner", {}},
      {1225, {}, "PostSocketLiner", {}},
      {3088, List32({{I32(7), I32(2)}}), "",
       [] { EXPECT_EQ(YRCacheManager::GetTravelFlowerCacheModel().GetFlowerNum(7), 2); }},
      {3031, {U8(2), List16({{I32(55), Text("3_4")}})}, "", {}},
      {3057, Numbers(10, 14), "",
       [] { EXPECT_EQ(YRCacheManager::GetYRFightUpgradeCacheModel().varMax, 23); }},
  });
}

TEST_F(ProgressPushesTest, AchievementsAreAnnouncedByNameAndNotDuringTheGuide) {
  const auto announced = [] { return LogicManager::FindLogic("YRAchievementNotificationLogic"); };
  auto& guide = The<YRNewUserGuideManager::Progress>();
  constexpr int known = 1001, unknown = 5;
  // The checks for no notice come first, because the window stays findable once it has opened and
  // would make them fail.
  guide.isInGuide = true;
  Push(List32({I32(known)}), 3051);
  EXPECT_FALSE(announced());
  guide.isInGuide = false;
  Push(List32({I32(unknown)}), 3051);
  EXPECT_FALSE(announced());
  // The unknown id stands first on purpose: it must be skipped without keeping the known one from
  // being announced.
  Push(List32({I32(unknown), I32(known)}), 3051);
  EXPECT_TRUE(announced());
}

TEST_F(ProgressPushesTest, TheWorldBossAndTheBanquet) {
  // The 6 is the lost health expected after this push; the hit is still empty until a 403 brings
  // one.
  const Bytes boss{I32(1), I32(2), I32(3), U8(4), I32(900), I32(6), U8(1), U8(0), Numbers(9, 7), U8(2)};
  const auto health = [](int lost, std::string_view hit) {
    EXPECT_EQ(GetBossBattleCacheModel().GetBossInfoTable().bossReduceHp, lost);
    EXPECT_EQ(GetBossBattleCacheModel().GetBossInfoTable().bossTakeHp, hit);
  };
  // A health change that arrives before the boss data raises nothing. Afterwards "70_5" sets lost
  // health 70 and hit 5, while "80" has no second part and keeps the old hit. Code 66 splits its
  // text into the two values of the event, and code 1 without text is ignored.
  Expect({
      {403, {U8(58), Text("7_5")}, "", {}},
      {3082, boss, "bossBattleInfoEvent", [&] { health(6, ""); }},
      {403, {U8(58), Text("70_5")}, "bossHPChangeEvent", [&] { health(70, "5"); }},
      {403, {U8(58), Text("80")}, "bossHPChangeEvent", [&] { health(80, "5"); }},
      {3083, Text("A_100"), "bossBattleAwardEvent", {}},
      {403, {U8(66), Text("14_1700000000")}, "OnGuanquanStateChanged 14 1700000000", {}},
      {403, U8(1), "", {}},
  });
}

TEST_F(ProgressPushesTest, OtherActivitiesOfTheOperator) {
  Expect({{3094, {I32(9), I32(100), I32(200)}, "ReceiveFare_Activity_Event_Change", [] {
             EXPECT_EQ(YRCacheManager::GetActivityModel().GetActivityReceiveInfoTable().activity_ID, 9);
           }}});
  // A new version makes the client send request 1620 and remember the version. The reload flag is
  // set only by the second push, once the activity screen is open.
  Push(Text("v8"), 317);
  EXPECT_EQ(server.Count(1620), 1);
  EXPECT_EQ(YRCacheManager::GetLoginInfoModel().GetPloyVersion(), "v8");
  EXPECT_FALSE(YRDefine::reloadPloyBool());
  OpenFake(YRDefine::Logic::YRActivityLogic);
  Push(Text("v9"), 317);
  EXPECT_TRUE(YRDefine::reloadPloyBool());
}

}  // namespace
