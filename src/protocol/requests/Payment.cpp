/*
 * Reads the awards of the first recharge gift when reply 1050 arrives, and marks that gift as
 * taken (-1) in the role cache.
 */
#include "protocol/requests/Payment.h"

#include "data/cache/YRRoleCacheModel.h"
#include "framework/Replies.h"

namespace YRBridge {

void Receive(ZAVByteArray& pack, RecvFirstChargePackage& reply) {
  constexpr int taken = -1;
  YRCacheManager::GetRoleInfoModel().UpdateFirstChargeIden(taken);
  reply = pack.Get<RecvFirstChargePackage>();
}

const ReadOnArrival paymentReplies{On<RecvFirstChargePackage>(1050)};

}  // namespace YRBridge
