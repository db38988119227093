#include "module/bag/Doors.h"
#include "tests/PalaceTest.h"

namespace {

struct PaymentsTest : PalaceTest {
  void BuyRoomForCards() {
    Open(YRDefine::UIView::bag);
    Tap("btn_tab_1");
    Run(200ms);
    Tap("btn_add_bag_num");
    Run(200ms);
    Tap("btn_ok");
    Run(300ms);
  }
  void PayWithoutAnAnswer() {
    Enter();
    server.Ignore(1011);
    BuyRoomForCards();
    server.TakeOrder("allow 1011");
  }
  void LoseTheConnection() {
    Run(31s);
    EXPECT_TRUE(Sees("No answer from the palace"));
    Tap("btn_ok");
    Run(3s);
  }
  bool IsAsked() const { return Sees("has not answered yet"); }
};

TEST_F(PaymentsTest, WhoseAnswerIsLostIsNotPaidTwiceUnasked) {
  PayWithoutAnAnswer();
  LoseTheConnection();
  for (const char* answer : {"btn_cancel", "btn_ok"}) {
    BuyRoomForCards();
    EXPECT_TRUE(IsAsked()) << answer;
    EXPECT_EQ(server.Count(1011), 1);
    Picture("payment-not-answered");
    Tap(answer);
    Run(300ms);
  }
  EXPECT_EQ(server.Count(1011), 2);
  BuyRoomForCards();
  EXPECT_EQ(server.Count(1011), 3) << "nothing is missing any more";
}

TEST_F(PaymentsTest, WhoLogsInAnewIsNotAsked) {
  PayWithoutAnAnswer();
  LoseTheConnection();
  LogIn();
  Run(3s);
  BuyRoomForCards();
  EXPECT_FALSE(IsAsked());
  EXPECT_EQ(server.Count(1011), 2);
}

TEST_F(PaymentsTest, WhatNeverWentOutIsNotPaid) {
  Enter();
  The<Device>().hasNetwork = false;
  BuyRoomForCards();
  The<Device>().hasNetwork = true;
  LoseTheConnection();
  BuyRoomForCards();
  EXPECT_FALSE(IsAsked());
  EXPECT_EQ(server.Count(1011), 1);
}

/// The question is about what was paid for, not about the shop.
TEST_F(PaymentsTest, AnotherGoodIsAnotherPayment) {
  Payments payments;
  ZAVLogicExtend window;
  int questions = 0;
  payments.confirm = [&](ZAVLogicExtend&, const std::function<void()>&) { ++questions; };
  const auto buy = [&](int good) { payments.Make(window, Payments::For(1161, good, 1), [] {}); };
  buy(1005);
  buy(1006);
  EXPECT_EQ(questions, 0);
  payments.Settle(1161);
  buy(1006);
  EXPECT_EQ(questions, 0) << "the answer was to the latest";
  buy(1005);
  EXPECT_EQ(questions, 1);
}

}  // namespace
