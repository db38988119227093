/*
 * Checks the sweep window, which asks the server once for a whole series of runs and then tells
 * them one after another, three seconds apart. The tests script the server's answer or the lady's
 * means, open the window for level 101 of map 1 and follow the texts as time passes. They also
 * cover how a series is paid for and what stops it before it starts.
 */
#include "data/cache/YRStrengthAndEnergyCacheModel.h"
#include "module/travel/TravelMap.h"
#include "module/travel/Views.h"
#include "tests/PalaceTest.h"
#include "util/Screen.h"

namespace {

struct TravelSweepTest : PalaceTest {
  Practice::Player& lady = server.world.Get<Practice::Player>();

  void OpenSweep() {
    Enter();
    YRUtils::AddParam(YRDefine::Param::curr_sweep_travel_info, {1, 101});
    Open(YRDefine::UIView::UITravelSweep);
  }
};

TEST_F(TravelSweepTest, TheRunsAreToldOneByOne) {
  lady.vipLevel = 4;
  // One text stands for one run. Its last two numbers are what was spent and what is left: the
  // first ends in 3,17 and is shown as "Spent on the way: 3, left: 17", the second leaves 14.
  server.Answer(
      1189, U8(1), U8(0),
      List16({Text("A_100_50,B_20,D_1005_1,3,17"),
              Text("D_1041_1,D_1044_2,D_1047_1,D_1004_1,D_1112_1,D_1005_1,D_1006_1,D_1045_1,D_1301_1,"
                   "D_1025_10,A_7,3,14")}));
  OpenSweep();
  TapAndWait("btn_sweep");
  EXPECT_EQ(Sent(1189), (Bytes{U8(1), I32(1), I32(101)}));
  // While the runs are being told the sweep button is disabled and the way back is gone. Both
  // return with the closing words.
  EXPECT_FALSE(Find<CZAVBtn>("btn_sweep").IsEnabled() || player.Find("btn_return"));
  EXPECT_FALSE(Sees("Round 1"));
  Run(3s);
  EXPECT_TRUE(Sees("Round 1") && Sees("*100") && Sees("*20") && Sees("Spent on the way: 3, left: 17"));
  Run(3s);
  EXPECT_TRUE(Sees("Round 2") && Sees("left: 14"));
  EXPECT_FALSE(Sees("Red Rose")) << "of ten finds the plainest have no room";
  Picture("travel-sweep");
  Run(3s);
  EXPECT_TRUE(Sees("Your legs won't carry you"));
  EXPECT_TRUE(Find<CZAVBtn>("btn_sweep").IsEnabled() && player.Find("btn_return"));
}

TEST_F(TravelSweepTest, RunsBeyondThoseWithANameAreCountedAndMayTellNothing) {
  constexpr int runs = 31;
  lady.vipLevel = 4;
  // The count goes ahead of the texts and has to match the number appended in the loop. The texts
  // are empty, so each run must be shown with zeros.
  Bytes told{U8(1), U8(1), I16(runs)};
  for (int i = 0; i < runs; ++i) told = {told, Text("")};
  server.Answer(1189, told);
  OpenSweep();
  TapAndWait("btn_sweep");
  // 31 runs at three seconds make 93 seconds, and the closing words need another three.
  Run(runs * 3s);
  EXPECT_TRUE(Sees("31") && Sees("Spent on the way: 0, left: 0"));
  Run(3s);
  EXPECT_TRUE(Sees("You have arrived"));
}

TEST_F(TravelSweepTest, BelowVipLevel4ItIsPaidFor) {
  lady.yuanbao = 5;
  OpenSweep();
  TapAndWait("btn_sweep");
  EXPECT_TRUE(Sees("for 5 yuanbao?"));
  TapAndWait("btn_ok");
  // Five runs take fifteen seconds and the closing words three more, so twenty are enough.
  Run(20s);
  EXPECT_TRUE(Sees("You have arrived"));
  EXPECT_EQ(YRCacheManager::GetRoleInfoModel().GetYuanbaoNum(), 0);
  // Five runs cost 4 energy each, which leaves 35 of 55, and the five yuanbao are gone as well.
  EXPECT_EQ(YRCacheManager::GetStrengthAndEnergyCacheModel().GetCurJingli(), 55 - 5 * 4);

  TapAndWait("btn_sweep");
  EXPECT_TRUE(Sees("You need 5 yuanbao"));
  TapAndWait("btn_ok");
  // The second try finds the purse empty on the client's side, so the server has still seen one
  // request, and btn_ok leads to the recharge.
  EXPECT_EQ(server.Count(1189), 1);
  EXPECT_TRUE(IsOpen("YRChargeLogic"));
}

TEST_F(TravelSweepTest, TooTiredPlayersAreOfferedARest) {
  lady.vipLevel = 4;
  server.Refuse(1189, 5902);
  OpenSweep();
  TapAndWait("btn_sweep");
  EXPECT_TRUE(IsOpen("YRCommonRepairAttributeLogic"));
}

TEST_F(TravelSweepTest, WithoutALevelThereIsNothingToSweep) {
  // No sweep parameter was added, so the window must not stay open.
  Open(YRDefine::UIView::UITravelSweep);
  EXPECT_FALSE(IsOpen("YRTravelSweepLogic"));
}

}  // namespace
