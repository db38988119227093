#include "practice/player/Meters.h"

#include <algorithm>
#include <cmath>
#include <map>

#include "common/Fields.h"
#include "data/config/Items.h"
#include "data/config/Levels.h"
#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/family/Gains.h"
#include "practice/family/House.h"
#include "practice/Goods.h"
#include "practice/items/ItemEffects.h"
#include "practice/States.h"
#include "practice/World.h"

namespace Practice {
namespace {

/// Server seconds since which each counts up from 0. One that is not named here is full.
struct Meters {
  std::map<Meter, std::int64_t> since;
};

struct Pace {
  int cap;
  double secondsForPoint;

  std::int64_t PointsAfter(std::int64_t seconds) const {
    return static_cast<std::int64_t>(std::floor(static_cast<double>(seconds) / secondsForPoint));
  }
  /// In whole seconds, after which the client counts as many points.
  std::int64_t TimeFor(std::int64_t points) const {
    const auto time = static_cast<std::int64_t>(std::ceil(static_cast<double>(points) * secondsForPoint));
    return PointsAfter(time) < points ? time + 1 : time;
  }
  std::int64_t GetTimeToFill() const { return TimeFor(cap); }
};

Pace PaceOf(Meter meter, const Player& player, const House& house) {
  const LevelRow& level = ModelManager::GetJsonModel(YRDefine::JSON::level_exp)[player.level];
  const double gain = GainFromFamily(player, house, 'I') / 1000.0;
  return meter == Meter::Strength ? Pace{level.strength, level.strenRcv * (1 - gain)}
         : meter == Meter::Energy ? Pace{level.energy, static_cast<double>(level.energyRcv)}
                                  : Pace{level.journeyEnergy, static_cast<double>(level.journeyEgyRcv)};
}
Pace PaceOf(Meter meter, Reply& reply) { return PaceOf(meter, reply.World<Player>(), reply.World<House>()); }

Bytes TellMeters(const Player& player, const House& house, const Meters& meters) {
  const std::int64_t now = The<Clock>().DateSeconds();
  const auto fields = [&](Meter meter) {
    const std::int64_t timeToFill = PaceOf(meter, player, house).GetTimeToFill();
    const auto known = meters.since.find(meter);
    const std::int64_t since = known == meters.since.end() ? now - timeToFill : known->second;
    return Bytes{I16(static_cast<int>(meter)), I32(since), I32(since + timeToFill), Text("0")};
  };
  return {I32(now), List8({fields(Meter::Strength), fields(Meter::Energy), fields(Meter::Jingli)})};
}

const States meterStates{StatesFor::Login, {{3020, TellMeters}}};

void FillUp(Reply& reply, Meter meter, std::int64_t points) {
  auto& known = reply.World<Meters>().since;
  const auto since = known.find(meter);
  if (since == known.end()) return;  // it is full
  since->second -= PaceOf(meter, reply).TimeFor(points);
  reply.PushState(3020);
}

template <Meter meter>
std::string Refresh(Reply& reply, const ItemUse& used) {
  FillUp(reply, meter, YRUtils::ToNumber(used.item.base) * used.count);
  return "";
}
template <Meter meter>
void Give(Reply& reply, std::int64_t points) {
  FillUp(reply, meter, points);
}

const ItemEffects foodAndDrink{{.atype = 1, .use = Refresh<Meter::Strength>},
                               {.atype = 2, .use = Refresh<Meter::Energy>},
                               {.atype = 27, .use = Refresh<Meter::Jingli>}};
const AwardKinds meterAwards{
    {'P', Give<Meter::Strength>}, {'Q', Give<Meter::Energy>}, {'R', Give<Meter::Jingli>}};

}  // namespace

bool Spend(Reply& reply, Meter meter, int points) {
  const Pace pace = PaceOf(meter, reply);
  const std::int64_t now = The<Clock>().DateSeconds(), full = now - pace.GetTimeToFill();
  std::int64_t& since = reply.World<Meters>().since.try_emplace(meter, full).first->second;
  const std::int64_t filled = now - std::max(since, full), left = pace.PointsAfter(filled) - points;
  if (left < 0) return false;
  since = now - std::max(filled - pace.TimeFor(points), pace.TimeFor(left));
  reply.PushState(3020);
  return true;
}

void Refill(Reply& reply, Meter meter) {
  reply.World<Meters>().since.erase(meter);
  reply.PushState(3020);
}

int PointsLeft(Reply& reply, Meter meter) {
  const Pace pace = PaceOf(meter, reply);
  const auto& known = reply.World<Meters>().since;
  const auto since = known.find(meter);
  if (since == known.end()) return pace.cap;
  const std::int64_t points = pace.PointsAfter(The<Clock>().DateSeconds() - since->second);
  return static_cast<int>(std::min<std::int64_t>(points, pace.cap));
}

}  // namespace Practice
