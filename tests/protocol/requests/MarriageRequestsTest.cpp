/*
 * Plays a courtship and then a marriage against the practice server and checks that each reply is
 * read to its last byte. The exchanges come in two tables because the player must be married in
 * between, which the test does directly on the server. Within a table the order matters as well,
 * since the world keeps what each request did.
 */
#include "module/marriage/Fights.h"
#include "practice/marriage/Wedding.h"
#include "practice/player/Limits.h"
#include "practice/World.h"
#include "protocol/requests/Orphans.h"
#include "protocol/requests/Partners.h"
#include "tests/protocol/requests/Exchange.h"

namespace {

using namespace YRBridge;

/// Each answer depends on what was done before, so these are asked in the order of a courtship.
struct MarriageRequestsTest : ExchangesTest {};

// Replies 3038 and 3037 answer requests 1262 and 1263. Request 1255 is sent without and with a
// name, because both forms must be readable. Joining at Lord Shen's by 1256 comes before the
// contest of 1257 and the giving up of 1259.
const Exchange courtshipExchanges[] = {
    {1251, [] { SendZhaoqinPublish_1251(2, 1006); }, As<ZhaoqinPublish_1251>},
    {1252, [] { SendQueryZhaoqinList_1252(1, 10, 2, ""); }, As<QueryZhaoqinList_1252>},
    {1253, [] { SendJoinMarriageRob_1253("Captain Rong"); }, Nothing},
    {3038, [] { SendQueryMarriageRobDetail_1262("Captain Rong"); }, As<MarriageRob>},
    {1254, [] { SendMarriageRob_1254("Captain Rong", "Mei"); }, As<MarriageRob_1254>},
    {1267, [] { SendQueryMarriageGiveup_1267("Captain Rong"); }, As<std::string>},
    {1255, [] { SendQueryUndermine_1255(1, 10); }, As<QueryUndermine_1255>},
    {1255, [] { SendQueryUndermine_1255(1, 10, "Lord Shen"); }, As<QueryUndermine_1255>},
    {1256, [] { SendJoinUndermine_1256("Lord Shen"); }, As<JoinUndermine_1256>},
    {3037, [] { SendQueryMarriageUndermineDetail_1263("Lord Shen"); }, As<UnderminedLovers>},
    {1257, [] { SendMarriageUndermine_1257("Lord Shen", "Mei"); }, As<MarriageUndermine_1257>},
    {1259, [] { SendMarriageUndermineGiveUp_1259("Lord Shen"); }, As<MarriageUndermineGiveUp_1259>},
    {1261, [] { SendMarriageSeeking_1261(1, 1007); }, As<MarriageSeeking_1261>},
    {1272, [] { SendPartnersQuery_1272(); }, As<Partners_1272>},
    {1270, [] { SendQueryProposalList_1270(1, 30'000); }, As<QueryProposalList_1270>},
    {1271, [] { SendProposalResponse_1271(1, 2); }, As<ProposalResponse_1271>},
    {1269, [] { SendProposal_1269("Mei", 1100, 1, "Tea?"); }, Nothing},
};

// These rows are tried only after the wedding. Reply 3041 answers request 1266.
const Exchange marriedExchanges[] = {
    {3041, [] { SendQueryMarriageStatus_1266(); }, As<MarriageRecord>},
    {1260, [] { SendMarriageInteract_1260(3); }, As<MarriageInteract_1260>},
    {1258, [] { SendMarriageUndermineCounterattack_1258("Master Pepper"); },
     As<MarriageUndermineCounterattack_1258>},
    {1672, [] { SendQueryOrphans_1672(1); }, As<Orphans_1672>},
    {1673, [] { SendAdopt_1673(9001); }, As<std::int64_t>},
};

}  // namespace

TEST_F(MarriageRequestsTest, BothSidesAgreeOnEveryByte) {
  server.world.Get<Practice::Player>().gender = 1;  // only husbands fight back
  // Replaces all items with one each of 1006 and 1007, which rows 1251 and 1261 name.
  server.world.Get<Practice::Items>().all = {{1, 1006, 1}, {2, 1007, 1}};
  // A proposal must be waiting before the table starts, so that 1270 has one to list and 1271 one
  // to answer.
  server.Do([](Practice::Reply& reply) { Practice::Propose(reply, "Lady Wen", "Tea?"); });
  TryAll(courtshipExchanges);
  // Runs between the tables, since the second asks about a marriage that does not exist until now.
  server.Do([](Practice::Reply& reply) {
    Practice::Marry(reply, "Lady Wen");
    Practice::Rest(reply, 6, 0);  // after the fight about another couple
  });
  TryAll(marriedExchanges);
}
