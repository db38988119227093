/*
 * Maintains the lists of friends and enemies and the player's standing in the servant trade, all
 * in one cache model. Changes to the lists are announced by the model's own broadcast, those to
 * the trade by events.
 */
#include "data/cache/YRFriendsAndEnemiesCacheModel.h"
#include "define/Events.h"
#include "session/Pushes.h"

/// Friends, enemies, and the trade with servants.
namespace YRServerBridge {
namespace {

using YRCacheManager::GetFriendsAndEnemiesCacheModel;
using ZAVAppUtil::CreateAndSendUserDefinedEvent;

void OnFriends(const Counted<std::uint8_t, FriendInfo>& friends) {
  // Everybody is added first and the broadcast follows once, so listeners are not called for each
  // person. An empty list still leads to a broadcast.
  for (const FriendInfo& person : friends) GetFriendsAndEnemiesCacheModel().AddFriend(person);
  GetFriendsAndEnemiesCacheModel().UpdateDataBroadcast();
}

void OnEnemies(const Counted<std::uint8_t, EnemyRecord>& enemies) {
  for (const EnemyRecord& person : enemies) GetFriendsAndEnemiesCacheModel().AddEnemy(person);
  GetFriendsAndEnemiesCacheModel().UpdateDataBroadcast();
}

void OnPersonRemoved(std::uint8_t list, std::string_view name) {
  // The number selects the list, 0 for enemies and 1 for friends; any other value removes nobody.
  constexpr int enemies = 0, friends = 1;
  if (list == enemies) GetFriendsAndEnemiesCacheModel().RemoveEnemy(name);
  if (list == friends) GetFriendsAndEnemiesCacheModel().RemoveFriend(name);
}

void OnFriendOnline(std::uint8_t online, std::int32_t roleId) {
  auto& people = GetFriendsAndEnemiesCacheModel();
  // The message gives the state first and the id second; the model wants them the other way round.
  people.UpdateFriendOnlineWithRoleId(roleId, online);
  people.UpdateDataBroadcast();
}

void OnFriendChanged(std::uint8_t change, std::int32_t roleId, std::string_view value) {
  GetFriendsAndEnemiesCacheModel().UpdateFriendNameWithRoleId(change, roleId, value);
}

void OnServantTrade(const RoleTradeInfo& standing) {
  GetFriendsAndEnemiesCacheModel().SetRoleTradeInfoTab(standing);
  CreateAndSendUserDefinedEvent(YRDefine::Event::RoleTradeInfoChanged);
}

void OnServants(const Counted<std::int16_t, SlaveInfo>& servants) {
  // The model gets the number of servants as well as the list, and both are in place before the
  // event. Three servants pass 3, an empty list passes 0.
  GetFriendsAndEnemiesCacheModel().UpdataRoleTradeInfoTab(static_cast<int>(servants.size()));
  GetFriendsAndEnemiesCacheModel().SetSlaveTab(servants);
  CreateAndSendUserDefinedEvent(YRDefine::Event::RoleTradeSlaveInfoChanged);
}

const Pushes friendPushes{
    {3027, OnFriends},       {3028, OnEnemies},      {3053, OnPersonRemoved}, {3084, OnFriendOnline},
    {3086, OnFriendChanged}, {3091, OnServantTrade}, {3092, OnServants},
};

}  // namespace
}  // namespace YRServerBridge
