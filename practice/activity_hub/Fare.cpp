/*
 * Runs an event of three days in which a rise of the recharged sum makes the current day's award
 * ready. Fare holds the dates, the awards and the sum it last saw. TellFare compares that sum with
 * Turnover and lists the days; TakeFare hands out a ready day but does not count, so a recharge
 * shows only after TellFare has run.
 */
#include <array>
#include <utility>

#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/Answers.h"
#include "practice/Goods.h"
#include "practice/player/Newcomer.h"
#include "practice/States.h"

/// Three days with gifts or phone credit for whoever recharges. It is the second, and she has done so on
/// both.
namespace Practice {
namespace {

constexpr std::int32_t fareActivity = 88, secondsOfDay = 86'400;
enum Award : std::uint8_t { notYet, ready, taken };

struct Fare {
  struct Day {
    std::string_view awards;
    int credit;
    Award award;
  };
  // Begun 25 hours ago: 90,000 / 86,400 gives day index 1, the second day. The end is three whole
  // days after the start, which keeps the index at 0 to 2 until then.
  std::int64_t begin = The<Clock>().DateSeconds() - secondsOfDay - 3600, end = begin + 3 * secondsOfDay;
  std::array<Day, 3> days{
      {{"D_1004_5,A_20000", 5, ready}, {"D_1041_5,E_30", 10, ready}, {"D_6200_3,A_80000", 20, notYet}}};
  std::int64_t counted = Turnover{}.recharged;  // what the days know of

  // The exchange comes first, so the sum is noted even when the day's award is already ready or
  // taken. A later call with the same sum changes nothing.
  void Count(std::int64_t recharged) {
    const std::int64_t today = (The<Clock>().DateSeconds() - begin) / secondsOfDay;
    if (recharged > std::exchange(counted, recharged) &&
        days.at(static_cast<std::size_t>(today)).award == notYet)
      days.at(static_cast<std::size_t>(today)).award = ready;
  }
};
// With the sum at 0, her first recharge counts as a rise. The dates stay.
const Newcomer hasNotRecharged{[](Services& world) {
  auto& fare = world.Get<Fare>();
  fare.counted = 0;
  for (Fare::Day& day : fare.days) day.award = notYet;
}};

void TellFare(Reply& reply, std::int32_t activity) {
  auto& fare = reply.World<Fare>();
  if (activity != fareActivity || The<Clock>().DateSeconds() >= fare.end) return reply.Refuse(eventIsOver);
  // This must follow the check of the end: from then on the day index would be 3, and at() throws.
  fare.Count(reply.World<Turnover>().recharged);
  std::vector<Bytes> days;
  for (const Fare::Day& day : fare.days) {
    // Taken before the row is added, so the days are numbered 1 to 3 and their ids 901 to 903.
    const auto number = static_cast<std::int64_t>(days.size()) + 1;
    days.push_back({I32(900 + number), U8(number), Text(day.awards), I32(day.credit), U8(day.award)});
  }
  reply.Add(I32(activity), I32(412), I32(reply.World<Turnover>().recharged), I32(1000), I32(0),
            I32(fare.begin), I32(fare.end), List32(days));
}

void TakeFare(Reply& reply, std::int32_t activity, std::int32_t detail, std::uint8_t day, std::uint8_t mode,
              ZAVByteArray& rest) {
  auto& fare = reply.World<Fare>();
  if (The<Clock>().DateSeconds() >= fare.end) return reply.Refuse(eventIsOver);
  // Only in mode 2 does a text follow, which must have 11 characters.
  if (mode == 2 && wire::Read<std::string>(rest).size() != 11) return reply.Refuse(notAllowed);
  // The range of the day is tested before it serves as an index; day 1 is index 0.
  if (activity != fareActivity || day < 1 || day > fare.days.size() || fare.days[day - 1U].award != ready)
    return reply.Refuse(notAllowed);
  fare.days[day - 1U].award = taken;
  // Goods are given in mode 1 alone. The day counts as taken in the other modes, too.
  reply.Add(I32(activity), I32(detail), U8(day), U8(mode),
            mode == 1 ? Given(reply, fare.days[day - 1U].awards) : Text(""));
}

const States fareStates{
    StatesFor::Login,
    {{3094, [](const Fare& fare) { return Bytes{I32(fareActivity), I32(fare.begin), I32(fare.end)}; }}}};
const Answers fareAnswers{{1598, TellFare}, {1599, TakeFare}};

}  // namespace
}  // namespace Practice
