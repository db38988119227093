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
  HouseholdRequestsTest() { server.world.Get<Practice::Player>().family = 0; }
};

const Exchange householdExchanges[] = {
    {1650, [] { SendMessage_1650(); }, Nothing},
    {1651, [] { SendMessage_1651(); }, Nothing},
    {1652, [] { SendMessage_1652(); }, Nothing},
    {1653, [] { SendMessage_1653(); }, Nothing},
    {1655, [] { SendMessage_1655("Yun"); }, Nothing},
    {1656, [] { SendMessage_1656(1, 2, 3); }, Nothing},
    {1658, [] { SendMessage_1658(0); }, Nothing},
    {1659, [] { SendMessage_1659(1, 101, 30); }, ByItsScreen},
    {1660,
     [] {
       SendMessage_1660(1, Attires{{101, 30}, {201, 0}});
     },
     Nothing},
    {1660, [] { SendMessage_1660(1, Attires{}); }, Nothing},
    {1661, [] { SendMessage_1661(0); }, Nothing},
    {1662, [] { SendMessage_1662(1, 0); }, ByItsScreen},
    {1663, [] { SendMessage_1663(0); }, Nothing},
    {1272, [] { SendMessage_1272(); }, As<Message_1272>},

    {1352, [] { SendMessage_1352(71); }, As<Message_1352>},
    {1353, [] { SendMessage_1353(71); }, As<Message_1353>},
    {1351, [] { SendMessage_1351("Lotus", "lotus1", "Quiet people"); }, As<Message_1351>},
    {1354, [] { SendMessage_1354(1, "Mei"); }, As<Message_1354>},
    {1355, [] { SendMessage_1355("lotus1"); }, As<Message_1355>},
    {1356, [] { SendMessage_1356(); }, As<Message_1356>},
    {1357, [] { SendMessage_1357(); }, As<Message_1357>},
    {1358, [] { SendMessage_1358("Mei"); }, Nothing},
    {1361, [] { SendMessage_1361(); }, As<Message_1361>},
    {1362, [] { SendMessage_1362(71); }, As<Message_1362>},
    {1363, [] { SendMessage_1363(71, 1, 5); }, As<Message_1363>},
    {1364, [] { SendMessage_1364(1, 10); }, As<Message_1364>},
    {1366, [] { SendMessage_1366(1, 10, ""); }, As<Message_1366>},
    {1367, [] { SendMessage_1367("Tea at ten."); }, As<Message_1367>},
    {1371, [] { SendMessage_1371(3, "Lan Yue"); }, As<Message_1371>},
    {1377, [] { SendMessage_1377(); }, As<Message_1377>},
    {1378, [] { SendMessage_1378(1, 10); }, As<Message_1378>},
    {1380, [] { SendMessage_1380(71, "Lady Wen"); }, As<Message_1380>},

    {1359, [] { SendMessage_1359(); }, As<Message_1359>},
    {1379, [] { SendMessage_1379(6); }, As<Message_1379>},
    {1389, [] { SendMessage_1389("plum456", "plum123"); }, As<Message_1389>},
    {1360, [] { SendMessage_1360(1115, 2); }, As<Message_1360>},
    {1372, [] { SendMessage_1372(1); }, As<Message_1372>},
    {1373, [] { SendMessage_1373(11); }, As<Message_1373>},
    {1374, [] { SendMessage_1374(); }, As<Message_1374>},
    {1376, [] { SendMessage_1376(4, CardIds{}); }, As<Message_1376>},
    {1412, [] { SendMessage_1412(); }, As<Message_1412>},
    {1413, [] { SendMessage_1413(53); }, As<Message_1413>},
    {1414, [] { SendMessage_1414(1, "A_20000"); }, As<Message_1414>},
    {1415, [] { SendMessage_1415(3); }, As<Message_1415>},
    {1418, [] { SendMessage_1418(); }, Nothing},
    {1419, [] { SendMessage_1419(); }, As<Message_1419>},
    {1420, [] { SendMessage_1420(1, "Mei"); }, As<Message_1420>},
    {1427, [] { SendMessage_1427(); }, As<Message_1427>},

    {1390, [] { SendMessage_1390(); }, Nothing},
    {1391, [] { SendMessage_1391(2, 9001); }, Nothing},
    {1392, [] { SendMessage_1392(1, 1201); }, Nothing},
    {1393, [] { SendMessage_1393(1); }, ByItsScreen},
    {1394, [] { SendMessage_1394(1); }, ByItsScreen},
    {1395, [] { SendMessage_1395(1); }, Nothing},
    {1396, [] { SendMessage_1396(3); }, Nothing},
    {1397, [] { SendMessage_1397(1, 2); }, Nothing},
    {1398, [] { SendMessage_1398(1); }, Nothing},
    {1399, [] { SendMessage_1399(); }, Nothing},
    {1400, [] { SendMessage_1400(""); }, Nothing},
    {1401, [] { SendMessage_1401("Lady Wen", 1); }, ByItsScreen},
    {1402, [] { SendMessage_1402(""); }, Nothing},
    {1403, [] { SendMessage_1403("Lady Wen", "Nice plums!"); }, ByItsScreen},
    {1404, [] { SendMessage_1404("Lady Wen", 1); }, ByItsScreen},
    {1407, [] { SendMessage_1407(1); }, Nothing},

    {1010, [] { SendMessage_1010("Snow again."); }, As<Message_1010>},
    {1012, [] { SendMessage_1012("Lan Yu", 1108); }, As<Message_1012>},
    {1013, [] { SendMessage_1013(""); }, Nothing},
    {1014, [] { SendMessage_1014(1); }, Nothing},
    {1015, [] { SendMessage_1015(); }, As<Message_1015>},
    {1016, [] { SendMessage_1016(); }, As<Message_1016>},
    {1017, [] { SendMessage_1017("Flower of the court"); }, Nothing},
    {1018, [] { SendMessage_1018(1002); }, As<Message_1018>},
    {1502, [] { SendMessage_1502(1402, 30, 1); }, ByItsScreen},
    {1503, [] { SendMessage_1503(1402); }, Nothing},
    {1504, [] { SendMessage_1504(1402); }, As<Message_1504>},
    {1505, [] { SendMessage_1505(1402, true, false); }, As<Message_1505>},
    {1506, [] { SendMessage_1506(1402); }, As<Message_1506>},
    {1509, [] { SendMessage_1509(1, 1052, 2); }, As<Message_1509>},
    {1510, [] { SendMessage_1510(); }, As<Message_1510>},

    {1550, [] { SendMessage_1550(1); }, As<Message_1550>},
    {1551, [] { SendMessage_1551(1); }, As<Message_1551>},
    {1552, [] { SendMessage_1552(1); }, Nothing},
    {1553, [] { SendMessage_1553(1); }, Nothing},
    {1554, [] { SendMessage_1554(1); }, Nothing},
    {1555, [] { SendMessage_1555(1); }, Nothing},
    {1556, [] { SendMessage_1556(1); }, As<Message_1556>},
    {1557, [] { SendMessage_1557(1); }, As<Message_1557>},
    {1558, [] { SendMessage_1558(1, 0); }, As<BossAttackMode>},
    {1559, [] { SendMessage_1559(1, 1, 2); }, Nothing},
    {1560, [] { SendMessage_1560(1); }, As<BossAttackMode>},
    {1520, [] { SendMessage_1520(); }, As<StruggleState>},
    {1521, [] { SendMessage_1521(-1); }, As<StruggleReward>},
    {1522, [] { SendMessage_1522(); }, As<StruggleState>},
    {1523, [] { SendMessage_1523(-1); }, As<StruggleReward>},
    {1700, [] { SendMessage_1700(9, "Yue", "Third courtyard", "13800000000", "10001"); }, As<Message_1700>},
    {1704, [] { SendMessage_1704(9); }, As<Message_1704>},

    {1011, [] { SendMessage_1011(50); }, Nothing},
    {1166, [] { SendMessage_1166(1302); }, Nothing},
    {1167, [] { SendMessage_1167(1302, 2, "7"); }, Nothing},
    {1139, [] { SendMessage_1139(1); }, As<Message_1139>},
    {1138, [] { SendMessage_1138(1, 21021); }, As<Message_1138>},
    {1170, [] { SendMessage_1170(9); }, As<Message_1170>},
    {1169, [] { SendMessage_1169(9, 22021); }, As<Message_1169>},
};

