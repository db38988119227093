/*
 * Cuts the growth of an experience bar into timed passes.
 */
#include "util/ui/ExpRun.h"

void UpgradeInfo::PlanMove() {
  constexpr double percentPerSecond = 200;
  const auto pass = [](double from, double to) { return Pass{from, to, (to - from) / percentPerSecond}; };
  const double before = dataBefore.expPercent, after = dataAfter.expPercent;

  moveInfo.ary.clear();
  if (!isUpgrade) {
    moveInfo.ary = {pass(before, after)};
    return;
  }
  // From 40% of level 3 to 30% of level 5: 40 to 100 in 0.3 s, 0 to 100 in 1 s, 0 to 30 in 0.15 s.
  moveInfo.ary.push_back(pass(before, 100));
  for (int level = dataBefore.level + 1; level < dataAfter.level; ++level)
    moveInfo.ary.push_back({0, 100, 1});  // slower, so that each new level is seen
  moveInfo.ary.push_back(pass(0, after));
}
