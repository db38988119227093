/*
 * Buys bag room through the game's screens and counts how often 1011 reaches the practice server,
 * so that a payment whose answer got lost is repeated only after a question. PayWithoutAnAnswer
 * must come before LoseTheConnection: the first leaves a sent purchase unanswered, the second
 * waits until the client gives up on it. The last test drives ReplyWait directly, without a screen
 * or a server.
 */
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
  // Cancel comes first and sends nothing, so the count is still 1 when the second round asks
  // again. Only btn_ok pays, which makes 2.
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
  Run(1s);
  BuyRoomForCards();
  EXPECT_FALSE(IsAsked());
  EXPECT_EQ(server.Count(1011), 1);
}

/// The question is about what was paid for, not about the shop.
TEST_F(PaymentsTest, AnotherGoodIsAnotherPayment) {
  ReplyWait wait;
  ZAVLogicExtend window;
  int questions = 0;
  wait.confirmPayment = [&](ZAVLogicExtend&, const std::function<void()>&) { ++questions; };
  const auto buy = [&](const std::string& good) {
    wait.Pay(window, 1161, good, [&] { wait.OnSent({.messageId = 1161, .paidGood = good}); });
  };
  buy("1005");
  buy("1006");
  EXPECT_EQ(questions, 0);
  // Both goods went out under 1161, and one answer settles the earlier, 1005. So 1005 can be
  // bought again unasked, while 1006 is still open.
  wait.TakeAnswered(1161);
  buy("1005");
  EXPECT_EQ(questions, 0) << "the answer was to the first";
  buy("1006");
  EXPECT_EQ(questions, 1);
}

}  // namespace
