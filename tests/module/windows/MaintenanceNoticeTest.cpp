/*
 * Tests the countdown to a stop of the service, which the server announces with push 300 in
 * seconds. It must survive other screens and a new login, and leave the game playable.
 */
#include "common/ScreenStack.h"
#include "engine/nodes/CZAVLabel.h"
#include "tests/module/windows/WindowsTest.h"

namespace {

struct MaintenanceNoticeTest : WindowsTest {
  void Announce(int seconds) {
    server.Push(300, I32(seconds));
    Run(40ms);
  }
  static bool IsShown() { return IsOpen(YRDefine::Logic::YRStopServiceNoticeLogic); }
};

TEST_F(MaintenanceNoticeTest, CountsDownAndGoes) {
  Announce(3);
  // 00:00:00 is still shown for a second before the notice goes.
  for (const char* left : {"00:00:03", "00:00:02", "00:00:01", "00:00:00"}) {
    EXPECT_EQ(Shown<CZAVLabel>("lbl_cd"), left);
    Run(1s);
  }
  EXPECT_FALSE(IsShown());
  EXPECT_EQ(Role().GetStopServiceTime(), -1);
}

TEST_F(MaintenanceNoticeTest, TakesANewTimeAndOutlivesTheWayHome) {
  Announce(3);
  // 90061 seconds are 25 hours, a minute and a second: hours run on past 24.
  Announce(90061);
  YRUtils::BackToMainLogic();
  Run(1s);
  EXPECT_EQ(Shown<CZAVLabel>("lbl_cd"), "25:01:01");
  Announce(0);
  Run(2s);
  EXPECT_FALSE(IsShown());
}

TEST_F(MaintenanceNoticeTest, CountsWhileTheDeviceSleepsAndTheClientLogsInAgain) {
  Announce(900);
  YRCacheManager::ResetCacheWhenReConnectedServer();
  // Ten minutes pass in one step: 900 - 600 - 1 leaves 299 seconds, or 00:04:59.
  loop.Step(600'000);
  Run(1s);
  EXPECT_EQ(Shown<CZAVLabel>("lbl_cd"), "00:04:59");
}

TEST_F(MaintenanceNoticeTest, LeavesThePlayerTheGame) {
  Announce(600);
  // The notice must not count as the front screen.
  EXPECT_EQ(The<LiveLogics>().Front(), asker.get());
}

}  // namespace
