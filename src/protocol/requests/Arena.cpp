#include "protocol/requests/Arena.h"

#include "framework/Replies.h"
#include "define/Events.h"
#include "platform/Events.h"

namespace YRBridge {

void Receive(ZAVByteArray& pack, Message_1243& reply) {
  reply = pack.Get<Message_1243>();
  ZAVAppUtil::CreateAndSendUserDefinedEvent(YRDefine::Event::fight_role_result);
}

const ReadOnArrival arenaReplies{On<Message_1243>(1243)};

}  // namespace YRBridge
