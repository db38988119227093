/*
 * Checks the window behind btn_weal_woe: which fortunes it shows, how their time runs out and how
 * a penalty is wiped off with an item or for yuanbao. Now counts in seconds like the end times the
 * tests send, so an end can be given as a distance from it. Look enters the palace and opens the
 * window, so what a test puts into the server's world before it is known from the start.
 */
#include "common/ServerTime.h"
#include "data/cache/YRLeagueCacheModel.h"
#include "data/cache/YRRoleCacheModel.h"
#include "practice/kitchen/Buffs.h"
#include "tests/PalaceTest.h"

namespace {

struct FortunesTest : PalaceTest {
  static std::int64_t Now() { return YRUtils::GetCurrServerTime() / 1000; }
  void Look() {
    Enter();
    Tap("btn_weal_woe");
    Run(300ms);
  }
};

TEST_F(FortunesTest, ARefusalShowsWhatIsKnown) {
  Enter();
  // Has to come before the refusal, as it is the sole source of what the window can show. A little
  // of the 600 seconds is gone by then, hence "00:09:" below.
  server.Push(3076, List32({{I16(1), Text("5"), I32(Now() + 600)}}));
  Run(100ms);
  server.Refuse(1515, 102);
  Look();
  EXPECT_TRUE(IsOpen("YRWealAndWoeRootLogic"));
  EXPECT_TRUE(Sees("00:09:"));
}

TEST_F(FortunesTest, BuildingsOfTheFamilyHelpWhileTheyLast) {
  Enter();
  YRCacheManager::GetLeagueCacheModel().UpdateBufsData(
      {{1, 1, static_cast<std::int32_t>(Now() + 3600)}, {2, 1, static_cast<std::int32_t>(Now() - 1)}});
  Look();
  EXPECT_TRUE(Sees("Dragon Hall") || Sees("Tiger Hall"));
  EXPECT_FALSE(Sees("East Wall") || Sees("West Wall"));
  Picture("fortunes");
}

TEST_F(FortunesTest, PenaltiesAreWipedOffForYuanbao) {
  Look();
  EXPECT_TRUE(Sees("Dawn Duty"));
  EXPECT_TRUE(Sees("Strength comes back 20% sooner"));
  EXPECT_TRUE(Sees("02:59:"));
  Tap("btn_delete");
  Run(100ms);
  Tap("btn_ok");
  Run(300ms);
  EXPECT_FALSE(Sees("Dawn Duty"));
  EXPECT_EQ(player.Find("btn_delete"), nullptr);
}

TEST_F(FortunesTest, HerOwnCleanSlateGoesFirst) {
  server.world.Get<Practice::Items>().all = {{1, 1109, 2}};
  Look();
  TapAndWait("btn_delete");
  TapAndWait("btn_ok");
  EXPECT_FALSE(Sees("Dawn Duty"));
  EXPECT_EQ(server.Count(1166), 0) << "none is bought";
}

TEST_F(FortunesTest, WhatHasEndedIsGoneAndNobodyPaysForIt) {
  Enter();
  constexpr int dawnDuty = 54;
  server.world.Get<Practice::Buffs>().all = {{dawnDuty, {5, Now() + 10}}};
  Look();
  TapAndWait("btn_delete");
  EXPECT_TRUE(IsOpen("YRConfirmBuyAndUseLogic"));
  // The penalty had about ten seconds left when she was asked. The question has to close by
  // itself, or she could still pay for something that is over.
  Run(11s);
  EXPECT_FALSE(Sees("Dawn Duty") || IsOpen("YRConfirmBuyAndUseLogic"));
}

TEST_F(FortunesTest, TheyStayWhenThePhoneHasSlept) {
  Look();
  SleepWithoutConnection();
  EXPECT_TRUE(Sees("Dawn Duty"));
}

}  // namespace
