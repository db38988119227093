/*
 * Sends the requests of the court's features to the practice server and reads the replies with the
 * client's own readers, so that a field which one side writes and the other doesn't expect comes
 * to light. The table of exchanges covers the plain cases through TryAll. The tests after it look
 * closer at leaderboards, at refusals, and at what a reply changes in the client's caches; for the
 * last, Read builds a message by hand and needs no server.
 */
#include "data/cache/YRFriendsAndEnemiesCacheModel.h"
#include "data/cache/YRLeagueCacheModel.h"
#include "data/cache/YRRoleCacheModel.h"
#include "practice/World.h"
#include "protocol/requests/Achievements.h"
#include "protocol/requests/Activities.h"
#include "protocol/requests/Arena.h"
#include "protocol/requests/Banquet.h"
#include "protocol/requests/Duels.h"
#include "protocol/requests/Exchange.h"
#include "protocol/requests/Flowers.h"
#include "protocol/requests/Kitchen.h"
#include "protocol/requests/Leaderboards.h"
#include "protocol/requests/LevelRewards.h"
#include "protocol/requests/OfficialPowers.h"
#include "protocol/requests/Palaces.h"
#include "protocol/requests/Practice.h"
#include "protocol/requests/Quiz.h"
#include "protocol/requests/Role.h"
#include "protocol/requests/Share.h"
#include "protocol/requests/Treasures.h"
#include "protocol/YRNetFactory.h"
#include "tests/protocol/requests/Exchange.h"
#include "util/server/Requests.h"

namespace {

using namespace YRBridge;
using namespace Practice;

/// Rivals, couples, officials, and what the palace offers beside the cards.
struct CourtRequestsTest : ExchangesTest {
  // The change of camp in the table below pays with item 1117, so she must own one before the
  // exchanges begin.
  CourtRequestsTest() { server.world.Get<Practice::Items>().all.push_back({99, 1117, 1}); }
  // Gives the bytes of the latest request with this id. "nothing" stands in when there was none,
  // so a comparison fails with a readable text instead of following a null pointer.
  std::string Sent(int id) { return server.Last(id) ? server.Last(id)->body.raw : "nothing"; }

