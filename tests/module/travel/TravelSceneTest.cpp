/*
 * Plays the travel level screen from its opening to the end of its last gate, against a practice
 * server whose journey each test sets up. The fixture writes that journey, pushes it to the
 * client, names the wanted level in a parameter and opens the screen. From there the tests tap
 * buttons and let time pass with Run, so the durations are part of what is checked: lock, talk,
 * battle, then the screen again. EndBattle cuts the battle short by closing its window, clearing
 * the fight state and raising the event that the screen waits for.
 */
#include "common/YRMusicManager.h"
#include "data/cache/YRStrengthAndEnergyCacheModel.h"
#include "define/Sounds.h"
#include "engine/audio/Audio.h"
#include "module/travel/TravelMap.h"
#include "module/travel/Views.h"
#include "practice/travel/Journey.h"
#include "tests/PalaceTest.h"
#include "util/Fight.h"
#include "util/Screen.h"

namespace {

constexpr int firstMap = 1, firstLevel = 101, nextLevel = 102;

struct TravelSceneTest : PalaceTest {
  /// Nobody has travelled yet.
  TravelSceneTest() {
    journey.map = firstMap;
    journey.openMaps = {firstMap};
    journey.levels = {{firstLevel, {}}, {nextLevel, {}}};
  }
  // Default member initialisers run before the constructor's body, so the reference is bound when
  // the constructor writes through it, although it is declared further down.
  Practice::Journey& journey = server.world.Get<Practice::Journey>();

