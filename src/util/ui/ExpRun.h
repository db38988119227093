#pragma once

#include <vector>

#include "engine/base/Seconds.h"

/// What strengthening has done to a card, and the way of its experience bar from there to here: one pass for
/// each level on the way.
struct UpgradeInfo {
  struct Standing {
    int level = 1;
    double expPercent = 0;  // of what the level needs
  };
  struct Pass {
    double percentBefore, percentAfter;
    Seconds time;
  };

  bool isUpgrade = false;
  Standing dataBefore, dataAfter;
  struct {
    std::vector<Pass> ary;
  } moveInfo;

  void PlanMove();
};
