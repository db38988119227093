/*
 * Moves a time on by calendar days in the local time zone.
 */
#include "common/Calendar.h"

#include <ctime>

namespace YRUtils {

std::int64_t DaysLater(std::int64_t milliseconds, int days) {
  constexpr std::int64_t second = 1000;
  const auto time = static_cast<std::time_t>(milliseconds / second);
  std::tm local{};
  localtime_r(&time, &local);
  // The day may run past the month's end; `mktime` turns 32 March into 1 April.
  local.tm_mday += days;
  // -1 lets `mktime` find out whether summer time holds on the new day.
  local.tm_isdst = -1;
  return std::mktime(&local) * second + milliseconds % second;
}

}  // namespace YRUtils
