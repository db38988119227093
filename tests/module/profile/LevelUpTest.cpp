/*
 * Checks the window that celebrates a new level: when it can be closed, how it counts, and that it
 * waits for an earlier window or a battle. Reach enters the game and has the server push the
 * level.
 */
#include <fmt/format.h>

#include "engine/nodes/CZAVLabel.h"
#include "tests/PalaceTest.h"
#include "util/Fight.h"

namespace {

struct LevelUpTest : PalaceTest {
  void Reach(int level) {
    Enter();
    server.TakeOrder(fmt::format("push 3012 16:{} 32:0", level));
    Run(100ms);
  }
};

TEST_F(LevelUpTest, ShowsWhatTheLevelIsWorthAndLetsThePlayerGoOn) {
  Reach(31);
  Run(500ms);
  EXPECT_THAT(player.Tappable(), testing::IsEmpty()) << "not before all of it was seen";
  Run(3s);
  EXPECT_TRUE(Sees("31"));
  Picture("level-up");
  Tap("btn_close_levelup");
  Run(200ms);
  EXPECT_FALSE(IsOpen("YRLevelUpLogic"));
  // The window locks touches while it plays. A depth other than 0 would leave the player locked
  // out afterwards.
  EXPECT_EQ(YRUtils::GetTouchLockDepth(), 0);
}

TEST_F(LevelUpTest, TwoLevelsAtOnceAreSeenOneAfterTheOther) {
  Reach(32);
  Reach(33);
  for (const char* level : {"32", "33"}) {
    Run(3s);
    EXPECT_EQ(Find("lbl_level").GetShownText(), level);
    Tap("btn_close_levelup");
    Run(200ms);
  }
  EXPECT_FALSE(IsOpen("YRLevelUpLogic"));
  EXPECT_EQ(YRUtils::GetTouchLockDepth(), 0);
}

TEST_F(LevelUpTest, CountsTheFirstLevelsOneByOne) {
  Reach(4);
  std::vector<std::string> shown;
  // Sixty steps of 33 ms cover about two seconds. A text is noted only when it differs from the
  // last, so the list holds the changes and not the frames.
  for (int i = 0; i < 60; ++i) {
    Run(33ms);
    const auto counter = std::dynamic_pointer_cast<CZAVLabel>(player.Find("lbl_level"));
    const std::string text = counter ? counter->GetString() : "0";
    if (shown.empty() || shown.back() != text) shown.push_back(text);
  }
  EXPECT_THAT(shown, testing::ElementsAre("0", "1", "3", "4"));
}

TEST_F(LevelUpTest, WaitsForTheEndOfABattle) {
  Enter();
  YRUtils::SetFightState(true);
  Reach(31);
  EXPECT_FALSE(IsOpen("YRLevelUpLogic"));
  EXPECT_TRUE(YRUtils::GetNeedShowLevelUpAfterFight());
  // The fight state lives outside the fixture, so it is set back.
  YRUtils::SetFightState(false);
}

}  // namespace
