#include "protocol/requests/Activities.h"

namespace YRBridge {

void Receive(ZAVByteArray& pack, ActivityRest_1117& reply) {
  reply.activity_id = pack.GetInt();
  // Widened before multiplying: 1,700,000,000 seconds in milliseconds exceed 32 bits.
  reply.last_time = std::int64_t{pack.GetInt()} * 1000;
}

}  // namespace YRBridge
