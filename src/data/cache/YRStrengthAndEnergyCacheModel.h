#pragma once

#include <cstdint>
#include <optional>

#include "data/cache/YRCacheManager.h"
#include "framework/ZAVModelBase.h"

class ZAVByteArray;
struct LevelRow;

/// The three meters that fill up by themselves: strength for the story, energy for fights against players,
/// jingli for travel. The server only says since when each has been filling and when it is full; the
/// current values are worked out from its clock every second.
class YRStrengthAndEnergyCacheModel : public ZAVModelBase {
 public:
  /// Server seconds.
  struct Times {
    std::int32_t counter_time = 0;  // from here it counts up from 0
    std::int32_t cd_time = 0;       // from here it is full
  };
  struct {
    Times stregth, energy, jingli;
  } table;

  void UpdateData(ZAVByteArray& pack);
  void Update();
  /// Whether it has changed while it fills up; nothing while it is full.
  std::optional<bool> UpdateCurStrength();
  void UpdateCurEnergy();
  void UpdateCurJingLi();

  int GetCurStrength() const { return cur_strength; }
  void SetCurStrength(int value) { cur_strength = value; }
  bool IsStrengthFull() const { return isStrengthFull; }
  int GetCurEnergy() const { return cur_energy; }
  void SetCurEnergy(int value) { cur_energy = value; }
  int GetCurJingli() const { return cur_jingli; }
  void SetCurJingli(int value) { cur_jingli = value; }

  int GetStregthCDTimeHandler() const { return table.stregth.cd_time; }
  int GetEnergyCDTimeHanlder() const { return table.energy.cd_time; }
  int GetJingliCDTimeHandler() const { return table.jingli.cd_time; }

 private:
  int cur_strength = 0, cur_energy = 0, cur_jingli = 0;
  bool isStrengthFull = false;
  int ext_jingli = 0;  // granted on top of the cap of a full meter

  static const LevelRow* RoleLevel();
  static std::optional<bool> Recompute(const Times& times, int cap, int extraWhenFull, double interval,
                                       int& value);
};

namespace YRCacheManager {
YRStrengthAndEnergyCacheModel& GetStrengthAndEnergyCacheModel();
}  // namespace YRCacheManager
