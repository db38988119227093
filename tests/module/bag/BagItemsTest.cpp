/*
 * Uses, sells and exchanges items from the bag and compares the requests sent with what is left
 * afterwards. OpenBagWith and OpenWith replace all items in the server's world before the bag
 * opens, so a test knows exactly what is in it. Held reads the client's own count, which shows
 * whether the server's answer has arrived there. Later changes to the world have to be pushed, or
 * the client does not learn of them.
 */
#include "data/cache/YRItemBagCacheModel.h"
#include "data/config/Items.h"
#include "data/config/Rewards.h"
#include "engine/nodes/CZAVBtn.h"
#include "module/bag/Doors.h"
#include "module/mall/BuyNumber.h"
#include "module/team/CardWindows.h"
#include "practice/Goods.h"
#include "practice/marriage/Wedding.h"
#include "tests/PalaceTest.h"
#include "util/things/Cards.h"
#include "util/things/ItemUse.h"

namespace {

struct BagItemsTest : PalaceTest {
  static constexpr int inTheBag = 5;  // its index there

  /// The bag with that many of one item.
  void OpenBagWith(int item, int count = 1) {
    // Both numbers are narrowed to 16 bits, so a test has to keep them below 32768.
    server.world.Get<Practice::Items>().all = {
        {inTheBag, static_cast<std::int16_t>(item), static_cast<std::int16_t>(count)}};
    Open(YRDefine::UIView::bag);
  }
  static int Held(int item) { return YRCacheManager::GetItemBagDataModel().GetItemCount(item); }
};

TEST_F(BagItemsTest, SomeAreUsedOneByOneAndSomeByNumber) {
  OpenBagWith(3101, 3);
  TapAndWait("btn_use_1");
  // The window starts with all three, and one step down gives the 2 that is sent.
  TapAndWait("btn_reduce");
  TapAndWait("btn_use");
  EXPECT_EQ(Sent(1031), (Practice::Bytes{I16(inTheBag), I16(2), Text("nil")}));
  EXPECT_EQ(Role().GetYinliangNum(), 388'000);
  TapAndWait("btn_close");
  TapAndWait("btn_use_1");
  TapAndWait("btn_use");
  EXPECT_EQ(Held(3101), 0);
  TapAndWait("btn_close");
  EXPECT_TRUE(Sees("Lacquer Box") && !Sees("Use")) << "its row stays, without its button";
}

TEST_F(BagItemsTest, ARowThatChangesUnderAFingerStillTakesTheTap) {
  OpenBagWith(3101, 3);
  const NodePtr button = player.Find("btn_use_1");
  const Size size = button->GetContentSize();
  // The place is worked out before the row changes, as the finger has to come up at the point
  // where it went down.
  const Point place = button->ConvertToWorldSpace({size.width / 2, size.height / 2});
  TouchDispatcher finger;
  finger.TouchDown(place);
  // Taking one of three away makes the row change between touch and release.
  server.Do([](Practice::Reply& reply) { Practice::TakeItem(reply, 3101); });
  Run(200ms);
  finger.TouchUp(place);
  Run(300ms);
  EXPECT_TRUE(Sees("2")) << "held";
  EXPECT_TRUE(player.Find("btn_reduce")) << "how many shall be used?";
}

TEST_F(BagItemsTest, OnlyAsManyAreOfferedAsHelp) {
  constexpr int bun = 1041;  // 12 strength
  OpenBagWith(bun, 9);
  server.TakeOrder("tire 25");
  Run(100ms);
  TapAndWait("btn_use_1");
  Picture("bag-buns");
  TapAndWait("btn_use");
  // 25 strength are missing and a bun gives 12: two give 24, which is one short, so three are
  // offered out of nine.
  EXPECT_EQ(Sent(1031), (Practice::Bytes{I16(inTheBag), I16(3), Text("nil")}));
}

TEST_F(BagItemsTest, OneTruceIsOffered) {
  OpenBagWith(1005, 9);
  TapAndWait("btn_use_1");
  TapAndWait("btn_use");
  // Nine are held, yet the window starts at one, so using it without a change leaves eight.
  EXPECT_EQ(Held(1005), 8);
}

TEST_F(BagItemsTest, AWindowSaysWhyItCloses) {
  OpenBagWith(3101, 3);
  TapAndWait("btn_use_1");
  server.Do([](Practice::Reply& reply) { Practice::TakeItem(reply, 3101, 3); });
  Run(300ms);
  EXPECT_TRUE(Sees("You have none of these left."));
  EXPECT_FALSE(IsOpen("YRCommonUseLogic"));
}

TEST_F(BagItemsTest, NoMarriageEndsByASlip) {
  server.world.Get<Practice::Wedding>() = {.partner = "Captain Rong", .intimacy = 100};
  OpenBagWith(YRUtils::letterOfParting);
  TapAndWait("btn_use_1");
  EXPECT_TRUE(Sees("Use Letter of Parting now?"));
  // The question comes before the request, so nothing has been sent yet.
  EXPECT_EQ(server.Count(1031), 0);
  TapAndWait("btn_ok");
  EXPECT_TRUE(Sees("You and Captain Rong go separate ways"));
}

TEST_F(BagItemsTest, OneThingIsTakenOutOfABoxOfChoices) {
  OpenBagWith(6402);
  TapAndWait("btn_use_1");
  TapAndWait("btn_ok_get");
  EXPECT_TRUE(Sees("Choose one first"));
  TapAndWait("card_select", 1);
  // The second choice takes the place of the first. The request names it by its index from zero,
  // so the third card is 2.
  TapAndWait("card_select", 3);
  Picture("bag-choice");
  TapAndWait("btn_ok_get");
  EXPECT_EQ(Sent(1031), (Practice::Bytes{I16(6402), I16(1), Text("2")}));
  EXPECT_FALSE(IsOpen("YRBagSelectLogic"));
  EXPECT_TRUE(Sees("Rewards"));
}

TEST_F(BagItemsTest, WhatTheTablesDoNotKnowYetKeepsItsPlaceInTheBox) {
  auto& inside = const_cast<std::string&>(  // the tables are shared by all tests
      ModelManager::GetJsonModel(YRDefine::JSON::reward_template).GetFiveStarBoxRewardByStype(2));
  const std::string known = inside;
  // The unknown reward goes to the front and is not shown as a card. The first card shown is
  // therefore the second in the box, and the request must say 1, or the server would hand out the
  // wrong thing.
  inside = "D_99999_1," + known;
  OpenBagWith(6402);
  TapAndWait("btn_use_1");
  TapAndWait("card_select", 1);
  TapAndWait("btn_ok_get");
  EXPECT_EQ(Sent(1031), (Practice::Bytes{I16(6402), I16(1), Text("1")}));
  // EXPECT lets a test go on after a failure, so this line is reached and the shared table is put
  // back. An ASSERT above it could skip that.
  inside = known;
}

TEST_F(BagItemsTest, RenownIsOnlyForThoseWhoCanHaveMore) {
  server.world.Get<Practice::Player>().officerRank = 0;
  OpenBagWith(1315);
  TapAndWait("btn_use_1");
  EXPECT_TRUE(Sees("Only those with a palace rank"));
  TapAndWait("btn_ok");
  server.world.Get<Practice::Player>().officerRank = 5;
  // Changing the world does not tell the client, so the new rank has to be pushed before the item
  // is tried again.
  server.PushState(3003);
  Run(100ms);
  TapAndWait("btn_use_1");
  EXPECT_EQ(Sent(1031), (Practice::Bytes{I16(inTheBag), I16(1), Text("nil")}));
  EXPECT_EQ(Role().GetRenown(), 2200);
}

TEST_F(BagItemsTest, ANewGenderIsAskedAbout) {
  OpenBagWith(1107);
  TapAndWait("btn_use_1");
  TapAndWait("btn_cancel");
  EXPECT_EQ(server.Count(1031), 0);
  // Cancelling must not use the item up or block it: the same button asks again.
  TapAndWait("btn_use_1");
  TapAndWait("btn_ok");
  EXPECT_EQ(server.Count(1031), 1);
  EXPECT_TRUE(Sees("Done!"));
}

TEST_F(BagItemsTest, OnlyWhoHasNoFamilyChangesSides) {
  server.world.Get<Practice::Player>().camp = 0;
  OpenBagWith(1117);
  TapAndWait("btn_use_1");
  EXPECT_TRUE(Sees("Choose a side"));
  EXPECT_EQ(server.Count(1031), 0);
}

TEST_F(BagItemsTest, ARefusedUseKeepsTheItem) {
  OpenBagWith(1301);
  // The item may leave the client's bag only when the server agrees, and a refusal must show no
  // rewards either.
  server.Refuse(1031, 101);
  TapAndWait("btn_use_1");
  EXPECT_EQ(Held(1301), 1);
  EXPECT_FALSE(Sees("Rewards"));
}

TEST_F(BagItemsTest, ASkillBookIsSold) {
  OpenBagWith(21013, 3);
  TapAndWait("btn_tab_6");
  Picture("bag-books");
  TapAndWait("btn_sale");
  TapAndWait("btn_max");
  TapAndWait("btn_trade");
  // A sale names the item itself and not its index in the bag, as most uses do.
  EXPECT_EQ(Sent(1177), (Practice::Bytes{I16(21013), I32(3)}));
  EXPECT_FALSE(IsOpen("YRCommonSaleLogic"));
  TapAndWait("btn_close");
  EXPECT_FALSE(Sees("Sell"));
}

TEST_F(BagItemsTest, ABookIsPickedForACard) {
  server.world.Get<Practice::Items>().all = {{1, 21011, 1}, {2, 21013, 1}, {3, 22011, 1}};
  Enter();
  const auto card =
      std::make_shared<YRCardItemModel>(CardRecord{.card_id = 3103, .card_type = 1, .card_skill_id = 1021});
  // The bag reads this when it opens, so it has to be set before Open. It then shows just the
  // books that fit the card, without selling, and closes after the choice.
  YRUtils::AddParam(YRDefine::Param::EquipCardToUpgrade, card);
  Open(YRDefine::UIView::bag);
  EXPECT_TRUE(Sees("Books")) << "the only tab that opens is not at the strip's start";
  EXPECT_TRUE(Sees("Kind Word, Book 1") && !Sees("Sell"));
  EXPECT_FALSE(Sees("Book 3")) << "above the card's own level";
  TapAndWait("btn_use");
  EXPECT_FALSE(IsOpen("YRBagRootLogic"));
}

struct FragmentsTest : BagItemsTest {
  void OpenWith(int fragment, int count) {
    server.world.Get<Practice::Items>().all = {
        {1, static_cast<std::int16_t>(fragment), static_cast<std::int16_t>(count)}};
    Open(YRDefine::UIView::bag_fragment);
  }
};

TEST_F(FragmentsTest, FullSetsBecomeCards) {
  // The new counts arrive after the reply, so the window must close without waiting for them.
  server.TakeOrder("pushes late");
  OpenWith(6001, 85);
  EXPECT_TRUE(Sees("85/40"));
  TapAndWait("btn_exchange");
  // 85 fragments make two full sets of 40, so the 7 is cut to 2. That uses 80 and leaves the 5
  // seen below.
  Type("tfd_num", "7");
  TapAndWait("btn_ok");
  EXPECT_EQ(Sent(1235), (Practice::Bytes{I16(4001), U8(4), I32(2)}));
  EXPECT_FALSE(IsOpen("YRExchageNumLogic"));
  TapAndWait("btn_close");
  EXPECT_TRUE(Sees("5/40"));
}

TEST_F(FragmentsTest, TooFewAreNotExchanged) {
  // One fragment short of a set: the window still opens to say so, but its button is disabled.
  OpenWith(6001, 39);
  TapAndWait("btn_exchange");
  EXPECT_TRUE(Sees("You need more fragments"));
  EXPECT_FALSE(Find<CZAVBtn>("btn_ok").IsEnabled());
  TapAndWait("btn_cancel");
  EXPECT_FALSE(IsOpen("YRExchageNumLogic"));
}

}  // namespace
