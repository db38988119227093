#include "protocol/requests/Profile.h"

#include "data/cache/YRRoleCacheModel.h"

namespace YRBridge {

void Receive(ZAVByteArray& pack, Message_1010& reply) {
  reply.signature = pack.GetUtf8();
  YRCacheManager::GetRoleInfoModel().UpdateSignature(reply.signature);
}

}  // namespace YRBridge
