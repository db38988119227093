/*
 * Dresses a child in the cloth room and checks what is saved, bought or renewed. Tests change jun
 * before OpenRoom, then try things on and save. Saving sends the outfit at once if he owns all of
 * it, and otherwise opens a window for buying. What the server pushes meanwhile has to reach the
 * windows that are already open.
 */
#include "data/config/Princes.h"
#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "engine/nodes/CZAVBtn.h"
#include "module/attires/Doors.h"
#include "tests/module/princes/PrinceTest.h"

namespace {

/// Little Jun wears a scholar's cap (102) and a coat (202) for ever.
struct AttiresTest : PrinceTest {
  void OpenRoom() {
    Enter();
    Open(YRDefine::UIView::UIClothRoom);
    Run(300ms);
  }
  void TryOn(int place, int which) {
    // After an earlier TryOn the list of attires may stand where the places were, so node_main is
    // tapped first to get them back.
    if (!player.Find("btn_place_1")) TapAndWait("node_main");
    Tap("btn_place_" + std::to_string(place));
    Run(500ms);
    Tap("btn_attire", which);
    Run(500ms);
  }
  std::int64_t Now() const { return The<Clock>().DateSeconds(); }
};

TEST_F(AttiresTest, WhatHeOwnsIsOnlyPutOn) {
  jun.attires.push_back({.id = 101, .until = Now() + 3600});
  OpenRoom();
  TryOn(1, 1);
  TapAndWait("btn_save");
  // Request 1660 holds the child, the number of attires and a pair of attire and days for each.
  // Zero days stand for what he already owns, such as the coat 202 that he keeps on.
  EXPECT_EQ(Sent(1660), (Bytes{I64(501), U8(2), I16(202), I16(0), I16(101), I16(0)}));
  EXPECT_TRUE(Sees("Saved."));
  EXPECT_TRUE(jun.FindAttire(101)->isWorn);
  EXPECT_FALSE(jun.FindAttire(102)->isWorn) << "one hat is enough";
}

TEST_F(AttiresTest, WhatHeDoesNotOwnIsBoughtWithTheRest) {
  OpenRoom();
  TryOn(1, 1);
  TryOn(2, 1);
  TapAndWait("btn_save");
  EXPECT_TRUE(Sent(1660).raw.empty());
  EXPECT_EQ(Label("lbl_silver"), "9000") << "a hat and a jacket, both ticked, for seven days";
  TapAndWait("btn_right");
  EXPECT_EQ(Label("lbl_silver"), "21000");
  Picture("attires-buy");

  // Both are ticked, so this takes both ticks away and the price drops to 0.
  Tap("btn_all");
  Run(500ms);
  EXPECT_EQ(Label("lbl_silver"), "0");
  TapAndWait("btn_buy");
  EXPECT_TRUE(Sees("Tick what you would like"));
  TapAndWait("btn_check");
  TapAndWait("btn_buy");
  TapAndWait("btn_ok");
  // Only the ticked hat is sent, for the 30 days chosen with btn_right. The place of the unticked
  // jacket is left out altogether.
  EXPECT_EQ(Sent(1660), (Bytes{I64(501), U8(1), I16(101), I16(30)}));
  EXPECT_FALSE(IsOpen("YRPrinceBuyLogic"));
}

TEST_F(AttiresTest, WhatIsPaidForHimIsHisThoughAChildIsBorn) {
  OpenRoom();
  TryOn(1, 1);
  TapAndWait("btn_save");
  // The list of children changes while the buying window is open. The order must still name child
  // 501, for whom it was opened.
  server.Do([](Practice::Reply& reply) { Practice::AddChild(reply, "Plum", 0); });
  Run(100ms);
  TapAndWait("btn_buy");
  TapAndWait("btn_ok");
  EXPECT_EQ(Sent(1660), (Bytes{I64(501), U8(2), I16(101), I16(7), I16(202), I16(0)}));
}

TEST_F(AttiresTest, HisWindowsCloseWhenHeLeavesTheHouse) {
  OpenRoom();
  TryOn(1, 1);
  TapAndWait("btn_save");
  server.Push(3211, List32({I64(501)}));
  Run(300ms);
  EXPECT_FALSE(IsOpen("YRPrinceBuyLogic") || IsOpen("YRPrinceClothRoomLogic"));
  EXPECT_TRUE(Sees("This child has left your house."));
}

TEST_F(AttiresTest, WhatMayBeHisIsNotSold) {
  server.Refuse(1662, 108);
  OpenRoom();
  TryOn(1, 2);
  TapAndWait("btn_save");
  EXPECT_FALSE(IsOpen("YRPrinceBuyLogic"));
}

TEST_F(AttiresTest, WhoHasRechargedMeanwhilePaysWhatSheIsShown) {
  // With nothing of his own, the price is that of the tried attire alone.
  jun.attires.clear();
  OpenRoom();
  TryOn(1, 2);
  TapAndWait("btn_save");
  EXPECT_EQ(Label("lbl_yuanbao"), "90");
  // The push makes the attire free for her. Both labels have to follow in the open window, or she
  // would agree to a price that no longer holds.
  server.Push(3032, U8(5), I32(0), Text(""), U8(0));
  Run(100ms);
  EXPECT_EQ(Label("lbl_yuanbao"), "0");
  EXPECT_EQ(Label("lbl_price"), "0");
}

TEST_F(AttiresTest, OneAttireThatRunsOutDoesNotStopTheOthers) {
  // After 40 seconds the first has run out and the second has less than a minute left, hence 00:00
  // below. The third has no end.
  jun.attires = {{.id = 101, .until = Now() + 30}, {.id = 201, .until = Now() + 90}, {.id = 202}};
  OpenRoom();
  TapAndWait("btn_look");
  Picture("attires-his");
  Run(40s);
  EXPECT_TRUE(Sees("Outgrown"));
  const auto shown = player.TextsInView();
  EXPECT_TRUE(Sees("00:00:"));
  Run(10s);
  EXPECT_NE(player.TextsInView(), shown) << "the others' time runs on";
}

TEST_F(AttiresTest, ARenewalCountsAtOnceAndARefusedOneLeavesItsWindow) {
  jun.attires = {{.id = 101, .until = Now() + 3600}};
  OpenRoom();
  TapAndWait("btn_look");
  Tap("btn_renew");
  Run(500ms);
  server.Refuse(1659, 102);
  // The first btn_renew opened the window; this one is inside it and leads to the question.
  TapAndWait("btn_renew");
  TapAndWait("btn_ok");
  EXPECT_EQ(Sent(1659), (Bytes{I64(501), I16(101), I16(7)}));
  EXPECT_TRUE(IsOpen("YRPrinceAttireRenewLogic"));
}

TEST(PrinceFashionTest, AFreeAttireNamesALevel) {
  PrinceFashionRow attire{};
  // A number is the lowest level that gets the attire free, so 5 passes and 4 does not. With -1 it
  // is not free even at level 9.
  const auto isFree = [&](std::string level, int vip) {
    attire.sfree = std::move(level);
    return attire.IsFreeFor(vip);
  };
  EXPECT_TRUE(isFree("5", 5));
  EXPECT_TRUE(isFree("0", 0));
  EXPECT_FALSE(isFree("5", 4));
  EXPECT_FALSE(isFree("-1", 9));
  EXPECT_TRUE(isFree("all", 0));
}

}  // namespace
