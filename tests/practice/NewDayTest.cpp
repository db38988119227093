/*
 * Lets the clock pass midnight and other hours and compares what the client then knows of its
 * daily things. SpendTheDay changes the server's world and pushes the states; Known reads the same
 * things from the client's caches, so a check covers the way between them, too. A test sets the
 * date first, enters, and then lets Run lead over the hour.
 */
#include "practice/player/NewDay.h"

#include "common/ServerTime.h"
#include "data/cache/YRLeagueCacheModel.h"
#include "data/cache/YRRoleCacheModel.h"
#include "practice/family/House.h"
#include "practice/player/Limits.h"
#include "protocol/requests/Practice.h"
#include "tests/PalaceTest.h"

namespace {

constexpr int wheel = 52, dragonHall = 1;

struct NewDayTest : PalaceTest {
  static void SetDate(std::string_view date) { The<Clock>().SetDate(YRUtils::GetTimeByDate(date)); }
  void SpendTheDay() {
    server.Do([](Practice::Reply& reply) {
      Practice::CountToday(reply, wheel);
      reply.World<Practice::Player>().salaryTaken = true;
      reply.World<Practice::House>().blessings[dragonHall].times = 2;
      // Salary and blessing were set straight in the world; the caches that Known reads learn of
      // such changes by pushed states.
      reply.PushState(3004);
      reply.PushState(3043);
    });
    Run(100ms);
  }
  static std::string Known() {
    const auto& role = YRCacheManager::GetRoleInfoModel();
    // The pointer may be null when no blessing is known. Known shows 0 for that as well as for a
    // blessing that was not used.
    const LeagueBuff* const blessing =
        YRCacheManager::GetLeagueCacheModel().GetBuildEnActiveInfoByBuildID(dragonHall);
    return fmt::format("{} {} {}", role.GetLimitInfoByType(wheel).lnum, role.IsReceivedSalary(),
                       blessing ? blessing->building_use_time : 0);
  }
};

TEST_F(NewDayTest, WhoPlaysOnHasEverythingAgainAtMidnight) {
  SetDate("2030-03-04 23:59:00");
  Enter();
  SpendTheDay();
  EXPECT_EQ(Known(), "1 true 2");
  Run(60s);
  EXPECT_EQ(Known(), "0 false 0");

  SpendTheDay();
  // The clock stood at the first minute of this day and leaps to ten seconds before its end. A
  // wait for a full day, begun before the leap, would end far too late.
  SetDate("2030-03-05 23:59:50");
  Run(60s);
  EXPECT_EQ(Known(), "0 false 0") << "each midnight, also when the date was moved";
}

TEST_F(NewDayTest, ABedIsOfferedAsLongAsItIsFree) {
  const auto beds = [] { return YRCacheManager::GetRoleInfoModel().GetActivityPartakeInfo().recess; };
  SetDate("2030-03-04 17:59:30");
  Enter();
  EXPECT_EQ(beds(), 0);
  // This leads to 18:00:10, and the 90 seconds below to 20:01:00: one step into the time of the
  // free bed and one out of it.
  Run(40s);
  EXPECT_EQ(beds(), 1);
  SetDate("2030-03-04 19:59:30");
  Run(90s);
  EXPECT_EQ(beds(), 0);
}

TEST_F(NewDayTest, MidnightBringsAPresentAndEndsNoPractice) {
  const auto day = [] { return YRCacheManager::GetRoleInfoModel().table.loginrewards_table->day; };
  SetDate("2030-03-04 23:59:00");
  Enter();
  Run(60s);
  EXPECT_EQ(day(), 4);

  SetDate("2030-03-05 23:59:30");
  YRBridge::SendPracticeStart_1226(1);
  Run(1s);
  // Tells the client of the practice that has begun, so that it is under way when midnight comes.
  server.PushState(3063);
  Run(60s);
  EXPECT_EQ(server.Count(1227), 0) << "she has paid for it";
  EXPECT_EQ(day(), 4) << "she hears of it when she comes back";
}

}  // namespace
