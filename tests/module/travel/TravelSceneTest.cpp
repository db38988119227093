#include "module/travel/TravelMap.h"
#include "module/travel/TravelScene.h"
#include "practice/travel/Journey.h"
#include "tests/PalaceTest.h"
#include "util/Fight.h"
#include "util/Screen.h"

namespace {

constexpr int firstLevel = 101, afterIt = 102;

struct TravelSceneTest : PalaceTest {
  Practice::Journey& journey = server.world.Get<Practice::Journey>();

  void OpenLevel(int map, int level) {
    Enter();
    server.PushState(3071);
    Run(100ms);
    YRUtils::AddParam(YRDefine::Param::curr_challenge_travel_info, {map, level});
    Open(YRDefine::UIView::UITravelDetail, YRDefine::UIConfig::UITravel);
    Run(500ms);
  }
};

TEST_F(TravelSceneTest, Look) {
  for (int map = 1; map <= 5; ++map) {
    journey.Of(server.world.Get<Practice::Player>());
    journey.levels[map * 100 + 1] = {};
    journey.map = map;
    OpenLevel(map, map * 100 + 1);
    Picture("travel-" + std::to_string(map));
    Tap("btn_travel");
    Run(700ms);
    Picture("travel-" + std::to_string(map) + "-b");
    Run(1700ms);
    Picture("travel-" + std::to_string(map) + "-c");
    Run(2500ms);
    Picture("travel-" + std::to_string(map) + "-d");
    YRUtils::BackToMainLogic();
    Run(200ms);
  }
}

}  // namespace
