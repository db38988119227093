#include "practice/draws/LoginDays.h"

#include <fmt/format.h>

#include "practice/Answers.h"
#include "practice/Goods.h"
#include "practice/items/Boxes.h"
#include "practice/player/Newcomer.h"
#include "practice/player/NewDay.h"
#include "practice/States.h"
#include "practice/training/Training.h"

/// The presents of the first seven days: each can be taken once, from its day on.
namespace Practice {
namespace {

std::string Info(const LoginDays& days) {
  std::string text;
  for (int day = 1; day <= std::min(days.today, 7); ++day)
    text += fmt::format("{}{}_{}", day > 1 ? "_" : "", day, days.taken.contains(day) ? 1 : 0);
  return text;
}

void TakePresent(Reply& reply, std::int32_t day) {
  auto& days = reply.World<LoginDays>();
  if (day < 1 || day > std::min(days.today, 7) || !days.taken.insert(day).second)
    return reply.Refuse(alreadyHers);
  reply.Add(I32(day), Given(reply, ContentsOf(8999 + day)), Text(Info(days)));
}

const States loginDays{
    StatesFor::Login,
    {{3060, [](const LoginDays& days) { return Bytes{I32(days.today), Text(Info(days))}; }}}};
const Answers presents{{1052, TakePresent}};
const Newcomer firstDay{[](Services& world) { world.Get<LoginDays>() = {.today = 1, .taken = {}}; }};
/// Who practises at midnight hears of the day when she comes back: with this push her client ends a practice
/// that she has paid for.
const NewDay nextLoginDay{[](Reply& reply) {
  ++reply.World<LoginDays>().today;
  if (!IsPractising(reply)) reply.PushState(3060);
}};

}  // namespace
}  // namespace Practice
