/*
 * Lets the player rest or take a gift during set hours, once in each span of them. `IsOpenSince`
 * decides for both, from the hours in the activity's item and the time she last came. Rests also
 * keep a badge up to date through push 3055, sent after a rest and at both ends of each span.
 */
#include <algorithm>

#include <fmt/format.h>

#include "common/Fields.h"
#include "common/ServerTime.h"
#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/activities/Operator.h"
#include "practice/Goods.h"
#include "practice/player/NewDay.h"

/// What is there at some times of day alone: a rest, and gifts.
namespace Practice {
namespace {

constexpr int chancesPush = 3055;

struct LastGift {
  std::int64_t time = 0;
};

std::int64_t Moment() { return The<Clock>().DateSeconds(); }

/// Whether one of "12:00-14:00,18:00-20:00" is on, and she has not been there in it.
bool IsOpenSince(std::string_view times, std::int64_t last) {
  // The hours are set on today's date, so a span must begin and end on the same day.
  const std::string date = YRUtils::FormatDate(Moment(), "%Y-%m-%d");
  const auto seconds = [&](std::string_view time) {
    return YRUtils::GetTimeByDate(fmt::format("{} {}:00", date, time)) / 1000;
  };
  return std::ranges::any_of(YRUtils::split(times, ","), [&](std::string_view time) {
    const Fields ends{time, "-"};
    // Both ends belong to the span. Whoever rested at 12:30 is turned away at 13:00, as 12:30 is
    // not before 12:00, but is let in at 18:10, as it is before 18:00.
    return seconds(ends[0]) <= Moment() && Moment() <= seconds(ends[1]) && last < seconds(ends[0]);
  });
}

const OperatorActivity& NappingHour() { return *FindActivity(104); }
std::string_view HoursToNap() { return NappingHour().items.front()['c']; }

void TellLastRest(Reply& reply, std::int32_t activity) {
  reply.Add(I32(activity), I32(reply.World<ActivityChances>().lastRest));
}
void TakeRest(Reply& reply, std::int32_t activity) {
  if (!FindItem(reply, activity, 1)) return;
  auto& chances = reply.World<ActivityChances>();
  if (!CanRest(chances, reply.World<RunStart>())) return reply.Refuse(notThisHour);
  // Set before the push, which is made from the world as it then is and so already shows the rest
  // as taken.
  chances.lastRest = Moment();
  reply.PushState(chancesPush);
  TellLastRest(reply, activity);
}

/// The badge comes with each rest and goes when it is over. Its last second belongs to it.
const std::vector<Daily> bedsOfToday = [] {
  // "12:00-14:00,18:00-20:00" gives four moments. At 14:00:00 `IsOpenSince` still says yes, so the
  // push waits a little to find the rest over.
  std::vector<Daily> moments;
  for (const std::string_view time : YRUtils::split(HoursToNap(), ","))
    for (const std::string_view end : Fields{time, "-"})
      moments.emplace_back(
          end, [](Reply& reply) { reply.Later(1, [](Reply& later) { later.PushState(chancesPush); }); });
  return moments;
}();

void TellLastGift(Reply& reply, std::int32_t activity) {
  reply.Add(I32(activity), I32(reply.World<LastGift>().time));
}
void TakeGift(Reply& reply, std::int32_t activity, std::int32_t gift) {
  const AskedItem asked = FindItem(reply, activity, gift);
  if (!asked) return;
  if (HasEnded(reply.World<RunStart>(), *asked.activity)) return reply.Refuse(eventIsOver);
  // One time serves all the gifts. That works as long as their hours do not overlap: a gift taken
  // at 09:30 leaves the one from 12:00 open.
  std::int64_t& last = reply.World<LastGift>().time;
  if (!IsOpenSince((*asked.item)['c'], last)) return reply.Refuse(notThisHour);
  last = Moment();
  Given(reply, (*asked.item)['r']);
  TellLastGift(reply, activity);
}

const Answers hourAnswers{{1117, TakeRest}, {1118, TellLastRest}, {1153, TellLastGift}, {1154, TakeGift}};

}  // namespace

// The login push asks this as well as `TakeRest`, so the badge and the refusal follow one rule.
bool CanRest(const ActivityChances& chances, const RunStart& run) {
  return !HasEnded(run, NappingHour()) && IsOpenSince(HoursToNap(), chances.lastRest);
}

}  // namespace Practice
