/*
 * Keeps the last time told by the server together with the client's clock at that moment, and
 * formats times, dates and countdowns. The exact time is reckoned from that pair, while the plain
 * one, on which the calendar questions rest, stays as told until the next update. Times to be
 * shown as dates are bounded before they are split into calendar fields in the device's time zone.
 * Until a time has been set, both clocks read 0.
 */
#include "common/ServerTime.h"

#include <fmt/format.h>

#include <array>
#include <ctime>
#include <optional>

#include "common/Fields.h"
#include "common/Texts.h"
#include "engine/base/Clock.h"
#include "engine/base/Game.h"

namespace {

constexpr std::int64_t second = 1000, minute = 60 * second, hour = 60 * minute, day = 24 * hour;

constexpr std::int64_t lastMoment = 253'402'300'799'000;  // of the year 9999

/// What the server has told last, and when by the client's clock.
struct ToldTime {
  // Empty until a time is told, which `StartServerTime` must tell apart from a told 0.
  std::optional<std::int64_t> time;
  Clock::Milliseconds toldAt = 0;
};

struct Duration {
  std::int64_t days, hours, minutes, seconds;

  // Each smaller unit is what the larger ones leave over: 90,061,000 milliseconds give 1 day, 1
  // hour, 1 minute and 1 second.
  explicit Duration(std::int64_t time)
      : days(time / day), hours(time / hour % 24), minutes(time / minute % 60), seconds(time / second % 60) {}
};

std::tm LocalTime(std::int64_t seconds) {
  const auto time = static_cast<std::time_t>(YRUtils::InMilliseconds(seconds) / second);
  std::tm local{};
  localtime_r(&time, &local);
  return local;
}
std::tm ServerLocalTime() { return LocalTime(YRUtils::GetCurrServerTime() / second); }

}  // namespace

namespace YRUtils {

std::int64_t GetCurrServerTime() { return The<ToldTime>().time.value_or(0); }
std::int64_t GetExactServerTime() {
  const auto& [time, toldAt] = The<ToldTime>();
  // Told 5,000 when the client's clock stood at 200, it answers 5,300 once that clock reads 500.
  return time ? *time + The<Clock>().Now() - toldAt : 0;
}
void UpdateCurrServerTime(std::int64_t milliseconds) {
  The<ToldTime>() = {std::clamp<std::int64_t>(milliseconds, 0, lastMoment), The<Clock>().Now()};
}
std::int64_t InMilliseconds(std::int64_t seconds) {
  // Bounded before it is multiplied, since the product of a huge number of seconds would overflow.
  return std::clamp(seconds, -lastMoment / second, lastMoment / second) * second;
}
void StartServerTime(std::int64_t loginSeconds) {
  // A time that has already been told is not replaced by that of the login.
  if (!The<ToldTime>().time) UpdateCurrServerTime(loginSeconds * second);
}

std::string GetCDTimeStr(std::int64_t milliseconds, CountdownForm form) {
  const Duration left(std::max<std::int64_t>(milliseconds, 0));
  // This form has no place for days, so they become hours: 1 day and 1 hour are written as 25.
  if (form == CountdownForm::Clock)
    return fmt::format("{:02}:{:02}:{:02}", left.hours + 24 * left.days, left.minutes, left.seconds);
  if (form == CountdownForm::Days)
    return fmt::format("{:02}:{:02}:{:02}:{:02}", left.days, left.hours, left.minutes, left.seconds);
  std::string text;
  if (left.days > 0) text = fmt::format("{:02}{}", left.days, XMLManager::GetString("day"));
  return text + fmt::format("{:02}{}{:02}{}{:02}{}", left.hours, XMLManager::GetString("hour"), left.minutes,
                            XMLManager::GetString("minu"), left.seconds, XMLManager::GetString("sec"));
}

std::string GetTimeStr(std::int64_t milliseconds) {
  const Duration time(std::max<std::int64_t>(milliseconds, 0));
  std::string text;
  for (const auto& [count, word] : {std::pair(time.days % 100, "day"), std::pair(time.hours, "hour"),
                                    std::pair(time.minutes, "minu"), std::pair(time.seconds, "sec")})
    if (count > 0) text += fmt::format("{:02}{}", count, XMLManager::GetString(word));
  // A unit word can end in a space that parts it from the next number; after the last one it is
  // dropped.
  if (text.ends_with(' ')) text.pop_back();
  return text;
}

std::string FormatDate(std::int64_t seconds, const char* format) {
  const std::tm local = LocalTime(seconds);
  std::array<char, 128> text;
  // `strftime` returns 0 when the result does not fit into the buffer, which yields an empty text.
  return {text.data(), std::strftime(text.data(), text.size(), format, &local)};
}

std::string GetChineseTimeStr(std::int64_t seconds) {
  const std::tm local = LocalTime(seconds);
  return TextWith("proposal_time_format", local.tm_year + 1900, local.tm_mon + 1, local.tm_mday,
                  local.tm_hour, local.tm_min, local.tm_sec);
}

// 90,000 seconds give "1", while 3,600 give "01:00:00".
std::string ConvertDate2Str(std::int64_t remainingSeconds) {
  const std::int64_t milliseconds = remainingSeconds * second;
  return milliseconds >= day ? std::to_string(milliseconds / day) : GetCDTimeStr(milliseconds);
}

std::string ConvertSecond2Data(std::int64_t remainingSeconds, std::int64_t endSeconds) {
  // Less than a day can still cross midnight: at 23:00, something that ends in two hours gets its
  // date and not 01:00:00.
  const bool isLater = remainingSeconds * second >= day || !CheckTimeIsToday(endSeconds);
  return FormatDate(endSeconds, isLater ? "%Y-%m-%d" : "%H:%M:%S");
}

bool CheckTimeIsToday(std::int64_t seconds) { return FormatDate(seconds, "%Y-%m-%d") == GetCurServerDate(); }

std::int64_t GetTimeByDate(std::string_view date) {
  // "YYYY-MM-DD hh:mm:ss": every field has its place.
  const auto field = [date](std::size_t at, std::size_t length) {
    // A field past the end counts as 0, so a date alone means midnight; `substr` would throw for a
    // start beyond the text.
    return at < date.size() ? static_cast<int>(ToNumber(date.substr(at, length))) : 0;
  };
  std::tm local{};
  local.tm_year = field(0, 4) - 1900;
  local.tm_mon = field(5, 2) - 1;
  local.tm_mday = field(8, 2);
  local.tm_hour = field(11, 2);
  local.tm_min = field(14, 2);
  local.tm_sec = field(17, 2);
  // Lets `mktime` find out whether daylight saving time applies on that date.
  local.tm_isdst = -1;
  return std::mktime(&local) * second;
}

std::string GetCurServerDate() { return FormatDate(GetCurrServerTime() / second, "%Y-%m-%d"); }
std::string GetCurrentWeek() { return std::to_string(ServerLocalTime().tm_wday); }
int GetCurrentHour() { return ServerLocalTime().tm_hour; }
// Lies in the past once 21:00 is over, until the date changes.
std::int64_t GetArenaRewardCDTimeToday() { return GetTimeByDate(GetCurServerDate() + " 21:00:00"); }

}  // namespace YRUtils
