#include "practice/player/Meters.h"

#include <algorithm>
#include <map>

#include "common/Fields.h"
#include "data/config/Items.h"
#include "data/config/Levels.h"
#include "engine/base/Clock.h"
#include "practice/States.h"
#include "practice/World.h"

namespace Practice {
namespace {

/// Server seconds since which each counts up from 0. One that is not named here is full.
struct Meters {
  std::map<Meter, std::int64_t> since;
};

struct Pace {
  int cap, secondsForPoint;
  std::int64_t GetTimeToFill() const { return std::int64_t{cap} * secondsForPoint; }
};

Pace PaceOf(Meter meter, const Player& player) {
  const LevelRow& level = ModelManager::GetJsonModel(YRDefine::JSON::level_exp)[player.level];
  return meter == Meter::Strength ? Pace{level.strength, level.strenRcv}
         : meter == Meter::Energy ? Pace{level.energy, level.energyRcv}
                                  : Pace{level.journeyEnergy, level.journeyEgyRcv};
}

Bytes TellMeters(const Player& player, const Meters& meters) {
  const std::int64_t now = The<Clock>().DateSeconds();
  const auto fields = [&](Meter meter) {
    const std::int64_t timeToFill = PaceOf(meter, player).GetTimeToFill();
    const auto known = meters.since.find(meter);
    const std::int64_t since = known == meters.since.end() ? now - timeToFill : known->second;
    return Bytes{I16(static_cast<int>(meter)), I32(since), I32(since + timeToFill), Text("0")};
  };
  return {I32(now), List8({fields(Meter::Strength), fields(Meter::Energy), fields(Meter::Jingli)})};
}

const States meterStates{StatesFor::Login, {{3020, TellMeters}}};

}  // namespace

bool Spend(Reply& reply, Meter meter, int points) {
  const Pace pace = PaceOf(meter, reply.World<Player>());
  const std::int64_t now = The<Clock>().DateSeconds(), full = now - pace.GetTimeToFill();
  std::int64_t& since = reply.World<Meters>().since.try_emplace(meter, full).first->second;
  const std::int64_t after = std::max(since, full) + std::int64_t{points} * pace.secondsForPoint;
  if (after > now) return false;
  since = after;
  reply.PushState(3020);
  return true;
}

int PointsLeft(Reply& reply, Meter meter) {
  const Pace pace = PaceOf(meter, reply.World<Player>());
  const auto& known = reply.World<Meters>().since;
  const auto since = known.find(meter);
  if (since == known.end()) return pace.cap;
  const std::int64_t points = (The<Clock>().DateSeconds() - since->second) / pace.secondsForPoint;
  return static_cast<int>(std::min<std::int64_t>(points, pace.cap));
}

void FillUp(Reply& reply, int item, int count) {
  const ItemRow& row = ModelManager::GetJsonModel(YRDefine::JSON::item_define)[item];
  const std::map<int, Meter> meters{{1, Meter::Strength}, {2, Meter::Energy}, {27, Meter::Jingli}};
  const auto meter = meters.find(row.atype);
  auto& known = reply.World<Meters>().since;
  if (meter == meters.end() || !known.contains(meter->second)) return;
  known[meter->second] -=
      YRUtils::ToNumber(row.base) * count * PaceOf(meter->second, reply.World<Player>()).secondsForPoint;
  reply.PushState(3020);
}

}  // namespace Practice
