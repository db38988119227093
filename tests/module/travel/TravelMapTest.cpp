/*
 * Walks over the travel map: which map opens, what the levels offer, how festivals come and go by
 * the server's clock, and where the list of finds leads. A question for a map carries either
 * zeros, which leave the choice to the server, or 1 with the map's number. Most steps tap an entry
 * and then look at the texts, the windows and the bytes sent. Tests about dates move the clock
 * themselves, since festival maps depend on it.
 */
#include "common/ServerTime.h"
#include "data/cache/GuideProgress.h"
#include "data/config/Travel.h"
#include "module/travel/TravelMap.h"
#include "module/travel/TravelSeasons.h"
#include "practice/travel/Journey.h"
#include "tests/PalaceTest.h"
#include "util/Screen.h"

namespace {

/// The player has the first map behind her, and the first level of the second.
struct TravelMapTest : PalaceTest {
  void OpenMap() { Open(YRDefine::UIView::UITravel); }
};

TEST_F(TravelMapTest, TheMapOpensWherePlayersAreAndLeadsToOthers) {
  OpenMap();
  EXPECT_EQ(Sent(1187), (Bytes{U8(0), I32(0)}));
  EXPECT_TRUE(Sees("Cloud Peak") && Sees("1/5") && Sees("55/55"));
  TapAndWait("datagrid_travel_item", 2);
  EXPECT_EQ(server.Count(1187), 1) << "this map is already there";

  // A level she may enter but has not passed offers no sweep. The fourth is still closed and
  // offers neither, and the first, already passed, offers both.
  TapAndWait("datagrid_travel_map_spt_2");
  EXPECT_TRUE(Sees("Set out") && !Sees("Sweep")) << "she hasn't passed this level";
  TapAndWait("RootView");
  EXPECT_FALSE(Sees("Set out"));
  TapAndWait("datagrid_travel_map_spt_4");
  EXPECT_TRUE(Sees("The way there is still closed") && !Sees("Set out"));
  TapAndWait("datagrid_travel_map_spt_1");
  EXPECT_TRUE(Sees("Set out") && Sees("Sweep"));
  Picture("travel-choice");

  TapAndWait("datagrid_travel_item", 1);
  EXPECT_EQ(Sent(1187), (Bytes{U8(1), I32(1)}));
  EXPECT_TRUE(Sees("Willow Gate") && Sees("5/5") && !Sees("Set out"));
}

TEST_F(TravelMapTest, AfterASleepSheIsWhereSheWas) {
  server.TakeOrder("pushes last");  // the new connection has forgotten where that is
  OpenMap();
  SleepWithoutConnection();
  EXPECT_TRUE(Sees("Cloud Peak") && Sees("1/5"));
}

TEST_F(TravelMapTest, OnlyLevelsOfTheMapOnShowCount) {
  Enter();
  const auto& levels = ModelManager::GetJsonModel(YRDefine::JSON::journeyLevel);
  // One level of the second map and the whole first map, five levels, have been passed. Counting
  // them together would give 6 for a map of 5, where 1/5 is right.
  std::vector<Bytes> passed{{I32(levels.GetFirstLevelByMapId(2)), I32(0), I32(0), U8(1)}};
  for (const TravelLevelRow* level : levels.GetAllLevelListByMapId(1))
    passed.push_back({I32(level->lid), I32(0), I32(0), U8(1)});
  server.Push(3071, I32(0), List16({I32(1), I32(2)}), I32(2), U8(1), List16(passed));
  // The answer is empty, so what the map shows has to come from the push before it.
  server.Answer(1187);
  OpenMap();
  EXPECT_TRUE(Sees("1/5"));
}

TEST_F(TravelMapTest, NobodySetsOutForAFestivalThatIsOver) {
  // The festival closes for the day at 23:00:00, ten seconds from here. It is open when the finds
  // are looked at and over after the 12 seconds below, so btn_enter has to check the time again.
  The<Clock>().SetDate(YRUtils::GetTimeByDate("2030-01-01 22:59:50"));
  OpenMap();
  TapAndWait("datagrid_travel_item", 3);
  TapAndWait("datagrid_travel_map_spt_1");
  EXPECT_TRUE(Sees("Set out"));
  TapAndWait("spt_see");
  Run(12s);
  TapAndWait("btn_enter");
  EXPECT_FALSE(IsOpen("YRTravelDetailLogic"));
  EXPECT_TRUE(Sees("This is closed right now."));
}

TEST_F(TravelMapTest, EveryMapHasAFaceOfItsOwn) {
  // Four maps are opened by the journey; the fifth is the festival, which is listed by its season.
  server.world.Get<Practice::Journey>().Of({}).openMaps = {1, 2, 3, 4};
  Enter();
  server.Push(3088, I32(1), I32(24003), I32(1));  // flowers on the levels of the third map
  OpenMap();
  const std::string_view places[]{"Bamboo Inn", "Tea Terraces", "Hidden Oasis", "Ice Library",
                                  "Riddle Street"};
  for (int map = 1; map <= 5; ++map) {
    TapAndWait("datagrid_travel_item", map);
    EXPECT_TRUE(Sees(places[map - 1]));
    Picture("travel-map-" + std::to_string(map));
  }
}

TEST_F(TravelMapTest, ASeasonIncludesBothItsEnds) {
  const TravelMapRow& festival = ModelManager::GetJsonModel(YRDefine::JSON::journeyMap)[5];
  const struct {
    // Two spans are tested on both sides of their ends. The map is listed from the first second of
    // 2024 up to and including 2099-12-31 00:00:00, and open from 10:00:00 up to and including
    // 23:00:00. One second past either end counts as over.
    std::string_view moment;
    bool isListed, isOpen;
  } cases[]{{"2023-12-31 23:59:59", false, false}, {"2024-01-01 00:00:00", true, false},
            {"2030-06-01 09:59:59", true, false},  {"2030-06-01 10:00:00", true, true},
            {"2030-06-01 23:00:00", true, true},   {"2030-06-01 23:00:01", true, false},
            {"2099-12-31 00:00:00", true, false},  {"2099-12-31 00:00:01", false, false}};
  for (const auto& [moment, isListed, isOpen] : cases) {
    YRUtils::UpdateCurrServerTime(YRUtils::GetTimeByDate(moment));
    EXPECT_EQ(TravelSeasons::IsListed(festival), isListed) << moment;
    EXPECT_EQ(TravelSeasons::IsOpen(festival), isOpen) << moment;
  }
}

TEST_F(TravelMapTest, WhoseSeasonIsOverGoesOnElsewhere) {
  server.world.Get<Practice::Journey>().Of({}).map = 5;
  Enter();
  YRUtils::UpdateCurrServerTime(YRUtils::GetTimeByDate("2100-01-01 12:00:00"));
  // The state may come before the reply or after it, and in both orders the client must leave the
  // festival that has ended and ask for the first map.
  for (const char* when : {"pushes first", "pushes late"}) {
    SCOPED_TRACE(when);
    server.TakeOrder(when);
    // Set again in each round, because the round before has moved her to the first map.
    server.world.Get<Practice::Journey>().map = 5;
    OpenMap();
    Run(500ms);
    EXPECT_EQ(Sent(1187), (Bytes{U8(1), I32(1)}));
    TapAndWait("datagrid_travel_map_spt_1");
    EXPECT_TRUE(Sees("Set out"));
    YRUtils::BackToMainLogic();
  }
}

TEST_F(TravelMapTest, TheGuideGoesOnWhenTheMapIsRefused) {
  Enter();
  server.Refuse(1187, 101);
  The<YRNewUserGuideManager::Progress>().isInGuide = true;
  bool hasEnded = false;
  // Listens before the map opens. The end has to be announced even though the map is refused, or a
  // guide waiting for it would stand still.
  YRUtils::GetMainLogic()->OnEvent("userguide_justwatch_finished", [&] { hasEnded = true; });
  OpenMap();
  EXPECT_EQ(Sent(1187), (Bytes{U8(1), I32(1)})) << "the guide begins on the first map";
  EXPECT_TRUE(hasEnded);
}

TEST_F(TravelMapTest, TheFindsLeadToTheLevelAndToItsSweep) {
  OpenMap();
  TapAndWait("datagrid_travel_map_spt_2");
  TapAndWait("spt_see");
  EXPECT_TRUE(Sees("Red Rose") && Sees("Moon Silver") && !Sees("Rose*"));
  // The second level isn't passed yet, so its finds can be looked at but not swept. The first
  // level's finds lead on to the sweep below.
  EXPECT_FALSE(Find<CZAVBtn>("btn_sweep").IsEnabled());
  Picture("travel-finds");
  TapAndWait("datagrid_travel_drop_item");
  TapAndWait("tip_ground");
  TapAndWait("btn_close");

  TapAndWait("datagrid_travel_map_spt_1");
  TapAndWait("spt_see");
  TapAndWait("btn_sweep");
  EXPECT_TRUE(IsOpen("YRTravelSweepLogic") && !IsOpen("YRTravelLookDropLogic"));
  TapAndWait("btn_return");

  TapAndWait("datagrid_travel_map_spt_2");
  TapAndWait("spt_see");
  TapAndWait("btn_enter");
  // Setting out from the finds closes both them and the map beneath.
  EXPECT_FALSE(IsOpen(YRDefine::Logic::YRTravelLogic) || IsOpen("YRTravelLookDropLogic"));
}

}  // namespace
