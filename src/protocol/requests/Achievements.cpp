/*
 * Reads the list only for type 0, as other types carry none here.
 */
#include "protocol/requests/Achievements.h"

namespace YRBridge {

void Receive(ZAVByteArray& pack, AchievementMessage_1221& reply) {
  reply.type = pack.GetByte();
  if (reply.type == 0) reply.type_list = pack.Get<decltype(reply.type_list)>();
}

}  // namespace YRBridge
