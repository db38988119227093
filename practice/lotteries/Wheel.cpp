/*
 * Turns the wheel in one request and pays out in another. TurnWheel reads costs, levels and prizes
 * from the first item of the activity, and the number of turns made today picks the entry in the
 * first two. The amount won waits in a list until ClaimTurn names it. A new day sets back the
 * turns but leaves unclaimed amounts.
 */
#include <array>

#include "common/Fields.h"
#include "practice/activities/Operator.h"
#include "practice/Answers.h"
#include "practice/Goods.h"
#include "practice/lotteries/Unclaimed.h"
#include "practice/player/NewDay.h"
#include "practice/World.h"

/// The lucky wheel. Its prizes come in a fixed order.
namespace Practice {
namespace {

/// In the order of the turns, counted from 0. The third one brings nothing.
constexpr std::array<std::size_t, 5> segmentsWon{1, 5, 2, 4, 7};

struct Wheel {
  std::size_t turns = 0;
  Unclaimed<std::int32_t> prizes;  // yuanbao
};

// The texts are views into the activity's item, so an offer must not outlive it. Without such an
// item, all three are empty.
struct WheelOffer {
  std::string_view costs, vipLevels, prizes;
  static WheelOffer Of(int activity) {
    const OperatorActivity* const known = FindActivity(activity);
    if (!known || known->items.empty()) return {};
    return {known->items[0]['c'], known->items[0]['t'], known->items[0]['r']};
  }
};

void TurnWheel(Reply& reply, std::int32_t activity) {
  if (!IsOn(reply, activity)) return;
  auto& wheel = reply.World<Wheel>();
  const WheelOffer offer = WheelOffer::Of(activity);
  const Fields costs{offer.costs, "_"}, vipLevels{offer.vipLevels, "_"}, prizes{offer.prizes, "#"};
  const auto cost = static_cast<std::int32_t>(costs.Number(wheel.turns));
  // The list of costs also sets how many turns a day has: with three costs, the fourth turn is
  // refused.
  if (wheel.turns >= costs.size()) return reply.Refuse(noneLeft);
  if (reply.World<Player>().vipLevel < vipLevels.Number(wheel.turns)) return reply.Refuse(notFarEnough);
  if (cost > 0 && !Pay(reply, Coin::Yuanbao, cost)) return;
  reply.World<ActivityChances>().wheel = 0;  // only the first turn is free
  reply.PushState(3055);
  // The old count picks the segment, and the increment prepares the next turn. The sixth turn
  // would win segment 1 again, like the first.
  const std::size_t segment = segmentsWon[wheel.turns++ % segmentsWon.size()];
  // The amount is stored even if it is 0, so that the claim for an empty turn finds its entry.
  wheel.prizes.push_back(static_cast<std::int32_t>(prizes.Number(segment)));
  reply.Add(I32(activity), I32(cost), Text(prizes[segment]), I32(wheel.prizes.back()));
}

void ClaimTurn(Reply& reply, std::int32_t activity, std::int32_t cost, std::int32_t award) {
  // The amount comes from the request, so it must be among those won before anything is given. Two
  // equal amounts can be claimed once each.
  if (!reply.World<Wheel>().prizes.Claim(reply, award)) return;
  if (award > 0) Given(reply, "E_" + std::to_string(award));
  reply.Add(I32(activity), I32(cost), I32(award));
}

const NewDay turnsOfToday{[](Reply& reply) {
  reply.World<Wheel>().turns = 0;
  // A fresh ActivityChances supplies the starting number, so it is written down in one place only.
  reply.World<ActivityChances>().wheel = ActivityChances().wheel;
  reply.PushState(3055);
}};

const Answers wheelAnswers{
    {1120,
     [](Reply& reply, std::int32_t activity) {
       reply.Add(I32(activity), I32(static_cast<std::int32_t>(reply.World<Wheel>().turns)));
     }},
    {1121, TurnWheel},
    {1125, ClaimTurn},
};

}  // namespace
}  // namespace Practice
