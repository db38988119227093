#pragma once

#include <optional>

#include "framework/Need.h"
#include "protocol/requests/WorldBoss.h"

/// Who has done how much to the boss is asked for by the window that shows it, and kept in the state, where
/// its lists find it.
class BossRanks {
 public:
  BossRanks(ZAVUILogicExtend& window, int bossId);

 private:
  std::optional<YRBridge::BossRanking_1556> told;
  Need need;
};
