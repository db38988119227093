/*
 * Does for princes, families, the farm, the world boss and the player's appearance what the
 * everyday tests do for cards and mail. A table of exchanges is sent to the practice server in
 * order, and each reply must be used up to the last byte by its reader. A second test pins the
 * values that the client fills in or packs together when it writes a request. The remaining tests
 * use no server: they read hand-built bodies and check the family data, the card and the events
 * that result. Those bodies depend on each other within a test, because later replies act on what
 * earlier ones stored.
 */
#include "common/ServerTime.h"
#include "data/cache/YRBagCacheModel.h"
#include "data/cache/YRLeagueCacheModel.h"
#include "data/cache/YRRoleCacheModel.h"
#include "define/Events.h"
#include "practice/World.h"
#include "protocol/requests/Costumes.h"
#include "protocol/requests/Family.h"
#include "protocol/requests/FamilyDelegates.h"
#include "protocol/requests/FamilyLists.h"
#include "protocol/requests/FamilyUpkeep.h"
#include "protocol/requests/FamilyWar.h"
#include "protocol/requests/FamilyWishTree.h"
#include "protocol/requests/Farm.h"
#include "protocol/requests/FlowerFavour.h"
#include "protocol/requests/Items.h"
#include "protocol/requests/PalaceStruggle.h"
#include "protocol/requests/Partners.h"
#include "protocol/requests/Princes.h"
#include "protocol/requests/PrizeAddress.h"
#include "protocol/requests/Profile.h"
#include "protocol/requests/RebornSkills.h"
#include "protocol/requests/WorldBoss.h"
#include "tests/data/StateTest.h"
#include "tests/protocol/requests/Exchange.h"

