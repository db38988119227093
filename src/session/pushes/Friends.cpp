#include "data/cache/YRFriendsAndEnemiesCacheModel.h"
#include "define/Events.h"
#include "session/Pushes.h"

/// Friends, enemies, and the trade with servants.
namespace YRServerBridge {
namespace {

using YRCacheManager::GetFriendsAndEnemiesCacheModel;
using ZAVAppUtil::CreateAndSendUserDefinedEvent;

void ReceivedSocketMsg_3027(const Counted<std::uint8_t, FriendInfo>& friends) {
  for (const FriendInfo& person : friends) GetFriendsAndEnemiesCacheModel().AddFriend(person);
  GetFriendsAndEnemiesCacheModel().UpdateDataBroadcast();
}

void ReceivedSocketMsg_3028(const Counted<std::uint8_t, EnemyRecord>& enemies) {
  for (const EnemyRecord& person : enemies) GetFriendsAndEnemiesCacheModel().AddEnemy(person);
  GetFriendsAndEnemiesCacheModel().UpdateDataBroadcast();
}

void ReceivedSocketMsg_3053(std::uint8_t list, std::string_view name) {
  constexpr int enemies = 0, friends = 1;
  if (list == enemies) GetFriendsAndEnemiesCacheModel().RemoveEnemy(name);
  if (list == friends) GetFriendsAndEnemiesCacheModel().RemoveFriend(name);
  CreateAndSendUserDefinedEvent(YRDefine::Event::updateFriendsAndEnemiesInfoEvent);
}

void ReceivedSocketMsg_3084(std::uint8_t online, std::int32_t roleId) {
  auto& people = GetFriendsAndEnemiesCacheModel();
  people.UpdateFriendOnlineWithRoleId(roleId, online);
  people.UpdateDataBroadcast();
}

void ReceivedSocketMsg_3086(std::uint8_t change, std::int32_t roleId, std::string_view value) {
  GetFriendsAndEnemiesCacheModel().UpdateFriendNameWithRoleId(change, roleId, value);
  CreateAndSendUserDefinedEvent(YRDefine::Event::updateFriendsAndEnemiesInfoEvent);
}

void ReceivedSocketMsg_3091(const RoleTradeInfo& standing) {
  GetFriendsAndEnemiesCacheModel().SetRoleTradeInfoTab(standing);
  CreateAndSendUserDefinedEvent(YRDefine::Event::RoleTradeInfoChanged);
}

void ReceivedSocketMsg_3092(const Counted<std::int16_t, SlaveInfo>& servants) {
  GetFriendsAndEnemiesCacheModel().UpdataRoleTradeInfoTab(static_cast<int>(servants.size()));
  GetFriendsAndEnemiesCacheModel().SetSlaveTab(servants);
  CreateAndSendUserDefinedEvent(YRDefine::Event::RoleTradeSlaveInfoChanged);
}

const Pushes friendPushes{
    {3027, ReceivedSocketMsg_3027}, {3028, ReceivedSocketMsg_3028}, {3053, ReceivedSocketMsg_3053},
    {3084, ReceivedSocketMsg_3084}, {3086, ReceivedSocketMsg_3086}, {3091, ReceivedSocketMsg_3091},
    {3092, ReceivedSocketMsg_3092},
};

}  // namespace
}  // namespace YRServerBridge
