/*
 * Splits the window at its first underscore, reads both halves as local times and compares the
 * given moment with them.
 */
#include "core/BulletinDate.h"

#include <cstdio>
#include <ctime>
#include <optional>

namespace {

std::optional<std::int64_t> ReadLocalTime(const std::string& text) {
  constexpr int noon = 12;
  std::tm date{};
  date.tm_hour = noon;
  date.tm_isdst = -1;  // the calendar knows
  const int fields = std::sscanf(text.c_str(), "%4d-%2d-%2d %2d:%2d:%2d", &date.tm_year, &date.tm_mon,
                                 &date.tm_mday, &date.tm_hour, &date.tm_min, &date.tm_sec);
  // Counts the fields that were read. Three make a date, and the rest keep their preset:
  // "2030-01-01" is 12:00:00, "2030-01-01 10" is 10:00:00.
  if (fields < 3) return {};
  // std::tm counts years from 1900 and months from 0, so 2030-01 becomes 130 and 0.
  date.tm_year -= 1900;
  date.tm_mon -= 1;
  return std::mktime(&date);
}

}  // namespace

bool IsAnnouncedNow(const std::string& bulletinDate, std::int64_t nowInSeconds) {
  const std::size_t middle = bulletinDate.find('_');
  if (middle == std::string::npos) return false;
  const auto start = ReadLocalTime(bulletinDate.substr(0, middle)),
             end = ReadLocalTime(bulletinDate.substr(middle + 1));
  return start && end && *start <= nowInSeconds && nowInSeconds <= *end;
}