TEST_F(HouseholdRequestsTest, BothSidesAgreeOnEveryByte) { TryAll(householdExchanges); }

TEST_F(HouseholdRequestsTest, WhatTheCallerLeavesOut) {
  const auto sent = [this](int id) {
    Run(100);
    return server.Last(id) ? server.Last(id)->body : Text("nothing");
  };
  SendMessage_1166(1302);
  EXPECT_EQ(sent(1166), (Bytes{I16(1302), I32(1), Text("nil")}));
  SendMessage_1376(4, CardIds{});
  EXPECT_EQ(sent(1376), (Bytes{I32(4), Text("")}));
  SendMessage_1376(4, CardIds{7, 8});
  EXPECT_EQ(sent(1376), (Bytes{I32(4), Text("7_8")}));
  SendMessage_1505(1402, true, true);
  EXPECT_EQ(sent(1505), (Bytes{I16(1402), U8(2)}));
}

/// What the replies change in the player's state.
struct HouseholdRepliesTest : StateTest {
  YRLeagueCacheModel& family = YRCacheManager::GetLeagueCacheModel();

  template <class Reply>
  static Reply Read(const Bytes& body) {
    ZAVByteArray pack = Body(body);
    Reply reply{};
    ReadMessage(pack, reply);
    return reply;
  }
};

