#pragma once

#include <cstdint>

#include "common/Params.h"

namespace YRDefine::Param {
/// Which boss.
inline constexpr ::ParamKey<int> BossId{"BossId"};
}  // namespace YRDefine::Param

/// The battle's screen as other screens call it, "YRBossMainLogic".
struct BossScreen {
  virtual ~BossScreen() = default;
  /// Both are for VIPs of a high level only, and the player is told so.
  enum class Privilege : std::uint8_t { AutomaticAttacks, Substitute };
  virtual void OfferVip(Privilege wanted) = 0;
  /// Closes the choice of a substitute, and asks who will attack.
  virtual void EndSubstituteChoice() = 0;
  /// Whether the last boss was beaten.
  virtual bool HasFallen() const = 0;
};
/// The rankings and the rewards as that screen calls them, "YRBossHurtLogic" and "YRBossRewardLogic", when it
/// has new data.
struct BossRanking {
  virtual ~BossRanking() = default;
  virtual void UpdateViewInfo() = 0;
};
