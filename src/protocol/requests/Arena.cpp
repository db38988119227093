/*
 * Decodes two arena replies: opponents are sorted by rank, and a fight's result is announced by an
 * event once it has been read.
 */
#include "protocol/requests/Arena.h"

#include <algorithm>

#include "define/Events.h"
#include "framework/Replies.h"
#include "platform/Events.h"

namespace YRBridge {

void Receive(ZAVByteArray& pack, ArenaOpponents_1239& reply) {
  reply = pack.Get<ArenaOpponents_1239>();
  // Stable, so rows of equal rank keep the server's order.
  std::ranges::stable_sort(reply.candidates, {}, [](const ArenaRow& row) { return row.fighter.rankIdx; });
}

void Receive(ZAVByteArray& pack, ArenaFight_1243& reply) {
  reply = pack.Get<ArenaFight_1243>();
  ZAVAppUtil::CreateAndSendUserDefinedEvent(YRDefine::Event::fight_role_result);
}

// Of the two, only the fight is registered here.
const ReadOnArrival arenaReplies{On<ArenaFight_1243>(1243)};

}  // namespace YRBridge
