/*
 * Plays the farm with finger and taps: plants are pulled out, sown, watered and fed, plots opened,
 * neighbours visited, and the shop, barn and records looked at. OpenFarm enters first, writes the
 * plots into the practice world and then opens the window, so the first answer already contains
 * them. Later changes come as pushes, and many tests withhold, refuse or delay a reply to see that
 * the window neither hangs nor mixes up two farms. Her own harvests go out as 1393, what she takes
 * from a friend as 1401 with the friend's name.
 */
#include "data/cache/YRItemBagCacheModel.h"
#include "data/cache/YRMansionFarmCacheModel.h"
#include "engine/base/Clock.h"
#include "engine/nodes/CZAVSprite.h"
#include "framework/TouchDispatcher.h"
#include "module/farm/Doors.h"
#include "module/farm/Views.h"
#include "practice/farm/Farm.h"
#include "practice/Goods.h"
#include "tests/PalaceTest.h"
#include "util/server/Connections.h"

namespace {

struct FarmScreenTest : PalaceTest {
  static std::int64_t Now() { return The<Clock>().DateSeconds(); }
  // The empty name stands for her own farm. An owner who isn't known yet gets an empty farm, and
  // the reference leads into the server's map, so writing to it changes the world.
  Practice::FarmLand& Land(std::string_view owner = "") {
    auto& farms = server.world.Get<Practice::Farms>().byOwner;
    if (const auto known = farms.find(owner); known != farms.end()) return known->second;
    return farms.emplace(owner, Practice::FarmLand()).first->second;
  }
  // Replaces all her plots. Ripeness is a time in seconds: 1 lies far in the past and means ripe,
  // while Now() + 500 is still growing.
  void OpenFarm(std::map<int, Practice::Plot> plots) {
    Enter();
    Land().plots = std::move(plots);
    Open(YRDefine::UIView::UIMansionFarm);
    Run(600ms);
  }
  /// Far enough for whatever grows there.
  void PullOut(std::string_view plant) {
    player.Slide(plant, {20, 340});
    // The request leaves only after the plant's flight, so the slide alone would be too early to
    // check it.
    Run(500ms);
  }
  bool Shows(std::string_view node) const { return player.Find(node) != nullptr; }
  std::string PictureOf(std::string_view node) { return Find<CZAVSprite>(node).GetPicturePath(); }
  static int Held(int item) { return YRCacheManager::GetItemBagDataModel().GetItemCount(item); }
};

TEST_F(FarmScreenTest, WhatIsRipeIsPulledOutAndFliesIntoTheBarn) {
  OpenFarm({{1, {.seed = 7101, .ripe = 1}}, {2, {}}});
  player.Slide("greens_type_1", {20, 340});
  Run(200ms);
  EXPECT_EQ(server.Count(1393), 0) << "it is still in the air";
  Run(500ms);
  EXPECT_EQ(Sent(1393), U8(1));
  // Ten pieces of item 7001 are what seed 7101 yields.
  EXPECT_EQ(Held(7001), 10);
  EXPECT_FALSE(Shows("greens_type_1"));
  Picture("farm-harvest");
}

TEST_F(FarmScreenTest, TheMarkOfAPlantIsAsGoodAHandle) {
  OpenFarm({{1, {.seed = 7101, .ripe = 1}}, {2, {}}});
  TapAndWait("sprite_farm_type_1");
  EXPECT_TRUE(Sees("pull it out")) << "who only taps it is told";
  EXPECT_EQ(server.Count(1393), 0);
  player.Slide("sprite_farm_type_1", {0, 300});
  Run(500ms);
  EXPECT_EQ(Sent(1393), U8(1));
}

TEST_F(FarmScreenTest, FertiliserGoesWhereTheArrowPointsBeforeThePlantIsAnsweredFor) {
  OpenFarm({{1, {.seed = 7101, .ripe = Now() + 6000}}, {2, {.seed = 7101, .ripe = Now() + 6000}}});
  server.Do([](Practice::Reply& reply) { Practice::Given(reply, "D_7401_1"); });
  TapAndWait("greens_type_1");
  // The question about the second plant stays unanswered, yet the arrow has moved there. The
  // fertiliser must go to plot 2; plot 1 would mean that the choice waited for the reply.
  server.Ignore(1407);
  TapAndWait("greens_type_2");
  EXPECT_TRUE(Shows("farm_select_2") && !Shows("farm_select_1"));
  TapAndWait("sprite9_farm_bg_normal1");
  EXPECT_EQ(Sent(1392), (Bytes{U8(2), I16(7401)}));
}

TEST_F(FarmScreenTest, HerPanelStaysWhenSomethingHappensElsewhere) {
  OpenFarm({{1, {}}, {2, {.seed = 7101, .ripe = Now() + 500}}});
  TapAndWait("node_farm_1");
  // The news is about plot 2 while the panel of the empty plot 1 is open. Redrawing plot 2 must
  // not switch the panel over to its plant.
  server.Push(3068, List32({{U8(2), U8(1), U8(1), I16(7101), I32(Now() + 400), U8(0), U8(80), U8(0)}}));
  Run(300ms);
  EXPECT_TRUE(Sees("Vegetables") && !Sees("Vigour"));
  TapAndWait("greens_type_2");
  EXPECT_TRUE(Sees("Vigour"));
}

TEST_F(FarmScreenTest, AllPlotsThatHaveChangedAreDrawn) {
  OpenFarm({{1, {}}, {2, {}}, {3, {}}});
  TapAndWait("node_farm_3");
  const auto sown = [](int number) {
    return Bytes{U8(number), U8(1), U8(1), I16(7101), I32(Now() + 400), U8(0), U8(80), U8(0)};
  };
  // The selected plot 3 stands in the middle of the list on purpose: a loop that stopped after
  // redrawing it would leave plot 2 bare.
  server.Push(3068, List32({sown(1), sown(3), sown(2)}));
  Run(300ms);
  for (const char* plant : {"greens_type_1", "greens_type_2", "greens_type_3"}) EXPECT_TRUE(Shows(plant));
  EXPECT_TRUE(Sees("Vigour")) << "of the plot that she looks at";
  EXPECT_TRUE(Shows("farm_select_3"));
}

TEST_F(FarmScreenTest, WhatThePushesTellIsNotWaitedForAnyLonger) {
  const Bytes plot{U8(1), U8(1), U8(1), I16(0), I32(0), U8(0), U8(80), U8(0)};
  // Each request is paired with the push that carries the same news. Its reply is ignored, so the
  // loading sign can go away only because of the push.
  const struct {
    int request, push;
    std::function<void()> ask;
  } cases[]{
      {1390, 3066, [this] { TapAndWait("btn_milu"); }},
      {1396, 3068, [this] { TapAndWait("sprite_farm_plate_3"), TapAndWait("btn_ok"); }},
      {1402, 3069, [this] { TapAndWait("btn_message"); }},
      {1399, 3070, [this] { TapAndWait("btn_friend"); }},
  };
  for (const auto& one : cases) {
    SCOPED_TRACE(one.request);
    OpenFarm({{1, {}}});
    server.Ignore(one.request);
    one.ask();
    EXPECT_EQ(server.Count(one.request), 1);
    EXPECT_TRUE(YRUtils::IsShowLoadingAnimation());
    server.Push(one.push, one.push == 3068 ? List32({plot}) : List32({}));
    Run(100ms);
    EXPECT_FALSE(YRUtils::IsShowLoadingAnimation());
    // Leaving the farm lets the next round open it afresh, without the panel or question of this
    // one.
    YRUtils::BackToMainLogic();
    Run(500ms);
  }
}

TEST_F(FarmScreenTest, APlantHangsOnTheFinger) {
  OpenFarm({{1, {.seed = 7102, .ripe = 1}}, {2, {.seed = 7306, .ripe = 1}}});
  // The touch is driven step by step because Slide would also lift the finger. Only while it is
  // down can the stretched and bent plant be looked at.
  TouchDispatcher finger;
  finger.TouchDown({110, 330});
  finger.TouchMove({130, 400});
  finger.TouchMove({170, 440});
  Run(50ms);
  const auto& plant = Find("greens_type_1");
  EXPECT_GT(plant.GetScaleY(), 1.2F);
  EXPECT_GT(plant.GetRotation(), 10);
  Picture("farm-pull");
  // Lifted too early, the plant springs back, and nothing may have been sent.
  finger.TouchUp({170, 440});
  Run(20ms);
  EXPECT_LT(plant.GetScaleY(), 1.1F);
  EXPECT_EQ(server.Count(1393) + server.Count(1407), 0);
}

TEST_F(FarmScreenTest, ARefusedHarvestLeavesThePlant) {
  OpenFarm({{1, {.seed = 7101, .ripe = 1}}});
  // The plant must come back after the refusal and be free to be pulled again, which the second
  // 1393 shows.
  server.Refuse(1393, 102);
  PullOut("greens_type_1");
  EXPECT_EQ(server.Count(1393), 1);
  EXPECT_TRUE(Shows("greens_type_1"));
  PullOut("greens_type_1");
  EXPECT_EQ(server.Count(1393), 2) << "and she can try again";
}

TEST_F(FarmScreenTest, TwoPlantsInTheAirAreHarvestedBoth) {
  OpenFarm({{1, {.seed = 7101, .ripe = 1}}, {3, {.seed = 7202, .ripe = 1}}});
  player.Slide("greens_type_1", {20, 340});
  // After 60 ms the first plant is still flying. The second must not take its place: both harvests
  // are due, ten of 7001 and eight of 7008.
  Run(60ms);
  player.Slide("greens_type_3", {-20, 340});
  Run(900ms);
  EXPECT_EQ(server.Count(1393), 2);
  EXPECT_EQ(Held(7001), 10);
  EXPECT_EQ(Held(7008), 8);
}

TEST_F(FarmScreenTest, WhatStillGrowsIsPulledOutOnlyAfterAQuestion) {
  OpenFarm({{1, {.seed = 7101, .ripe = Now() + 500, .cared = 1}}});
  PullOut("greens_type_1");
  EXPECT_TRUE(Sees("still growing"));
  TapAndWait("btn_cancel");
  EXPECT_EQ(server.Count(1395), 0);
  EXPECT_NEAR(Find("greens_type_1").GetScaleY(), 1, 0.01) << "it has sprung back";
  PullOut("greens_type_1");
  // The plant is already out of the ground when the refusal arrives, so it has to be put back.
  // Pulling up what still grows is 1395, not the harvest 1393.
  server.Refuse(1395, 102);
  TapAndWait("btn_ok");
  Run(300ms);
  EXPECT_EQ(Sent(1395), U8(1));
  EXPECT_TRUE(Shows("greens_type_1"));
}

TEST_F(FarmScreenTest, APlantLooksAsOldAsItIs) {
  // Taken once, so that all four plots are measured from the same second.
  const std::int64_t now = Now();
  // This seed takes 3600 seconds. With 3000 left a sixth is done and the common seedling shows;
  // with 1000 left it is 2600 of 3600 and the picture of its own kind appears; at 0 it is ripe.
  // Plot 4 has had its care and shows no mark until its 30 seconds are over.
  OpenFarm({{1, {.seed = 7103, .ripe = now + 3000}},  // of 3600
            {2, {.seed = 7103, .ripe = now + 1000, .cared = 2}},
            {3, {.seed = 7103, .ripe = now}},
            {4, {.seed = 7103, .ripe = now + 30, .cared = 2}}});
  EXPECT_THAT(PictureOf("greens_type_1"), testing::EndsWith("/greens_type_1.png"));
  EXPECT_THAT(PictureOf("greens_type_2"), testing::EndsWith("/greens_type_2_7103.png"));
  EXPECT_THAT(PictureOf("greens_type_3"), testing::EndsWith("/greens_type_3_7103.png"));
  EXPECT_THAT(PictureOf("sprite_farm_type_1"), testing::EndsWith("/farm_type_1.png")) << "thirsty";
  EXPECT_THAT(PictureOf("sprite_farm_type_3"), testing::EndsWith("/farm_type_3.png")) << "ripe";
  EXPECT_FALSE(Shows("sprite_farm_type_4"));
  Run(31s);
  EXPECT_TRUE(Shows("sprite_farm_type_4")) << "it has ripened before her eyes";
}

TEST_F(FarmScreenTest, AMoneyTreeIsShaken) {
  OpenFarm({{1, {.seed = 9101, .ripe = 1}}});
  // There is nothing to pull here: only the mark is shown, and a tap on it sends the harvest at
  // once.
  EXPECT_FALSE(Shows("greens_type_1"));
  TapAndWait("sprite_farm_type_1");
  EXPECT_EQ(Sent(1393), U8(1));
  Picture("farm-coins");
  Run(2s);
  EXPECT_TRUE(Sees("Rewards"));
  EXPECT_FALSE(Shows("node_icon")) << "the record waits until the window is gone";
  TapAndWait("btn_close");
  EXPECT_TRUE(Sees("It Does Grow on Trees"));
}

TEST_F(FarmScreenTest, APlotIsSownWateredAndFed) {
  OpenFarm({{1, {.land = 1}}});
  // She gets one seed and one bag of fertiliser. The first feeding uses the bag up, so the second
  // tap has to offer the shop.
  server.Do([](Practice::Reply& reply) { Practice::Given(reply, "D_7105_1,D_7401_1"); });
  Run(100ms);
  TapAndWait("node_farm_1");
  EXPECT_TRUE(Sees("Vegetables"));
  TapAndWait("sprite9_farm_bg_normal1", 5);
  EXPECT_EQ(Sent(1391), (Bytes{U8(1), I16(7105)}));
  Picture("farm-sown");
  EXPECT_TRUE(Shows("node_swf_tips")) << "it stands in the earth that it likes";
  TapAndWait("sprite_farm_type_1");
  EXPECT_EQ(Sent(1394), U8(1));
  EXPECT_TRUE(Sees("Thank you for the water"));
  TapAndWait("sprite9_farm_bg_normal1");
  EXPECT_EQ(Sent(1392), (Bytes{U8(1), I16(7401)}));
  EXPECT_EQ(Held(7401), 0);
  TapAndWait("sprite9_farm_bg_normal1");
  EXPECT_TRUE(Sees("none of this fertiliser"));
  TapAndWait("btn_ok");
  EXPECT_TRUE(IsOpen("YRMansionFarmShopLogic"));
  EXPECT_TRUE(Sees("Grows sooner by")) << "the page of fertilisers";
}

TEST_F(FarmScreenTest, APlantThatIsToldOfLateIsCelebratedToo) {
  OpenFarm({{1, {.land = 1}}});
  server.Do([](Practice::Reply& reply) { Practice::Given(reply, "D_7105_1"); });
  Run(100ms);
  // The plots now arrive after the reply to the sowing. The celebration must wait for them instead
  // of being skipped because the plant isn't known yet.
  server.TakeOrder("pushes late");
  TapAndWait("node_farm_1");
  TapAndWait("sprite9_farm_bg_normal1", 5);
  EXPECT_TRUE(Shows("node_swf_tips"));
}

TEST_F(FarmScreenTest, AClosedPlotSaysWhatItTakes) {
  OpenFarm({{1, {}}});
  EXPECT_TRUE(Sees("Tap to open"));
  EXPECT_TRUE(Sees("Level 40"));
  EXPECT_TRUE(Sees("VIP 6"));
  // Level 6 is just what the plot asks for, so reaching the limit has to be enough. The sign must
  // change with the push, while the farm is open.
  server.Push(3032, U8(6), I32(0), Text(""), U8(0));
  Run(100ms);
  EXPECT_FALSE(Sees("VIP 6")) << "she has become what it takes";
  TapAndWait("sprite_farm_plate_3");
  EXPECT_TRUE(Sees("18000"));
  TapAndWait("btn_ok");
  EXPECT_EQ(Sent(1396), U8(3));
  EXPECT_FALSE(Shows("sprite_farm_plate_3"));
  EXPECT_TRUE(Sees("Vegetables")) << "it can be sown at once";
}

TEST_F(FarmScreenTest, TheEarthIsImproved) {
  OpenFarm({{1, {.land = 1, .level = 1}}});
  TapAndWait("node_farm_1");
  TapAndWait("btn_tab_3");
  TapAndWait("sprite9_farm_bg_normal2");
  EXPECT_TRUE(Sees("10000"));
  TapAndWait("btn_ok");
  // The first button sends the plot alone, with 1398. The second, below, uses 1397 and adds the
  // kind of earth, here 2.
  EXPECT_EQ(Sent(1398), U8(1));
  TapAndWait("btn_tab_3");
  TapAndWait("sprite9_farm_bg_normal2", 2);
  TapAndWait("btn_ok");
  EXPECT_EQ(Sent(1397), (Bytes{U8(1), U8(2)}));
}

// Neighbours.

struct NeighbourTest : FarmScreenTest {
  // Lady Wen's plots are written before the friends' panel is opened, since that tap asks for the
  // list. One peach is ripe and may be taken; the other needs hours and can only be cared for.
  void OpenNeighbours() {
    OpenFarm({{1, {}}});
    Land("Lady Wen").plots = {{1, {.seed = 7306, .ripe = Now()}}, {2, {.seed = 7306, .ripe = Now() + 9000}}};
    TapAndWait("btn_friend");
  }
};

TEST_F(NeighbourTest, APeachIsTakenAndThePlayerComesHome) {
  OpenNeighbours();
  TapAndWait("node_btn", 1);
  EXPECT_EQ(Sent(1400), Text("Lady Wen"));
  EXPECT_TRUE(Sees("Lady Wen's farm"));
  player.Slide("node_friend1", {0, 0});
  TapAndWait("node_friend1");
  Run(300ms);
  PullOut("greens_type_1");
  // What she takes from a friend is named by owner and plot. She gets one peach, and the plant
  // stays.
  EXPECT_EQ(Sent(1401), (Bytes{Text("Lady Wen"), U8(1)}));
  EXPECT_EQ(Held(7018), 1);
  EXPECT_TRUE(Shows("greens_type_1")) << "the rest is still there";
  TapAndWait("sprite_farm_type_2");
  EXPECT_EQ(Sent(1404), (Bytes{Text("Lady Wen"), U8(2)}));
  TapAndWait("btn_message");
  EXPECT_TRUE(Sees("Lan Yue watered your plants"));
  TapAndWait("btn_return");
  TapAndWait("btn_friend_return");
  // Coming home is a visit as well, with an empty name.
  EXPECT_EQ(Sent(1400), Text(""));
  EXPECT_FALSE(Sees("Lady Wen's farm"));
  EXPECT_TRUE(Sees("Tap to open"));
}

TEST_F(NeighbourTest, WhatNobodyTakesIsHarvestedAndSomethingElseNeedsHelp) {
  OpenFarm({{1, {}}});
  // It has been ripe for an hour without a taker, so by the visit something new and thirsty grows
  // there, and the tap sends help with 1404. Clearing the two other farms leaves Lady Wen first in
  // the list.
  Land("Lady Wen").plots = {{1, {.seed = 7306, .ripe = Now() - 3600}}};
  for (const char* other : {"Old Hu", "Plum Rain"}) Land(other).plots.clear();
  TapAndWait("btn_friend");
  TapAndWait("node_btn", 1);
  TapAndWait("node_friend1");
  Run(300ms);
  TapAndWait("sprite_farm_type_1");
  EXPECT_EQ(Sent(1404), (Bytes{Text("Lady Wen"), U8(1)}));
}

TEST_F(NeighbourTest, WhoIsNotLetInStaysAtHome) {
  OpenNeighbours();
  server.Refuse(1400, 102);
  TapAndWait("node_btn", 1);
  EXPECT_FALSE(Sees("Lady Wen's farm"));
  // 0 stands for her own farm. The refused visit must not leave the model pointing at the friend.
  EXPECT_EQ(YRCacheManager::GetMansionFarmCacheModel().GetMansionFarmOpenType(), 0);
  EXPECT_TRUE(Sees("Tap to open"));
}

TEST_F(NeighbourTest, PlotsWithoutAReplyLetHerIn) {
  OpenNeighbours();
  server.Ignore(1400);
  TapAndWait("node_btn", 1);
  // The plots arrive although the visit itself is never answered. They are enough to let her in,
  // and the 40 seconds show that the missing reply doesn't throw her out later.
  server.Push(3067, List32({{U8(1), U8(3), U8(1), I16(7306), I32(1), U8(0), U8(80), U8(1)}}));
  Run(40s);
  EXPECT_TRUE(Sees("Lady Wen's farm"));
  server.Refuse(1400, 102);
  TapAndWait("node_btn", 2);
  EXPECT_TRUE(Sees("Lady Wen's farm")) << "the refusal belongs to the second visit";
  // Plots that come after the refusal must not revive the second visit, so the name on the farm
  // stays the same.
  server.Push(3067, List32({{U8(1), U8(3), U8(1), I16(7306), I32(1), U8(0), U8(80), U8(1)}}));
  Run(100ms);
  EXPECT_TRUE(Sees("Lady Wen's farm")) << "which is over";
}

TEST_F(NeighbourTest, HerOwnPlantsStayAtHomeWhileThePlotsAreOnTheirWay) {
  OpenFarm({{1, {.seed = 7306, .ripe = 1}}});
  ASSERT_TRUE(Shows("greens_type_1"));
  TapAndWait("btn_friend");
  // An empty reply lets her in before the plots have come. In between the beds must be bare, since
  // her own ripe plant would look like the friend's.
  server.Answer(1400);
  TapAndWait("node_btn", 1);
  EXPECT_TRUE(Sees("'s farm"));
  EXPECT_FALSE(Shows("greens_type_1"));
  server.Push(3067, List32({}));
  Run(100ms);
  EXPECT_FALSE(Shows("greens_type_1")) << "and she has none";
}

TEST_F(NeighbourTest, NeighboursMayComeAfterTheirPanel) {
  // The reply itself is empty and the neighbours follow in 3070. The panel, already open with its
  // notice, has to fill up then.
  server.Answer(1399);
  OpenNeighbours();
  EXPECT_TRUE(Sees("No farms nearby"));
  server.Push(3070, List32({{U8(4), Text("Mei"), U8(0), Text(""), U8(0), I32(7)}}));
  Run(100ms);
  EXPECT_TRUE(Sees("Mei"));
}

TEST_F(NeighbourTest, AVisitGoesOnWithANewConnection) {
  OpenNeighbours();
  TapAndWait("node_btn", 1);
  TapAndWait("node_friend1");
  YRUtils::TryReconnect();
  Run(5s);
  EXPECT_TRUE(Sees("Lady Wen's farm"));
  PullOut("greens_type_1");
  // A 1393 here would mean that the new connection had brought her home without a word while the
  // friend's plants were still on the screen.
  EXPECT_EQ(server.Count(1393), 0);
  EXPECT_EQ(Sent(1401), (Bytes{Text("Lady Wen"), U8(1)}));
}

TEST_F(NeighbourTest, AFriendsPlantIsNeverTakenForHerOwn) {
  OpenNeighbours();
  TapAndWait("node_btn", 1);
  TapAndWait("node_friend1");
  // The visit can't be renewed after the new login. A pull on bed 2 must then do nothing, because
  // 1395 names only the plot and would strike her own.
  server.Refuse(1400, 102);
  YRUtils::TryReconnect();
  Run(5s);
  PullOut("greens_type_2");
  EXPECT_FALSE(Sees("still growing")) << "it would be the one in her own second bed";
  EXPECT_EQ(server.Count(1395), 0);
}

TEST_F(NeighbourTest, WhatSheLooksAtStaysWithANewConnection) {
  OpenNeighbours();
  YRUtils::TryReconnect();
  Run(5s);
  EXPECT_TRUE(Sees("Lady Wen"));
  TapAndWait("node_friend1");
  TapAndWait("node_farm_1");
  TapAndWait("btn_tab_1");
  // This second reconnect comes with a plot chosen and a tab open. Both the arrow and the seeds
  // have to be there afterwards.
  YRUtils::TryReconnect();
  Run(5s);
  EXPECT_TRUE(Shows("farm_select_1") && Sees("Vegetables"));
}

TEST_F(NeighbourTest, TheirPanelComesOnlyWhenSheWantsIt) {
  OpenNeighbours();
  server.Refuse(1399, 102);
  YRUtils::TryReconnect();
  Run(3s);
  EXPECT_FALSE(Sees("Lady Wen"));
  // Six seconds leave room for another try that succeeds. Even then the panel must stay shut until
  // she taps for it.
  server.TakeOrder("allow 1399");
  Run(6s);
  EXPECT_FALSE(Sees("Lady Wen")) << "she works on her own farm by now";
  TapAndWait("btn_friend");
  EXPECT_TRUE(Sees("Lady Wen"));
}

TEST_F(NeighbourTest, AFriendsPlantsAreNotSeenAtHome) {
  OpenNeighbours();
  TapAndWait("node_btn", 1);
  TapAndWait("btn_close_farm");
  // No plots can arrive for the farm that is opened next, so a plant on it could only be left over
  // from the visit.
  server.Ignore(1400);
  Open(YRDefine::UIView::UIMansionFarm);
  EXPECT_FALSE(Shows("greens_type_1"));
}

TEST_F(NeighbourTest, WordsOnABoardAreNoMarkup) {
  Enter();
  // Names and messages are shown letter by letter, with wide signs in place of the angle brackets.
  // The last entry is of kind 2: a number and its values, split at #. The {5} among them is a name
  // and must not be filled in.
  Land().board = {{Now(), "Mei", 1, "<img src=\"x.png\"></img> second"},
                  {Now() - 60, "<b>Su</b>", 1, "first Чσ"},
                  {Now() - 70, "Lan Yue", 1, "mine"},
                  {Now() - 90, "", 2, "4002#{5}#7018"}};
  Open(YRDefine::UIView::UIMansionFarmMessage);
  Run(300ms);
  EXPECT_TRUE(Sees("＜img src"));
  EXPECT_TRUE(Sees("＜b＞Su＜/b＞"));
  EXPECT_TRUE(Sees("You write: mine"));
  EXPECT_TRUE(Sees("{5} chased a beetle off your Peach"));
  Picture("farm-board");
}

TEST_F(NeighbourTest, AFriendGetsAWord) {
  OpenNeighbours();
  TapAndWait("node_btn", 1);
  TapAndWait("node_friend1");
  TapAndWait("btn_message");
  TapAndWait("btn_send");
  EXPECT_EQ(server.Count(1403), 0) << "nothing to say";
  Type("txf_message", "Nice peaches!");
  TapAndWait("btn_send");
  EXPECT_EQ(Sent(1403), (Bytes{Text("Lady Wen"), Text("Nice peaches!")}));
  EXPECT_TRUE(Sees("Nice peaches!"));
}

// Shop, barn, records.

TEST_F(FarmScreenTest, SomeGoodsNeedAGardenRecord) {
  OpenFarm({{1, {}}});
  TapAndWait("btn_shop");
  TapAndWait("btn_tab_3");
  EXPECT_TRUE(Sees("Needs \"Trusted with the Key\""));
  TapAndWait("btn_buy", 4);
  EXPECT_TRUE(Sees("First you need"));
  // The record is reached in the server's world only. The shop learns of it when it is closed and
  // opened again.
  server.world.Get<Practice::Farms>().done[203] = 100;
  TapAndWait("btn_return");
  TapAndWait("btn_shop");
  TapAndWait("btn_tab_3");
  EXPECT_FALSE(Sees("Needs \"Trusted with the Key\""));
  YRUtils::TryReconnect();
  Run(10s);
  EXPECT_FALSE(Sees("Needs \"Trusted with the Key\"")) << "a new connection takes nothing away";
  // Opening and reconnecting have already asked an unknown number of times, so the purchase is
  // measured from here.
  const int asked = server.Count(1164);
  TapAndWait("btn_buy", 4);
  TapAndWait("btn_ok");
  EXPECT_EQ(Held(7404), 1);
  EXPECT_EQ(server.Count(1164), asked + 1) << "the tab on show asks what is left, and no other";
}

TEST_F(FarmScreenTest, AnEmptyBarnLeadsToTheShop) {
  server.world.Get<Practice::Items>().all.clear();
  OpenFarm({{1, {}}});
  TapAndWait("btn_depot");
  EXPECT_TRUE(Sees("No seeds left"));
  TapAndWait("btn_tab_2");
  EXPECT_TRUE(Sees("The barn is empty"));
  TapAndWait("btn_tab_0");
  // The hint is a link: a tap closes the barn and opens the shop.
  TapAndWait("label_tips");
  EXPECT_FALSE(IsOpen("YRMansionFarmDepotLogic"));
  EXPECT_TRUE(IsOpen("YRMansionFarmShopLogic"));
}

TEST_F(FarmScreenTest, AShopThatWasRefusedDoesNotOpenLater) {
  server.world.Get<Practice::Items>().all.clear();
  OpenFarm({{1, {}}});
  TapAndWait("node_farm_1");
  TapAndWait("sprite9_farm_bg_normal1");
  // Opening the shop depends on 1390. Once that has failed the wish is forgotten, so a later
  // success, for which the six seconds leave time, must not bring the window up.
  server.Refuse(1390, 102);
  TapAndWait("btn_ok");
  server.TakeOrder("allow 1390");
  Run(6s);
  EXPECT_FALSE(IsOpen("YRMansionFarmShopLogic"));
}

TEST_F(FarmScreenTest, RecordsTellHowFarSheIs) {
  OpenFarm({{1, {}}});
  // Set after the farm has opened but before the tap that asks for the records, so the panel must
  // show the fresh counts.
  server.world.Get<Practice::Farms>().done = {{101, 10}, {102, 7}};
  TapAndWait("btn_milu");
  EXPECT_TRUE(Sees("10/10"));
  EXPECT_TRUE(Sees("7/30"));
  TapAndWait("sprite_tips");
  EXPECT_TRUE(Sees("Reward (a nod from the gardener)"));
}

TEST_F(FarmScreenTest, RecordsReachedTogetherAreCelebratedInTurn) {
  OpenFarm({{1, {}}});
  server.Push(3065, List32({{I32(101), Text("")}, {I32(102), Text("")}}));
  Run(2s);
  EXPECT_TRUE(Sees("First Harvest"));
  // This one arrives while the first two are still being celebrated. It must join the end of the
  // queue, neither replacing nor overtaking them.
  server.Push(3065, List32({{I32(201), Text("")}}));
  Run(2400ms);
  EXPECT_TRUE(Sees("Radish Friend"));
  Run(2400ms);
  EXPECT_TRUE(Sees("Good Neighbour"));
  // An empty list adds nothing, so the sign is gone once the third has had its time.
  server.Push(3065, List32({}));
  Run(3s);
  EXPECT_FALSE(Shows("node_icon"));
}

}  // namespace
