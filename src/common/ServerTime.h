#pragma once

#include <cstdint>
#include <string>
#include <string_view>

/// The server's clock as the client keeps it, in milliseconds since the epoch, so that every countdown agrees
/// with the server and not with the device. Most fields of the server and of the tables are seconds.
/// Dates and times of day are those of the device's time zone.
namespace YRUtils {

std::int64_t GetCurrServerTime();
/// The same to the millisecond; the one above moves on once a second.
std::int64_t GetExactServerTime();
void UpdateCurrServerTime(std::int64_t milliseconds);
/// The time of the login, in seconds, until the server has told its own.
void StartServerTime(std::int64_t loginSeconds);

/// Seconds that a server or a text names, in milliseconds. What no calendar can hold stays at its end, so
/// that differences of two times never overflow.
std::int64_t InMilliseconds(std::int64_t seconds);

// Countdowns and durations, in milliseconds.
enum class CountdownForm {
  Clock,  // 25:01:01
  Days,   // 01:01:01:01
  Words,  // the same with the words for day, hour, minute and second
};
std::string GetCDTimeStr(std::int64_t milliseconds, CountdownForm form = CountdownForm::Clock);
/// Only the parts that are not 0, in words; "" for less than a second.
std::string GetTimeStr(std::int64_t milliseconds);

// Of times in seconds.
std::string FormatDate(std::int64_t seconds, const char* format = "%Y-%m-%d %H:%M:%S");
std::string GetChineseTimeStr(std::int64_t seconds);
/// A whole number of days, or what is left of the last one as a countdown.
std::string ConvertDate2Str(std::int64_t remainingSeconds);
/// The date at which something ends, or the time of day when it ends today.
std::string ConvertSecond2Data(std::int64_t remainingSeconds, std::int64_t endSeconds);
bool CheckTimeIsToday(std::int64_t seconds);

/// Milliseconds of a local "YYYY-MM-DD hh:mm:ss".
std::int64_t GetTimeByDate(std::string_view date);

// What the server's clock says now.
std::string GetCurServerDate();
/// "0" is Sunday.
std::string GetCurrentWeek();
int GetCurrentHour();
/// When the arena's daily reward is given.
std::int64_t GetArenaRewardCDTimeToday();

}  // namespace YRUtils
