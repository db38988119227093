/*
 * Works out how many points each meter holds from the time alone, with no timer running. A meter
 * is stored as the moment from which it counts up from 0, so giving points moves that moment back
 * and spending moves it forward. PaceOf derives cap and speed anew from level, VIP level, house
 * and buffs, and Find fits the stored moment to that speed before anybody reads it. A meter
 * without an entry is full.
 */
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
#include "practice/kitchen/Buffs.h"
#include "practice/States.h"
#include "practice/World.h"

namespace Practice {
namespace {

struct Pace {
  int cap;
  double secondsForPoint;

  std::int64_t PointsAfter(std::int64_t seconds) const {
    return static_cast<std::int64_t>(std::floor(static_cast<double>(seconds) / secondsForPoint));
  }
  /// In whole seconds, after which the client counts as many points.
  std::int64_t TimeFor(std::int64_t points) const {
    // Rounded up, as PointsAfter rounds down. At 2.5 seconds a point, 3 points need 7.5 and so 8
    // seconds, and 8 seconds give 3 points again. The next line adds a second should the
    // floating-point division fall just short.
    const auto time = static_cast<std::int64_t>(std::ceil(static_cast<double>(points) * secondsForPoint));
    return PointsAfter(time) < points ? time + 1 : time;
  }
  std::int64_t GetTimeToFill() const { return TimeFor(cap); }
};

/// One that is not named here is full.
struct Meters {
  struct Filling {
    std::int64_t since;      // server seconds from which it counts up from 0
    double secondsForPoint;  // at which it has done so
  };
  std::map<Meter, Filling> all;

  /// When its pace has changed, the points that are there stay. Nothing for a full one.
  Filling* Find(Meter meter, const Pace& pace) {
    const auto known = all.find(meter);
    if (known == all.end()) return nullptr;
    auto& [since, secondsForPoint] = known->second;
    if (secondsForPoint != pace.secondsForPoint) {
      const std::int64_t now = The<Clock>().DateSeconds();
      // Whole points are counted at the old pace and turned into time at the new one. After 45
      // seconds at 10 a point there are 4 points; at 5 a point they are worth 20 seconds, so since
      // becomes now - 20. The begun fifth point is lost. The cap is not applied here; PointsLeft
      // and Spend do that.
      since = now - pace.TimeFor(Pace{pace.cap, secondsForPoint}.PointsAfter(now - since));
      secondsForPoint = pace.secondsForPoint;
    }
    return &known->second;
  }
};

Pace PaceOf(Meter meter, const Player& player, const House& house, const Buffs& buffs) {
  const LevelRow& level = ModelManager::GetJsonModel(YRDefine::JSON::level_exp)[player.level];
  const VipRow* const vip =
      ModelManager::GetJsonModel(YRDefine::JSON::vip_config).GetVipConfigModelByLevel(player.vipLevel);
  const auto share = [&](char effect) {  // as much as the client takes for possible
    // The gain is in thousandths: 200 cuts the time for a point to 0.8 of it, and anything from
    // 500 up halves it.
    return 1 - std::min(GainOf(player, house, buffs, effect) / 1000.0, 0.5);
  };
  return meter == Meter::Strength ? Pace{level.strength, level.strenRcv * share('I')}
         : meter == Meter::Energy ? Pace{level.energy + (vip ? vip->pal : 0), level.energyRcv * share('J')}
                                  : Pace{level.journeyEnergy, static_cast<double>(level.journeyEgyRcv)};
}
Pace PaceOf(Meter meter, Reply& reply) {
  return PaceOf(meter, reply.World<Player>(), reply.World<House>(), reply.World<Buffs>());
}

Bytes TellMeters(const Player& player, const House& house, const Buffs& buffs, Meters& meters) {
  const std::int64_t now = The<Clock>().DateSeconds();
  const auto fields = [&](Meter meter) {
    const Pace pace = PaceOf(meter, player, house, buffs);
    const std::int64_t timeToFill = pace.GetTimeToFill();
    const Meters::Filling* known = meters.Find(meter, pace);
    // A full meter is told as one that has finished filling just now, which makes the end sent
    // below equal to now.
    const std::int64_t since = known ? known->since : now - timeToFill;
    return Bytes{I16(static_cast<int>(meter)), I32(since), I32(since + timeToFill), Text("0")};
  };
  return {I32(now), List8({fields(Meter::Strength), fields(Meter::Energy), fields(Meter::Jingli)})};
}

const States meterStates{StatesFor::Login, {{3020, TellMeters}}};

void FillUp(Reply& reply, Meter meter, std::int64_t points) {
  const Pace pace = PaceOf(meter, reply);
  Meters::Filling* const known = reply.World<Meters>().Find(meter, pace);
  if (!known) return;  // it is full
  // This may go beyond the cap. The surplus does not show, as PointsLeft cuts it off and Spend
  // ignores the time beyond a full meter.
  known->since -= pace.TimeFor(points);
  reply.PushState(3020);
}

template <Meter meter>
std::string Refresh(Reply& reply, const ItemUse& used) {
  if (!HasRoom(reply, meter)) return "";
  // The room has to be measured before FillUp, which would shrink it.
  CheckWaste(reply, used, PaceOf(meter, reply).cap - PointsLeft(reply, meter));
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
  auto& meters = reply.World<Meters>();
  // A full meter has no entry to move, so it gets one that has just filled up. An existing entry
  // is left as it is, and Find then adapts it to the present pace.
  meters.all.try_emplace(meter, Meters::Filling{full, pace.secondsForPoint});
  std::int64_t& since = meters.Find(meter, pace)->since;
  const std::int64_t filled = now - std::max(since, full), left = pace.PointsAfter(filled) - points;
  if (left < 0) return false;
  // TimeFor rounds up, so taking off the time for the spent points alone could cost one more. At
  // 1.5 seconds a point, 3 seconds hold 2 points; spending 1 takes off 2 seconds, and the 1 second
  // left is worth nothing. The time for the points that must remain, here 2 seconds, is therefore
  // the least that is kept. Otherwise the time towards a begun point is kept as far as the
  // rounding allows.
  since = now - std::max(filled - pace.TimeFor(points), pace.TimeFor(left));
  reply.PushState(3020);
  return true;
}

void Refill(Reply& reply, Meter meter) {
  // No entry means full, at whatever cap she has by then.
  reply.World<Meters>().all.erase(meter);
  reply.PushState(3020);
}

int PointsLeft(Reply& reply, Meter meter) {
  const Pace pace = PaceOf(meter, reply);
  const Meters::Filling* const known = reply.World<Meters>().Find(meter, pace);
  if (!known) return pace.cap;
  const std::int64_t points = pace.PointsAfter(The<Clock>().DateSeconds() - known->since);
  return static_cast<int>(std::min<std::int64_t>(points, pace.cap));
}

bool HasRoom(Reply& reply, Meter meter) {
  if (PointsLeft(reply, meter) < PaceOf(meter, reply).cap) return true;
  return reply.Refuse(meterIsFull), false;
}

}  // namespace Practice