namespace {

using namespace YRBridge;
using namespace Practice;
using testing::Contains;
using testing::IsEmpty;
using Attires = Counted<std::uint8_t, PrinceAttireOrder>;
using CardIds = std::vector<std::int64_t>;

/// Princes, families, the farm, the world boss, and how others see the player.
struct HouseholdRequestsTest : ExchangesTest {
  // The player starts without a family, since the table first applies to family 71 and then founds
  // a new one.
  HouseholdRequestsTest() { server.world.Get<Practice::Player>().family = 0; }
};

// The rows share one world and their order is part of the test. Family 71 is applied to and the
// application ended before "Lotus" is founded with the password "lotus1", which the dissolution
// repeats. The boss is entered by 1550 before it is fought by 1551, and the costume's skill is
// upgraded by 1505 before 1506 resets it. Row 1660 appears twice because an empty list of attires
// must still be written in a form that the server can read. Rows with ByItsScreen check only that
// a reply comes; those with Nothing fail if it has any content.
const Exchange householdExchanges[] = {
    {1650, [] { SendConception_1650(); }, Nothing},
    {1651, [] { SendBirth_1651(); }, Nothing},
    {1652, [] { SendPregnancyEnd_1652(); }, Nothing},
    {1653, [] { SendUnbornGender_1653(); }, Nothing},
    {1655, [] { SendPrinceName_1655("Yun"); }, Nothing},
    {1656, [] { SendPrinceUnused_1656(1, 2, 3); }, Nothing},
    {1658, [] { SendLessonsQuery_1658(0); }, Nothing},
    {1659, [] { SendAttireRenewal_1659(1, 101, 30); }, ByItsScreen},
    {1660, [] { SendAttireWear_1660(1, Attires{{101, 30}, {201, 0}}); }, Nothing},
    {1660, [] { SendAttireWear_1660(1, Attires{}); }, Nothing},
    {1661, [] { SendAllAttiresQuery_1661(0); }, Nothing},
    {1662, [] { SendAttiresQuery_1662(1, 0); }, ByItsScreen},
    {1663, [] { SendPrincesQuery_1663(0); }, Nothing},
    {1272, [] { SendPartnersQuery_1272(); }, As<Partners_1272>},

    {1352, [] { SendFamilyApplication_1352(71); }, As<FamilyApplication_1352>},
    {1353, [] { SendFamilyApplicationEnd_1353(71); }, As<FamilyApplicationEnd_1353>},
    {1351, [] { SendFamilyFounding_1351("Lotus", "lotus1", "Quiet people"); }, As<FamilyFounding_1351>},
    {1354, [] { SendFamilyApplicantAnswer_1354(1, "Mei"); }, As<FamilyApplicantAnswer_1354>},
    {1355, [] { SendFamilyDissolution_1355("lotus1"); }, As<FamilyDissolution_1355>},
    {1356, [] { SendFamilyPostEnd_1356(); }, As<FamilyPostEnd_1356>},
    {1357, [] { SendFamilyExit_1357(); }, As<FamilyExit_1357>},
    {1358, [] { SendFamilyExpulsion_1358("Mei"); }, Nothing},
    {1361, [] { SendOwnFamilyQuery_1361(); }, As<OwnFamily_1361>},
    {1362, [] { SendFamilyQuery_1362(71); }, As<FamilyCard_1362>},
    {1363, [] { SendFamilyMembersQuery_1363(71, 1, 5); }, As<FamilyMembers_1363>},
    {1364, [] { SendFamilyEventsQuery_1364(1, 10); }, As<FamilyEvents_1364>},
    {1366, [] { SendFamiliesQuery_1366(1, 10, ""); }, As<Families_1366>},
    {1367, [] { SendFamilyAnnouncement_1367("Tea at ten."); }, As<FamilyAnnouncement_1367>},
    {1371, [] { SendFamilyPost_1371(3, "Lan Yue"); }, As<FamilyPost_1371>},
    {1377, [] { SendFamilyAdvert_1377(); }, As<FamilyAdvert_1377>},
    {1378, [] { SendFamilyApplicantsQuery_1378(1, 10); }, As<FamilyApplicants_1378>},
    {1380, [] { SendFamilyOfferAnswer_1380(71, "Lady Wen"); }, As<FamilyOfferAnswer_1380>},

    {1359, [] { SendFamilyUpgrade_1359(); }, As<FamilyUpgrade_1359>},
    {1379, [] { SendFamilyUpgradeHaste_1379(6); }, As<FamilyUpgradeHaste_1379>},
    {1389, [] { SendFamilyPassword_1389("plum456", "plum123"); }, As<FamilyPassword_1389>},
    {1360, [] { SendFamilyDonation_1360(1115, 2); }, As<FamilyDonation_1360>},
    {1372, [] { SendFamilyBlessing_1372(1); }, As<FamilyBlessing_1372>},
    {1373, [] { SendFamilySkill_1373(11); }, As<FamilySkill_1373>},
    {1374, [] { SendAssignmentsQuery_1374(); }, As<Assignments_1374>},
    {1376, [] { SendAssignment_1376(4, CardIds{}); }, As<Assignment_1376>},
    {1412, [] { SendWishTreeQuery_1412(); }, As<WishTreeState_1412>},
    {1413, [] { SendWishTreeCare_1413(53); }, As<WishTreeCare_1413>},
    {1414, [] { SendFamilyWish_1414(1, "A_20000"); }, As<FamilyWish_1414>},
    {1415, [] { SendFamilyWishAward_1415(3); }, As<FamilyWishAward_1415>},
    {1418, [] { SendDelegateApplication_1418(); }, Nothing},
    {1419, [] { SendDelegateApplicantsQuery_1419(); }, As<DelegateApplicants_1419>},
    {1420, [] { SendDelegateApplicantAnswer_1420(1, "Mei"); }, As<DelegateApplicantAnswer_1420>},
    {1427, [] { SendStrongholdsQuery_1427(); }, As<Strongholds_1427>},

    {1390, [] { SendFarmSecretsQuery_1390(); }, Nothing},
    {1391, [] { SendPlotSeed_1391(2, 9001); }, Nothing},
    {1392, [] { SendPlotFertiliser_1392(1, 1201); }, Nothing},
    {1393, [] { SendPlotHarvest_1393(1); }, ByItsScreen},
    {1394, [] { SendPlotCare_1394(1); }, ByItsScreen},
    {1395, [] { SendPlotClearing_1395(1); }, Nothing},
    {1396, [] { SendPlotOpening_1396(3); }, Nothing},
    {1397, [] { SendPlotLand_1397(1, 2); }, Nothing},
    {1398, [] { SendPlotUpgrade_1398(1); }, Nothing},
    {1399, [] { SendFarmFriendsQuery_1399(); }, Nothing},
    {1400, [] { SendFarmVisit_1400(""); }, Nothing},
    {1401, [] { SendFriendPlotTheft_1401("Lady Wen", 1); }, ByItsScreen},
    {1402, [] { SendFarmMessagesQuery_1402(""); }, Nothing},
    {1403, [] { SendFarmMessage_1403("Lady Wen", "Nice plums!"); }, ByItsScreen},
    {1404, [] { SendFriendPlotCare_1404("Lady Wen", 1); }, ByItsScreen},
    {1407, [] { SendPlotQuery_1407(1); }, Nothing},

    {1010, [] { SendSignature_1010("Snow again."); }, As<Signature_1010>},
    {1012, [] { SendRoleName_1012("Lan Yu", 1108); }, As<RoleName_1012>},
    {1013, [] { SendTitleWear_1013(""); }, Nothing},
    {1014, [] { SendSpecialTitleWear_1014(1); }, Nothing},
    {1015, [] { SendTitlesQuery_1015(); }, As<Titles_1015>},
    {1016, [] { SendSpecialTitlesQuery_1016(); }, As<SpecialTitles_1016>},
    {1017, [] { SendTitleEnd_1017("Flower of the court"); }, Nothing},
    {1018, [] { SendChatBubble_1018(1002); }, As<ChatBubble_1018>},
    {1502, [] { SendCostumePurchase_1502(1402, 30, 1); }, ByItsScreen},
    {1503, [] { SendCostumeWear_1503(1402); }, Nothing},
    {1504, [] { SendCostumeUpgrade_1504(1402); }, As<CostumeUpgrade_1504>},
    {1505, [] { SendCostumeSkillUpgrade_1505(1402, true, false); }, As<CostumeSkillUpgrade_1505>},
    {1506, [] { SendCostumeSkillReset_1506(1402); }, As<CostumeSkillReset_1506>},
    {1509, [] { SendCharacterFlowers_1509(1, 1052, 2); }, As<CharacterFlowers_1509>},
    {1510, [] { SendFavoursQuery_1510(); }, As<Favours_1510>},

    {1550, [] { SendBossEntry_1550(1); }, As<BossEntry_1550>},
    {1551, [] { SendBossFight_1551(1); }, As<BossFight_1551>},
    {1552, [] { SendBossExit_1552(1); }, Nothing},
    {1553, [] { SendBossRestFinish_1553(1); }, Nothing},
    {1554, [] { SendBossDamageForSilver_1554(1); }, Nothing},
    {1555, [] { SendBossDamageForYuanbao_1555(1); }, Nothing},
    {1556, [] { SendBossRanking_1556(1); }, As<BossRanking_1556>},
    {1557, [] { SendBossPlaceQuery_1557(1); }, As<BossPlace_1557>},
    {1558, [] { SendBossAutoFight_1558(1, 0); }, As<BossAttackMode>},
    {1559, [] { SendBossSubstitute_1559(1, 1, 2); }, Nothing},
    {1560, [] { SendBossModeQuery_1560(1); }, As<BossAttackMode>},
    {1520, [] { SendStruggleQuery_1520(); }, As<StruggleState>},
    {1521, [] { SendStruggleAward_1521(-1); }, As<StruggleReward>},
    {1522, [] { SendSecondStruggleQuery_1522(); }, As<StruggleState>},
    {1523, [] { SendSecondStruggleAward_1523(-1); }, As<StruggleReward>},
    {1700, [] { SendPrizeAddress_1700(9, "Yue", "Third courtyard", "13800000000", "10001"); },
     As<PrizeAddress_1700>},
    {1704, [] { SendPrizeAddressQuery_1704(9); }, As<PrizeAddressState_1704>},

    {1011, [] { SendBagPlacePurchase_1011(50); }, Nothing},
    {1166, [] { SendUseForYuanbao_1166(1302); }, Nothing},
    {1167, [] { SendUseForSilver_1167(1302, 2, "7"); }, Nothing},
    {1139, [] { SendRoleCardSkillUpgrade_1139(1); }, As<RoleCardSkillUpgrade_1139>},
    {1138, [] { SendRoleCardSkill_1138(1, 21021); }, As<RoleCardSkill_1138>},
    {1170, [] { SendEquipmentSkillUpgrade_1170(9); }, As<EquipmentSkillUpgrade_1170>},
    {1169, [] { SendEquipmentSkill_1169(9, 22021); }, As<EquipmentSkill_1169>},
};

// Besides the readers of the table, the server itself takes part: the fixture's destructor fails
// the test if the server noted a problem with any request.
TEST_F(HouseholdRequestsTest, BothSidesAgreeOnEveryByte) {
  // A fixed time also keeps the result independent of when the tests are run. It must be set
  // before the first row is sent.
  The<Clock>().SetDate(YRUtils::GetTimeByDate("2030-01-01 12:05:00"));  // the boss is there
  TryAll(householdExchanges);
}

// Optional arguments, empty lists and flags have no obvious form on the wire, so their bytes are
// written out here. TryAll would show only that the server accepted them.
TEST_F(HouseholdRequestsTest, WhatTheCallerLeavesOut) {
  // Runs the server before looking, so each call sees the request sent just before it, even when
  // the same id was sent earlier. A missing request shows up as the text "nothing".
  const auto sent = [this](int id) {
    Run(100);
    return server.Last(id) ? server.Last(id)->body : Text("nothing");
  };
  // Only the item is given. The client adds a count of 1 and the text "nil", and the count takes
  // four bytes although the item takes two.
  SendUseForYuanbao_1166(1302);
  EXPECT_EQ(sent(1166), (Bytes{I16(1302), I32(1), Text("nil")}));
  // An empty list is a valid request and is sent as an empty text. It must be neither dropped nor
  // replaced by "nil".
  SendAssignment_1376(4, CardIds{});
  EXPECT_EQ(sent(1376), (Bytes{I32(4), Text("")}));
  // These ids are joined with an underscore, unlike the comma used for fragments and mails.
  SendAssignment_1376(4, CardIds{7, 8});
  EXPECT_EQ(sent(1376), (Bytes{I32(4), Text("7_8")}));
  // The two flags do not travel as two bytes: they are folded into one, which is 2 when both are
  // set.
  SendCostumeSkillUpgrade_1505(1402, true, true);
  EXPECT_EQ(sent(1505), (Bytes{I16(1402), U8(2)}));
}

/// What the replies change in the player's state.
struct HouseholdRepliesTest : StateTest {
  // A reference to the shared cache that the handlers write to, so each check sees the effect of
  // the replies read before it.
  YRLeagueCacheModel& family = YRCacheManager::GetLeagueCacheModel();

