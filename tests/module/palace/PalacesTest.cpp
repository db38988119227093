/*
 * Checks the palace map and the list of those who hold the next rank, from the seats on show to
 * challenges, paging and searches. One fixture builds a palace by hand and opens the map on it;
 * the other opens the list through its view. A change to the practice player reaches the client
 * through a state push, so each one is followed by such a push before anything is checked.
 */
#include "define/Events.h"
#include "engine/base/Clock.h"
#include "engine/nodes/CZAVBtn.h"
#include "module/intrigues/Doors.h"
#include "module/palace/PalaceMap.h"
#include "tests/PalaceTest.h"

namespace {

struct PalacesTest : PalaceTest {
  /// A palace with that many residents.
  void Visit(std::uint8_t palace, int residents = 2, std::int64_t since = 0) {
    Enter();
    PalaceMeta meta{.palace = palace, .rank = 4};
    // The first resident is the player herself and the others are "Lady 2", "Lady 3" and so on, so
    // board 1 is always her own.
    for (int i = 1; i <= residents; ++i) {
      PalaceMeta::Occupant one{};
      one.name = i == 1 ? Role().GetRoleName() : "Lady " + std::to_string(i);
      one.lastTime = static_cast<std::int32_t>(since);
      meta.occupants.push_back(one);
    }
    // Leaves a palace opened by an earlier Visit, so that one test can look at several in turn.
    YRUtils::BackToMainLogic();
    OpenPalaceMap(meta);
    Run(100ms);
  }
};

TEST_F(PalacesTest, AsManySeatsAsThePalaceHas) {
  // Seven residents for five seats: "Lady 5" still fits and "Lady 6" does not.
  Visit(18, 7);
  EXPECT_TRUE(Sees("Lady 5"));
  EXPECT_FALSE(Sees("Lady 6") || Sees("Examination"));
  Picture("palace-18");
  Visit(19, 1);
  EXPECT_TRUE(Sees("Examination"));
  EXPECT_NE(player.Find("sp_empty"), nullptr);
  Picture("palace-19");
}

TEST_F(PalacesTest, OnlyOfficialsOfNearRanksAreChallenged) {
  Enter();
  // From rank 13 a resident of palace 17 is too far above, and a tap in palace 9 sends nothing
  // either, while palace 16 is near enough for 1073. The rank in the palace data is 4 in each
  // visit, so the palace number decides.
  server.world.Get<Practice::Player>().officerRank = 13;
  server.PushState(3003);
  Visit(17);
  Tap("sp_board", 2);
  Run(100ms);
  EXPECT_TRUE(Sees("too far above"));
  Visit(9);
  Tap("sp_board", 2);
  Run(2500ms);
  Tap("sp_board", 1);
  Run(100ms);
  EXPECT_TRUE(Sees("That is you"));
  EXPECT_EQ(server.Count(1073), 0);
  Visit(16);
  Tap("sp_board", 2);
  Run(100ms);
  EXPECT_EQ(Sent(1073), Text("Lady 2"));
}

TEST_F(PalacesTest, HerPlaceFollowsHerRank) {
  Enter();
  auto& her = server.world.Get<Practice::Player>();
  her.officerRank = 13;
  server.PushState(3003);
  Visit(14);
  EXPECT_FALSE(Sees("Your place"));
  // The map stays open here: the place must appear through the push alone, without another visit.
  her.officerRank = 14;
  server.PushState(3003);
  Run(500ms);
  EXPECT_TRUE(Sees("Your place") && Sees(her.name));
}

TEST_F(PalacesTest, AStageOfTheExaminationThatNobodyKnowsStaysOutside) {
  Visit(19);
  server.Answer(1600, U8(5), Text(""));
  Tap("btn_examination_room");
  Run(100ms);
  EXPECT_TRUE(Sees("Not Found ShowExaminationRoomStatus_5"));
  EXPECT_TRUE(IsOpen("YRPalaceRootLogic"));
}

TEST_F(PalacesTest, TheRankingHasTenOfficialsAPage) {
  Visit(6);
  Tap("btn_rank");
  Run(300ms);
  EXPECT_TRUE(Sees("Captain Gao"));
  Picture("palace-ranking");
  Tap("btn_arrow_right");
  Tap("btn_arrow_right");
  Run(100ms);
  // With ten to a page, two taps lead to the third page, which begins with 21 and is the last.
  EXPECT_TRUE(Sees("21"));
  EXPECT_FALSE(Find<CZAVBtn>("btn_arrow_right").IsEnabled());
}

struct NextRankTest : PalaceTest {
  void OpenList() { Open(YRDefine::UIView::UIPalaceFightPvP), Run(300ms); }
};

TEST_F(NextRankTest, OneOfThoseWhoHoldItIsFoundByName) {
  OpenList();
  EXPECT_EQ(Sent(1212), U8(6));
  // Blanks alone count as no name and are turned down; around a real name they are cut off before
  // 1214 is sent.
  Type("txf_player_name", "   ");
  Tap("btn_query");
  Run(100ms);
  EXPECT_TRUE(Sees("write a name first"));
  Type("txf_player_name", " Lady Hua ");
  Tap("btn_query");
  Run(300ms);
  EXPECT_EQ(Sent(1214), (Bytes{U8(6), Text("Lady Hua")}));
  EXPECT_FALSE(Sees("Lady Wen"));
  EXPECT_EQ(server.Count(1212), 1);
  Tap("datagrid_palace_fight_player", 2);
  Run(300ms);
  EXPECT_EQ(server.Count(1212), 2) << "the last row looks for others";
}

TEST_F(NextRankTest, OnlyABattleThatDecidesLeadsBackToTheHall) {
  for (const bool decides : {false, true}) {
    // The third value tells whether the battle decides the rank. The end of the battle is raised
    // by hand, and where it leads must follow from that value.
    server.Answer(1210, U8(0), Text(""), U8(decides), I64(513));
    OpenList();
    Tap("spt_plunder");
    Run(300ms);
    Raise(YRDefine::Event::BattleAniShowFinished);
    Run(200ms);
    EXPECT_EQ(IsOpen("YRPalaceFightPvPLogic"), !decides);
    EXPECT_EQ(IsOpen("YRPromotionMultiplexLogic"), decides);
    YRUtils::BackToMainLogic();
    Run(100ms);
  }
}

TEST_F(NextRankTest, NoChallengeIsLeft) {
  OpenList();
  // Tells the client of 99 challenges used, so it must refuse by itself and send no 1210.
  server.Push(3022, List8({{I16(5), I32(99), Text("")}}));
  Run(50ms);
  Tap("spt_plunder");
  Run(100ms);
  EXPECT_TRUE(Sees("last challenge for today"));
  EXPECT_EQ(server.Count(1210), 0);
}

}  // namespace
