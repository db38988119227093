#include "protocol/requests/FamilyDelegates.h"

namespace YRBridge {

void Receive(ZAVByteArray& pack, Message_1427& reply) {
  for (const StrongholdOwner& owner : pack.Get<Counted<std::int32_t, StrongholdOwner>>())
    reply[owner.nLigeanceID] = owner;
}

}  // namespace YRBridge
