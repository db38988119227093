/*
 * Follows the gates of each travel level as a chain and asks the travel tables about places that
 * don't exist. The walk starts at gate 0 and takes each gate's id as the key for the next, until
 * none is found.
 */
#include "data/config/Travel.h"
#include "tests/GameTest.h"

namespace {

using ModelManager::GetJsonModel;
using TravelTest = GameTest;

TEST_F(TravelTest, EveryChainLeadsFromItsFirstLinkToItsLast) {
  const auto& gates = GetJsonModel(YRDefine::JSON::journeyGate);
  const auto& levels = GetJsonModel(YRDefine::JSON::journeyLevel);
  // With an empty table the loop would check nothing and the test would pass.
  ASSERT_GT(levels.Size(), 0u);
  for (const TravelLevelRow& level : levels) {
    int last = 0, place = 0;
    while (const TravelGateRow* next = gates.GetNextGateInfoByLevelIdAndGateId(level.lid, last)) {
      // Asked with the gate before, the look-up gives the number of the gate that follows: 1 for
      // 0, then 2 and so on.
      EXPECT_EQ(gates.GetPreGateIdxByLevelIdAndGateId(level.lid, last), ++place) << level.lname;
      last = next->gid;
    }
    EXPECT_EQ(gates.GetPreGateIdxByLevelIdAndGateId(level.lid, last), 0);
    // Gates that no link leads to would make the list longer than the walk.
    EXPECT_EQ(gates.GetAllGatesByLevelId(level.lid).size(), static_cast<std::size_t>(place)) << level.lname;
  }
}

TEST_F(TravelTest, UnknownPlacesHaveNoNumbersAndNoNames) {
  const auto& maps = GetJsonModel(YRDefine::JSON::journeyMap);
  const auto& levels = GetJsonModel(YRDefine::JSON::journeyLevel);
  const int first = maps.GetFirstMapId();
  EXPECT_EQ(maps.GetMapTypeByMapId(first), 1);
  EXPECT_EQ(maps.GetMapTypeByMapId(0), 0);
  // The first level has no level before it, so its pid is 0.
  EXPECT_EQ(levels.GetLevelInfoByMapIdAndLevelId(first, levels.GetFirstLevelByMapId(first))->pid, 0);
  EXPECT_EQ(levels.GetFirstLevelByMapId(77), 0);
  EXPECT_EQ(levels.GetLevelNameById(0), "");
  EXPECT_TRUE(GetJsonModel(YRDefine::JSON::journeyDialog).GetDialogListByGateId(0).empty());
  EXPECT_EQ(GetJsonModel(YRDefine::JSON::journeyMapTime).GetActivitySploytime(first), "");
}

}  // namespace
