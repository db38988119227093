/*
 * Plays the scratch cards, activity 111, with taps and finger strokes. Taking a card sends 1123
 * with its price, uncovering it sends 1124 for the prize, and 1122 tells the page how many cards
 * are left. After a finished card one touch clears the table and only the next takes a new card,
 * so the tests count requests between the touches.
 */
#include "module/lotteries/Doors.h"
#include "tests/module/lotteries/LotteryTest.h"

namespace {

struct ScratchCardTest : LotteryTest {
  void OpenCards() { OpenLottery(UIView::UIScratchCardActivity, 111); }
  /// A finger along each row.
  void ScratchAll() {
    // Each stroke starts on the first field of a row of three and runs 200 to the right, which
    // covers the row.
    for (const std::string_view first :
         {"datagrid_scratchcard_1", "datagrid_scratchcard_4", "datagrid_scratchcard_7"})
      player.Slide(first, {200, 0});
    Run(200ms);
  }
  void PlayCard() {
    TapAndWait("datagrid_scratchcard_5", 700ms);
    ScratchAll();
  }
};

TEST_F(ScratchCardTest, ALongTitleStaysOnTheScreen) {
  Rename(111, "The Emperor's Grand Autumn Scratch Cards of Ten Thousand Lanterns");
  OpenCards();
  Picture("scratch-long-title");
}

TEST_F(ScratchCardTest, ThreeAlikeWin) {
  OpenCards();
  EXPECT_EQ(TextOf("lbl_remain_num"), "3");
  TapAndWait("datagrid_scratchcard_5");
  // The second number is the price, and this card is free.
  EXPECT_EQ(Sent(1123), (Bytes{I32(111), I32(0)}));
  EXPECT_FALSE(player.Find("btn_close"));
  player.Slide("datagrid_scratchcard_1", {200, 0});
  Picture("scratch-half");
  // One uncovered row does not finish the card, so nothing is claimed yet.
  EXPECT_EQ(server.Count(1124), 0);
  ScratchAll();
  EXPECT_EQ(Sent(1124), (Bytes{I32(111), U8(4)}));
  Run(8s);
  EXPECT_EQ(Role().GetYuanbaoNum(), 2010);
  Picture("scratch-done");

  // The next touch clears the table, the one after it takes a card, which has no prize.
  TapAndWait("datagrid_scratchcard_5", 700ms);
  // This touch only cleared the table, so the count stays at the one card taken before.
  EXPECT_EQ(server.Count(1123), 1);
  PlayCard();
  EXPECT_EQ(server.Count(1124), 1);
  Run(1s);
  EXPECT_TRUE(Sees("Nothing but air"));
}

TEST_F(ScratchCardTest, FurtherCardsArePaidForAfterOneQuestion) {
  // Has to be set before the page opens; with this count no free card is left and the next one
  // costs 20.
  server.Answer(1122, I32(111), I32(3), I32(0), I32(3));
  OpenCards();
  TapAndWait("datagrid_scratchcard_1");
  TapAndWait("btn_cancel");
  // A cancelled question is no consent, so this touch has to ask again; otherwise there would be
  // no btn_ok to tap below.
  TapAndWait("datagrid_scratchcard_1");
  EXPECT_EQ(server.Count(1123), 0);
  server.Answer(1123, I32(111), I32(4), I32(0), Text("1_1_2_2_3_3_4_4_5"), U8(0));
  TapAndWait("btn_ok");
  EXPECT_EQ(Sent(1123), (Bytes{I32(111), I32(20)}));
  ScratchAll();
  Run(1s);
  // Closes the result first; then one touch clears the table and the other buys without asking.
  TapAndWait("btn_close_2", 700ms);
  TapAndWait("datagrid_scratchcard_1", 700ms);
  TapAndWait("datagrid_scratchcard_1");
  EXPECT_EQ(server.Count(1123), 2) << "she has agreed already";
}

TEST_F(ScratchCardTest, AFreeCardIsNotPaidForWhenTheCountHasNotCome) {
  server.Refuse(1122, 102);
  OpenCards();
  server.TakeOrder("allow 1122");
  // Until the count is known the price is unknown too, so the field must not take a tap at all.
  EXPECT_THROW(Tap("datagrid_scratchcard_1"), CannotDo);
  // Time for the page to ask for the count again by itself, now that it is allowed.
  Run(5s);
  TapAndWait("datagrid_scratchcard_1");
  EXPECT_EQ(Sent(1123), (Bytes{I32(111), I32(0)}));
}

TEST_F(ScratchCardTest, ACardIsClaimedWhenThePageIsClosed) {
  OpenCards();
  TapAndWait("datagrid_scratchcard_1");
  CloseFromOutside();
  EXPECT_EQ(Sent(1124), (Bytes{I32(111), U8(4)}));
}

TEST_F(ScratchCardTest, APrizeWhoseAnswerWasLostIsAskedForAgain) {
  OpenCards();
  server.TakeOrder("ignore 1124");
  PlayCard();
  server.TakeOrder("allow 1124");
  SleepWithoutConnection(5s);
  Run(5s);
  // The repeated claim pays the 10 once, not twice.
  EXPECT_EQ(Role().GetYuanbaoNum(), 2010);
  TapAndWait("datagrid_scratchcard_1", 700ms);
  EXPECT_EQ(server.Count(1123), 1) << "the table is cleared";
  PlayCard();
  EXPECT_EQ(server.Count(1123), 2);
}

}  // namespace
