/*
 * Sends the pushes about a player's occupations (tributes, clothes, cooking, practice, login
 * rewards, travel) and checks what the role model keeps afterwards. Helper functions build the
 * rows of a push body field by field, and Expect sends one case after another to the same role.
 * The cases therefore build on each other, and their order is part of the test. Where a push also
 * has to reach a screen, a fake one is opened first to record it.
 */
#include "common/ServerTime.h"
#include "data/cache/GuideProgress.h"
#include "data/config/Travel.h"
#include "module/wardrobe/RoleCloth.h"
#include "tests/session/pushes/PushTest.h"

namespace {

struct FakeWardrobe final : ZAVUILogicExtend, RoleCloth {
  int changes = 0;
  void ReFreshAtkDfsValueChanges() override { ++changes; }
};

struct OccupationPushesTest : PushTest {
  static auto& State() { return Role().table; }
};

// The arguments fill the leading fields of a row; the zeros behind them keep the body at the
// length that is read and are not checked here.
Bytes Practice(int type, int state, int next) {
  return {U8(type), U8(state), I32(next), I16(0), I32(0), I32(0)};
}
Bytes Recipe(int id) { return {I16(id), U8(1), I32(0), I32(0), Text("")}; }
Bytes Buff(int id, int end) { return {I16(id), Text("5"), I32(end)}; }
Bytes Power(int id) { return {U8(id), Text("A_1_1"), Text("2"), Text("3"), Text("4")}; }

TEST_F(OccupationPushesTest, FillWhatTheFeaturesRemember) {
  // The screen has to be open before push 3064 arrives, because the test counts the call that the
  // push makes on it.
  const auto wardrobe = OpenFake<FakeWardrobe>("YRRoleClothLogic");
  // Server time is in milliseconds, so it is divided by 1000 before 600 seconds are added. The end
  // time then lies ten minutes ahead and cooking still counts as running when it is checked.
  const auto later = static_cast<int>(YRUtils::GetCurrServerTime() / 1000 + 600);
  const auto isCooking = [] { return Role().GetIsCooking(); };
  // Each size depends on the cases before it. Recipes 1 and 2 followed by 3 make three, so that
  // list is added to, yet an empty list clears it. Buffs shrink from two to one with the shorter
  // list. Limits go from two to three with id 6, while id 0 and an empty list change nothing.
  Expect({
      {3046, List32({{U8(2), I32(70), Text(""), U8(1), U8(3)}, {U8(3), I32(71), Text("A_5"), U8(1), U8(4)}}),
       "",
       [] {
         EXPECT_TRUE(Role().GetTributeData().at(2).isComplete);
         EXPECT_FALSE(Role().GetTributeData().at(3).isComplete);
       }},
      {3064, List32({{I16(2001), I32(0), I16(1), U8(4), I16(2), I16(3)}}), "",
       [&] {
         EXPECT_EQ(State().role_cloth_table.back().lv, 4);
         EXPECT_EQ(wardrobe->changes, 1);
       }},
      {3075, List32({Recipe(1), Recipe(2)}), "", [] { EXPECT_EQ(Role().GetCookBookInfo().size(), 2u); }},
      {3075, List32({Recipe(3)}), "", [] { EXPECT_EQ(Role().GetCookBookInfo().size(), 3u); }},
      {3075, List32({}), "", [] { EXPECT_TRUE(Role().GetCookBookInfo().empty()); }},
      {3076, List32({Buff(1, 9), Buff(2, 0)}), "", [] { EXPECT_EQ(Role().GetBuffInfo().size(), 2u); }},
      {3076, List32({Buff(1, 0)}), "", [] { EXPECT_EQ(Role().GetBuffInfo().size(), 1u); }},
      {3089, List32({Power(4), Power(5)}), "", [] { EXPECT_EQ(Role().GuanquanLimit.size(), 2u); }},
      {3089, List32({Power(0)}), "", [] { EXPECT_EQ(Role().GuanquanLimit.size(), 2u); }},
      {3089, List32({Power(6)}), "", [] { EXPECT_EQ(Role().GetGuanquanLimitInfo(6).fnum, "4"); }},
      {3089, List32({}), "", [] { EXPECT_EQ(Role().GuanquanLimit.size(), 3u); }},
      {3093, List8({{I16(7), U8(1), I32(later)}}), "", [&] { EXPECT_TRUE(isCooking()); }},
      {3093, List8({}), "", [&] { EXPECT_FALSE(isCooking()); }},
  });
}

TEST_F(OccupationPushesTest, OnePracticeStartsAtATime) {
  // Row 1 has state 0 and is passed over; row 2 is the first with state 1, so it starts with 700
  // and row 3 has to wait. Sending the same rows again starts nothing, since a practice is already
  // marked as running.
  const Bytes two = List32({Practice(1, 0, 5), Practice(2, 1, 700), Practice(3, 1, 800)});
  Expect({
      {3063, two, "startPractice 2 700",
       [] {
         EXPECT_TRUE(State().practice_islearning);
         EXPECT_EQ(State().practice_curLearnType, 2);
       }},
      {3063, two, "", [] { EXPECT_EQ(State().practice_table.size(), 3u); }},
  });
  // The mark is cleared by hand so that the next push can set it again. Its row has state 1 but
  // time 0, which sets the mark without asking the scene to start anything.
  State().practice_islearning = false;
  Expect({{3063, List32({Practice(3, 1, 0)}), "", [] { EXPECT_TRUE(State().practice_islearning); }}});
}

TEST_F(OccupationPushesTest, LoginRewardsEndAPracticeUnlessTheGuideShowsThem) {
  // The answer is prepared before the pushes, so that a request 1227 made while they are handled
  // finds it.
  server.Answer(1227);
  const Bytes rewards{I32(3), Text("1_2_2_2_3_1")};
  State().practice_islearning = true;
  auto& guide = The<YRNewUserGuideManager::Progress>();
  // With the guide at step 58 the rewards are stored but the practice goes on. The same push after
  // the guide is reset ends it.
  guide = {.isInGuide = true, .step = 58};
  Push(rewards, 3060);
  // The text splits at its underscores into six entries.
  EXPECT_EQ(State().loginrewards_table->info.size(), 6u);
  EXPECT_TRUE(State().practice_islearning);
  guide = {};
  Push(rewards, 3060);
  EXPECT_FALSE(State().practice_islearning);
}

TEST_F(OccupationPushesTest, TravelBeginsOnTheFirstLevelOfAMap) {
  const auto look = [](int map, std::vector<int> levels) {
    const TravelInfo& travel = Role().GetTravelInfo();
    EXPECT_EQ(travel.mapId, map);
    std::vector<int> known;
    for (const auto& [id, level] : travel.gateInfo) known.push_back(id);
    EXPECT_EQ(known, levels);
  };
  const auto& maps = ModelManager::GetJsonModel(YRDefine::JSON::journeyMap);
  const auto& levels = ModelManager::GetJsonModel(YRDefine::JSON::journeyLevel);
  // Both ids come from the configuration, so the test follows changes to it. The check for a
  // positive level keeps a failed lookup from passing as a match below.
  const int first = maps.GetFirstMapId(), firstLevel = levels.GetFirstLevelByMapId(first);
  EXPECT_GT(firstLevel, 0);
  // Without any map, travel starts on the first map and its first level. With the first map but no
  // levels, the first level is still filled in. With maps 8 and 9, current map 9 and a level of
  // its own, the pushed level 81 is taken as it is.
  Expect({
      {3071, {I32(900), I16(0)}, "", [&] { look(first, {firstLevel}); }},
      {3071,
       {I32(900), List16({I32(first)}), I32(first), U8(1), I16(0)},
       "",
       [&] {
         look(first, {firstLevel});
         EXPECT_EQ(Role().GetTravelInfo().sweep, 1);
       }},
      {3071,
       {I32(900), List16({I32(8), I32(9)}), I32(9), U8(0), List16({{I32(81), I32(4), I32(5), U8(1)}})},
       "",
       [&] {
         look(9, {81});
         EXPECT_EQ(Role().GetTravelInfo().gateInfo.at(81).maxGateId, 5);
       }},
  });
}

}  // namespace
