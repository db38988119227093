/*
 * Plays the guide through a player's first journey, from the map over the gates to the gift of a
 * rose, and breaks it off at several steps. The world is prepared before the client enters, and a
 * test picks its starting point by setting the step and then starting the guide. Two loops take
 * turns: one follows the guide while it speaks, the other travels on until it speaks again.
 */
#include "data/cache/YRItemBagCacheModel.h"
#include "module/travel/TravelMap.h"
#include "module/travel/Views.h"
#include "practice/travel/Journey.h"
#include "tests/module/guide/GuidedTest.h"

namespace {

/// A player who may travel since a moment ago.
struct TravelGuideTest : GuidedTest {
  static constexpr int map = 1, level = 101;

  TravelGuideTest() {
    auto& player = server.world.Get<Practice::Player>();
    player.isNew = false;
    player.level = 13;
    auto& journey = server.world.Get<Practice::Journey>();
    journey.map = map;
    journey.openMaps = {map};
    journey.levels = {{level, {}}};
  }
  void FollowToTheEnd() {
    // Ends after 100 steps at the latest, so a guide that is stuck fails the check below instead
    // of running on without end.
    for (int tries = 0; IsGuided() && tries < 100; ++tries) {
      Picture("travel-guide-" + std::to_string(Step()));
      FollowGuide();
    }
    EXPECT_FALSE(IsGuided()) << "it got no further than " << Step();
  }
  /// From gate to gate, until the guide speaks up again.
  void TravelUntilGuided() {
    for (int tries = 0; !IsGuided() && tries < 100; ++tries) {
      // One tap a second, with the first button that can be tapped. What lies over the map is
      // dealt with before the next journey is started.
      for (const char* name : {"btn_pass", "btn_close_fight", "btn_travel"})
        if (CanTap(name)) {
          Tap(name);
          break;
        }
      Run(1s);
    }
    EXPECT_TRUE(IsGuided());
  }
};

TEST_F(TravelGuideTest, LeadsThroughTheFirstJourney) {
  Enter();
  YRNewUserGuideManager::SetCurStep(441);
  YRNewUserGuideManager::StartGuide();
  FollowToTheEnd();
  EXPECT_EQ(Sent(1188), (Bytes{U8(1), I32(map), I32(level)}));

  TravelUntilGuided();
  EXPECT_EQ(Step(), 901);
  EXPECT_EQ(server.Count(1188), 3);
  FollowToTheEnd();
  EXPECT_EQ(server.Count(1500), 1) << "the rose that she has found is given away";

  // The detail window takes its map and level from this parameter, so it is set before the window
  // opens.
  YRUtils::AddParam(YRDefine::Param::curr_challenge_travel_info, {map, level});
  Open(YRDefine::UIView::UITravelDetail);
  EXPECT_TRUE(Sees("3/4"));
  TravelUntilGuided();
  EXPECT_EQ(Step(), 1001);
  FollowToTheEnd();
  EXPECT_TRUE(IsOpen(YRDefine::Logic::YRTravelLogic));
}

TEST_F(TravelGuideTest, ABreakLeadsBackToWhereTheJourneyBegins) {
  Enter();
  // The step at which she is cut off, and the one where the guide resumes; 0 means that it stays
  // silent. A break at 448 goes back to 441, while 903 and 1001 are not taken up again.
  for (const auto& [left, goesOn] : {std::pair{448, 441}, std::pair{903, 0}, std::pair{1001, 0}}) {
    // The round before may have left the guide running, so it is stopped before a new step is set.
    YRNewUserGuideManager::StopGuide();
    YRNewUserGuideManager::SetCurStep(left);
    YRNewUserGuideManager::StartGuide();
    Run(300ms);
    server.game.Cut();
    Run(6s);
    EXPECT_FALSE(IsGuided());
    Tap("btn_ok");  // connects again
    Run(3s);
    EXPECT_EQ(IsGuided() ? Step() : 0, goesOn) << left;
  }
}

TEST_F(TravelGuideTest, WhoLeavesItBeforeTheGiftHasNoRoseAnyMore) {
  server.world.Get<Practice::Items>().all = {{1, 1025, 3}};
  Enter();
  YRNewUserGuideManager::SetCurStep(901);
  YRNewUserGuideManager::StartGuide();
  Run(21s);
  Tap("btn_quit_guide");
  Run(300ms);
  // Three roses less the one for the gift are two. Quitting early must still give it away, on the
  // server as well as in the client's bag.
  EXPECT_EQ(server.world.Get<Practice::Items>().all.front().count, 2);
  EXPECT_EQ(YRCacheManager::GetItemBagDataModel().GetItemCount(1025), 2);
}

}  // namespace
