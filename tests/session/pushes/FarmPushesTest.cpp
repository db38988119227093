/*
 * Sends the farm pushes and checks what the farm cache makes of them: plots, messages and the
 * friends who have farms. Plot and Neighbour write one list entry each, with just the fields that
 * the checks need as parameters. The rows of a test work on the same cache, so their order
 * matters.
 */
#include "data/cache/YRMansionFarmCacheModel.h"
#include "session/pushes/FarmFriends.h"
#include "tests/session/pushes/PushTest.h"

using YRCacheManager::GetMansionFarmCacheModel;

namespace {

using FarmPushesTest = PushTest;

Bytes Plot(int id, int harvest, int level = 1) {
  return {U8(id), U8(1), U8(level), I16(7), I32(harvest), U8(0), U8(50), U8(0)};
}
Bytes Neighbour(std::string_view name, int level) {
  return {U8(4), Text(name), U8(0), Text(""), U8(level), I32(21)};
}

TEST_F(FarmPushesTest, FillTheFarm) {
  // Gives a copy of the plot, which must already be in the cache, since the result is dereferenced
  // unchecked.
  const auto plot = [](int id) { return *GetMansionFarmCacheModel().GetMansionFarmTableByID(id); };
  Expect({
      {3067, List32({Plot(1, -5), Plot(2, 90)}), "mansionFarmInfoChangeEvent",
       [&] {
         // A harvest that is already 5 overdue is kept as 0, not as a negative time.
         EXPECT_EQ(plot(1).harvestTime, 0);
         EXPECT_EQ(plot(2).harvestTime, 90);
       }},
      {3068, List32({Plot(2, 80, 4), Plot(1, 70, 5), Plot(3, 1)}), "mansionOneFarmInfoChangeEvent",
       [&] {
         // 3068 changes the plots it names, in any order, and adds the unknown plot 3, which makes
         // three. An empty list leaves them all alone, but the event is still sent.
         EXPECT_EQ(plot(2).farmLevel, 4);
         EXPECT_EQ(plot(1).farmLevel, 5);
         EXPECT_EQ(GetMansionFarmCacheModel().GetMansionFarmNum(), 3);
       }},
      {3068, List32({}), "mansionOneFarmInfoChangeEvent", [&] { EXPECT_EQ(plot(2).farmLevel, 4); }},
      {3065, List32({{I32(5), Text("")}}), "mansionFarmOneMiluChangeEvent",
       [] { EXPECT_EQ(GetMansionFarmCacheModel().GetMansionFarmMiluInfo().at(0).miluId, 5); }},
      {3066, List32({{I32(5), Text("")}, {I32(6), Text("3_4")}}), "",
       [] { EXPECT_EQ(GetMansionFarmCacheModel().GetMansionFarmMiluTableByID(6)->miluInfo, "3_4"); }},
      {3069, List32({{I32(50), Text("Mei"), U8(1), Text("Nice peaches!")}}), "mansionFarmMessageChangeEvent",
       [] { EXPECT_EQ(GetMansionFarmCacheModel().GetMansionFarmMessageTable().at(0).name, "Mei"); }},
  });
}

TEST_F(FarmPushesTest, FriendsWithFarmsGatherUntilTheFarmCloses) {
  const auto friends = [] {
    std::string names;
    for (const auto& [name, person] : GetMansionFarmCacheModel().GetMansionFarmFriendTable())
      names += fmt::format("{}{} ", name, person.friendVIPLevel);
    return names;
  };
  // The second push is merged by name: A rises to 2, B stays although it is not mentioned, and C
  // is added.
  Expect({
      {3070, List32({Neighbour("A", 1), Neighbour("B", 1)}), "", [&] { EXPECT_EQ(friends(), "A1 B1 "); }},
      {3070, List32({Neighbour("A", 2), Neighbour("C", 2)}), "", [&] { EXPECT_EQ(friends(), "A2 B1 C2 "); }},
  });
  // Clearing does not empty the table at once. The next 3070 starts it afresh, so just C3 is left.
  YRServerBridge::clearFriendTab();
  EXPECT_EQ(friends(), "A2 B1 C2 ");
  Expect({{3070, List32({Neighbour("C", 3)}), "", [&] { EXPECT_EQ(friends(), "C3 "); }}});
}

}  // namespace
