#pragma once

#include "common/Params.h"

namespace YRDefine::Param {
/// Which boss.
inline constexpr ::ParamKey<int> BossId{"BossId"};
}  // namespace YRDefine::Param

/// What the choice of a substitute calls on the battle's screen, "YRBossMainLogic".
struct BossScreen {
  virtual ~BossScreen() = default;
  /// 5: substitutes are for VIPs.
  virtual void ShowMessageBox(int kind) = 0;
};
/// What that screen calls on the ranking by damage, "YRBossHurtLogic", when it has new data.
struct BossRanking {
  virtual ~BossRanking() = default;
  virtual void UpdateViewInfo() = 0;
};
