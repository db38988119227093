/*
 * Puts the signature from reply 1010 into the role cache too, so the cache holds what the server
 * sent back.
 */
#include "protocol/requests/Profile.h"

#include "data/cache/YRRoleCacheModel.h"
#include "framework/Replies.h"

namespace YRBridge {

void Receive(ZAVByteArray& pack, Signature_1010& reply) {
  reply.signature = pack.GetUtf8();
  YRCacheManager::GetRoleInfoModel().UpdateSignature(reply.signature);
}

const ReadOnArrival profileReplies{On<Signature_1010>(1010)};

}  // namespace YRBridge
