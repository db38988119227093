#pragma once

#include <cstddef>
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
    std::size_t curCount = 0;  // passes begun
  } moveInfo;

  void PlanMove();
};

namespace YRUIUtils {

/// Plans the way and calls the screen's method, which shows one pass after another:
///
///     YRUIUtils::ProgressMoveByUpgradeInfoInCardInfoNode(*this, upgrade, &Self::ProgressMove);
template <class Screen, class Method>
void ProgressMoveByUpgradeInfoInCardInfoNode(Screen& screen, UpgradeInfo& upgrade, Method progressMove) {
  upgrade.PlanMove();
  screen.After(0.01, progressMove);
}

}  // namespace YRUIUtils
