/*
 * Sets the server clock to four moments of one day and asks the boss timetable which window to
 * show. A window counts up to and including its last second, then the next one follows, and after
 * the day's last there is none.
 */
#include "common/ServerTime.h"
#include "data/config/Boss.h"
#include "tests/GameTest.h"

namespace {

using BossTest = GameTest;

TEST_F(BossTest, TheNextWindowOfTheDayIsShown) {
  const auto& times = ModelManager::GetJsonModel(YRDefine::JSON::bossTimer);
  const struct {
    const char *now, *window;
  } cases[]{{"09:00:00", "12:00-12:30"},
            {"12:30:00", "12:00-12:30"},
            {"12:30:01", "20:00-20:30"},
            {"21:00:00", ""}};
  for (const auto& [now, window] : cases) {
    YRUtils::UpdateCurrServerTime(YRUtils::GetTimeByDate(std::string("2030-01-01 ") + now));
    const BossTimeRow* time = times.GetBossTimerInfo(1);
    EXPECT_EQ(time ? time->stime : "", window) << now;
  }
  // This lookup does not heed the clock: at 21:00 it still gives the first window.
  EXPECT_EQ(times.GetBossTimerModel(1)->stime, "12:00-12:30");
  EXPECT_FALSE(times.GetBossTimerModel(99));
  EXPECT_FALSE(times.GetBossTimerInfo(99));
}

}  // namespace
