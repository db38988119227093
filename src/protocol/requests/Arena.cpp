#include "protocol/requests/Arena.h"

#include "define/Events.h"
#include "platform/Events.h"

namespace YRBridge {

void Receive(ZAVByteArray& pack, Message_1243& reply) {
  reply = pack.Get<Message_1243>();
  ZAVAppUtil::CreateAndSendUserDefinedEvent(YRDefine::Event::fight_role_result);
}

}  // namespace YRBridge
