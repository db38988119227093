/*
 * Checks the daily trials: fighting at the own or the upper grade, finishing the rest for yuanbao,
 * and the ranking. OpenTrial sets the player's level on the server and opens the screen, which
 * asks with 1530 how things stand. Tests that need a special state script that answer beforehand.
 * Where a button has to refuse, the request counts show that the client decided it alone.
 */
#include "module/trial/Doors.h"
#include "tests/PalaceTest.h"
#include "util/Fight.h"
#include "util/Screen.h"

namespace {

struct TrialTest : PalaceTest {
  // The level is written before the opening. Experience goes back to zero, so an award of an
  // earlier visit cannot push her closer to the next level.
  void OpenTrial(int level = 106) {
    auto& player = server.world.Get<Practice::Player>();
    player.level = static_cast<std::int16_t>(level);
    player.exp = 0;
    Open(UIView::UIExpFightMain);
  }
};

TEST_F(TrialTest, ThreeFightsADay) {
  OpenTrial();
  Picture("trial");
  EXPECT_TRUE(Sees("0/3"));
  TapAndWait("btn_begin_challenge", 500ms);
  EXPECT_TRUE(IsOpen("YRFightLogic"));
  YRUtils::BackToMainLogic();
  OpenTrial();
  // The fight counts from its start: she left it for the main screen, and it is used up all the
  // same.
  EXPECT_TRUE(Sees("1/3"));
  TapAndWait("btn_upper");
  TapAndWait("btn_ok", 500ms);
  EXPECT_EQ(server.Count(1532), 1);
  YRUtils::BackToMainLogic();
  OpenTrial();
  TapAndWait("btn_one_over");
  EXPECT_TRUE(Sees("for 20 yuanbao"));
  TapAndWait("btn_ok");
  EXPECT_TRUE(Sees("Rewards"));
  TapAndWait("btn_close");
  EXPECT_TRUE(Sees("3/3"));
  TapAndWait("btn_begin_challenge");
  EXPECT_TRUE(Sees("No more trials today"));
  // The last tap was answered on the spot, so the one fight from the beginning is still the only
  // 1531.
  EXPECT_EQ(server.Count(1531), 1);
}

TEST_F(TrialTest, ANewLevelIsShownAfterTheAward) {
  OpenTrial();
  server.Answer(1533, I16(1), Text("B_500"), U8(1));
  TapAndWait("btn_one_over");
  TapAndWait("btn_ok");
  // The award window is open now and must not be covered. Closing it brings the new level and uses
  // up the flag that had held it back.
  EXPECT_FALSE(IsOpen("YRLevelUpLogic"));
  TapAndWait("btn_close");
  EXPECT_TRUE(IsOpen("YRLevelUpLogic"));
  EXPECT_FALSE(YRUtils::GetNeedShowLevelUpAfterFight());
}

TEST_F(TrialTest, EachButtonSaysWhyNot) {
  // The three numbers become answer 1530. A case without a button expects its message from the
  // opening itself.
  struct {
    int trial, fought, status;
    std::string_view button, told;
  } const cases[]{{1, 0, 1, "", "This is closed right now"},
                  {2, 0, 2, "btn_upper", "for level 110 and above"},
                  {2, 3, 2, "btn_upper", "No more trials today"},
                  {2, 3, 2, "btn_one_over", "No more trials today"},
                  {77, 0, 2, "btn_upper", "the hardest trial"}};
  for (const auto& one : cases) {
    server.Answer(1530, I32(one.trial), I16(one.fought), U8(one.status));
    OpenTrial();
    if (!one.button.empty()) TapAndWait(one.button);
    EXPECT_TRUE(Sees(one.told)) << one.told;
    // Trial 77 has no grade above it, and a missing one must not be read as a grade from level 0.
    EXPECT_FALSE(Sees("from level 0"));
    YRUtils::BackToMainLogic();
    // Lets the message fade. Two neighbouring cases expect the same words, and a leftover would
    // make the second pass for nothing.
    Run(4s);
  }
  EXPECT_EQ(server.Count(1532) + server.Count(1533), 0);
}

TEST_F(TrialTest, TheRankingComesByThePage) {
  OpenTrial();
  TapAndWait("btn_rank");
  Picture("trial-ranking");
  TapAndWait("btn_arrow_right");
  EXPECT_EQ(Sent(1534), (Bytes{I32(2), I16(10)}));
  EXPECT_TRUE(Sees("Master Pepper"));
  TapAndWait("btn_arrow_left");
  EXPECT_TRUE(Sees("Lady Wen"));
  // One request came from opening the ranking and one from the arrow to page 2. Going back to the
  // first page adds none.
  EXPECT_EQ(server.Count(1534), 2) << "a page that has come is kept";
  TapAndWait("btn_return");
  EXPECT_TRUE(IsOpen("YRExpFightMain"));
}

}  // namespace
