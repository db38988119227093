#include "practice/player/NewDay.h"

#include <ctime>
#include <utility>
#include <vector>

#include "engine/base/Clock.h"
#include "engine/base/Game.h"

namespace Practice {
namespace {

struct Calendar {
  std::int64_t today = Today();
  int visits = 0;  // the watch of an earlier one is over
};

std::vector<void (*)(Reply&)>& Beginnings() {  // filled before the program starts
  static std::vector<void (*)(Reply&)> all;
  return all;
}

/// The counts are told last: with them the client looks at all that a day brings.
void Begin(Reply& reply) {
  for (const auto begin : Beginnings()) begin(reply);
  reply.PushState(3022);
}

/// Looks at the calendar with each full minute, as midnight is one in all time zones.
void Watch(Reply& reply, int visit) {
  auto& calendar = reply.World<Calendar>();
  if (calendar.visits != visit) return;
  if (std::exchange(calendar.today, Today()) != Today()) Begin(reply);
  constexpr std::int64_t minute = 60;
  reply.Later(static_cast<double>(minute - The<Clock>().DateSeconds() % minute),
              [visit](Reply& later) { Watch(later, visit); });
}

const Consequence watchBegins{[](Reply& reply) {
  constexpr int enteringGame = 1003;
  if (reply.id == enteringGame) Watch(reply, ++reply.World<Calendar>().visits);
}};

}  // namespace

NewDay::NewDay(void (*begin)(Reply& reply)) { Beginnings().push_back(begin); }

std::int64_t Today() {
  const std::time_t now = The<Clock>().DateSeconds();
  std::tm date{};
  localtime_r(&now, &date);
  constexpr std::int64_t mostDays = 366;
  return date.tm_year * mostDays + date.tm_yday;
}

}  // namespace Practice