TEST_F(HouseholdRepliesTest, AFamilyIsFoundedAndLeft) {
  Read<Message_1351>({I32(72), Text("Lotus")});
  EXPECT_EQ(family.GetLeagueId(), 72);
  EXPECT_EQ(family.GetLeaguePost(), YRFamilyUitls::FamilyPost::leader_1);
  Read<Message_1356>({});
  EXPECT_EQ(family.GetLeaguePost(), YRFamilyUitls::FamilyPost::normal);
  Read<Message_1372>({U8(3), U8(1), I32(500)});  // a building that nobody had used
  EXPECT_EQ(family.GetBuildEnActiveInfoByBuildID(3)->building_final_time, 500);
  Read<Message_1357>({});
  EXPECT_EQ(family.GetLeagueId(), 0);
  EXPECT_THAT(family.GetBuildBufs(), IsEmpty());
}

TEST_F(HouseholdRepliesTest, AssignmentsAreReplacedAndDone) {
  const auto changed = Contains(std::string(YRDefine::Event::UpdateAssignmentIdInfoEvent));
  Read<Message_1374>(List32({{I32(1), Text("2"), U8(0)}}));
  Events();
  Read<Message_1376>(I32(9));  // unknown
  EXPECT_THAT(Events(), changed);
  Read<Message_1376>(I32(1));
  EXPECT_EQ(family.GetBuildEnActiveInfoByAssignmentID(1)->task_state, 2);
  Read<Message_1374>(List32({}));
  EXPECT_EQ(family.GetBuildEnActiveInfoByAssignmentID(1), nullptr);
  EXPECT_THAT(Events(), changed);
}

TEST_F(HouseholdRepliesTest, WishesHangInSlots) {
  const auto tree = Read<Message_1412>({U8(2), I32(340), Text("A_100#2#3#0,D_1004_1#x")});
  ASSERT_EQ(tree.slots.size(), 2u);
  EXPECT_EQ(tree.slots[0].awards, "A_100");
  EXPECT_EQ(tree.slots[0].curTime * 100 + tree.slots[0].maxTime * 10 + tree.slots[0].isGet, 230);
  EXPECT_EQ(tree.slots[1].curTime + tree.slots[1].maxTime + tree.slots[1].isGet, 0);
  EXPECT_THAT(Read<Message_1412>({U8(1), I32(0), Text("")}).slots, IsEmpty());
}

TEST_F(HouseholdRepliesTest, TheLaterOwnerHoldsTheStronghold) {
  const auto owners =
      Read<Message_1427>(List32({{U8(1), I32(71), Text("Plum")}, {U8(1), I32(72), Text("Lotus")}}));
  EXPECT_EQ(owners.at(1).LeagueName, "Lotus");
}

TEST_F(HouseholdRepliesTest, ACardTakesOverItsNewSkill) {
  const CardPtr card = Own({.card_uuid = 5, .card_type = 1, .card_pos = "0,0,0"}, {});
  Events();
  Read<Message_1169>({I64(77), I16(31)});  // not in the bag
  EXPECT_THAT(Events(), IsEmpty());
  Read<Message_1138>({I64(5), I16(31)});
  EXPECT_EQ(card->GetRebornSkillId(), 31);
  EXPECT_THAT(Events(), Contains(std::string(YRDefine::Event::rolecard_rebornskill_changed)));
}

}  // namespace
