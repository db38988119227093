/*
 * Turns the stored times of three meters into current values. UpdateData reads a packet, sets the
 * server clock, then stores and recomputes the meters it names; Update recomputes all three from
 * the stored times. Both paths end in Recompute, which writes a value and sends the event only
 * when it differs from the last one. The row of the role's level supplies the intervals, so
 * without that row a meter keeps its value.
 */
#include "data/cache/YRStrengthAndEnergyCacheModel.h"

#include <algorithm>
#include <cmath>
#include <string>
#include <utility>

#include "common/Fields.h"
#include "common/ServerTime.h"
#include "data/cache/YRBufferCacheModel.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/config/Levels.h"
#include "define/Events.h"
#include "engine/base/Log.h"
#include "framework/StateChanges.h"
#include "platform/bytes/Wire.h"
#include "platform/Events.h"

YRStrengthAndEnergyCacheModel& YRCacheManager::GetStrengthAndEnergyCacheModel() {
  return Model<YRStrengthAndEnergyCacheModel>();
}

namespace {

struct MeterState {
  std::int16_t kind;
  YRStrengthAndEnergyCacheModel::Times times;
  std::string extra;
};

}  // namespace

void YRStrengthAndEnergyCacheModel::UpdateData(ZAVByteArray& pack) {
  const std::int64_t serverSeconds = pack.GetInt();
  const auto meters = pack.Get<Counted<std::uint8_t, MeterState>>();
  // The clock is set before the loop because Recompute measures the meters against it. It runs in
  // milliseconds, while the times of the meters are in seconds.
  YRUtils::UpdateCurrServerTime(serverSeconds * 1000);
  for (const auto& [kind, times, extra] : meters) {
    switch (kind) {
      case 1:
        table.stregth = times;
        UpdateCurStrength();
        break;
      case 2:
        table.energy = times;
        UpdateCurEnergy();
        break;
      case 3:
        table.jingli = times;
        // Has to be set before the recompute, which adds it to the cap of a full meter.
        ext_jingli = static_cast<int>(YRUtils::ToNumber(extra));
        UpdateCurJingLi();
        break;
      default:
        break;
    }
  }
}

void YRStrengthAndEnergyCacheModel::Update() {
  UpdateCurStrength();
  UpdateCurEnergy();
  UpdateCurJingLi();
}

std::optional<bool> YRStrengthAndEnergyCacheModel::UpdateCurStrength() {
  const LevelRow* level = RoleLevel();
  if (!level) return {};
  // The buffer is the fraction by which the interval shrinks: strenRcv 300 and a buffer of 0.1
  // give 270 seconds a point.
  const double interval = level->strenRcv * (1 - YRCacheManager::GetBufferCacheModel().GetStrengthBuffer());
  const std::optional<bool> hasChanged = Recompute(table.stregth, level->strength, 0, interval, cur_strength);
  // An empty result means full. The exchange stores the new flag and yields the old one, so Tell
  // runs when the meter becomes full or stops being so, not at each point.
  if (const bool isFull = !hasChanged; std::exchange(isStrengthFull, isFull) != isFull)
    The<StateChanges>().Tell();
  return hasChanged;
}

void YRStrengthAndEnergyCacheModel::UpdateCurEnergy() {
  const LevelRow* level = RoleLevel();
  if (!level) return;
  const double interval = level->energyRcv * (1 - YRCacheManager::GetBufferCacheModel().GetEnergyBuffer());
  Recompute(table.energy, YRCacheManager::GetRoleInfoModel().GetMaxEnergyValue(), 0, interval, cur_energy);
}

void YRStrengthAndEnergyCacheModel::UpdateCurJingLi() {
  const LevelRow* level = RoleLevel();
  if (!level) return;
  const double interval =
      level->journeyEgyRcv * (1 - YRCacheManager::GetBufferCacheModel().GetJingliBuffer());
  Recompute(table.jingli, YRCacheManager::GetRoleInfoModel().GetMaxJingliValue(), ext_jingli, interval,
            cur_jingli);
}

const LevelRow* YRStrengthAndEnergyCacheModel::RoleLevel() {
  return ModelManager::GetJsonModel(YRDefine::JSON::level_exp)
      .Find(YRCacheManager::GetRoleInfoModel().GetRoleLv());
}

std::optional<bool> YRStrengthAndEnergyCacheModel::Recompute(const Times& times, int cap, int extraWhenFull,
                                                             double interval, int& value) {
  const double now = static_cast<double>(YRUtils::GetCurrServerTime()) / 1000;
  // Times still at 0 count as full, so a meter that no packet has named stands at its cap.
  const bool isFull = times.cd_time <= now;
  // This value stays when the interval is 0 or less, which also keeps the division from a zero
  // divisor. Otherwise whole intervals count: with counter_time 1000, now 1650 and an interval of
  // 300, 650 / 300 gives 2, held between 0 and the cap.
  int current = cap;
  if (isFull)
    current = static_cast<int>(std::int64_t{cap} + extraWhenFull);
  else if (interval > 0)
    current = static_cast<int>(
        std::max(0.0, std::min<double>(std::floor((now - times.counter_time) / interval), cap)));

  const bool hasChanged = current != value;
  if (hasChanged) {
    value = current;
    WriteLog("a meter of the role is at " + std::to_string(value) + " of " + std::to_string(cap));
    ZAVAppUtil::CreateAndSendUserDefinedEvent(YRDefine::Event::updateRoleAttrInfoEvent);
  }
  // Full wins over changed: the step that fills the meter still sends the event above, but returns
  // nothing.
  return isFull ? std::nullopt : std::optional(hasChanged);
}
