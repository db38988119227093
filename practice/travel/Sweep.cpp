/*
 * Answers request 1189 by running through a passed level up to five times at once, without
 * battles. Each run costs one point of Jingli per gate and gives the summed awards of all gates.
 * The journey is only read here, so a sweep changes no progress.
 */
#include <fmt/format.h>

#include <map>

#include "common/Fields.h"
#include "data/config/Travel.h"
#include "practice/Goods.h"
#include "practice/player/Meters.h"
#include "practice/travel/Journey.h"

/// The sweep of a level: she fights at all its gates again and again.
namespace Practice {
namespace {

constexpr std::size_t mostRuns = 5;  // one has to watch them all

/// What all gates of a level bring together.
std::string FindsOnTheWay(const Selection<TravelGateRow>& gates) {
  // Two gates that each bring "A_300,B_40" become "A_600,B_80", one entry for each kind of award.
  std::map<std::string, std::int64_t> sums;  // by the award without its amount
  for (const TravelGateRow* gate : gates) {
    const std::string finds = FindsAt(*gate);
    for (const std::string_view award : YRUtils::split(finds, ",")) {
      // The last underscore is the one before the amount: "D_6303_1" has to be split into "D_6303"
      // and 1.
      const std::size_t amount = award.rfind('_');
      sums[std::string(award.substr(0, amount))] += YRUtils::ToNumber(award.substr(amount + 1));
    }
  }
  std::string joined;
  for (const auto& [award, amount] : sums)
    joined += fmt::format("{}{}_{}", joined.empty() ? "" : ",", award, amount);
  return joined;
}

void Sweep(Reply& reply, std::uint8_t kind, std::int32_t map, std::int32_t level) {
  CheckKind(reply, kind, map);
  const auto& levels = reply.World<Journey>().Of(reply.World<Player>()).levels;
  const auto known = levels.find(level);
  if (known == levels.end() || !known->second.isPassed) return reply.Refuse(notFarEnough);

  constexpr int freeFromVipLevel = 4, price = 5;
  const auto& gates = ModelManager::GetJsonModel(YRDefine::JSON::journeyGate).GetAllGatesByLevelId(level);
  const auto energy = static_cast<int>(gates.size());
  // Checked before the payment, so that she doesn't pay for a sweep without energy for a single
  // run.
  if (PointsLeft(reply, Meter::Jingli) < energy) return reply.Refuse(tooTiredToTravel);
  // The price is due once for the whole sweep, not for each run.
  if (reply.World<Player>().vipLevel < freeFromVipLevel && !Pay(reply, Coin::Yuanbao, price)) return;

  std::vector<Bytes> runs;
  // The size is tested first, so no energy is spent on a sixth run. With 12 gates and 30 points
  // there are two runs, and the flag in the answer is 0 because five weren't reached.
  while (runs.size() < mostRuns && Spend(reply, Meter::Jingli, energy)) {
    const std::string finds = FindsOnTheWay(gates);
    Given(reply, finds);
    runs.push_back(Text(fmt::format("{},{},{}", finds, energy, PointsLeft(reply, Meter::Jingli))));
  }
  reply.Add(U8(1), U8(runs.size() == mostRuns), List16(runs));
}

const Answers sweepAnswers{{1189, Sweep}};

}  // namespace
}  // namespace Practice
