/*
 * Follows a treasure from its scattered fragments to the finished card, together with the truce
 * that protects them. OpenWith picks a treasure by its place and opens the screen, and
 * HaveTruceFor sets the end of a truce on the server. Composing sends 1183, starts a waiting time
 * and may offer a truce, and collecting sends 1184 and plays a show under a touch lock. Several
 * tests check that no request goes out at all, others that the screen recovers after a refusal, a
 * lost answer or an early exit.
 */
#include "data/cache/GuideProgress.h"
#include "data/cache/YRBagCacheModel.h"
#include "data/cache/YRItemBagCacheModel.h"
#include "define/Events.h"
#include "engine/nodes/CZAVLabel.h"
#include "module/treasures/Doors.h"
#include "module/treasures/Snatch.h"
#include "practice/Goods.h"
#include "practice/player/Limits.h"
#include "practice/treasures/Treasures.h"
#include "tests/PalaceTest.h"
#include "util/payment/BuyChecks.h"
#include "util/things/Cards.h"

namespace {

namespace Param = YRDefine::Param;

// The map that requests 1183 and 1184 name for the treasure at place 2.
constexpr int courtyardMap = 53001;
constexpr std::string_view window = "YRCommonRepairAttributeLogic";

struct RobTreasureTest : PalaceTest {
  ZAVUILogicExtend* screen = nullptr;
  Practice::Treasures& treasures = server.world.Get<Practice::Treasures>();

