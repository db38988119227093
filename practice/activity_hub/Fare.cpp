#include <array>

#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/Answers.h"
#include "practice/Goods.h"
#include "practice/States.h"

/// Three days of recharging, with gifts or phone credit for each. She has recharged on the first two.
namespace Practice {
namespace {

constexpr std::int32_t fareActivity = 88;

struct Fare {
  struct Day {
    std::string_view awards;
    int credit, status;
  };
  std::int64_t begin = The<Clock>().DateSeconds() - 3600, end = begin + std::int64_t{3} * 24 * 3600;
  std::array<Day, 3> days{
      {{"D_1004_5,A_20000", 5, 1}, {"D_1041_5,E_30", 10, 1}, {"D_6200_3,A_80000", 20, 0}}};
  int taken = 0;
};

void TellFare(Reply& reply, std::int32_t activity) {
  const auto& fare = reply.World<Fare>();
  if (activity != fareActivity || The<Clock>().DateSeconds() >= fare.end) return reply.Refuse(eventIsOver);
  std::vector<Bytes> days;
  for (const Fare::Day& day : fare.days) {
    const auto number = static_cast<std::int64_t>(days.size()) + 1;
    days.push_back({I32(900 + number), U8(number), Text(day.awards), I32(day.credit), U8(day.status)});
  }
  reply.Add(I32(activity), I32(412), I32(reply.World<Turnover>().recharged), I32(1000), I32(0),
            I32(fare.begin), I32(fare.end), List32(days));
}

void TakeFare(Reply& reply, std::int32_t activity, std::int32_t detail, std::uint8_t day, std::uint8_t mode,
              ZAVByteArray& rest) {
  auto& fare = reply.World<Fare>();
  if (The<Clock>().DateSeconds() >= fare.end) return reply.Refuse(eventIsOver);
  if (mode == 2 && wire::Read<std::string>(rest).size() != 11) return reply.Refuse(notAllowed);
  if (activity != fareActivity || day < 1 || day > fare.days.size() || fare.days[day - 1U].status != 1)
    return reply.Refuse(notAllowed);
  fare.days[day - 1U].status = 2;
  reply.Add(I32(activity), I32(detail), U8(day), U8(mode),
            mode == 1 ? Given(reply, fare.days[day - 1U].awards) : Text(""));
}

const States fareStates{
    StatesFor::Login,
    {{3094, [](const Fare& fare) { return Bytes{I32(fareActivity), I32(fare.begin), I32(fare.end)}; }}}};
const Answers fareAnswers{{1598, TellFare}, {1599, TakeFare}};

}  // namespace
}  // namespace Practice
