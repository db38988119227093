/*
 * Turns a daily span into two moments of today; the date is read once, so both ends share the same
 * day.
 */
#include "module/activities/TimeOfDay.h"

#include <fmt/format.h>

#include "common/Fields.h"
#include "common/ServerTime.h"

TimeOfDay TimeOfDay::Today(std::string_view text) {
  const Fields ends{text, "-"};
  const std::string date = YRUtils::GetCurServerDate();
  const auto moment = [&](std::string_view time) {
    return YRUtils::GetTimeByDate(fmt::format("{} {}:00", date, time));
  };
  return {moment(ends[0]), moment(ends[1])};
}
