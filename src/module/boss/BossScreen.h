#pragma once

#include <cstdint>

#include "common/Params.h"
#include "data/cache/YRVipCacheModel.h"

namespace YRDefine::Param {
/// Which boss.
inline constexpr ::ParamKey<int> BossId{"BossId"};
}  // namespace YRDefine::Param

/// The battle's screen as other screens call it, "YRBossMainLogic".
struct BossScreen {
  virtual ~BossScreen() = default;
  /// Both are for VIPs only, from these levels on, and the player is told so.
  enum class Privilege : std::uint8_t { AutomaticAttacks = 4, Substitute = 7 };
  static bool HasPrivilege(Privilege wanted) {
    return YRCacheManager::GetVipCacheModel().GetVIPLevel() >= static_cast<int>(wanted);
  }
  virtual void OfferVip(Privilege wanted) = 0;
  /// Closes the choice of a substitute, and asks who will attack.
  virtual void EndSubstituteChoice() = 0;
  /// Whether the last boss was beaten.
  virtual bool HasFallen() const = 0;
};
