#include <algorithm>

#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/Answers.h"
#include "practice/Goods.h"
#include "practice/player/NewDay.h"

/// Three awards a day for being online: after a minute, after five, after ten. And the reports of who idles.
namespace Practice {
namespace {

struct OnlineAwards {
  struct Award {
    int seconds;
    const char* awards;
  };
  static constexpr Award all[] = {{60, "A_500"}, {300, "D_1004_1"}, {600, "E_10,A_2000"}};
  std::size_t taken = 0;
  std::int64_t since = The<Clock>().DateSeconds();
};

Bytes NextAward(const OnlineAwards& known) {
  if (known.taken == std::size(OnlineAwards::all)) return {I32(-1), Text("")};
  const auto& [seconds, awards] = OnlineAwards::all[known.taken];
  const std::int64_t left = known.since + seconds - The<Clock>().DateSeconds();
  return {I32(std::max<std::int64_t>(left, 0)), Text(awards)};
}

void TakeAward(Reply& reply) {
  auto& known = reply.World<OnlineAwards>();
  if (known.taken == std::size(OnlineAwards::all)) return reply.Problem("all awards of today are taken");
  const char* award = OnlineAwards::all[known.taken++].awards;
  known.since = The<Clock>().DateSeconds();
  reply.Add(Given(reply, award), NextAward(known));
}

/// The client asks for the first one by itself.
const NewDay awardsOfToday{[](Reply& reply) { reply.World<OnlineAwards>() = {}; }};

const Answers onlineAwards{
    {1234, [](Reply&, std::uint8_t /*idles*/) {}},
    {1596, TakeAward},
    {1597, [](Reply& reply) { reply.Add(NextAward(reply.World<OnlineAwards>())); }},
};

}  // namespace
}  // namespace Practice
