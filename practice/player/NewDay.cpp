#include "practice/player/NewDay.h"

#include <fmt/format.h>

#include <ctime>
#include <string>
#include <utility>
#include <vector>

#include "common/Calendar.h"
#include "common/ServerTime.h"
#include "engine/base/Clock.h"
#include "engine/base/Game.h"

namespace Practice {
namespace {

struct Calendar {
  std::int64_t today = Today(), lastLook = The<Clock>().DateSeconds();
  int visits = 0;  // the watch of an earlier one is over
};

std::vector<void (*)(Reply&)>& Beginnings() {  // filled before the program starts
  static std::vector<void (*)(Reply&)> all;
  return all;
}

struct DailyDeed {
  std::string time;
  void (*deed)(Reply& reply);
};
std::vector<DailyDeed>& DailyDeeds() {  // filled before the program starts
  static std::vector<DailyDeed> all;
  return all;
}

/// The counts are told last: with them the client looks at all that a day brings.
void Begin(Reply& reply) {
  for (const auto begin : Beginnings()) begin(reply);
  reply.PushState(3022);
}

/// When it was that time of day last.
std::int64_t LastTime(std::string_view time, std::int64_t now) {
  const auto on = [time](std::int64_t day) {
    return YRUtils::GetTimeByDate(fmt::format("{} {}:00", YRUtils::FormatDate(day, "%Y-%m-%d"), time)) / 1000;
  };
  return on(now) <= now ? on(now) : on(YRUtils::DaysLater(now * 1000, -1) / 1000);
}

/// Looks at the calendar with each full minute, as midnight is one in all time zones.
void Watch(Reply& reply, int visit) {
  auto& calendar = reply.World<Calendar>();
  if (calendar.visits != visit) return;
  const std::int64_t now = The<Clock>().DateSeconds(), before = std::exchange(calendar.lastLook, now);
  for (const auto& [time, deed] : DailyDeeds())
    if (LastTime(time, now) > before) deed(reply);
  if (std::exchange(calendar.today, Today()) != Today()) Begin(reply);
  // To the millisecond: a client that asks at midnight already gets what the new day brings.
  constexpr Clock::Milliseconds minute = 60'000;
  reply.Later(static_cast<double>(minute - The<Clock>().Date() % minute) / 1000,
              [visit](Reply& later) { Watch(later, visit); });
}

const Consequence watchBegins{[](Reply& reply) {
  constexpr int enteringGame = 1003;
  if (reply.id == enteringGame) Watch(reply, ++reply.World<Calendar>().visits);
}};

}  // namespace

NewDay::NewDay(void (*begin)(Reply& reply)) { Beginnings().push_back(begin); }
Daily::Daily(std::string_view time, void (*deed)(Reply& reply)) {
  DailyDeeds().push_back({std::string(time), deed});
}

std::int64_t LastMidnight() { return LastTime("00:00", The<Clock>().DateSeconds()); }

std::int64_t Today() {
  const std::time_t now = The<Clock>().DateSeconds();
  std::tm date{};
  localtime_r(&now, &date);
  constexpr std::int64_t mostDays = 366;
  return date.tm_year * mostDays + date.tm_yday;
}

}  // namespace Practice
