/*
 * Plays the raid chapters through their buttons against the practice server and checks both what
 * the player reads and what was sent. The tests open the chapter window first, because gates,
 * resets and the sweep are all reached from it. 1192 is sent for a fight and 1193 for a reset;
 * Sent gives the latest body, server.Count the number of requests so far.
 */
#include "module/raid/Doors.h"
#include "module/raid/Views.h"
#include "tests/PalaceTest.h"
#include "util/Fight.h"
#include "util/Screen.h"

namespace {

struct RaidPagesTest : PalaceTest {
  void OpenChapters() { Open(YRDefine::UIView::raid_chapter); }
  /// Fights at the gate to which the player has come, up to the end of the battle's result.
  void WinGate(std::string_view card) {
    TapAndWait(card);
    // The enemy speaks before the fight. btn_fight is still disabled after 2.1 s and enabled after
    // 2.6 s, as the test of the lines shows, so 3 s are enough.
    Run(3s);
    TapAndWait("btn_fight");
    // The event is raised by hand, so that the battle need not be played out.
    Raise(YRDefine::Event::BattleAniShowFinished);
    Run(300ms);
  }
};

TEST_F(RaidPagesTest, AWonGateOpensTheNext) {
  OpenChapters();
  TapAndWait("datagrid_raid_chapter_1");
  TapAndWait("datagrid_raid_chapter_3");
  EXPECT_FALSE(IsOpen("YRRaidEnemyLogic")) << "one is cleared, the other still closed";
  TapAndWait("datagrid_raid_chapter_2");
  EXPECT_FALSE(IsOpen(YRDefine::Logic::raid_chapter));
  Picture("raid-gates");

  TapAndWait("datagrid_role_info");
  EXPECT_TRUE(Sees("Beat the one before first"));
  TapAndWait("small_card_datagrid_1");
  EXPECT_TRUE(Sees("You have won here already"));
  WinGate("small_card_datagrid_3");
  // The body holds the chapter alone, 1002 for the second one; the gate that was tapped is not
  // named.
  EXPECT_EQ(Sent(1192), I16(1002));
  WinGate("small_card_datagrid_4");
  EXPECT_TRUE(Sees("The Last Scroll"));
  WinGate("datagrid_role_info");
  EXPECT_TRUE(IsOpen(YRDefine::Logic::raid_chapter)) << "the chapter is cleared";
  TapAndWait("datagrid_raid_chapter_3");
  EXPECT_TRUE(Sees("The Goose Rebellion") && Sees("East Gate"));
  TapAndWait("btn_return");
  EXPECT_TRUE(IsOpen(YRDefine::Logic::raid_chapter));
}

TEST_F(RaidPagesTest, TheFightWaitsUntilAllIsSaid) {
  OpenChapters();
  TapAndWait("datagrid_raid_chapter_2");
  Tap("small_card_datagrid_3");
  Run(100ms);
  EXPECT_TRUE(Sees("Dried petals") && !Sees("They are shy"));
  Run(2s);
  EXPECT_TRUE(Sees("They are shy") && !Find<CZAVBtn>("btn_fight").IsEnabled());
  Picture("raid-lines");
  Run(500ms);
  EXPECT_TRUE(Find<CZAVBtn>("btn_fight").IsEnabled() && Find<CZAVBtn>("btn_cancle").IsEnabled());

  // A refused fight must not leave the fight state switched on, and the player must still get back
  // to the gates with btn_cancle.
  server.Refuse(1192, 101);
  TapAndWait("btn_fight");
  EXPECT_FALSE(YRUtils::GetFightState());
  TapAndWait("btn_cancle");
  EXPECT_TRUE(IsOpen("YRRaidEnemyLogic"));
}

TEST_F(RaidPagesTest, AChapterIsResetOnceForEachTimeItWasPlayed) {
  OpenChapters();
  TapAndWait("btn_single_refresh");
  EXPECT_TRUE(Sees("30 "));
  TapAndWait("btn_ok");
  EXPECT_EQ(Sent(1193), I16(1001));
  EXPECT_EQ(YRCacheManager::GetRoleInfoModel().GetYuanbaoNum(), 2000 - 30);
  EXPECT_TRUE(Sees("1970"));
  TapAndWait("btn_single_refresh");
  EXPECT_TRUE(Sees("There is nothing to reset here."));
  // The second reset is turned down without a request, so the count stays at 1.
  EXPECT_EQ(server.Count(1193), 1);
  TapAndWait("btn_refresh");
  EXPECT_TRUE(Sees("90 ")) << "55 for the first chapter, 35 for the second";
  TapAndWait("btn_ok");
  // 0 stands for all chapters, where a single reset names its own, as 1001 above.
  EXPECT_EQ(Sent(1193), I16(0));
  TapAndWait("datagrid_raid_chapter_1");
  EXPECT_TRUE(Sees("Kitchen Yard"));
}

TEST_F(RaidPagesTest, TheSweepIsForVipLevel4AndForClearedChapters) {
  OpenChapters();
  TapAndWait("btn_fast");
  EXPECT_TRUE(Sees("This comes with VIP 4"));
  TapAndWait("btn_cancel");
  // The level changes in the server's world only; the windows learn of it through the pushed
  // state.
  server.world.Get<Practice::Player>().vipLevel = 4;
  server.PushState(3032);
  Run(100ms);
  TapAndWait("btn_fast");
  EXPECT_TRUE(Sees("There is nothing to sweep"));
  // The reset closes the gates again, and that gives the sweep something to do.
  TapAndWait("btn_single_refresh");
  TapAndWait("btn_ok");
  TapAndWait("btn_fast");
  EXPECT_TRUE(IsOpen(YRDefine::Logic::raid_fast));
}

}  // namespace