  template <class Record>
  static Record Read(const Bytes& body) {
    // The bytes are read in big-endian order, as the number helpers write them. Reading does more
    // than fill the record: it also updates the caches, and some tests below call Read for that
    // alone and drop what it returns.
    ZAVByteArray pack(ZAVByteArray::Endian::Big, body.raw);
    Record record{};
    ReadMessage(pack, record);
    return record;
  }
};

// A row holds the id of the awaited message, the call that asks for it, and the way to read it.
// The id is mostly the one in the call's name; 3063 and 3076 are states that a query brings
// besides its own reply, so the same call has two rows. The order matters where a deed needs an
// earlier one: a camp is chosen before it is changed, and a practice is started before its gain is
// asked for.
const Exchange courtExchanges[] = {
    {1171, [] { SendDuel_1171("Lady Wen"); }, As<std::int64_t>},
    {1172, [] { SendNumberedDuel_1172(1); }, As<std::int64_t>},
    {1174, [] { SendQueryPVPPlayersListMessage_1174(); }, As<PVPPlayerListMessage_1174>},
    {1175, [] { SendQueryPVPEnemyListMessage_1175(); }, As<PVPEnemyListMessage_1175>},
    {1176, [] { SendQueryPVPSinglePlayerMessage_1176("Lady Wen"); }, As<PVPSinglePlayerInfoMessage_1176>},
    {1186, [] { SendTreasureFightOfGuide_1186(); }, As<std::int64_t>},
    {1219, [] { SendPalaceFightOfGuide_1219(); }, As<PalaceFightOfGuide_1219>},

    {1237, [] { SendArenaEntry_1237(); }, Nothing},
    {1238, [] { SendArenaRanking_1238(); }, As<ArenaRanking_1238>},
    {1239, [] { SendArenaOpponentsQuery_1239(); }, As<ArenaOpponents_1239>},
    {1242, [] { SendArenaAward_1242(); }, As<ArenaAward_1242>},
    {1243, [] { SendArenaFight_1243(0, "Lady Wen", 11); }, As<ArenaFight_1243>},
    {1244, [] { SendArenaEnemiesQuery_1244(1, 10); }, As<ArenaEnemies_1244>},
    {1245, [] { SendArenaRestFinish_1245(); }, Nothing},
    {1246, [] { SendArenaFightPurchase_1246(1); }, As<ArenaFightPurchase_1246>},

    {1221, [] { SendQueryAchievementMessage_1221(0); }, As<AchievementMessage_1221>},
    {1221, [] { SendQueryAchievementMessage_1221(2); }, As<AchievementMessage_1221>},
    {1222, [] { SendAchievementPrizeMessage_1222(100); }, As<AchievementPrizeMessage_1222>},

    {1111, [] { SendActivityTypesQuery_1111(); }, As<ActivityTypes_1111>},
    {1119, [] { SendActivityTradesQuery_1119(103); }, As<ActivityTrades_1119>},
    {1114, [] { SendActivityTrade_1114(1, 103); }, As<ActivityTrade_1114>},
    {1118, [] { SendActivityRestQuery_1118(104); }, As<ActivityRestState_1118>},
    {1117, [] { SendActivityRest_1117(104); }, As<ActivityRest_1117>},
    {1112, [] { SendActivityStepsQuery_1112(106); }, As<ActivitySteps_1112>},
    {1113, [] { SendActivityStepAward_1113(106, 1); }, As<ActivityStepAward_1113>},
    {1126, [] { SendFundsQuery_1126(107); }, Nothing},
    {1127, [] { SendFundPurchase_1127(1, 107); }, Nothing},
    {1128, [] { SendFundAward_1128(107, 1); }, As<FundAward_1128>},
    {1156, [] { SendPhoneCreditQuery_1156(114); }, As<PhoneCreditState_1156>},
    {1155, [] { SendPhoneCredit_1155(114, 1, "13800000000", "13800000000"); }, Nothing},
    {1153, [] { SendHourlyAwardQuery_1153(116); }, As<HourlyAwardState_1153>},
    {1154, [] { SendHourlyAward_1154(116, 2); }, As<HourlyAward_1154>},
    {1235, [] { SendExchangeMessage_1235(1101, 1, 2); }, As<ExchangeMessage_1235>},

    {1247, [] { SendFlowersPurchase_1247("Lady Wen", 1028, 9, "For the tea."); }, As<FlowersPurchase_1247>},
    {1248, [] { SendFlowers_1248("Lady Wen", 1028, 9, ""); }, As<Flowers_1248>},
    {1249, [] { SendFlowerRecordsQuery_1249(0, 1, 10); }, As<GetFlowerListMessage_1249>},
    {1250, [] { SendDeleteFlowerMessage_1250(0, 1); }, Nothing},

    {1007, [] { SendCampChoice_1007(3); }, As<CampChoice_1007>},
    {1008, [] { SendCampChange_1008(1, 1117); }, As<CampChange_1008>},
    {1009, [] { SendHeadPicture_1009(5001); }, As<HeadPicture_1009>},
    {1009, [] { SendHeadPicture_1009("a picture"); }, As<HeadPicture_1009>},
    {1092, [] { SendUserGuideStep_1092(12, 0); }, Nothing},

    {1185, [] { QueryRobTreasureHandler(); }, ByItsScreen},
    {1225, [] { SendPracticeQuery_1225(); }, Nothing},
    {3063, [] { SendPracticeQuery_1225(); }, As<Counted<std::int32_t, PracticeInfo>>},
    {1226, [] { SendPracticeStart_1226(1); }, ByItsScreen},
    {1228, [] { SendPracticeGain_1228(0); }, ByItsScreen},
    {1227, [] { SendPracticeStop_1227(1); }, As<std::uint8_t>},
    {1229, [] { SendPracticeAward_1229(1); }, ByItsScreen},

    {1129, [] { SendLevelAwardsQuery_1129(); }, As<std::string>},
    {1130, [] { SendLevelAward_1130(0, 15); }, As<LevelAward_1130>},
    {1150, [] { SendShare_1150(); }, ByItsScreen},
    {1151, [] { SendShareAward_1151(1); }, ByItsScreen},
    {1152, [] { SendShareQuery_1152(); }, ByItsScreen},
    {1580, [] { SendQuizEntry_1580(1); }, As<QuizEntry_1580>},
    {1581, [] { SendQuizExit_1581(1); }, Nothing},
    {1582, [] { SendQuizAnswer_1582(1, 20, 1); }, As<QuizAnswer_1582>},
    {1583, [] { SendQuizRanking_1583(1); }, As<QuizRanking_1583>},
    {1853, [] { SendQuizUnused_1853(1); }, Nothing},

    {1511, [] { SendKitchenQuery_1511(); }, Nothing},
    {1512, [] { SendDish_1512(1); }, Nothing},
    {1513, [] { SendDishFinish_1513(1); }, Nothing},
    {1514, [] { SendDishAward_1514(101); }, Nothing},
    {1515, [] { SendBuffsQuery_1515(); }, Nothing},
    {3076, [] { SendBuffsQuery_1515(); }, As<Counted<std::int32_t, BuffInfo>>},
    {1516, [] { SendDishOfGuide_1516(); }, Nothing},

    {1275, [] { SendPower_1275("", 14, false, "2"); }, [](auto& pack) { ReceivePowerEffect_1275(pack); }},
    {1276, [] { SendPowerTargetsQuery_1276(3, 1); }, As<PowerTargets_1276>},
    {1277, [] { SendPowerTargetSearch_1277("Lady Wen"); }, As<FoundPowerTargets_1277>},
    {1278, [] { SendPowerOfGuide_1278(); }, [](auto& pack) { ReceivePowerEffect_1275(pack); }},
    {1279, [] { SendPowerRestFinish_1279(3); }, Nothing},
    {1281, [] { SendPalaceRanking_1281(19); }, As<PalaceRanking_1281>},
    {1282, [] { SendPalaceResidentsQuery_1282(19); }, As<PalaceResidents_1282>},
    {1283, [] { SendBanquetQuery_1283(); }, As<BanquetState_1283>},
    {1284, [] { SendBanquetEntry_1284(); }, As<BanquetEntry_1284>},
    {1285, [] { SendBanquetRanking_1285(1, 10); }, As<BanquetRanking_1285>},
    {1286, [] { SendBanquetTaps_1286(40); }, As<BanquetResult_1286>},
};

TEST_F(CourtRequestsTest, BothSidesAgreeOnEveryByte) {
  The<Clock>().SetDate(1'893'499'200'000);  // noon, when a rest and a gift can be taken
  TryAll(courtExchanges);
  // The table sends 1009 twice and this sees the later one, with the picture itself: a 2 that
  // marks the kind, then the raw bytes with no length before them.
  EXPECT_EQ(Sent(1009), (Bytes{U8(2), Raw("a picture")}).raw);
  // The order on the wire is not that of the arguments: the power, 14, comes before the name,
  // which is empty here, then the force as a byte, then the last text.
  EXPECT_EQ(Sent(1275), (Bytes{U8(14), Text(""), U8(0), Text("2")}).raw);
}

TEST_F(CourtRequestsTest, EveryLeaderboardHasItsOwnEntries) {
  for (const std::size_t board : {1, 2, 3, 4, 5, 6, 7, 8, 9, 10}) {
    SCOPED_TRACE(board);
    SendQueryRankMessage_1321(board);
    ZAVByteArray* pack = Reply(1321);
    // A missing reply ends the whole test here, since everything below reads from the pointer.
    ASSERT_TRUE(pack);
    RankInfoMessage_1321 reply, unpacked;
    Receive(*pack, reply);
    // The first reading has moved the position, so the pack is rewound and read again, this time
    // unpacked by hand if it was compressed. Both readings must agree, and the second shows that
    // no byte is left over, which would mean that the two sides differ about the fields.
    pack->Reset();
    ZAVByteArray body = pack->compress ? pack->Uncompress() : *pack;
    Receive(body, unpacked);
    EXPECT_EQ(body.GetAvailable(), 0u);
    EXPECT_EQ(reply.type, board);
    EXPECT_GT(reply.playerlist.size(), 1u);
    EXPECT_EQ(reply.myself.prop_val, unpacked.myself.prop_val);
    EXPECT_EQ(reply.myself.rank, unpacked.myself.rank);
  }
}

TEST_F(CourtRequestsTest, AnOfficialPowerMayNeedForce) {
  // One error asks whether she wants to use force, the other is an ordinary refusal. The first
  // must come through as itself. The second may be reported by another number, but neither as that
  // question nor as 0, which would look like success.
  for (const int error : {YRNetFactory::errorUnlessForced, 5711}) {
    server.Refuse(1275, static_cast<std::int16_t>(error));
    SendPower_1275("Lady Wen", 3, false, "");
    const int outcome = ReceivePowerEffect_1275(*Reply(1275)).error;
    EXPECT_EQ(outcome == YRNetFactory::errorUnlessForced, error == YRNetFactory::errorUnlessForced);
    EXPECT_NE(outcome, 0);
  }
}

TEST_F(CourtRequestsTest, RepliesReachTheStateModels) {
  auto& role = YRCacheManager::GetRoleInfoModel();
  auto& friends = YRCacheManager::GetFriendsAndEnemiesCacheModel();
  friends.AddFriend({.name = "Lady Wen", .role_id = 10'002});
  Read<FlowersPurchase_1247>({I32(10'002), I32(99)});
  // A purchase for somebody who is not in the list must pass without harm and leave the friend's
  // 99 as it is, not turn it into 50.
  Read<FlowersPurchase_1247>({I32(10'003), I32(50)});  // no friend
  EXPECT_EQ(friends.GetFriendsInfoByName("Lady Wen")->meili, 99);

  Read<CampChoice_1007>({U8(2), Text("")});
  EXPECT_EQ(YRCacheManager::GetLeagueCacheModel().GetCampId(), 2);
  // The camp is 2 by now, so the 1 expected next can only come from this second message.
  Read<CampChange_1008>(U8(1));
  EXPECT_EQ(YRCacheManager::GetLeagueCacheModel().GetCampId(), 1);

  Read<LevelAward_1130>({I32(0), I16(15), Text("A_1")});
  EXPECT_TRUE(role.CheckLevelUpRewardReceived(15));

  // Two buffs are put in first, or the list would be empty anyway and the check below would prove
  // nothing. There is no Run between the query and the check, so the old buffs must be gone when
  // the call returns.
  role.UpdateBuffInfo({{1, "10", 500}, {2, "5", 500}});
  server.Refuse(1515, 5711);
  SendBuffsQuery_1515();
  EXPECT_TRUE(role.GetBuffInfo().empty());

  // The wire has seconds in 32 bits, the record milliseconds: 2,000,000,000 becomes
  // 2,000,000,000,000. The product no longer fits 32 bits, so it must be widened before it is
  // multiplied.
  EXPECT_EQ(Read<ActivityRest_1117>({I32(1), I32(2'000'000'000)}).last_time, 2'000'000'000'000);
}

}  // namespace
