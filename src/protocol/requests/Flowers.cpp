#include "protocol/requests/Flowers.h"

#include "framework/Replies.h"
#include "data/cache/YRFriendsAndEnemiesCacheModel.h"

namespace YRBridge {

void Receive(ZAVByteArray& pack, Message_1247& reply) {
  reply = pack.Get<Message_1247>();
  YRCacheManager::GetFriendsAndEnemiesCacheModel().UpdateFriendMeiliWithRoleId(reply.receiver, reply.charm);
}

const ReadOnArrival flowerReplies{On<Message_1247>(1247), On<Message_1248>(1248)};

}  // namespace YRBridge
