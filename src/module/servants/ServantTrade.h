#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "common/Params.h"
#include "data/cache/FriendRecords.h"
#include "data/cache/RankRecords.h"
#include "data/cache/YRFriendsAndEnemiesCacheModel.h"

/// Another player's servant: a row of the reply to message 1085, in wire order.
struct OtherServant {
  std::string roleName;
  std::int32_t roleID = 0;
  std::string headInfo;
  std::uint8_t roleSex = 0, vipLevel = 0;
  std::int16_t roleLevel = 0;
  std::uint8_t group = 0;  // camp
  std::uint8_t rank = 0;
  std::int32_t rolePrice = 0;
  std::uint8_t slaveInteractype = 0;  // 1 while at work
};

/// One of the player's own as she is now; nothing once she belongs to somebody else.
inline const SlaveInfo* FindServant(std::string_view roleName) {
  for (const SlavePtr& servant : YRCacheManager::GetFriendsAndEnemiesCacheModel().GetSlaveTab())
    if (servant->roleName == roleName) return servant.get();
  return nullptr;
}

namespace YRDefine::Param {
/// The servant who gets a job.
inline constexpr ::ParamKey<SlavePtr> UISlaveInteract{"UISlaveInteract"};
/// The player, from the leaderboard, whose servants are looked at.
inline constexpr ::ParamKey<RankedServant> YRRankScrollLogictoScanSlave{"YRRankScrollLogictoScanSlave"};
}  // namespace YRDefine::Param

/// The home of the trade as its lists call it, "YRFriendsTradeLogic".
struct ServantTrade {
  virtual ~ServantTrade() = default;
  /// Asks, and then lets the servant go.
  virtual void AskRelease(std::string_view roleName) = 0;
  /// The market has asked already: buys that player.
  virtual void Buy(std::string_view roleName) = 0;
};
