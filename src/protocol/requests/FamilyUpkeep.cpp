/*
 * Reads the replies about a family's level, gifts, blessings, skills and assignments. All but the
 * donation go straight into the league cache; the donation raises an event instead. The table at
 * the end ties each reply type to its message number.
 */
#include "protocol/requests/FamilyUpkeep.h"

#include "data/cache/YRLeagueCacheModel.h"
#include "define/Events.h"
#include "framework/Replies.h"
#include "platform/Events.h"

namespace YRBridge {

using YRCacheManager::GetLeagueCacheModel;
using ZAVAppUtil::CreateAndSendUserDefinedEvent;

void Receive(ZAVByteArray& pack, FamilyUpgrade_1359& reply) {
  reply = pack.Get<FamilyUpgrade_1359>();
  GetLeagueCacheModel().SetLeagueUpgradeCDTime(reply.league_upgrade_time);
  GetLeagueCacheModel().SetLeagueMoney(reply.league_money);
}

/// The amounts themselves come as a push.
void Receive(ZAVByteArray& pack, FamilyDonation_1360& reply) {
  reply = pack.Get<FamilyDonation_1360>();
  // Nothing is cached here; the event only tells its listeners that something has changed.
  CreateAndSendUserDefinedEvent(YRDefine::Event::LeagueNeiWuFuEventChanged);
}

void Receive(ZAVByteArray& pack, FamilyBlessing_1372& reply) {
  // The reply adds no fields to LeagueBuff, so filling its base fills it whole, and the cache gets
  // the same record.
  LeagueBuff& blessing = reply;
  blessing = pack.Get<LeagueBuff>();
  GetLeagueCacheModel().UpdateSingleBuildInfo(blessing);
}

void Receive(ZAVByteArray& pack, FamilySkill_1373& reply) {
  LeaguePractice& skill = reply;
  skill = pack.Get<LeaguePractice>();
  GetLeagueCacheModel().UpdateSinglePracticeInfo(skill);
}

void Receive(ZAVByteArray& pack, Assignments_1374& reply) {
  // Read through the base as well, here the counted list, which is handed to the cache in one
  // piece.
  Counted<std::int32_t, LeagueAssignment>& assignments = reply;
  assignments = pack.Get<Counted<std::int32_t, LeagueAssignment>>();
  GetLeagueCacheModel().UpdateAssignmentData(assignments);
}

void Receive(ZAVByteArray& pack, Assignment_1376& reply) {
  // The reply brings only the id, so the state is supplied here: for task 12 the cache is given 12
  // and 2.
  constexpr int done = 2;
  reply.task_id = pack.GetInt();
  GetLeagueCacheModel().UpdateSingleAssignmentData(reply.task_id, done);
}

const ReadOnArrival familyUpkeepReplies{On<FamilyUpgrade_1359>(1359),  On<FamilyDonation_1360>(1360),
                                        On<FamilyBlessing_1372>(1372), On<FamilySkill_1373>(1373),
                                        On<Assignments_1374>(1374),    On<Assignment_1376>(1376)};

}  // namespace YRBridge
