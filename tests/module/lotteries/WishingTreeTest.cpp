/*
 * Plays the wishing tree, activity 200: wishes paid with points, the line of winners, the records
 * and the address for prizes. 1703 carries the number of wishes made at once, 1701 asks for the
 * winners and 1700 saves the address. The address tests go through the records page and check that
 * bad or unchanged input never reaches the server.
 */
#include "module/lotteries/Doors.h"
#include "tests/module/lotteries/LotteryTest.h"

namespace {

struct WishingTreeTest : LotteryTest {
  void OpenTree() { OpenLottery(UIView::UIChristmasActivity, 200); }
};

TEST_F(WishingTreeTest, PointsBuyWishes) {
  OpenTree();
  Picture("tree");
  TapAndWait("btn_wish", 9s);
  EXPECT_EQ(Sent(1703), (Bytes{I32(200), U8(1)}));
  EXPECT_TRUE(Sees("Rewards"));
  Picture("tree-won");
  TapAndWait("btn_close");
  // One wish took 10 of the 130 points.
  EXPECT_EQ(TextOf("lbl_acc_jifen") + " " + TextOf("lbl_lucky"), "120 64/100");
  // Switches to ten wishes at once. They cost 100 and leave 20, which is why the third tap is
  // refused.
  Tap("btn_check");
  TapAndWait("btn_wish");
  EXPECT_TRUE(Sees("Rewards")) << "ten at once need no light";
  EXPECT_EQ(Sent(1703), (Bytes{I32(200), U8(10)}));
  TapAndWait("btn_close");
  TapAndWait("btn_wish");
  EXPECT_TRUE(Sees("You need 100 points"));
  EXPECT_EQ(server.Count(1703), 2);
}

TEST_F(WishingTreeTest, TheLastNewsIsFollowedByNone) {
  OpenTree();
  Run(300ms);
  EXPECT_TRUE(Sees("Plu** received")) << "a player of another server";
  Run(10s);
  EXPECT_TRUE(Sees("Emp** received"));
  Run(20s);
  EXPECT_TRUE(Sees("No lucky winners yet"));
  // When the list has run out the page shows the empty text and does not ask again.
  EXPECT_EQ(server.Count(1701), 1);
}

TEST_F(WishingTreeTest, RecordsLeadToTheAddress) {
  OpenTree();
  TapAndWait("btn_rule");
  Picture("tree-rules");
  TapAndWait("btn_close");
  TapAndWait("btn_record");
  Picture("tree-records");
  EXPECT_EQ(TextOf("lbl_acc_jifen"), "130");
  TapAndWait("btn_set_addr");
  Picture("tree-address");
  TapAndWait("btn_save");
  EXPECT_EQ(server.Count(1700), 0) << "nothing has changed";
  EXPECT_FALSE(player.Find("btn_save"));
}

TEST_F(WishingTreeTest, AnAddressIsCheckedBeforeItIsSaved) {
  struct {
    std::string_view field, text, told;
  } const cases[]{{"txfAddr", "", "Please write your address"},
                  {"txfName", "", "Please write your name"},
                  {"txfPhone", "1380000000", "A phone number has 11 digits"},
                  {"txfPhone", "+1380000000", "A phone number has 11 digits"},
                  {"txfQQ", "10a01", "A QQ number has only digits"}};
  for (const auto& one : cases) {
    // Opened anew for each case, so that a wrong field from the case before does not cause the
    // message.
    OpenTree();
    TapAndWait("btn_record");
    TapAndWait("btn_set_addr");
    Type(one.field, one.text);
    TapAndWait("btn_save");
    EXPECT_TRUE(Sees(one.told)) << one.field << " " << one.text;
  }
  EXPECT_EQ(server.Count(1700), 0);
  // The page of the last case is still open with its other fields untouched. Only the wrong number
  // is replaced, and the rest is sent as it was loaded.
  Type("txfQQ", "777");
  TapAndWait("btn_save");
  EXPECT_EQ(Sent(1700),
            (Bytes{I32(200), Text("Lan Yue"), Text("Third courtyard"), Text("13800000000"), Text("777")}));
  EXPECT_TRUE(Sees("Saved."));
}

}  // namespace
