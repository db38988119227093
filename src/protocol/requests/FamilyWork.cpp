/*
 * Reading these replies also brings the family's cache up to date, and `familyWorkReplies` ties
 * each message id to its type.
 */
#include "protocol/requests/FamilyWork.h"

#include "define/Events.h"
#include "framework/Replies.h"
#include "platform/Events.h"

namespace YRBridge {

using YRCacheManager::GetLeagueCacheModel;

void Receive(ZAVByteArray& pack, YardAward_1382& reply) {
  reply = pack.Get<YardAward_1382>();
  YRLeagueCacheModel& family = GetLeagueCacheModel();
  family.SetLeaguePower(reply.league_power);
  family.SetLeagueMoney(reply.league_money);
  family.SetContributionRemain(reply.contribution_remain);
  family.SetContributionTotal(reply.contribution_total);
  // Sent last, so that a listener that looks into the cache finds all four new values.
  ZAVAppUtil::CreateAndSendUserDefinedEvent(YRDefine::Event::LeagueNeiWuFuEventChanged);
}

void Receive(ZAVByteArray& pack, StudySeries& reply) {
  CollageSeries& series = reply;
  series = pack.Get<CollageSeries>();
  GetLeagueCacheModel().UpdateCollageDatas(series);
}

// A question, an answer and a query all bring the whole series, so one type serves the three ids.
const ReadOnArrival familyWorkReplies{On<YardAward_1382>(1382), On<StudySeries>(1383), On<StudySeries>(1384),
                                      On<StudySeries>(1385)};

}  // namespace YRBridge
