/*
 * Reads the reply to a gift of flowers and passes the receiver's new charm to the cache of
 * friends.
 */
#include "protocol/requests/Flowers.h"

#include "data/cache/YRFriendsAndEnemiesCacheModel.h"
#include "framework/Replies.h"

namespace YRBridge {

void Receive(ZAVByteArray& pack, FlowersPurchase_1247& reply) {
  reply = pack.Get<FlowersPurchase_1247>();
  YRCacheManager::GetFriendsAndEnemiesCacheModel().UpdateFriendMeiliWithRoleId(reply.receiver, reply.charm);
}

// `Flowers_1248` is another name for the same type, so both ids run the `Receive` above.
const ReadOnArrival flowerReplies{On<FlowersPurchase_1247>(1247), On<Flowers_1248>(1248)};

}  // namespace YRBridge
