/*
 * Tells from the season table and the server's clock which travel maps are listed and which are
 * open. Normal maps are both at any time. For a seasonal one, IsListed compares dates and IsOpen
 * the hours of the current day; both build full timestamps for IsNowBetween.
 */
#include "module/travel/TravelSeasons.h"

#include <fmt/format.h>

#include <string_view>

#include "common/Fields.h"
#include "common/ServerTime.h"
#include "data/config/Travel.h"

namespace {

constexpr int normalMap = 1, seasonalMap = 2;

/// Between two moments "YYYY-MM-DD hh:mm:ss"; an unreadable one is never reached.
bool IsNowBetween(std::string_view first, std::string_view last) {
  const std::int64_t now = YRUtils::GetCurrServerTime(), start = YRUtils::GetTimeByDate(first);
  // Both ends belong to the span.
  return start > 0 && start <= now && now <= YRUtils::GetTimeByDate(last);
}

std::string StartOfDay(std::string_view date) {
  // "20240105" becomes "2024-01-05 00:00:00"; a text of another length gives an empty one.
  if (date.size() != std::string_view("YYYYMMDD").size()) return "";
  return fmt::format("{}-{}-{} 00:00:00", date.substr(0, 4), date.substr(4, 2), date.substr(6));
}

}  // namespace

namespace TravelSeasons {

bool IsSeasonal(const TravelMapRow& map) { return map.ntype == seasonalMap; }

bool IsListed(const TravelMapRow& map) {
  // A map of neither type is not listed.
  if (!IsSeasonal(map)) return map.ntype == normalMap;
  const TravelMapTimeRow* const season =
      ModelManager::GetJsonModel(YRDefine::JSON::journeyMapTime).GetActivitySployData(map.cid);
  if (!season) return false;
  const Fields dates{season->sploydate, "-"};
  return IsNowBetween(StartOfDay(dates[0]), StartOfDay(dates[1]));
}

bool IsOpen(const TravelMapRow& map) {
  if (!IsSeasonal(map)) return true;
  const Fields hours{ModelManager::GetJsonModel(YRDefine::JSON::journeyMapTime).GetActivitySploytime(map.cid),
                     "-"};
  // The clock is in milliseconds, the formatter takes seconds. Hours of "10:00-22:00" then become
  // two moments of today, the first ending in "10:00:00".
  const std::string today = YRUtils::FormatDate(YRUtils::GetCurrServerTime() / 1000, "%Y-%m-%d");
  return IsNowBetween(fmt::format("{} {}:00", today, hours[0]), fmt::format("{} {}:00", today, hours[1]));
}

}  // namespace TravelSeasons
