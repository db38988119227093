#include "tests/PalaceTest.h"

namespace {

struct PaymentsTest : PalaceTest {};

TEST_F(PaymentsTest, WhoseAnswerIsLostIsNotPaidTwiceUnasked) {
  const auto buyRoom = [&] {
    Tap("btn_tab_1");
    Run(200ms);
    Tap("btn_add_bag_num");
    Run(200ms);
    Tap("btn_ok");
    Run(300ms);
  };
  Open(YRDefine::UIView::bag, YRDefine::UIConfig::bag);
  server.Ignore(1011);
  buyRoom();
  Run(31s);
  EXPECT_TRUE(Sees("No answer from the palace"));
  Tap("btn_ok");
  Run(3s);
  server.TakeOrder("allow 1011");
  Open(YRDefine::UIView::bag, YRDefine::UIConfig::bag);
  buyRoom();
  EXPECT_TRUE(Sees("has not answered yet"));
  EXPECT_EQ(server.Count(1011), 1);
  Picture("payment-not-answered");
  Tap("btn_ok");
  Run(300ms);
  EXPECT_EQ(server.Count(1011), 2);
  buyRoom();
  EXPECT_EQ(server.Count(1011), 3) << "nothing is missing any more";
}

}  // namespace
