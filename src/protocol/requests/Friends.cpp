/*
 * The notice is part of reading the reply: it appears with the name that the server sent, once the
 * fields are filled.
 */
#include "protocol/requests/Friends.h"

#include "common/Notices.h"
#include "common/Texts.h"
#include "framework/Replies.h"

namespace YRBridge {

void Receive(ZAVByteArray& pack, AddDislikeMessage_1132& reply) {
  reply = pack.Get<AddDislikeMessage_1132>();
  YRUtils::ShowNotice("ask_to_add_dislike", reply.name);
}

const ReadOnArrival friendReplies{On<AddDislikeMessage_1132>(1132)};

}  // namespace YRBridge
