/*
 * Checks that a prize which was paid for but not handed over is still claimed later, for the
 * wheel, the scratch cards and the drawers. The tests break the connection or refuse the claim,
 * then count the claims and add up the purse. A prize has to arrive exactly once, and only for the
 * role that won it.
 */
#include "module/lotteries/Doors.h"
#include "tests/module/lotteries/LotteryTest.h"

namespace {

/// Each draw is cut off after it was paid for, and before its prize was asked for.
struct OwedPrizesTest : LotteryTest {
  // The game stays closed for ten seconds so that the client notices the loss. It is opened again
  // here, before Reconnect confirms the message.
  void LoseConnection() {
    server.TakeOrder("close game");
    Run(10s);
    server.TakeOrder("open game");
  }
  void Reconnect() {
    Tap("btn_ok");
    Run(1500ms);
  }
};

TEST_F(OwedPrizesTest, AreAskedForAfterTheNextLogin) {
  const struct {
    YRDefine::View lottery;
    int activity;
    std::string_view draw;
    int claim;
    std::string_view told;
  } cases[]{{UIView::UIRotorActivity, 110, "node_start", 1125, "You receive Yuanbao*20"},
            {UIView::UIScratchCardActivity, 111, "datagrid_scratchcard_5", 1124, "You receive Yuanbao*10"},
            {UIView::UISlotActivity, 115, "btn_search_jewel", 1159, "You receive Yuanbao*5"}};
  for (const auto& one : cases) {
    SCOPED_TRACE(one.claim);
    OpenLottery(one.lottery, one.activity);
    TapAndWait(one.draw, 1s);
    LoseConnection();
    EXPECT_EQ(server.Count(one.claim), 0);
    Reconnect();
    EXPECT_EQ(server.Count(one.claim), 1);
    EXPECT_TRUE(Sees(one.told));
    LoseConnection();
    // A second login is the check that the claim was forgotten once it had been answered.
    Reconnect();
    EXPECT_EQ(server.Count(one.claim), 1) << "it is hers already";
  }
  // The wheel gives 20 and the card 10, both for free; the drawers cost 20 and give 5. That makes
  // 2015.
  EXPECT_EQ(Role().GetYuanbaoNum(), 2000 + 20 + 10 - 20 + 5);
}

TEST_F(OwedPrizesTest, AreClaimedUntilTheyAreGiven) {
  OpenLottery(UIView::UIRotorActivity, 110);
  server.Refuse(1125, 102);
  TapAndWait("node_start", 12s);
  TapAndWait("node_start", 12s);
  CloseFromOutside();
  EXPECT_EQ(Role().GetYuanbaoNum(), 2000 - 10) << "the second turn has its price";
  server.TakeOrder("allow 1125");
  // The page is closed by now, so the claims have to be repeated without it.
  Run(40s);
  // Both turns are still owed: 2000 - 10 + 20 + 100 = 2110.
  EXPECT_EQ(Role().GetYuanbaoNum(), 2000 - 10 + 20 + 100);
  const int claims = server.Count(1125);
  Run(60s);
  EXPECT_EQ(server.Count(1125), claims) << "she has them";
}

TEST_F(OwedPrizesTest, AreNobodyElses) {
  OpenLottery(UIView::UIRotorActivity, 110);
  TapAndWait("node_start", 1s);
  LoseConnection();
  // The server now logs in a different role on the same client, which must not claim the prize of
  // the first.
  ++World().roleId;
  Reconnect();
  EXPECT_EQ(server.Count(1125), 0);
}

}  // namespace
