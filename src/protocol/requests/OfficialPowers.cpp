/*
 * Splits the reply to a used power: a nonzero code returns with an empty effect, which is read
 * only after 0.
 */
#include "protocol/requests/OfficialPowers.h"

#include "protocol/YRNetFactory.h"

namespace YRBridge {

PowerOutcome ReceivePowerEffect_1275(ZAVByteArray& pack) {
  if (const int error = YRNetFactory::CheckMsgCodeUnlessForced(pack).second; error != 0) return {error, {}};
  return {0, pack.Get<PowerEffect_1275>()};
}

}  // namespace YRBridge
