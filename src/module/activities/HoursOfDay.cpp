/*
 * Turns a daily span into a Period: "12:00-14:00" gives today's 12:00:00 and 14:00:01, since 1000
 * ms are added to the end.
 */
#include "module/activities/HoursOfDay.h"

#include <fmt/format.h>

#include "common/Fields.h"
#include "common/ServerTime.h"

Period HoursToday(std::string_view text) {
  const Fields ends{text, "-"};
  const std::string date = YRUtils::GetCurServerDate();
  const auto moment = [&](std::string_view time) {
    return YRUtils::GetTimeByDate(fmt::format("{} {}:00", date, time));
  };
  constexpr int second = 1000;
  return {moment(ends[0]), moment(ends[1]) + second};
}
