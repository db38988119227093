/*
 * Checks the clock that follows the server and the texts made from its times. Tests that need a
 * fixed present set the clock to noon of a known day first. Clock and countdowns run in
 * milliseconds, while the login time and several calendar helpers take seconds, hence the
 * divisions by 1000.
 */
#include <gtest/gtest.h>

#include "common/ServerTime.h"
#include "data/config/Costumes.h"
#include "engine/base/Game.h"

namespace {

using namespace YRUtils;

struct ServerTimeTest : testing::Test {
  Game game;
  const std::int64_t noon = GetTimeByDate("2030-01-01 12:00:00");  // a Tuesday
};

TEST_F(ServerTimeTest, BeginsWithTheLoginUntilTheServerTellsItsOwn) {
  StartServerTime(1'700'000'000);
  EXPECT_EQ(GetCurrServerTime(), 1'700'000'000'000);
  UpdateCurrServerTime(noon);
  // Once the server has told its time, a login may no longer set the clock back.
  StartServerTime(1'700'000'000);
  EXPECT_EQ(GetCurrServerTime(), noon);
}

TEST_F(ServerTimeTest, WritesCountdowns) {
  // Parts of a second are cut off, so 59'999 is still 59 seconds. 90'061'000 is a day, an hour, a
  // minute and a second: the plain clock folds the day into 25 hours, and the words name days only
  // if there are some. A time that has passed counts as zero.
  const struct {
    std::int64_t time;
    const char *clock, *days, *words;
  } cases[]{{0, "00:00:00", "00:00:00:00", "00h 00m 00s"},
            {59'999, "00:00:59", "00:00:00:59", "00h 00m 59s"},
            {3'723'000, "01:02:03", "00:01:02:03", "01h 02m 03s"},
            {90'061'000, "25:01:01", "01:01:01:01", "01d 01h 01m 01s"},
            {8'640'000'000, "2400:00:00", "100:00:00:00", "100d 00h 00m 00s"},
            {-5'000, "00:00:00", "00:00:00:00", "00h 00m 00s"}};
  for (const auto& one : cases) {
    EXPECT_EQ(GetCDTimeStr(one.time), one.clock);
    EXPECT_EQ(GetCDTimeStr(one.time, CountdownForm::Days), one.days);
    EXPECT_EQ(GetCDTimeStr(one.time, CountdownForm::Words), one.words);
  }
  // Parts that are zero are left out, so a day and two seconds show neither hours nor minutes, and
  // zero shows nothing.
  EXPECT_EQ(GetTimeStr(3'600'000), "01h");
  EXPECT_EQ(GetTimeStr(86'402'000), "01d 02s");
  EXPECT_EQ(GetTimeStr(0), "");
  EXPECT_EQ(ConvertDate2Str(86400), "1");
  EXPECT_EQ(ConvertDate2Str(3599), "00:59:59");
}

TEST_F(ServerTimeTest, ATimeBeyondAnyCalendarIsLate) {
  // Its negative fits too, as only the least number has no counterpart.
  constexpr std::int64_t never = std::numeric_limits<std::int64_t>::max();
  UpdateCurrServerTime(noon);
  EXPECT_FALSE(HasClothExpired(never));
  EXPECT_TRUE(HasClothExpired(-never));
  EXPECT_TRUE(GetChineseTimeStr(never).starts_with("9999-12-31"));
}

TEST_F(ServerTimeTest, KnowsTheDay) {
  UpdateCurrServerTime(noon);
  // The first second of the next day: one less is still today and shows as a clock time, while
  // this one shows as a date.
  const std::int64_t midnight = GetTimeByDate("2030-01-02 00:00:00") / 1000;
  EXPECT_TRUE(CheckTimeIsToday(midnight - 1));
  EXPECT_FALSE(CheckTimeIsToday(midnight));
  EXPECT_EQ(ConvertSecond2Data(60, midnight - 1), "23:59:59");
  EXPECT_EQ(ConvertSecond2Data(60, midnight), "2030-01-02");
  EXPECT_EQ(GetCurrentWeek(), "2");
  EXPECT_EQ(GetCurrentHour(), 12);
  // Nine hours after noon, which is 21:00 of the same day.
  EXPECT_EQ(GetArenaRewardCDTimeToday(), noon + 9 * 3'600'000);
  EXPECT_EQ(GetChineseTimeStr(noon / 1000), "2030-01-01 12:00:00");
}

}  // namespace
