/*
 * Reads the reply to a level reward and reports its level to the role's cache, which thereby
 * learns what was taken.
 */
#include "protocol/requests/LevelRewards.h"

#include "data/cache/YRRoleCacheModel.h"
#include "framework/Replies.h"

namespace YRBridge {

void Receive(ZAVByteArray& pack, LevelAward_1130& reply) {
  reply = pack.Get<LevelAward_1130>();
  YRCacheManager::GetRoleInfoModel().NewLevelUpRewardReceived(reply.level_id);
}

const ReadOnArrival levelRewardReplies{On<LevelAward_1130>(1130)};

}  // namespace YRBridge
