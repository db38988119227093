/*
 * Goes through the bag's tabs, mostly those with cards, and checks that what is shown, ticked and
 * sent stays right while the server changes the bag. Tests set up the server's cards before
 * opening the bag, or let the server give and take them while it is open. Cards are followed by
 * their own number and not by their row, because rows move when something arrives. The bag can
 * also be opened by another screen for a single choice, and that must not affect the next visit.
 */
#include "data/cache/YRBagCacheModel.h"
#include "module/bag/BagErrand.h"
#include "module/bag/Doors.h"
#include "module/settings/Doors.h"
#include "module/team/CardWindows.h"
#include "practice/Goods.h"
#include "tests/PalaceTest.h"
#include "util/screens/Jumps.h"
#include "util/things/Awards.h"
#include "util/things/Cards.h"

namespace {

namespace Param = YRDefine::Param;
using testing::ElementsAre;

struct BagTest : PalaceTest {
  void OpenBag() { Open(YRDefine::UIView::bag); }
  void TapTitle(std::string_view title) {
    // The text finds the button, but the tap goes by node name. This works as long as the first
    // node of that name is the one meant.
    for (const NodePtr& node : player.Tappable())
      if (node->GetShownText() == title) {
        Tap(node->GetNodeName());
        return Run(200ms);
      }
    ADD_FAILURE() << "no button reads " << title;
  }
  std::vector<std::string> TabsThatOpen() {
    std::vector<std::string> titles;
    // Tabs that cannot be tapped are missing from Tappable, so the result is the list of tabs open
    // to the player.
    for (const NodePtr& node : player.Tappable())
      if (node->GetNodeName().starts_with("btn_tab_")) titles.push_back(node->GetShownText());
    return titles;
  }
};

TEST_F(BagTest, ShowsTheCardsOfATabByTheirQuality) {
  OpenBag();
  EXPECT_FALSE(Sees("11/400")) << "only cards take room";
  TapTitle("Companions");
  EXPECT_TRUE(Sees("11/400") && Sees("Consort Jade Lantern") && Sees("Strengthen"));
  Picture("bag-1-companions");
  TapTitle("4 stars");
  EXPECT_FALSE(Sees("Consort Jade Lantern"));
  TapTitle("Pets");
  EXPECT_TRUE(Sees("The shop has more pets"));
  Picture("bag-2-no-pets");
  TapTitle("Companions");
  EXPECT_FALSE(Sees("Consort Jade Lantern")) << "each tab keeps its own choice";
}

TEST_F(BagTest, MoreRoomIsPaidFor) {
  OpenBag();
  TapTitle("Companions");
  // The first try is refused and must not announce more room. The second is allowed and raises 400
  // places to 450.
  server.Refuse(1011, 101);
  Tap("btn_add_bag_num");
  Tap("btn_ok");
  Run(200ms);
  EXPECT_TRUE(Sees("Your purse is too light"));
  EXPECT_FALSE(Sees("Your bag has grown"));
  server.TakeOrder("allow 1011");
  Tap("btn_add_bag_num");
  TapAndWait("btn_ok");
  EXPECT_EQ(Sent(1011), I16(50));
  EXPECT_TRUE(Sees("11/450"));
  EXPECT_EQ(Role().GetYuanbaoNum(), 1950);
}

TEST_F(BagTest, WhatTheServerChangesByItselfIsSeenAtOnce) {
  OpenBag();
  TapTitle("Companions");
  const CardPtr card = YRCacheManager::GetBagDataModel().GetCardItemByCardUId(1);
  // The name is looked up before the push, since the card can no longer be asked for in the bag
  // afterwards.
  const std::string_view taken = YRUtils::GetCardNameByID(card->GetCardID(), 1);
  EXPECT_TRUE(Sees(taken));
  server.Push(3048, List32({I64(1)}));
  // The 250 comes on top of 200 places that a bag has anyway, which makes the 450 below.
  server.Push(3004, I16(250), U8(0), I32(0), U8(0), U8(0), I32(0), I16(0));
  Run(100ms);
  EXPECT_FALSE(Sees(taken));
  EXPECT_TRUE(Sees("/450"));
}

TEST_F(BagTest, ThePlayerFindsHerPlaceAgainAfterASleep) {
  OpenBag();
  TapTitle("Companions");
  player.Slide("btn_rect_bg_shadow_3", {0, 300});
  Run(1s);
  const auto names = player.TextsInView();
  // The texts in view are compared before and after, so the open tab, its order and the scrolled
  // place all have to survive the new connection.
  SleepWithoutConnection();
  EXPECT_EQ(player.TextsInView(), names);
}

TEST_F(BagTest, OnlyTickedCardsAreTakenApart) {
  OpenBag();
  TapTitle("Companions");
  Tap("btn_decompose");
  Run(200ms);
  EXPECT_TRUE(Sees("Choose the cards"));
  // Nothing was ticked, so this only closes the message. One tick later the same button asks about
  // one card.
  Tap("btn_ok");
  Run(200ms);
  Tap("btn_check");
  Tap("btn_decompose");
  Run(300ms);
  EXPECT_TRUE(Sees("Cards to take apart: 1."));
  Tap("btn_ok");
  Run(500ms);
  EXPECT_EQ(Sent(1147), Text("5"));
  EXPECT_EQ(YRCacheManager::GetBagDataModel().GetCardItemByCardUId(5), nullptr);
  EXPECT_EQ(YRCacheManager::GetBagDataModel().GetCardsCount(), 10);
}

TEST_F(BagTest, ACardIsPickedForTheTeam) {
  Enter();
  const CardPtr leaves = YRCacheManager::GetBagDataModel().GetCardItemByCardUId(4);
  // The filter names the button to show on the rows and the card that will make room. It limits
  // the bag to companions and takes away the other actions.
  YRUtils::LeaveFor(Open(YRDefine::UIView::config), YRDefine::UIView::bag,
                    Param::bag_open_filter({.button = "btn_replace", .leaves = leaves}));
  Run(200ms);
  EXPECT_THAT(TabsThatOpen(), ElementsAre("Companions"));
  EXPECT_FALSE(Sees("Strengthen") || Sees("In a team") || Sees("Take apart"));
  Picture("bag-3-pick");
  Tap("btn_rect_bg_shadow_1");
  Run(500ms);
  // The card that comes in is named first and the one that leaves second.
  EXPECT_EQ(Sent(1146), (Practice::Bytes{I64(5), I64(4)}));
  EXPECT_FALSE(IsOpen("YRBagRootLogic"));
  EXPECT_TRUE(IsOpen("YRConfigLogic")) << "the screen that asked is back";
  OpenBag();
  EXPECT_GT(TabsThatOpen().size(), 1U) << "the next time it is opened for itself";
}

TEST_F(BagTest, TheBagOpensWhereThePlayerLeftIt) {
  Enter();
  // This is the place the bag keeps when it is left: the tab's number and how far it was scrolled.
  YRUtils::AddParam(Param::bag_position_data, BagPosition{5, 200});
  OpenBag();
  EXPECT_TRUE(Sees("Treasures are made of fragments"));
}

TEST_F(BagTest, NewCardsOfEachKindAreThereWhenTheirTabIsNextShown) {
  OpenBag();
  // Each tab is shown once first, so the new cards have to reach lists that already exist and are
  // out of sight.
  for (const std::string_view tab : {"Companions", "Pets", "Items"}) TapTitle(tab);
  server.Do([](Practice::Reply& reply) { Practice::Given(reply, "C_4003_1_1"); });
  server.Do([](Practice::Reply& reply) { Practice::Given(reply, "C_44001_4_1"); });
  Run(100ms);
  TapTitle("Pets");
  EXPECT_TRUE(Sees("Steppe Falcon"));
  TapTitle("Companions");
  TapTitle("4 stars");
  EXPECT_TRUE(Sees(YRUtils::GetCardNameByID(4003, 1)));
}

TEST_F(BagTest, APetThatComesWhileItsTabIsOpenStandsThereOnce) {
  OpenBag();
  TapTitle("Pets");
  server.Do([](Practice::Reply& reply) { Practice::Given(reply, "C_44001_4_1"); });
  Run(300ms);
  int boxes = 0;
  // Each card has one box to tick and there were no pets before, so two boxes would mean that the
  // pet was added twice.
  for (const NodePtr& node : player.Tappable()) boxes += node->GetNodeName() == "btn_check";
  EXPECT_EQ(boxes, 1);
}

TEST_F(BagTest, TheTickedCardIsTakenApartAndNotItsNeighbour) {
  auto& cards = server.world.Get<Practice::Cards>().all;
  // Both cards are of the same kind, so a mix-up would go unnoticed on the screen. Only the number
  // sent shows which one is lost.
  cards.push_back({21, 4005, 1, 1, "0,0,0", 900, 1011});  // with a skill and some practice
  cards.push_back({22, 4005, 1, 1});
  OpenBag();
  TapTitle("Companions");
  TapTitle("4 stars");
  player.Slide("btn_rect_bg_shadow_3", {0, 300});
  Run(1s);
  Tap("btn_check", 2);
  Run(500ms);
  // A new card moves the rows between the tick and the button. A mark kept by row would now point
  // to a neighbour.
  server.Do([](Practice::Reply& reply) { Practice::Given(reply, "C_4003_1_1"); });
  Run(500ms);
  Tap("btn_decompose");
  Run(300ms);
  Tap("btn_ok");
  Run(500ms);
  EXPECT_EQ(Sent(1147), Text("22"));
  EXPECT_NE(YRCacheManager::GetBagDataModel().GetCardItemByCardUId(21), nullptr);
}

TEST_F(BagTest, AnEmptyBagSaysWhereToFindThings) {
  server.world.Get<Practice::Cards>().all.clear();
  server.world.Get<Practice::Items>().all.clear();
  OpenBag();
  EXPECT_TRUE(Sees("Your bag is empty"));
  Picture("bag-4-empty");
  TapTitle("Companions");
  EXPECT_TRUE(Sees("0/400") && Sees("consort selection"));
  TapTitle("Pets");
  TapAndWait("spt_goto");
  EXPECT_TRUE(Sees("Selection at the Garden Door")) << "what holds cards";
}

TEST_F(BagTest, AFullBagGrowsNoFurther) {
  auto& cards = server.world.Get<Practice::Cards>().all;
  // Numbers from 100 up keep clear of the cards that are already there.
  for (int i = 0; cards.size() < 1000; ++i) cards.push_back({.uuid = 100 + i, .id = 1001});
  // With the 200 places a bag has anyway this makes 1000, the most there can be, so no more room
  // is offered.
  server.world.Get<Practice::Player>().bagPlaces = 800;
  OpenBag();
  TapTitle("Companions");
  EXPECT_TRUE(Sees("1000/1000") && !Sees("More room"));
  Picture("bag-5-full");
}

TEST_F(BagTest, EveryWindowHasItsWaysOut) {
  // A window with two ways out is listed once for each, since the first tap closes it.
  const struct {
    YRDefine::View view;
    std::string_view button;
  } ways[] = {{YRDefine::View("bag"), "btn_return"},    {YRDefine::View("bag_fragment"), "btn_return"},
              {YRDefine::View("strength"), "btn_quit"}, {YRDefine::View("reborn"), "btn_quit"},
              {{"UIReborn2", "reborn"}, "btn_quit"},    {{"UIExchangeNum", "bag"}, "btn_cancel"},
              {{"UIExchangeNum", "bag"}, "btn_close"},  {{"UIGetAllItems", "UITips"}, "btn_close"}};
  for (const auto& [view, button] : ways) {
    // The name is copied while the window is open, because it is needed after the tap has closed
    // it.
    const std::string screen = Open(view).GetLogicName();
    Tap(button);
    Run(200ms);
    EXPECT_FALSE(IsOpen(screen)) << view << " by " << button;
  }
}

}  // namespace
