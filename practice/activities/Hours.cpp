#include <algorithm>

#include <fmt/format.h>

#include "common/Fields.h"
#include "common/ServerTime.h"
#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/activities/Operator.h"
#include "practice/Goods.h"

/// What is there at some times of day alone: a rest, and gifts.
namespace Practice {
namespace {

struct LastTimes {
  std::int64_t rest = 0, gift = 0;
};

std::int64_t Moment() { return The<Clock>().DateSeconds(); }

/// Whether one of "12:00-14:00,18:00-20:00" is on, and she has not been there in it.
bool IsOpenSince(std::string_view times, std::int64_t last) {
  const std::string date = YRUtils::FormatDate(Moment(), "%Y-%m-%d");
  const auto seconds = [&](std::string_view time) {
    return YRUtils::GetTimeByDate(fmt::format("{} {}:00", date, time)) / 1000;
  };
  return std::ranges::any_of(YRUtils::split(times, ","), [&](std::string_view time) {
    const Fields ends{time, "-"};
    return seconds(ends[0]) <= Moment() && Moment() <= seconds(ends[1]) && last < seconds(ends[0]);
  });
}

void TellLastRest(Reply& reply, std::int32_t activity) {
  reply.Add(I32(activity), I32(reply.World<LastTimes>().rest));
}
void TakeRest(Reply& reply, std::int32_t activity) {
  const AskedItem asked = FindItem(reply, activity, 1);
  if (!asked) return;
  std::int64_t& last = reply.World<LastTimes>().rest;
  if (!IsOpenSince((*asked.item)['c'], last)) return reply.Refuse(notThisHour);
  last = Moment();
  reply.World<ActivityChances>().rests = 0;
  reply.PushState(3055);
  TellLastRest(reply, activity);
}

void TellLastGift(Reply& reply, std::int32_t activity) {
  reply.Add(I32(activity), I32(reply.World<LastTimes>().gift));
}
void TakeGift(Reply& reply, std::int32_t activity, std::int32_t gift) {
  const AskedItem asked = FindItem(reply, activity, gift);
  if (!asked) return;
  std::int64_t& last = reply.World<LastTimes>().gift;
  if (!IsOpenSince((*asked.item)['c'], last)) return reply.Refuse(notThisHour);
  last = Moment();
  Given(reply, (*asked.item)['r']);
  TellLastGift(reply, activity);
}

const Answers hourAnswers{{1117, TakeRest}, {1118, TellLastRest}, {1153, TellLastGift}, {1154, TakeGift}};

}  // namespace
}  // namespace Practice
