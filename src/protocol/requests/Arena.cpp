#include "protocol/requests/Arena.h"

#include <algorithm>

#include "define/Events.h"
#include "framework/Replies.h"
#include "platform/Events.h"

namespace YRBridge {

void Receive(ZAVByteArray& pack, Message_1239& reply) {
  reply = pack.Get<Message_1239>();
  std::ranges::stable_sort(reply.candidates, {}, [](const ArenaRow& row) { return row.fighter.rankIdx; });
}

void Receive(ZAVByteArray& pack, Message_1243& reply) {
  reply = pack.Get<Message_1243>();
  ZAVAppUtil::CreateAndSendUserDefinedEvent(YRDefine::Event::fight_role_result);
}

const ReadOnArrival arenaReplies{On<Message_1243>(1243)};

}  // namespace YRBridge
