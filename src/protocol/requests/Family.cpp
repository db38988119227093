#include "protocol/requests/Family.h"

#include "framework/Replies.h"
#include "common/Notices.h"
#include "data/cache/PublicChat.h"
#include "data/cache/YRLeagueCacheModel.h"
#include "data/cache/YRRoleCacheModel.h"

namespace YRBridge {

using YRCacheManager::GetLeagueCacheModel, YRCacheManager::GetRoleInfoModel;

void Receive(ZAVByteArray& pack, Message_1351& reply) {
  reply = pack.Get<Message_1351>();
  GetLeagueCacheModel().SetLeagueId(reply.league_id);
  GetLeagueCacheModel().SetLeagueName(reply.league_name);
  GetLeagueCacheModel().SetLeaguePost(YRFamilyUitls::FamilyPost::leader_1);
}

void Receive(ZAVByteArray& /*pack*/, Message_1355& /*reply*/) {
  YRUtils::ShowNotice("dissolve_league_succeed");
  GetLeagueCacheModel().ClearWhenExitLeague();
  The<PublicChat>().league.clear();
}

void Receive(ZAVByteArray& /*pack*/, Message_1356& /*reply*/) {
  GetLeagueCacheModel().SetLeaguePost(YRFamilyUitls::FamilyPost::normal);
  SendMessage_1361();
}

void Receive(ZAVByteArray& /*pack*/, Message_1357& /*reply*/) {
  GetLeagueCacheModel().ClearWhenExitLeague();
  The<PublicChat>().league.clear();
}

void Receive(ZAVByteArray& pack, Message_1361& reply) {
  LeagueInfo& card = reply;
  card = pack.Get<LeagueInfo>();
  reply.league_password = pack.GetUtf8();
  GetLeagueCacheModel().UpdateData(card);
  GetLeagueCacheModel().SetLEaguePassword(reply.league_password);
}

void Receive(ZAVByteArray& pack, Message_1377& reply) {
  reply.time = pack.GetInt();
  GetRoleInfoModel().SetLastRecruitTime(reply.time);
}

const ReadOnArrival familyReplies{On<Message_1351>(1351), On<Message_1355>(1355), On<Message_1356>(1356), On<Message_1357>(1357), On<Message_1361>(1361), On<Message_1377>(1377)};

}  // namespace YRBridge
