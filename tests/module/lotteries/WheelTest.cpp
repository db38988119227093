/*
 * Plays the wheel, activity 110, and compares the pointer, the purse and the requests. A turn is
 * bought with 1121 and its prize claimed with 1125, either when the turn has ended or when the
 * page is closed before that. 1120 tells how many turns were used, from which the page derives the
 * price and what it refuses without asking the server.
 */
#include "module/lotteries/Doors.h"
#include "tests/module/lotteries/LotteryTest.h"

namespace {

struct WheelTest : LotteryTest {
  void OpenWheel() { OpenLottery(UIView::UIRotorActivity, 110); }
  /// Longer than the pointer ever turns.
  void Spin() { TapAndWait("node_start", 12s); }
};

TEST_F(WheelTest, ATurnPaysWhatThePointerShows) {
  OpenWheel();
  EXPECT_EQ(TextOf("lbl_remain_num") + " " + TextOf("lbl_consume_num"), "5 0");
  Picture("wheel");
  TapAndWait("node_start", 3s);
  Picture("wheel-turning");
  EXPECT_FALSE(player.Find("btn_close"));
  Tap("node_start");
  Run(4s);
  // 31/30 s of lights, 4.5 s of whole turns and half a second for one segment.
  EXPECT_FLOAT_EQ(Find("spt_finger").GetRotation(), 8 * 360 + 45);
  Picture("wheel-won");
  Run(1s);
  EXPECT_EQ(server.Count(1121), 1) << "a tap while it turns does nothing";
  // The last number is the prize of 20, which the purse shows below as 2020.
  EXPECT_EQ(Sent(1125), (Bytes{I32(110), I32(0), I32(20)}));
  EXPECT_TRUE(IsOpen("YRScratchCardResultLogic"));
  Run(5s);
  Picture("lottery-win");
  EXPECT_TRUE(Sees("20"));
  EXPECT_FALSE(player.Find("btn_close_2"));
  Run(2s);
  EXPECT_FALSE(IsOpen("YRScratchCardResultLogic"));
  EXPECT_EQ(TextOf("lbl_yb_num") + " " + TextOf("lbl_remain_num"), "2020 4");
}

TEST_F(WheelTest, LongWordsStayOnTheWheel) {
  Rename(110, "The Emperor's Grand Autumn Wheel of Ten Thousand Lanterns",
         "1000000 yuanbao#A silver hairpin#Nothing#Plum wine#200000#Ten peaches#Tea for two#Grand prize");
  OpenWheel();
  Picture("wheel-long-words");
}

TEST_F(WheelTest, ATurnMayBringNothing) {
  OpenWheel();
  // The third turn is the one without a prize. The four extra seconds let the result of each turn
  // open and, after a win, close again before the next tap.
  for (int turn = 0; turn < 3; ++turn) Spin(), Run(4s);
  Picture("lottery-lose");
  EXPECT_TRUE(Sees("Nothing but air"));
  TapAndWait("btn_close_2");
  EXPECT_FALSE(IsOpen("YRScratchCardResultLogic"));
}

TEST_F(WheelTest, APaidTurnIsClaimedWhenThePageIsClosed) {
  OpenWheel();
  TapAndWait("node_start", 2s);
  CloseFromOutside();
  Run(200ms);
  // The prize is paid as soon as the page closes, long before the pointer would have stopped.
  EXPECT_EQ(Role().GetYuanbaoNum(), 2020);
  // Lets the rest of the turn pass, so that a second claim at its end would be noticed.
  Run(12s);
  EXPECT_EQ(server.Count(1125), 1);
}

TEST_F(WheelTest, NothingIsSentForATurnThatCannotBe) {
  struct {
    int turnsUsed, yuanbao, vipLevel;
    // All five turns used; a second turn at 10 with only 5 in the purse; a fifth turn with VIP 2
    // where 3 is needed.
    std::string_view told;
  } const cases[]{{5, 2000, 3, "That was your last spin"},
                  {1, 5, 3, "You need 10 yuanbao"},
                  {4, 2000, 2, "The next spin comes with VIP 3"}};
  for (const auto& one : cases) {
    World().yuanbao = one.yuanbao;
    World().vipLevel = static_cast<std::uint8_t>(one.vipLevel);
    Enter();
    // The world was changed on the server's side only, so these pushes have to bring the new
    // values to the client before the wheel opens.
    server.PushState(3001);
    server.PushState(3032);
    server.Answer(1120, I32(110), I32(one.turnsUsed));
    OpenWheel();
    TapAndWait("node_start");
    EXPECT_TRUE(Sees(one.told)) << one.told;
  }
  EXPECT_EQ(server.Count(1121), 0);
}

TEST_F(WheelTest, ThePriceFollowsAlsoWhenThePrizeIsRefused) {
  OpenWheel();
  server.Refuse(1125, 102);
  Spin();
  // The free turn is used up whether its prize came or not, so the next one costs 10.
  EXPECT_EQ(TextOf("lbl_consume_num"), "10");
  TapAndWait("node_start");
  EXPECT_EQ(server.Count(1121), 2);
}

TEST_F(WheelTest, ARefusedTurnLeavesTheWheelUsable) {
  OpenWheel();
  server.Refuse(1121, 102);
  TapAndWait("node_start");
  server.TakeOrder("allow 1121");
  Spin();
  EXPECT_EQ(server.Count(1121), 2);
  // The refused turn leaves no prize to claim, so there is one claim for two requests.
  EXPECT_EQ(server.Count(1125), 1);
}

}  // namespace
