/*
 * Checks what ServerClock does as time passes: it keeps the server's time, notices midnight,
 * counts free selections and ready treasures for the scene, and asks for due births. Start logs
 * in, opens the fake scene and syncs the clock. After that a test moves time with Run or sets the
 * date, then compares the server's message counts and the scene's recorded calls.
 */
#include "session/ServerClock.h"

#include "common/ServerTime.h"
#include "data/cache/YRPrinceInfoCacheModel.h"
#include "data/cache/YRVipCacheModel.h"
#include "data/config/Levels.h"
#include "define/Events.h"
#include "engine/base/Clock.h"
#include "platform/texts/XMLManager.h"
#include "tests/session/SessionTest.h"

using Practice::I16, Practice::I32, Practice::List8, Practice::Text, Practice::U8;

namespace {

struct ServerClockTest : SessionTest {
  ServerClock& clock = The<ServerClock>();
  std::shared_ptr<FakeMainScene> scene;

  void Start() {
    LogIn();
    scene = OpenFake<FakeMainScene>(YRDefine::Logic::main);
    clock.SyncServerTime();
  }
  static std::int32_t Now() { return static_cast<std::int32_t>(YRUtils::GetCurrServerTime() / 1000); }
  // Each match overwrites the one before, so the latest badge remains, or an empty text if there
  // was none.
  std::string LastBadge() const {
    std::string last;
    for (const std::string& call : scene->calls)
      if (call.starts_with("SetXuanXiuNum")) last = call;
    return last;
  }
  long CountOf(std::string_view call) const { return std::ranges::count(scene->calls, call); }
};

TEST_F(ServerClockTest, ANewDayIsNoticedOnce) {
  // Set before Start, so that login and first sync already see this date. Midnight falls into the
  // first run of 30.5 s, yet the award query is heard only later, and once.
  The<Clock>().SetDate(YRUtils::GetTimeByDate("2030-01-01 23:59:50"));
  Start();
  Run(30500ms);
  EXPECT_EQ(server.Count(1004), 1);
  EXPECT_EQ(CountOf("SendOnlineAwardQuery_1597"), 0);
  Run(1s);
  EXPECT_EQ(server.Count(1004), 2);
  Run(60s);
  EXPECT_EQ(server.Count(1004), 4);
  EXPECT_EQ(CountOf("SendOnlineAwardQuery_1597"), 1);

  server.game.Close();
  Run(31s);
  // With the connection closed for 31 s the server's time stands still, so two readings 5 s apart
  // are equal.
  const std::int64_t stopped = YRUtils::GetCurrServerTime();
  Run(5s);
  EXPECT_EQ(YRUtils::GetCurrServerTime(), stopped);
}

TEST_F(ServerClockTest, NobodyAsksForANewDayBeforeMidnight) {
  Start();
  // 23:59:28.5 plus 31.2 s is 23:59:59.7, still the old day. The next 31 s cross midnight and
  // bring the one 1164.
  The<Clock>().SetDate(YRUtils::GetTimeByDate("2030-01-01 23:59:28") + 500);
  clock.SyncServerTime();
  Run(31200ms);  // it looks at the calendar half a second before
  EXPECT_EQ(server.Count(1164), 0);
  Run(31s);
  EXPECT_EQ(server.Count(1164), 1);
}

TEST_F(ServerClockTest, ADayAsleepHasPassed) {
  Start();
  Run(1s);
  const std::int64_t before = YRUtils::GetCurrServerTime();
  constexpr Clock::Milliseconds day = 24 * 60 * 60 * 1000;
  // The whole day passes in a single step, and none of it may be lost.
  loop.Step(day);
  EXPECT_GE(YRUtils::GetCurrServerTime(), before + day);
  Run(1s);
  EXPECT_GE(YRUtils::GetExactServerTime(), before + day + 1000);
}

TEST_F(ServerClockTest, FreeSelectionsAreCounted) {
  Start();
  Run(1100ms);
  const std::string_view tip = XMLManager::GetString("new_chance_to_xuanxiu");
  EXPECT_EQ(LastBadge(), "SetXuanXiuNum 3");
  EXPECT_FALSE(Sees(tip));  // no cooldown is known yet

  // The first cooldown is long over, the second ends in 3 s, the third in 600 s. With the
  // allowance of the first used up, none is free. Once one use is left and 5 s have passed, the
  // first two count, which gives 2.
  Role().UpdateCDInfo({{1, 1}, {2, Now() + 3}, {3, Now() + 600}});
  const int granted = 5 + YRCacheManager::GetVipCacheModel().GetCurVipLevelConfigData().gp;
  Role().UpdateLimitInfo({{1, granted}});  // all used up
  clock.CheckXuanxiuNumHandler();
  EXPECT_EQ(LastBadge(), "SetXuanXiuNum 0");
  Role().UpdateLimitInfo({{1, granted - 1}});
  Run(5s);
  EXPECT_EQ(LastBadge(), "SetXuanXiuNum 2");
  EXPECT_TRUE(Sees(tip));
}

TEST_F(ServerClockTest, TheSceneHearsOfSelectionsThatWereToldBeforeIt) {
  LogIn();
  // This arrives while no scene is open, so the count must still reach the scene that opens later.
  server.Push(3019, List8({{I16(1), I32(1), U8(1), Text("")}}));
  Run(100ms);
  scene = OpenFake<FakeMainScene>(YRDefine::Logic::main);
  clock.SyncServerTime();
  Run(1100ms);
  EXPECT_EQ(LastBadge(), "SetXuanXiuNum 3");
}

TEST_F(ServerClockTest, ReadyTreasuresAreCounted) {
  Start();
  clock.UpdateRobTreasureCD(4, 1);  // nothing is known of treasures yet
  EXPECT_FALSE(clock.CheckTreasureCanBeGot(4));
  // Treasure 4 is due now, 5 has no time at all and 6 is due in 3 s. The badge therefore goes from
  // 1 to 2, and 5 is not counted.
  server.Push(1185, U8(0), List8({{I32(4), I32(Now())}, {I32(5), I32(0)}, {I32(6), I32(Now() + 3)}}));
  Run(1100ms);
  EXPECT_TRUE(clock.CheckTreasureCanBeGot(4));
  EXPECT_FALSE(clock.CheckTreasureCanBeGot(5));
  EXPECT_EQ(CountOf("PostSocketLiner"), 1);
  EXPECT_EQ(CountOf("SetDuobaoNum 1"), 1);
  Run(6s);
  EXPECT_EQ(CountOf("SetDuobaoNum 2"), 1);
}

TEST_F(ServerClockTest, ADueBirthIsCompletedOnce) {
  Start();
  // The birth stays due after this answer, yet 100 s bring no second question. The two events
  // below allow one more, not two.
  server.Answer(1651);  // without a new state
  YRCacheManager::GetPrinceInfoCacheModel().UpdateBearInfo({1, Now() + 5, 0});
  Run(100s);
  EXPECT_EQ(server.Count(1651), 1);
  ZAVAppUtil::CreateAndSendUserDefinedEvent(YRDefine::Event::prince_bear_info_change_event);
  ZAVAppUtil::CreateAndSendUserDefinedEvent(YRDefine::Event::PrinceClassInfoChanged);
  Run(32s);
  EXPECT_EQ(server.Count(1651), 2);
  EXPECT_EQ(server.Count(1658), 0);
  // Jumping 31 minutes ahead is what brings the first 1658.
  YRUtils::UpdateCurrServerTime(YRUtils::GetCurrServerTime() + 31 * 60'000);
  Run(31s);
  EXPECT_EQ(server.Count(1658), 1);
}

}  // namespace
