/*
 * Reads the replies about the families' war and passes them through the battle cache, where the
 * state of the war is kept.
 */
#include "protocol/requests/FamilyWar.h"

#include "framework/Replies.h"

namespace YRBridge {

void Receive(ZAVByteArray& pack, FamilyWarState_1428& /*reply*/) {
  YRCacheManager::GetFamilyBattleCacheModel().InitData(pack.Get<FamilyWarState>());
}

// A holder needs both an id other than 0 and a name to be kept, so a stronghold missing from the
// map has no holder.
void Receive(ZAVByteArray& pack, Strongholds_1427& reply) {
  // One that nobody holds may be listed without a family, too.
  for (const StrongholdHolder& holder : pack.Get<Counted<std::int32_t, StrongholdHolder>>())
    if (holder.LeagueID != 0 && !holder.LeagueName.empty()) reply[holder.judianID] = holder;
  YRCacheManager::GetFamilyBattleCacheModel().judianZhanlingInfo(reply);
}

void Receive(ZAVByteArray& pack, BattleOrderState_1424& reply) {
  auto& war = YRCacheManager::GetFamilyBattleCacheModel();
  war.AddReportList(pack.Get<Counted<std::int32_t, FamilyFighterRecord>>());
  // Taken after the records are added, so that the list includes them.
  reply.fighters = war.GetReportList();
}

const ReadOnArrival familyWarReplies{On<Strongholds_1427>(1427), On<FamilyWarState_1428>(1428)};

}  // namespace YRBridge