  // Acts on the server and lets its reply travel to the client. A negative number puts the end of
  // the truce into the past, which counts as having none.
  void HaveTruceFor(int seconds) {
    Enter();
    server.Do([&](Practice::Reply& reply) { Practice::Rest(reply, 4, seconds); });
    Run(50ms);
  }
  // The screen learns its treasure from the parameter, so that has to be added before the opening.
  void OpenWith(int place) {
    Enter();
    YRUtils::AddParam(Param::selected_treasure_idx, place);
    screen = &Open(YRDefine::UIView::rob_treasure);
  }
  // Gives the visible slots as digits in rising order, so a layout can be compared with a text
  // such as "246". All six nodes must exist in the view, since unused ones are hidden and not
  // missing.
  std::string PlacesOnShow() const {
    std::string places;
    for (const char place : std::string_view("123456"))
      if (screen->FindNode(std::string("node_treasure_") + place)->GetIsVisible()) places += place;
    return places;
  }
  // Goes through the nodes that can be tapped at this moment. A button that is there but disabled
  // or covered gives false, which a plain search by name would not tell.
  bool CanTap(std::string_view name) {
    return std::ranges::any_of(player.Tappable(),
                               [name](const NodePtr& node) { return node->GetNodeName() == name; });
  }
  std::int64_t InSeconds(int seconds) const { return The<Clock>().DateSeconds() + seconds; }
};

TEST_F(RobTreasureTest, FragmentsLieAroundTheirTreasure) {
  // The number of slots equals the second number of the progress: "246" has three places and goes
  // with "2/3", "12346" has five and goes with "0/5".
  const struct {
    int place;
    std::string_view slots, progress, effect;
  } cases[]{{1, "246", "2/3", "Defence +2%"},
            {3, "1346", "4/4", "Defence +3%"},
            {6, "12346", "0/5", "Attack +5%"},
            {8, "123456", "0/6", "Attack +6%"}};
  for (const auto& [place, slots, progress, effect] : cases) {
    OpenWith(place);
    EXPECT_EQ(PlacesOnShow(), slots);
    EXPECT_TRUE(Sees(progress) && Sees(effect)) << place;
    YRUtils::BackToMainLogic();
    Run(100ms);
  }
}

TEST_F(RobTreasureTest, AReplyThatNobodyAskedForShowsNothing) {
  OpenWith(2);
  // Nodes are counted before the stray answer comes, so anything that a show would add to the view
  // is noticed.
  const std::size_t nodes = screen->GetView()->GetChildren().size();
  server.Push(1184, I32(courtyardMap), U8(5));
  Run(1s);
  EXPECT_EQ(screen->GetView()->GetChildren().size(), nodes);
}

TEST_F(RobTreasureTest, ATreasureIsComposedAndGathered) {
  // Clears the ready times on the server, so that nothing is waiting to be collected and the tap
  // starts a new composition.
  treasures.readyAt = {};
  OpenWith(2);
  Tap("btn_compose");
  Run(300ms);
  EXPECT_EQ(Sent(1183), (Bytes{I32(courtyardMap), U8(5)}));
  ASSERT_TRUE(IsOpen(window)) << "she has never had a truce";
  EXPECT_TRUE(Sees("00:02:"));
  Tap("btn_close");
  Run(200ms);
  EXPECT_FALSE(CanTap("btn_compose"));
  EXPECT_TRUE(Sees("Ready in"));

  // Just after the start a little less than three minutes remained. 186 seconds cover these 180,
  // one five-second look of the clock and a second to spare.
  Run(186s);  // the clock looks every five seconds
  ASSERT_TRUE(Sees("Collect"));
  EXPECT_TRUE(player.Find("spt_gantanhao")) << "it is ready";
  Tap("btn_compose");
  Run(300ms);
  EXPECT_EQ(Sent(1184), (Bytes{I32(courtyardMap), U8(5)}));
  // Collecting takes one of each fragment. She had a spare one, so the count falls to 1/3 and not
  // to zero.
  EXPECT_TRUE(Sees("1/3")) << "she had one of them twice";
  EXPECT_FALSE(CanTap("btn_prev")) << "the show is on";
  Run(6s);
  EXPECT_TRUE(IsOpen("YRAcquireCardLogic") && Sees("New doors appear on it after rain"));
  EXPECT_TRUE(Sees("Put together"));
  EXPECT_FALSE(player.Find("spt_gantanhao"));
}

TEST_F(RobTreasureTest, NothingIsCollectedUntilTheTimesHaveCome) {
  Enter();
  // The refusal must be in place before the screen opens, because the times are asked for then.
  // Without them the button cannot be tapped, and Tap throws.
  server.Refuse(1185, 102);
  OpenWith(3);
  EXPECT_THROW(Tap("btn_compose"), CannotDo);
  server.TakeOrder("allow 1185");
  // The screen is not opened again: within five seconds of the permission it has the times and
  // offers to collect.
  Run(5s);
  EXPECT_TRUE(Sees("Collect"));
  EXPECT_TRUE(Sent(1183).raw.empty());
}

TEST_F(RobTreasureTest, NobodyStaysLockedWhoLeavesDuringTheShow) {
  OpenWith(3);
  Tap("btn_compose");
  Run(500ms);
  // The lock is counted, so the depth has to be exactly one here and back at zero after leaving.
  // One release too few would keep the whole game locked.
  ASSERT_EQ(YRUtils::GetTouchLockDepth(), 1);
  YRUtils::BackToMainLogic();
  Run(5s);
  EXPECT_EQ(YRUtils::GetTouchLockDepth(), 0);
  EXPECT_TRUE(CanTap("spt_task"));
  EXPECT_FALSE(IsOpen("YRAcquireCardLogic"));
}

TEST_F(RobTreasureTest, MissingFragmentsAreToldWithoutARequest) {
  OpenWith(1);
  Tap("btn_compose");
  Run(100ms);
  EXPECT_TRUE(Sees("Some fragments are still missing"));
  // In the second half all four fragments are there and the treasure is ready. Then the push takes
  // one away, and the tap must notice it without asking the server.
  YRUtils::BackToMainLogic();
  OpenWith(3);
  ASSERT_TRUE(Sees("Collect"));
  server.Push(3011, I16(29), I16(0));  // somebody snatches one
  Run(50ms);
  EXPECT_TRUE(Sees("3/4"));
  Tap("btn_compose");
  Run(100ms);
  EXPECT_TRUE(Sees("A fragment has gone missing"));
  EXPECT_TRUE(Sent(1183).raw.empty() && Sent(1184).raw.empty());
}

TEST_F(RobTreasureTest, ARefusalLeavesAllAsItWas) {
  OpenWith(2);
  server.Refuse(1183, 102);
  Tap("btn_compose");
  Run(300ms);
  EXPECT_FALSE(IsOpen(window));
  EXPECT_TRUE(Sees("Put together") && CanTap("btn_compose"));
}

TEST_F(RobTreasureTest, ATruceIsOfferedUnlessOneIsRunning) {
  // An end five seconds ago brings the offer, an end in a minute suppresses it.
  for (const int seconds : {-5, 60}) {
    HaveTruceFor(seconds);
    OpenWith(2);
    TapAndWait("btn_compose");
    EXPECT_EQ(IsOpen(window), seconds < 0);
    // Assigns through the reference and so resets the server's own state. Otherwise the second
    // round would find the composition of the first.
    treasures = {};
    YRUtils::BackToMainLogic();
    Run(100ms);
  }
}

TEST_F(RobTreasureTest, ATruceRunsOutOnTheScreen) {
  HaveTruceFor(60);
  OpenWith(1);
  EXPECT_TRUE(Sees("Truce for"));
  Run(60s);
  EXPECT_FALSE(Sees("Truce for"));
  Tap("btn_no_battle");
  Run(200ms);
  ASSERT_TRUE(IsOpen(window));
  Tap("btn_use");
  Run(300ms);
  // The used flag gives eight hours, of which 07:59 and some seconds are left after the short
  // wait.
  EXPECT_TRUE(Sees("07:59:"));
  // The server now moves the end into the past, and the line has to vanish at the push, not when
  // the eight hours are over.
  HaveTruceFor(-5);
  Run(200ms);
  EXPECT_FALSE(Sees("Truce for")) << "she has broken it";
}

TEST_F(RobTreasureTest, TheGuideDoesNotWaitForATreasure) {
  OpenWith(2);
  // The progress belongs to the whole program and not to the fixture, so the test switches the
  // guide off again at its end.
  The<YRNewUserGuideManager::Progress>().isInGuide = true;
  int steps = 0;
  // The guide goes on when this event is raised. It must come once for each tap, whether the
  // request was refused or granted.
  screen->OnEvent(YRDefine::Event::userguide_justwatch_finished, [&] { ++steps; });
  server.Refuse(1183, 102);
  Tap("btn_compose");
  Run(300ms);
  EXPECT_EQ(steps, 1) << "a refusal ends her waiting too";
  server.TakeOrder("allow 1183");
  Tap("btn_compose");
  Run(300ms);
  EXPECT_EQ(steps, 2);
  EXPECT_TRUE(Sees("Collect"));
  EXPECT_FALSE(IsOpen(window));
  The<YRNewUserGuideManager::Progress>().isInGuide = false;
}

TEST_F(RobTreasureTest, TheGuideDoesNotWaitForALostAnswer) {
  OpenWith(2);
  The<YRNewUserGuideManager::Progress>().isInGuide = true;
  int steps = 0;
  screen->OnEvent(YRDefine::Event::userguide_justwatch_finished, [&] { ++steps; });
  // The server stays silent this time, so the event has to come from the broken connection instead
  // of an answer.
  server.Ignore(1183);
  Tap("btn_compose");
  SleepWithoutConnection();
  EXPECT_EQ(steps, 1);
  The<YRNewUserGuideManager::Progress>().isInGuide = false;
}

TEST_F(RobTreasureTest, AMissingFragmentLeadsToThoseWhoHaveIt) {
  OpenWith(1);
  Tap("node_treasure_6");
  Run(200ms);
  EXPECT_TRUE(Sees("Everlasting Tea Bowl: Foot") && Sees("You have 0"));
  Tap("btn_rob");
  Run(300ms);
  // Both the fragment's window and the treasure screen have closed to make room for the list of
  // holders.
  EXPECT_FALSE(IsOpen("YRLookPropLogic") || IsOpen("YRRobTreasureLogic"));
  Tap("btn_return");
  Run(300ms);
  // The way back has to remember the selected treasure, though its screen was closed in between.
  EXPECT_TRUE(Sees("Everlasting Tea Bowl")) << "the treasure that she came from";
}

TEST_F(RobTreasureTest, TruceWindowsSellAndUseTheFlag) {
  // Truces add up. The first window gives eight hours and the second adds eight more to what is
  // left, hence 07:59 and then 15:59.
  const std::pair<std::string_view, std::string_view> cases[]{{"UITreasureComposePop", "07:59:"},
                                                              {"UIUseNoBattleProp", "15:59:"}};
  Enter();
  // With late pushes the new number of flags comes after the answer to the purchase, so the label
  // has to follow the bag and not the answer.
  server.TakeOrder("pushes late");
  for (const auto& [view, truce] : cases) {
    YRUtils::AddParam<std::int64_t>(Param::compose_cd_time, InSeconds(100));
    Open({view, "rob_treasure"});
    Picture(view);
    Tap("btn_buy");
    Run(1s);
    EXPECT_EQ(Sent(1161), (Bytes{I16(1005), I32(1)}));
    EXPECT_EQ(Find<CZAVLabel>("lbl_prop_num").GetShownText(),
              std::to_string(YRCacheManager::GetItemBagDataModel().GetItemCount(1005)));
    Tap("btn_use");
    Run(1s);
    EXPECT_TRUE(Sees(truce)) << view;
    EXPECT_TRUE(Sees("Peace at last!"));
    Tap("btn_return");
    Run(200ms);
  }
}

TEST_F(RobTreasureTest, WhoCannotPayForAFlagIsLedToTheRecharge) {
  Open({"UIUseNoBattleProp", "rob_treasure"});
  // The client knows that 49 is too little and opens the recharge, so request 1161 is not sent.
  YRCacheManager::GetRoleInfoModel().UpdateYuanbaoNum(49);
  Tap("btn_buy");
  Run(300ms);
  EXPECT_TRUE(IsOpen("YRChargeLogic"));
  EXPECT_TRUE(Sent(1161).raw.empty());
}

}  // namespace
