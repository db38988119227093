/*
 * Checks the records of flowers received and given: ticking and deleting, loading page by page,
 * and what is said when there are none. Each test prepares the server's world or its answers
 * before the screen opens, because opening it already asks for the first page.
 */
#include "framework/lists/ZAVDataListLogicExtend.h"
#include "module/flowers/Doors.h"
#include "practice/flowers/Gifts.h"
#include "tests/PalaceTest.h"

namespace {

using namespace YRDefine;

struct FlowerRecordsTest : PalaceTest {
  void OpenRecords() { Open(UIView::flower_mail); }
  static ZAVDataListLogicExtend& Received() {
    return *FindLogic<ZAVDataListLogicExtend>("YRFlowerMailRecieveListLogic");
  }
};

TEST_F(FlowerRecordsTest, TickedOnesAreDeleted) {
  OpenRecords();
  EXPECT_TRUE(Sees("Peony") && Sees("Lady Wen") && Sees("For the tea."));
  Picture("records-1-received");
  Tap("btn_delete");
  Run(100ms);
  EXPECT_EQ(server.Count(1250), 0);
  server.Refuse(1250, 101);
  // The second row is ticked before the first, here and after the refusal, yet 1250 must finally
  // name the ids from the top of the list down: 2, then 1.
  Tap("btn_check", 2);
  Tap("btn_delete");
  Run(300ms);
  EXPECT_TRUE(Sees("Your purse is too light") && Sees("Peony")) << "they are still there";
  server.TakeOrder("allow 1250");
  Tap("btn_check", 2);
  Tap("btn_check");
  Tap("btn_delete");
  Run(300ms);
  EXPECT_EQ(Sent(1250), (Bytes{U8(1), Text("2_1")})) << "in the order of the list";
  EXPECT_TRUE(Sees("No flowers yet"));
  Picture("records-2-none");
}

TEST_F(FlowerRecordsTest, AllAreTickedOnTheShownTabOnly) {
  OpenRecords();
  Tap("btn_select_all");
  // Changing the tab must leave the ticks of the first tab without effect. The leading number of
  // 1250 tells the tabs apart: 1 for received flowers, 0 for this one.
  Tap("btn_tab_1");
  Run(300ms);
  Tap("btn_delete");
  Run(300ms);
  EXPECT_EQ(server.Count(1250), 0);
  Tap("btn_select_all");
  Tap("btn_delete");
  Run(300ms);
  EXPECT_EQ(Sent(1250), (Bytes{U8(0), Text("3")}));
}

TEST_F(FlowerRecordsTest, PagesComeOneByOneUntilTheLast) {
  Enter();
  auto& gifts = server.world.Get<Practice::Gifts>();
  while (gifts.received.size() < 23) gifts.received.push_back({gifts.nextId++, "Mei", 1025, 1, "", 0});
  OpenRecords();
  // With ten to a page, 23 records need three requests, for 10, 10 and 3 rows. The pulls beyond
  // that must not ask for a fourth page.
  for (int i = 0; i < 6; ++i) {
    Received().MoveLastItemToSuitablePos();
    Run(300ms);
  }
  EXPECT_EQ(Received().GetRowsCount(), 23);
  EXPECT_EQ(server.Count(1249), 3);
  EXPECT_EQ(Sent(1249), (Bytes{U8(1), I32(3), I16(10)}));
}

TEST_F(FlowerRecordsTest, WhoHasNoneIsToldOnce) {
  Enter();
  server.Answer(1249, I32(0), I16(10), I32(0), U8(0));
  OpenRecords();
  // The extra second leaves room for a repeated request, which an empty list could otherwise set
  // off by looking unfinished.
  Run(1s);
  EXPECT_EQ(server.Count(1249), 1);
  EXPECT_TRUE(Sees("No flowers yet"));
}

TEST_F(FlowerRecordsTest, ARefusedPageDoesNotSayThatThereAreNone) {
  Enter();
  server.Refuse(1249, 101);
  OpenRecords();
  EXPECT_TRUE(Sees("This has not come"));
  EXPECT_FALSE(Sees("No flowers yet"));
}

}  // namespace
