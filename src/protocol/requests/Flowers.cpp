#include "protocol/requests/Flowers.h"

#include "framework/Replies.h"
#include "data/cache/YRFriendsAndEnemiesCacheModel.h"
#include "protocol/YRNetFactory.h"

namespace YRBridge {

void Receive(ZAVByteArray& pack, Message_1247& reply) {
  reply = pack.Get<Message_1247>();
  YRCacheManager::GetFriendsAndEnemiesCacheModel().UpdateFriendMeiliWithRoleId(reply.receiver, reply.charm);
}

GetFlowerListMessage_1249 ReceiveGetFlowerListMessage_1249(ZAVByteArray& pack) {
  if (!YRNetFactory::CheckMsgCode(pack)) return {};
  auto reply = pack.Get<GetFlowerListMessage_1249>();
  --reply.curPageIndex;
  return reply;
}

const ReadOnArrival flowerReplies{On<Message_1247>(1247), On<Message_1248>(1248)};

}  // namespace YRBridge
