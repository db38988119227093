/*
 * Plays the drawers lottery, activity 115, through its buttons and checks the requests that leave,
 * the texts shown and the purse afterwards. A paid draw has two steps: 1158 buys it, and 1159 asks
 * for its prize when the light has stopped or the page is closed. Answers and refusals prepared on
 * the server have to be in place before the step that asks for them.
 */
#include "module/lotteries/Doors.h"
#include "tests/module/lotteries/LotteryTest.h"

namespace {

struct DrawersTest : LotteryTest {
  void OpenDrawers() { OpenLottery(UIView::UISlotActivity, 115); }
  void DrawOnce(std::string_view button = "btn_search_jewel") {
    // Nine seconds outlast the light, which needs a little over six, so the rewards are open and
    // can be closed by the next tap.
    TapAndWait(button, 9s);
    TapAndWait("btn_close");
  }
};

TEST_F(DrawersTest, TheLightStopsAtThePrize) {
  OpenDrawers();
  Picture("drawers");
  TapAndWait("btn_search_jewel", 4s);
  Picture("drawers-light");
  EXPECT_FALSE(player.Find("btn_close"));
  // Four seconds into the run the light is still moving, so the prize must not have been asked for
  // yet.
  EXPECT_EQ(server.Count(1159), 0);
  Run(2200ms);  // 96 + 6 lights, then the last one blinks
  Picture("drawers-fire");
  Run(1s);
  // The cell in the claim is the one the light stopped at: 96 lights and 6 more end at cell 6.
  EXPECT_EQ(Sent(1159), (Bytes{I32(115), U8(6)}));
  EXPECT_TRUE(Sees("Rewards"));
  EXPECT_EQ(TextOf("lbl_lucky"), "0/100") << "until she has seen her prize";
  TapAndWait("btn_close");
  EXPECT_EQ(TextOf("lbl_lucky"), "20/100");
  // The draw costs 20 and its prize is 5, so 1985 are left.
  EXPECT_EQ(Role().GetYuanbaoNum(), 2000 - 20 + 5);
}

TEST_F(DrawersTest, AFullLuckyBarGivesADraw) {
  server.Answer(1157, I32(115), I32(100));
  server.Answer(1168, I32(115), I32(0), U8(200));
  server.Answer(1159, I32(115), U8(200), Text("E_5"));
  // With nothing in the purse the first draw can only succeed if it is free, and the next one has
  // to fail on its price.
  World().yuanbao = 0;
  OpenDrawers();
  Picture("drawers-lucky");
  TapAndWait("btn_receive", 500ms);
  EXPECT_EQ(Sent(1159), (Bytes{I32(115), U8(200)})) << "no light runs to a cell that is not there";
  TapAndWait("btn_close");
  TapAndWait("btn_search_jewel");
  EXPECT_TRUE(Sees("You need 20 yuanbao")) << "the next one is paid for again";
  EXPECT_EQ(server.Count(1158), 0);
}

TEST_F(DrawersTest, APaidDrawIsClaimedWhenThePageIsClosed) {
  OpenDrawers();
  TapAndWait("btn_search_jewel", 1s);
  CloseFromOutside();
  // The light would have ended within these ten seconds, so a second claim from it would be
  // counted below.
  Run(10s);
  EXPECT_EQ(Sent(1159), (Bytes{I32(115), U8(6)}));
  EXPECT_EQ(server.Count(1159), 1);
}

TEST_F(DrawersTest, ARefusedPrizeLeavesThePageUsable) {
  OpenDrawers();
  server.Refuse(1159, 102);
  TapAndWait("btn_search_jewel", 9s);
  // The draw was paid for, so it counts on the lucky bar even though its prize was refused.
  EXPECT_EQ(TextOf("lbl_lucky"), "20/100");
  server.TakeOrder("allow 1159");
  DrawOnce();
  EXPECT_EQ(server.Count(1158), 2);
}

TEST_F(DrawersTest, WinnersPassByAndStandInTheRecords) {
  OpenDrawers();
  Run(300ms);
  EXPECT_TRUE(Sees("Lady Shu received"));
  Run(10s);
  EXPECT_TRUE(Sees("Master Pepper received"));
  TapAndWait("btn_watch");
  Picture("drawers-records");
  EXPECT_TRUE(Sees("Old Hu received"));
  TapAndWait("btn_tab_1");
  EXPECT_EQ(server.Last(1160)->peer, 1);
  EXPECT_FALSE(Sees("Old Hu received"));
  TapAndWait("btn_close");
  EXPECT_FALSE(Sees("Plum Rain received")) << "a list's reply is no news for the page";
}

TEST_F(DrawersTest, ABoardWithoutAMaximumIsNeverFull) {
  // With a count and a maximum of 0, a plain "count has reached maximum" would hold, and the page
  // would offer a free draw.
  OpenLottery(UIView::UISlotActivity, 111);  // an activity without prizes
  EXPECT_EQ(TextOf("lbl_lucky"), "0/0");
  EXPECT_FALSE(player.Find("btn_receive"));
}

}  // namespace
