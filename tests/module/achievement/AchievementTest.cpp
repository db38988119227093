/*
 * Plays the achievement window against the practice palace: the rewards for points, the lists
 * behind the categories and the notices about what has been finished. Points and claims are set in
 * the server's world before the window opens. After that a tap sends a request, Run gives the
 * reply time to arrive, and nodes, texts and sent messages are compared.
 */
#include "common/ServerTime.h"
#include "data/cache/YRRoleCacheModel.h"
#include "define/Events.h"
#include "engine/nodes/CZAVBtn.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/CZAVProgressBar.h"
#include "engine/nodes/PartOf.h"
#include "framework/lists/ZAVDataListLogicExtend.h"
#include "module/achievement/Doors.h"
#include "tests/PalaceTest.h"

namespace {

using namespace YRDefine;

struct AchievementTest : PalaceTest {
  /// The practice palace has rewards at 50, 100, 200 ... 1500 and 2000 points.
  void OpenWith(int points, int claimed) {
    // Both numbers are points: claimed is 0 when nothing has been taken, and 800 when the rewards
    // up to that one have been.
    auto& role = server.world.Get<Practice::Player>();
    role.achievement = points;
    role.achievementsRewarded = claimed;
    Open(UIView::achievement);
  }
  bool CanClaim(const char* button) {
    const auto node = std::dynamic_pointer_cast<CZAVBtn>(player.Find(button));
    // A button that is not there counts as one that cannot be claimed, so tests that care about
    // the difference ask Shows as well.
    return node && node->IsEnabled();
  }
  bool Shows(const char* node) { return player.Find(node) != nullptr; }
  double Progress() { return Find<CZAVProgressBar>("progress_complete_ratio").GetPercent(); }
  static constexpr const char *left = "btn_get_rewards_left", *right = "btn_get_rewards_right";
};

TEST_F(AchievementTest, RewardsAreTakenInPairsAndOnce) {
  OpenWith(120, 0);
  Picture("achievement-1-rewards");
  // 120 points are enough for 50 and for 100, yet the right button stays away until the left
  // reward has been taken.
  EXPECT_TRUE(CanClaim(left) && !Shows(right) && Shows("lbl_point_get_prev_tip"));
  // 80 is 120 out of 150, three times the step of 50 to the left reward. The last reward has the
  // same scale: 3 * (2000 - 1500) = 1500.
  EXPECT_NEAR(Progress(), 80, 0.1);
  const int yuanbao = Role().GetYuanbaoNum();
  Tap(left);
  Run(300ms);
  EXPECT_EQ(Sent(1222), I32(50));
  EXPECT_EQ(Role().GetYuanbaoNum(), yuanbao + 20);
  EXPECT_TRUE(Sees("You receive the gift for 50"));
  EXPECT_TRUE(Shows(left) && !CanClaim(left) && CanClaim(right));
  Picture("achievement-2-taken");
  Tap(right);
  Run(300ms);
  EXPECT_EQ(Sent(1222), I32(100));
  EXPECT_TRUE(Sees("200 points")) << "the next pair";
  // 120 points do not reach the 200 of the new pair, so neither side has a button.
  EXPECT_FALSE(Shows(left) || Shows(right));
}

TEST_F(AchievementTest, ARefusedRewardIsStillThere) {
  OpenWith(120, 0);
  server.Refuse(1222, 101);
  Tap(left);
  Run(300ms);
  // The event makes the window look at the role again, where a reward marked as taken before the
  // server agreed would show.
  Raise(YRDefine::Event::updateRoleAttrInfoEvent);
  EXPECT_TRUE(CanClaim(left) && !Shows(right));
}

TEST_F(AchievementTest, TheLastRewardsEndTheRow) {
  OpenWith(2100, 800);
  for (const char* button : {left, right}) {
    Tap(button);
    Run(300ms);
  }
  EXPECT_TRUE(Shows("lbl_a_point") && !Shows("lbl_b_point"));
  EXPECT_TRUE(CanClaim(left) && !Shows("node_right"));
  EXPECT_NEAR(Progress(), 100.0 * (2100 - 1500) / 1500, 0.1);
  Tap(left);
  Run(300ms);
  EXPECT_FALSE(Shows(left) || Shows(right));
  // The bar stood at 600 of 1500, which is 40, until the tap; with no reward left it is full.
  EXPECT_EQ(Progress(), 100);
  Picture("achievement-3-all-taken");
}

TEST_F(AchievementTest, EachListTakesItsOwnReply) {
  OpenWith(120, 0);
  // The first list's request stays unanswered, so its reply can arrive when the second list is
  // already open. Those rows must not end up among the heroes, who stay at 7.
  server.Ignore(1221);
  Tap("spt_personal");
  Run(100ms);
  server.TakeOrder("allow 1221");
  Tap("btn_tab_1");
  Run(300ms);
  auto* heroes = FindLogic<ZAVDataListLogicExtend>("YRHeroListLogic");
  ASSERT_TRUE(heroes);
  EXPECT_EQ(heroes->GetRowsCount(), 7);
  server.Push(1221, U8(1));  // the first one's, at last
  Run(100ms);
  EXPECT_EQ(heroes->GetRowsCount(), 7);
  Tap("btn_tab_0");
  Run(300ms);
  EXPECT_EQ(FindLogic<ZAVDataListLogicExtend>("YRPersonalListLogic")->GetRowsCount(), 9);
  Picture("achievement-4-list");
}

TEST_F(AchievementTest, WhatIsFinishedStaysSoAfterASleep) {
  OpenWith(120, 0);
  TapAndWait("spt_experience");
  ASSERT_TRUE(Shows("spt_achievement_complish"));
  SleepWithoutConnection();
  server.Push(3031, U8(2), List16({}));
  Run(100ms);
  EXPECT_TRUE(Shows("spt_achievement_complish"));
  // Going through another tab shows that the finished mark outlasts the cells that were on the
  // screen when the push came.
  TapAndWait("btn_tab_1");
  TapAndWait("btn_tab_2");
  EXPECT_TRUE(Shows("spt_achievement_complish"));
}

TEST_F(AchievementTest, OneThatIsFinishedMeanwhileCounts) {
  // Raises the level in the server's world, tells the client with 3012 and then closes the
  // level-up window, which would otherwise lie over the list.
  const auto reachLevel = [this](std::int16_t level) {
    server.Do([level](Practice::Reply& reply) {
      reply.World<Practice::Player>().level = level;
      reply.PushState(3012);
    });
    Run(300ms);
    ZAVLogicUtil::CloseIfOpen("YRLevelUpLogic");
    Run(100ms);
  };
  server.world.Get<Practice::Player>().level = 20;
  OpenWith(120, 0);
  TapAndWait(left);
  EXPECT_TRUE(Sees("2/9"));
  reachLevel(30);
  EXPECT_TRUE(Sees("3/9"));
  TapAndWait("spt_personal");
  // The number asks for a fourth finished mark: at level 30 there are 3 of 9, and level 60 adds
  // the next.
  EXPECT_FALSE(player.Find("spt_achievement_complish", 4));
  reachLevel(60);
  EXPECT_TRUE(player.Find("spt_achievement_complish", 4));
}

TEST_F(AchievementTest, FinishedOnesAreToldOneAfterTheOther) {
  Enter();
  server.Push(3051, List32({I32(1007), I32(2001), I32(4001)}));
  Run(600ms);
  EXPECT_TRUE(Sees("Own 5 costumes"));
  Picture("achievement-5-notice");
  Tap("spt_rect_achievement_bg");
  Run(600ms);
  EXPECT_TRUE(Sees("Own 10 companions"));
  Tap("spt_arrow_right");  // the screen below takes taps all the while
  // Nobody taps the second notice, so it has to leave by itself for the third to be seen.
  Run(4500ms);
  EXPECT_TRUE(Sees("Collect 10 people"));
  Run(5s);
  EXPECT_FALSE(IsOpen("YRAchievementNotificationLogic"));
}

TEST_F(AchievementTest, FinishedOnesWaitForTheNoticeThatIsRead) {
  Enter();
  YRUtils::ShowNotificationNormal("A guest has come");
  server.Push(3051, List32({I32(1007)}));
  // After two seconds the guest's notice still holds the place; the achievement waits in line and
  // is seen one second later.
  Run(2s);
  EXPECT_TRUE(Sees("A guest has come"));
  EXPECT_FALSE(Sees("Own 5 costumes"));
  Run(1s);
  EXPECT_TRUE(Sees("Own 5 costumes"));
}

}  // namespace