  // Reading a reply also applies it to the caches, so many callers drop the result. It is returned
  // for replies whose parsed content is itself under test. The record starts zeroed, so a field
  // that the reader leaves alone is predictable.
  template <class Reply>
  static Reply Read(const Bytes& body) {
    ZAVByteArray pack = Body(body);
    Reply reply{};
    ReadMessage(pack, reply);
    return reply;
  }
};

// Follows one membership from start to end. Each reply builds on the state left by the one before,
// so the steps cannot be swapped.
TEST_F(HouseholdRepliesTest, AFamilyIsFoundedAndLeft) {
  // The reply carries only the id and the name. That the founder is also the leader has to be
  // concluded by the handler.
  Read<FamilyFounding_1351>({I32(72), Text("Lotus")});
  EXPECT_EQ(family.GetLeagueId(), 72);
  EXPECT_EQ(family.GetLeaguePost(), YRFamilyUitls::FamilyPost::leader_1);
  // The reply is empty, so the handler itself has to set the post back to normal.
  Read<FamilyPostEnd_1356>({});
  EXPECT_EQ(family.GetLeaguePost(), YRFamilyUitls::FamilyPost::normal);
  // The cache has no entry for building 3 yet, so the handler must create one. If it only updated
  // existing entries, the lookup in the next check would give null.
  Read<FamilyBlessing_1372>({U8(3), U8(1), I32(500)});  // a building that nobody had used
  EXPECT_EQ(family.GetBuildEnActiveInfoByBuildID(3)->building_final_time, 500);
  // Leaving must also drop what belonged to the family, such as the blessing of building 3, or it
  // would outlive the membership.
  Read<FamilyExit_1357>({});
  EXPECT_EQ(family.GetLeagueId(), 0);
  EXPECT_THAT(family.GetBuildBufs(), IsEmpty());
}

// The list reply sets the whole state and the single reply changes one entry of it, so the two
// must agree on the assignment's id.
TEST_F(HouseholdRepliesTest, AssignmentsAreReplacedAndDone) {
  Read<Assignments_1374>(List32({{I32(1), Text("2"), U8(0)}}));
  // An id that is not in the list must be passed over without adding an entry or disturbing
  // assignment 1.
  Read<Assignment_1376>(I32(9));  // unknown
  // The reply holds just the id. The handler moves that assignment to state 2 by itself.
  Read<Assignment_1376>(I32(1));
  EXPECT_EQ(family.GetBuildEnActiveInfoByAssignmentID(1)->task_state, 2);
  // A new list replaces the old one and is not merged into it, so an empty list removes assignment
  // 1.
  Read<Assignments_1374>(List32({}));
  EXPECT_EQ(family.GetBuildEnActiveInfoByAssignmentID(1), nullptr);
}

// The slots arrive as one text: commas part the slots, and "#" parts a slot's award, current
// count, maximum and taken flag.
TEST_F(HouseholdRepliesTest, WishesHangInSlots) {
  const auto tree = Read<WishTreeState_1412>({U8(2), I32(340), Text("A_100#2#3#0,D_1004_1#x")});
  ASSERT_EQ(tree.slots.size(), 2u);
  EXPECT_EQ(tree.slots[0].awards, "A_100");
  // Three fields are checked at once, one per decimal digit: 2 * 100 + 3 * 10 + 0 = 230 for
  // "A_100#2#3#0".
  EXPECT_EQ(tree.slots[0].curTime * 100 + tree.slots[0].maxTime * 10 + tree.slots[0].isGet, 230);
  // The second slot has "x" where a number belongs and lacks the last two parts. Each of these
  // must become 0 and must not make the reading fail.
  EXPECT_EQ(tree.slots[1].curTime + tree.slots[1].maxTime + tree.slots[1].isGet, 0);
  // An empty text means no slots. Plain splitting at commas could easily yield one slot with an
  // empty award.
  EXPECT_THAT(Read<WishTreeState_1412>({U8(1), I32(0), Text("")}).slots, IsEmpty());
}

TEST_F(HouseholdRepliesTest, TheLaterOwnerHoldsTheStronghold) {
  // Both entries are for stronghold 1, with family 71 first and 72 second. The result is keyed by
  // stronghold, so the second must overwrite the first; an insertion that keeps existing keys
  // would leave "Plum".
  const auto owners =
      Read<Strongholds_1427>(List32({{U8(1), I32(71), Text("Plum")}, {U8(1), I32(72), Text("Lotus")}}));
  EXPECT_EQ(owners.at(1).LeagueName, "Lotus");
}

// The same layout, a card id and a skill id, serves equipment and role cards. An unknown card must
// stay silent, and a known one must change and announce it.
TEST_F(HouseholdRepliesTest, ACardTakesOverItsNewSkill) {
  const CardPtr card = Own({.card_uuid = 5, .card_type = 1, .card_pos = "0,0,0"}, {});
  // Takes away the events raised while the card was added, so that the next check sees only what
  // the reply causes.
  Events();
  Read<EquipmentSkill_1169>({I64(77), I16(31)});  // not in the bag
  EXPECT_THAT(Events(), IsEmpty());
  Read<RoleCardSkill_1138>({I64(5), I16(31)});
  EXPECT_EQ(card->GetRebornSkillId(), 31);
  // Other events may come along, so only the presence of this one is required. Whoever shows the
  // card learns of the new skill through it.
  EXPECT_THAT(Events(), Contains(std::string(YRDefine::Event::rolecard_rebornskill_changed)));
}

}  // namespace
