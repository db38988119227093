#pragma once

#include <cstddef>
#include <string_view>
#include <vector>

#include "data/cache/FriendRecords.h"
#include "data/cache/PageOf.h"
#include "data/cache/YRCacheManager.h"
#include "framework/ZAVModelBase.h"

/// The player's friends and enemies, and the trade with servants. The server sends both lists in pieces;
/// screens are told of changes once reply 1136 has said that they are complete.
///
/// Friends stand as they are shown: the spouse first, then who is online, then the others, each by VIP level
/// and official rank.
class YRFriendsAndEnemiesCacheModel : public ZAVModelBase {
 public:
  // Changes by the server.
  void AddFriend(FriendInfo record);
  void AddEnemy(const EnemyRecord& record);
  void RemoveFriend(std::string_view name);
  void RemoveEnemy(std::string_view name);
  void RemoveAll();
  void UpdateFriendOnlineWithRoleId(int roleId, int online);
  void UpdateFriendMeiliWithRoleId(int roleId, int meili);
  /// Kind 1 is the name, 2 the VIP level, 3 the likes as "mine_all", 4 the signature.
  void UpdateFriendNameWithRoleId(int kind, int roleId, std::string_view info);
  /// Ends a batch of changes: no name twice, and the screens are told.
  void UpdateDataBroadcast();
  void UniqFriends();
  void SetHasQueryData(bool complete) { has_query_data = complete; }
  bool HasQueryData() const { return has_query_data; }

  // Friends and enemies. Pages count from 0; a name that is not there gives nothing, or level 1 and zeros.
  std::vector<FriendPtr> GetFriendsByPageIdx(std::size_t page, std::size_t count) const {
    return PageOf(friends, page, count);
  }
  std::vector<EnemyPtr> GetEnemiesByPageIdx(std::size_t page, std::size_t count) const {
    return PageOf(enemies, page, count);
  }
  FriendPtr GetFriendsInfoByName(std::string_view name) const;
  FriendPtr GetFriendsInfoByRoleId(int roleId) const;
  EnemyPtr GetEnemiesInfoByName(std::string_view name) const;
  int GetFriendsTotalNum() const { return static_cast<int>(friends.size()); }
  int GetEnemiesTotalNum() const { return static_cast<int>(enemies.size()); }
  int GetFriendLvByName(std::string_view name) const { return Friend(name).lv; }

  // What the friends' screens draw again after an update.
  /// The enemy that the server named last, or nothing.
  EnemyPtr GetEnemy() const { return lastEnemy; }
  /// The friend whose likes or signature changed last; nothing when it was an enemy's.
  FriendPtr GetFriendInfoTable() const { return friendInfoTable; }
  /// Whose signature the viewer shows: 0 the player's own, 1 a friend's.
  void SetOpenType(int type) { openType = type; }
  int GetOpenType() const { return openType; }

  // The trade with servants.
  void SetRoleTradeInfoTab(RoleTradeInfo record) { roleTradeInfoTab = std::move(record); }
  const RoleTradeInfo& GetRoleTradeInfoTab() const { return roleTradeInfoTab; }
  void UpdataRoleTradeInfoTab(int servants) {
    roleTradeInfoTab.roleSlaveNum = static_cast<std::uint8_t>(servants);
  }
  void SetSlaveTab(const std::vector<SlaveInfo>& servants);
  const std::vector<SlavePtr>& GetSlaveTab() const { return slaveTab; }
  /// The servant of that name, or nothing.
  SlavePtr GetRoleNameByTab(std::string_view name) const;
  void UpdateSlaveInteractInfo(std::string_view name, int job, int endTime);
  void RemoveSlave(std::string_view name);
  /// Numbers the rows of a page as they come.
  void SetBuySlaveTab(const std::vector<MarketRecord>& page);
  const std::vector<MarketRow>& GetBuySlaveTab() const { return buySlaveTab; }
  /// The rows behind it move up.
  void RemoveBuySlave(std::string_view name);

 private:
  std::vector<FriendPtr> friends;
  std::vector<EnemyPtr> enemies;
  FriendPtr friendInfoTable;
  EnemyPtr lastEnemy;
  bool has_query_data = false;
  int openType = 0;
  RoleTradeInfo roleTradeInfoTab;
  std::vector<SlavePtr> slaveTab;
  std::vector<MarketRow> buySlaveTab;

  const FriendInfo& Friend(std::string_view name) const;
  void SortFriendTable(std::size_t position);
};

namespace YRCacheManager {
YRFriendsAndEnemiesCacheModel& GetFriendsAndEnemiesCacheModel();
}  // namespace YRCacheManager
