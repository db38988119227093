#pragma once

#include "data/cache/YRCacheManager.h"
#include "framework/ZAVModelBase.h"

class ZAVByteArray;

/// The buffs that the server grants: shares by which recovery is faster and gains are larger.
class YRBufferCacheModel : public ZAVModelBase {
 public:
  void UpdateData(ZAVByteArray& pack);

  double GetStrengthBuffer() const { return table.strength_buf; }
  double GetEnergyBuffer() const { return table.energy_buf; }
  double GetMoneyBuffer() const { return table.money_buf; }
  double GetExpBuffer() const { return table.exp_buf; }
  /// Nothing speeds up the recovery of jingli.
  double GetJingliBuffer() const { return 0; }

 private:
  struct {
    double strength_buf = 0, energy_buf = 0, money_buf = 0, exp_buf = 0;
  } table;
};

namespace YRCacheManager {
YRBufferCacheModel& GetBufferCacheModel();
}  // namespace YRCacheManager
