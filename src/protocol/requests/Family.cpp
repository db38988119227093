/*
 * Reads the server's replies about founding, leaving and running a family and brings the cached
 * state in line with them. Each Receive takes its values from the pack in order and stores them,
 * mostly in the league cache; the time of an advert goes to the role cache. The table at the end
 * ties reply types to message numbers.
 */
#include "protocol/requests/Family.h"

#include "common/Notices.h"
#include "data/cache/PublicChat.h"
#include "data/cache/YRLeagueCacheModel.h"
#include "data/cache/YRRoleCacheModel.h"
#include "framework/Replies.h"

namespace YRBridge {

using YRCacheManager::GetLeagueCacheModel, YRCacheManager::GetRoleInfoModel;

void Receive(ZAVByteArray& pack, FamilyFounding_1351& reply) {
  reply = pack.Get<FamilyFounding_1351>();
  GetLeagueCacheModel().SetLeagueId(reply.league_id);
  GetLeagueCacheModel().SetLeagueName(reply.league_name);
  // The reply carries no post, so the founder's is set here.
  GetLeagueCacheModel().SetLeaguePost(YRFamilyUitls::FamilyPost::leader_1);
}

void Receive(ZAVByteArray& /*pack*/, FamilyDissolution_1355& /*reply*/) {
  YRUtils::ShowNotice("dissolve_league_succeed");
  GetLeagueCacheModel().ClearWhenExitLeague();
  // The chat lines go with the cached family, or they would outlast it.
  The<PublicChat>().league.clear();
}

void Receive(ZAVByteArray& /*pack*/, FamilyPostEnd_1356& /*reply*/) {
  GetLeagueCacheModel().SetLeaguePost(YRFamilyUitls::FamilyPost::normal);
  // Only the post is known at once; the card comes with the answer to 1361 and is cached by the
  // overload for OwnFamily_1361.
  SendOwnFamilyQuery_1361();
}

void Receive(ZAVByteArray& /*pack*/, FamilyExit_1357& /*reply*/) {
  GetLeagueCacheModel().ClearWhenExitLeague();
  The<PublicChat>().league.clear();
}

void Receive(ZAVByteArray& pack, OwnFamily_1361& reply) {
  // Narrows the reply to its base, so that the card is assigned alone. The password follows it in
  // the pack and must be read second.
  LeagueInfo& card = reply;
  card = pack.Get<LeagueInfo>();
  reply.league_password = pack.GetUtf8();
  GetLeagueCacheModel().UpdateData(card);
  GetLeagueCacheModel().SetLEaguePassword(reply.league_password);
}

void Receive(ZAVByteArray& pack, FamilyAdvert_1377& reply) {
  reply.time = pack.GetInt();
  GetRoleInfoModel().SetLastRecruitTime(reply.time);
}

void Receive(ZAVByteArray& pack, FamilyName_1368& reply) {
  reply.league_name = pack.GetUtf8();
  GetLeagueCacheModel().SetLeagueName(reply.league_name);
}

void Receive(ZAVByteArray& pack, FamilyPassword_1389& reply) {
  reply.password = pack.GetUtf8();
  GetLeagueCacheModel().SetLEaguePassword(reply.password);
}

void Receive(ZAVByteArray& pack, FamilyUpgradeHaste_1379& reply) {
  reply = pack.Get<FamilyUpgradeHaste_1379>();
  GetLeagueCacheModel().SetLeagueLevel(reply.league_level);
  GetLeagueCacheModel().SetLeagueUpgradeCDTime(reply.league_upgrade_time);
}

const ReadOnArrival familyReplies{
    On<FamilyFounding_1351>(1351), On<FamilyDissolution_1355>(1355),  On<FamilyPostEnd_1356>(1356),
    On<FamilyExit_1357>(1357),     On<OwnFamily_1361>(1361),          On<FamilyName_1368>(1368),
    On<FamilyAdvert_1377>(1377),   On<FamilyUpgradeHaste_1379>(1379), On<FamilyPassword_1389>(1389)};

}  // namespace YRBridge
