/*
 * Opens the hub of activities and the screens behind its doors, among them level rewards, malls,
 * sign-in, phone credit and sharing. What the server will say is laid down with Answer, Refuse or
 * Push, or by changing its world. The tests then tap and compare enabled buttons, texts and the
 * bytes that were sent. TapAndWait gives the reply time to arrive before the next look, and where
 * several buttons share a name, a number from 1 tells them apart.
 */
#include "common/ServerTime.h"
#include "data/cache/YRActivityCacheModel.h"
#include "data/cache/YRVipCacheModel.h"
#include "engine/nodes/CZAVBtn.h"
#include "module/activity_hub/ActivityMalls.h"
#include "module/activity_hub/Doors.h"
#include "module/activity_hub/Views.h"
#include "module/guide/GuideTarget.h"
#include "practice/Goods.h"
#include "practice/player/Newcomer.h"
#include "tests/PalaceTest.h"
#include "util/Screen.h"

namespace {

struct ActivityHubTest : PalaceTest {
  static void ShowLastDoors() {
    FindLogic<ZAVListLogicExtend>("YRExcitingActivityVerListLogic")->MovePageToBottom();
  }
  bool IsEnabled(std::string_view button, int number = 1) {
    const auto* found = dynamic_cast<const CZAVBtn*>(&Find(button, number));
    // A node that is not a button counts as disabled, so a false does not prove that a button is
    // there.
    return found && found->IsEnabled();
  }
};

TEST_F(ActivityHubTest, EachDoorLeadsThereAndBackAgain) {
  Open(UIView::UIExcitingActivity);
  Picture("activity-hub");
  struct {
    std::string_view door, screen, back;
  } const doors[]{{"btn_activity_4", "YRSignInLogic", "btn_return"},
                  {"btn_activity_5", "YRLevelUpActivityLogic", "btn_return"},
                  {"btn_activity_21", "YRTimeLimitMallActivityLogic", "btn_return"},
                  {"btn_activity_22", "YRPriceSpikeMallActivityLogic", "btn_return"},
                  {"btn_activity_1", "YRBossMainLogic", "btn_return"},
                  {"btn_activity_6", "YRLoginRewardsLogic", "btn_close"},
                  {"btn_activity_8", "YRStartActivityPageLogic", "btn_close_"}};
  for (const auto& door : doors) {
    // The doors whose screens close by another button than btn_return are the ones at the end of
    // the list, out of view at first.
    if (door.back != "btn_return") ShowLastDoors();
    TapAndWait(door.door, 1, 500ms);
    EXPECT_TRUE(IsOpen(door.screen)) << door.door;
    TapAndWait(door.back, 1, 500ms);
    EXPECT_TRUE(IsOpen("YRExcitingActivityLogic")) << "after " << door.screen;
    EXPECT_FALSE(IsOpen(door.screen));
  }
  FindLogic<ZAVListLogicExtend>("YRExcitingActivityVerListLogic")->MovePageToTop();
  TapAndWait("btn_activity_10");
  EXPECT_TRUE(Sees("The trial opens at level 100"));
}

TEST_F(ActivityHubTest, SheComesBackToTheDoorSheLeftBy) {
  Open(UIView::UIExcitingActivity);
  FindLogic<ZAVListLogicExtend>("YRExcitingActivityVerListLogic")->MovePageToTop();
  TapAndWait("btn_activity_21", 1, 500ms);
  TapAndWait("btn_return", 1, 500ms);
  EXPECT_TRUE(Sees("Market of the Week"));
}

TEST_F(ActivityHubTest, GiftsAreSeenAtAGlance) {
  Open(UIView::UIExcitingActivity);
  EXPECT_TRUE(Sees("Sign In") && Sees("A gift for you!"));
  YRUtils::BackToMainLogic();
  Run(100ms);
  // The hub asks for its activities whenever it is opened, so going back to the main screen first
  // lets the second opening run into the refusal.
  server.Refuse(1590, 102);
  Open(UIView::UIExcitingActivity);
  EXPECT_TRUE(Sees("This has not come"));
}

TEST_F(ActivityHubTest, TheServerCanOnlyAddMarkets) {
  // The entry carries the number 5, like the button of the level rewards, but the tap on that
  // button must leave her in the hub.
  server.Answer(1590, I32(0), List8({{I32(1), I32(9), U8(5), Text("1"), I32(0), I32(0)}}));
  Open(UIView::UIExcitingActivity);
  TapAndWait("btn_activity_5");
  EXPECT_TRUE(IsOpen("YRExcitingActivityLogic"));
  EXPECT_FALSE(IsOpen("YRLevelUpActivityLogic"));
}

TEST_F(ActivityHubTest, TheGuideFindsDoorsFurtherDown) {
  Open(UIView::UIExcitingActivity);
  auto* const doors = dynamic_cast<GuideTarget*>(LogicManager::FindLogic("YRExcitingActivityVerListLogic"));
  ASSERT_TRUE(doors);
  // The guide counts doors from 0 and asks for some that have not been scrolled to. A null cell
  // would leave it with nothing to point at.
  for (const auto& [index, button] : {std::pair{3, "btn_activity_5"}, {4, "btn_activity_6"}}) {
    CZAVDataGrid* const cell = doors->GetDataGridByIndex(index);
    EXPECT_TRUE(cell && cell->FindNode(button)) << button;
  }
}

TEST_F(ActivityHubTest, ALevelIsRewardedOnce) {
  Open(UIView::UILevelUpActivity);
  EXPECT_FALSE(IsEnabled("btn_receive", 1)) << "that of level 5 is taken";
  // The tap names no number, and yet level 8 is asked for: the button of level 5 is disabled and
  // is passed over.
  TapAndWait("btn_receive");
  EXPECT_EQ(Sent(1130), (Bytes{I32(0), I16(8)}));
  TapAndWait("btn_close");
  EXPECT_FALSE(IsEnabled("btn_receive", 2));
}

TEST_F(ActivityHubTest, WhatIsBoughtCountsForTheRightGood) {
  const auto good = [](int id, int most, int bought) {
    return Bytes{I32(id), Text("D_1004_10"), U8(0), Text("E_10"), U8(0), I32(most), U8(id), I32(bought)};
  };
  // Good 2 comes first in the message but is shown second, so a purchase booked by its place in
  // the message would count for the wrong one. Good 1 has 7 bought of at most 5, and less than
  // nothing left must lock it as well.
  server.Answer(1591, I32(701), I32(0), I32(2'000'000'000), List8({good(2, 2, 1), good(1, 5, 7)}));
  Enter();
  YRUtils::Open(UIView::UITimeLimitMall, Param::time_limit_mall_ploy_id(701));
  Run(300ms);
  EXPECT_EQ(Sent(1591), I32(701));
  EXPECT_FALSE(IsEnabled("btn_buy", 1)) << "she has more than she may have by now";
  // The reply says that 2 of good 2 are bought now, which is its limit, so its button has to lock.
  server.Answer(1592, I32(0), I32(2), I32(2), Text("D_1004_10"));
  TapAndWait("btn_buy");
  EXPECT_EQ(Find<CZAVLabel>("lbl_name").GetString(), "Lotus Dew*10");
  TapAndWait("btn_ok");
  EXPECT_EQ(Sent(1592), (Bytes{I32(701), I32(2), I32(1)}));
  TapAndWait("btn_close");
  EXPECT_FALSE(IsEnabled("btn_buy", 2));
}

TEST_F(ActivityHubTest, OthersBuyWhileSheLooks) {
  Enter();
  YRUtils::Open(UIView::UIPriceSpikeMall, Param::price_spike_mall_ploy_id(702));
  Run(300ms);
  EXPECT_TRUE(IsEnabled("btn_buy", 2));
  // She taps nothing: the stock shrinks through other buyers alone, and the page has to notice
  // while it stays open.
  Run(30s);
  EXPECT_FALSE(IsEnabled("btn_buy", 2)) << "sold out";
  EXPECT_TRUE(IsEnabled("btn_buy", 1));
}

TEST_F(ActivityHubTest, TheDayAndTheVipLevelDecideWhatCanBeSignedFor) {
  // The text 1_0_1,2_0 is closed at VIP 0 and open at VIP 4, so there the level alone decides. The
  // last case shows that a high level does not open every day.
  struct {
    std::string_view days;
    int vip;
    bool canSign;
  } const cases[]{{"", 0, true},
                  {"1_-1", 0, true},
                  {"1_0_1,2_0", 0, false},
                  {"1_0_1,2_0", 4, true},
                  {"1_0_1_4_7", 7, false}};
  for (const auto& one : cases) {
    Enter();
    server.Push(3022, List8({{I16(6), I32(0), Text(one.days)}}));
    Open(UIView::UISignIn);
    // The VIP level arrives when the screen is already open, so the button has to follow the
    // change and not just the state it was built with.
    server.Push(3032, U8(one.vip), I32(0), Text(""), U8(0));
    Run(100ms);
    EXPECT_EQ(IsEnabled("btn_get"), one.canSign) << one.days << " with VIP " << one.vip;
    YRUtils::BackToMainLogic();
    Run(100ms);
  }
}

TEST_F(ActivityHubTest, TodayIsInView) {
  Enter();
  // Five days lie behind her. The list must have moved down to the sixth by itself, which is why
  // Day 1 may not be seen.
  server.Push(3022, List8({{I16(6), I32(0), Text("1_0,2_0,3_0,4_0,5_0,6_-1")}}));
  Run(100ms);
  Open(UIView::UISignIn);
  Run(1s);
  Picture("sign-in-late");
  EXPECT_TRUE(Sees("Day 6"));
  EXPECT_FALSE(Sees("Day 1"));
}

TEST_F(ActivityHubTest, AMonthShowsWhatIsSignedAndTheNextDay) {
  Enter();
  // Two days are signed, so the second button is disabled and the third is the next to take.
  server.Push(3022, List8({{I16(6), I32(2), Text("1")}}));
  Run(100ms);
  Open({"UISignInMonth", "activity_hub"});
  Picture("sign-in-month");
  EXPECT_TRUE(Sees("Collected") && Sees("Signed in"));
  EXPECT_FALSE(IsEnabled("btn_signin", 2));
  EXPECT_TRUE(IsEnabled("btn_signin", 3));
  server.Answer(1236, Text("A_500"));
  TapAndWait("btn_signin");
  TapAndWait("btn_close");
  // One btn_close has been tapped; if the rewards had been put up twice, a second window would
  // still be open.
  EXPECT_FALSE(IsOpen("YRCommonAcquireAwardLogic")) << "the rewards are shown once";
  EXPECT_FALSE(IsEnabled("btn_signin", 3));
}

TEST_F(ActivityHubTest, PhoneCreditGoesToTheNumberAsItWasTyped) {
  Open(UIView::UIRechargeReceiveFareActivity);
  TapAndWait("btn_receive_fare_2");
  Type("txf_phone_num", "01234567890");
  Type("txf_phone_num_again", "01234567891");
  TapAndWait("btn_save");
  EXPECT_TRUE(Sees("The two numbers differ"));
  Type("txf_phone_num_again", "01234567890");
  TapAndWait("btn_save");
  // The number travels as text, as a number it would lose its leading zero. The pair that differed
  // has sent nothing.
  EXPECT_EQ(Sent(1599), (Bytes{I32(88), I32(902), U8(2), U8(2), Text("01234567890")}));
  EXPECT_EQ(server.Count(1598), 1);
}

TEST_F(ActivityHubTest, PhoneCreditIsForTheDaysOnWhichSheHasRecharged) {
  // A copy and not a reference, because Begin starts the world anew. Her player is put back
  // afterwards, so that the rest of the world is a newcomer's while she stays who she was.
  const Practice::Player her = server.world.Get<Practice::Player>();
  Practice::Newcomer::Begin(server.world);
  server.world.Get<Practice::Player>() = her;
  Open(UIView::UIRechargeReceiveFareActivity);
  EXPECT_FALSE(IsEnabled("btn_receive_item_2"));
  TapAndWait("btn_return");
  // The 60 recharged now open the second item and leave the first closed. The screen was left
  // before and is opened again to load this.
  server.world.Get<Practice::Turnover>().recharged += 60;
  Open(UIView::UIRechargeReceiveFareActivity);
  EXPECT_FALSE(IsEnabled("btn_receive_item_1"));
  EXPECT_TRUE(IsEnabled("btn_receive_item_2"));
}

TEST_F(ActivityHubTest, AnActivityThatIsOverTakesItsButtonAlong) {
  Open(UIView::UIRechargeReceiveFareActivity);
  server.Refuse(1599, 3975);
  TapAndWait("btn_receive_item_1");
  TapAndWait("btn_ok");
  EXPECT_TRUE(Sees("This event has ended"));
  // A begin time of 0 marks the stored activity as gone, so the refusal has to clear what the
  // client remembers and not just show a message.
  EXPECT_EQ(YRCacheManager::GetActivityModel().GetActivityReceiveInfoTable().activity_begin_time, 0);
}

TEST_F(ActivityHubTest, SharingRestsAndIsRewardedByTheCount) {
  server.Answer(1151, U8(3), I32(0), Text("1,3"));
  // She has shared three times, last ten minutes ago, and has taken reward 1. The first button is
  // therefore spent, the second, for 3 shares, is open, and the third is still out of reach.
  server.Answer(1152, U8(3), I32(YRUtils::GetCurrServerTime() / 1000 - 600), Text("1"));
  Open(UIView::UIWeiboShareActivity);
  EXPECT_FALSE(IsEnabled("btn_award", 1));
  EXPECT_TRUE(IsEnabled("btn_award", 2));
  EXPECT_FALSE(IsEnabled("btn_award", 3));
  TapAndWait("btn_award");
  EXPECT_EQ(Sent(1151), U8(3));
  EXPECT_TRUE(Sees("received Word of mouth"));
}

TEST_F(ActivityHubTest, GiftsForRechargingStayWhenThePhoneHasSlept) {
  server.TakeOrder("pushes late");
  Open(UIView::UIRechargeReceiveFareActivity);
  Run(1s);
  SleepWithoutConnection();
  EXPECT_TRUE(player.Find("btn_receive_item_1"));
}

TEST_F(ActivityHubTest, NoLevelRewardIsOfferedBeforeItIsKnownWhichAreTaken) {
  Open(UIView::UILevelUpActivity);
  // The refusal starts after the screen has loaded, so it hits the question asked on waking up.
  // What was known before the sleep may be out of date and must not be offered.
  server.Refuse(1129, 102);
  SleepWithoutConnection();
  EXPECT_TRUE(Sees("This has not come"));
  server.TakeOrder("allow 1129");
  // The screen has to ask again by itself within these ten seconds, as nothing is tapped.
  Run(10s);
  EXPECT_FALSE(Sees("This has not come"));
}

}  // namespace
