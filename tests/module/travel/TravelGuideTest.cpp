#include "practice/travel/Journey.h"
#include "tests/module/guide/GuidedTest.h"

namespace {

/// A player who may travel since a moment ago.
struct TravelGuideTest : GuidedTest {
  TravelGuideTest() {
    auto& player = server.world.Get<Practice::Player>();
    player.isNew = false;
    player.level = 13;
    auto& journey = server.world.Get<Practice::Journey>();
    journey.map = 1;
    journey.openMaps = {1};
    journey.levels = {{101, {}}};
  }
  void StartAt(int step) {
    Enter();
    YRNewUserGuideManager::SetCurStep(step);
    YRNewUserGuideManager::StartGuide();
    Run(300ms);
  }
  /// Does what the guide says until it has no more to say.
  void FollowToTheEnd() {
    for (int tries = 0; IsGuided() && tries < 100; ++tries) {
      if (Step() != shown) Picture("travel-guide-" + std::to_string(shown = Step()));
      FollowGuide();
    }
    EXPECT_FALSE(IsGuided()) << "it got no further than " << Step();
  }
  int shown = 0;
};

TEST_F(TravelGuideTest, LeadsFromThePalaceOntoTheRoad) {
  StartAt(441);
  FollowToTheEnd();
  EXPECT_EQ(Step(), 449);
  EXPECT_EQ(Sent(1188), (Bytes{U8(1), I32(1), I32(101)}));
}

}  // namespace
