/*
 * Reads a counted list of stronghold holders and files each under its judianID.
 */
#include "protocol/requests/FamilyDelegates.h"

namespace YRBridge {

void Receive(ZAVByteArray& pack, Message_1427& reply) {
  for (const StrongholdHolder& holder : pack.Get<Counted<std::int32_t, StrongholdHolder>>())
    reply[holder.judianID] = holder;
}

}  // namespace YRBridge