  void OpenLevel(int level, int map = firstMap) {
    Enter();
    // A test may have changed the journey since the last opening, so the state is pushed again and
    // gets 100ms to arrive before the screen is built.
    server.PushState(3071);
    Run(100ms);
    YRUtils::AddParam(YRDefine::Param::curr_challenge_travel_info, {map, level});
    Open(YRDefine::UIView::UITravelDetail);
    Run(400ms);
  }
  /// To the next gate, up to the moment when the result of its battle is closed.
  void Fight() {
    Tap("btn_travel");
    EndBattle();
  }
  void EndBattle() {
    // Looks once a second, for twelve seconds at the most, because talk may delay the battle. The
    // ASSERT below ends just this helper, not the test that called it.
    for (int second = 0; second < 12 && !IsOpen("YRFightLogic"); ++second) Run(1s);
    ASSERT_TRUE(IsOpen("YRFightLogic"));
    ZAVLogicUtil::CloseLogic(LogicManager::FindLogic("YRFightLogic"));
    // Closing the window by hand skips the normal end of a battle, so the fight state is cleared
    // here, before the event tells the screen to go on.
    YRUtils::SetFightState(false);
    Raise(YRDefine::Event::BattleAniShowFinished);
    Run(400ms);
  }
  static bool IsLocked() { return YRUtils::GetTouchLockDepth() > 0; }
  /// Music that is on already does not start anew.
  static bool IsOn(std::string_view music) {
    // Plants a marker directly in the audio engine and then asks the manager for the music. If the
    // manager holds that music to be on already, it does nothing and the marker survives. Any
    // other music replaces the marker.
    The<Audio>().PlayMusic("marked");
    YRMusicManager::PlayMusic(music);
    return The<Audio>().GetMusic() == "marked";
  }
};

TEST_F(TravelSceneTest, ALevelLeadsFromGateToGateAndBackToTheMap) {
  OpenLevel(nextLevel);
  EXPECT_TRUE(Sees("Ferryman's Landing") && Sees("0/4") && Sees("55/55"));
  Tap("btn_travel");
  Run(1s);
  EXPECT_EQ(Sent(1188), (Bytes{U8(1), I32(firstMap), I32(nextLevel)}));
  // The request is out after one second, but the shown energy is still 55. It drops to 54 when the
  // battle has ended.
  EXPECT_TRUE(IsLocked() && !player.Find("btn_travel") && Sees("55/55"));
  Run(2s);
  // Three seconds after the tap the first line is there without the second, which follows by the
  // fifth second.
  EXPECT_TRUE(Sees("How much for the crossing?") && !Sees("One coin"));
  Run(2s);
  EXPECT_TRUE(Sees("One coin"));
  Picture("travel-lines");
  EndBattle();
  EXPECT_TRUE(!IsLocked() && Sees("1/4") && Sees("54/55"));

  // The first gate was passed above, so three more fights make four, and the last one swaps the
  // level for the map.
  for (int gate = 2; gate <= 4; ++gate) Fight();
  EXPECT_FALSE(IsOpen("YRTravelDetailLogic"));
  EXPECT_TRUE(IsOpen(YRDefine::Logic::YRTravelLogic));
}

TEST_F(TravelSceneTest, NobodyTalksOnALevelThatWasPassedBeforeNorAfterALostBattle) {
  // The battle is open three seconds after the tap, a moment at which a level with talk still
  // shows its first line. The text is looked for at 2.5 seconds, before the battle covers the
  // screen.
  const auto saysNothing = [this] {
    Tap("btn_travel");
    Run(2500ms);
    EXPECT_FALSE(Sees("How much for the crossing?"));
    Run(500ms);
    EXPECT_TRUE(IsOpen("YRFightLogic"));
    YRUtils::BackToMainLogic();
    Run(100ms);
  };
  journey.levels[nextLevel].isPassed = true;
  OpenLevel(nextLevel);
  saysNothing();
  // The level counts as not passed again, so this time the silence can come from the scripted
  // answer alone.
  journey.levels[nextLevel] = {};
  server.Answer(1188, U8(1), U8(0), I64(7));
  OpenLevel(nextLevel);
  saysNothing();
}

TEST_F(TravelSceneTest, WhoIsTiredGetsTheRemedyAndWhoIsRefusedGoesOn) {
  OpenLevel(nextLevel);
  server.Refuse(1188, 5902);
  Tap("btn_travel");
  Run(300ms);
  EXPECT_TRUE(IsOpen("YRCommonRepairAttributeLogic") && !YRUtils::GetFightState());
  ZAVLogicUtil::CloseLogic(LogicManager::FindLogic("YRCommonRepairAttributeLogic"));
  Run(100ms);
  // Code 5902 brought up the remedy window. This other code just has to give back the lock and the
  // fight state.
  server.Refuse(1188, 102);
  Tap("btn_travel");
  Run(300ms);
  EXPECT_TRUE(!YRUtils::GetFightState() && !IsLocked());

  // With no energy in the client's cache the window opens without asking the server, so the count
  // stays at the two refused requests.
  YRCacheManager::GetStrengthAndEnergyCacheModel().SetCurJingli(0);
  Tap("btn_travel");
  Run(100ms);
  EXPECT_TRUE(IsOpen("YRCommonRepairAttributeLogic"));
  EXPECT_EQ(server.Count(1188), 2);
}

TEST_F(TravelSceneTest, TheLockEndsWithTheScene) {
  OpenLevel(nextLevel);
  Tap("btn_travel");
  Run(1s);
  ASSERT_TRUE(IsLocked());
  ZAVLogicUtil::CloseLogic(LogicManager::FindLogic("YRTravelDetailLogic"));
  // Five seconds outlast the talk and the start of the battle, so a step still waiting from the
  // closed scene would show itself here.
  Run(5s);
  EXPECT_FALSE(IsLocked() || YRUtils::GetFightState() || IsOpen("YRFightLogic"));
  EXPECT_FALSE(IsOpen(YRDefine::Logic::YRTravelLogic)) << "she has not asked for the map";
}

TEST_F(TravelSceneTest, ItsMusicLastsFromTheMapToTheLevelAndBackAndNoLonger) {
  using namespace YRDefine::MusicType;
  // Checks the travel music while the screen is open and the main scene's music after it was
  // closed. IsOn plants its marker anew at each call, so the two checks do not disturb each other.
  const auto leave = [this](std::string_view screen) {
    ASSERT_TRUE(IsOpen(screen));
    EXPECT_TRUE(IsOn(travel_bgm)) << screen;
    ZAVLogicUtil::CloseLogic(LogicManager::FindLogic(screen));
    Run(100ms);
    EXPECT_TRUE(IsOn(main_scene)) << screen;
  };
  OpenLevel(nextLevel);
  leave("YRTravelDetailLogic");
  OpenLevel(nextLevel);
  Tap("btn_return");
  Run(400ms);
  leave(YRDefine::Logic::YRTravelLogic);
}

TEST_F(TravelSceneTest, ALevelWithoutGatesLeadsBackToTheMapAndNoLevelNowhere) {
  const auto open = [this](TravelPlace place) {
    YRUtils::AddParam(YRDefine::Param::curr_challenge_travel_info, place);
    ZAVLogicUtil::OpenLogic(YRDefine::UIView::UITravelDetail, YRUtils::GetMainLogic());
    Run(400ms);
    EXPECT_FALSE(IsOpen("YRTravelDetailLogic") || IsLocked());
  };
  Enter();
  // An empty place opens neither screen, while a known map with an unknown level falls back to the
  // map.
  open({});
  EXPECT_FALSE(IsOpen(YRDefine::Logic::YRTravelLogic));
  open({firstMap, 9999});
  EXPECT_TRUE(IsOpen(YRDefine::Logic::YRTravelLogic));
}

TEST_F(TravelSceneTest, EachMapHasALandscapeOfItsOwn) {
  for (int map = 1; map <= 5; ++map) {
    journey.map = map;
    // A passed level has no talk, so the clash can be pictured 2.6 seconds after the tap. Level
    // numbers follow the map: map 3 opens level 301.
    journey.levels[100 * map + 1].isPassed = true;
    OpenLevel(100 * map + 1, map);
    Picture("travel-land-" + std::to_string(map));
    Tap("btn_travel");
    Run(1650ms);
    Run(950ms);
    Picture("travel-clash-" + std::to_string(map));
    // Map 5 goes out as request 1190 with a leading 2, the other four as 1188 with a leading 1.
    EXPECT_EQ(Sent(map == 5 ? 1190 : 1188), (Bytes{U8(map == 5 ? 2 : 1), I32(map), I32(100 * map + 1)}));
    YRUtils::BackToMainLogic();
    Run(200ms);
  }
}

}  // namespace
