/*
 * Tests the family's hall against a practice server that keeps a family of its own. Tests change
 * that family through house, which the client learns of from a reply or a pushed 3040, or they set
 * the client's cache through family to reach a state directly. OpenHallAs gives the player a post
 * and opens the hall, since the post decides which buttons work. From there the tests follow news,
 * upgrades, elections, leaving and renaming, mostly by counting what was sent and checking which
 * windows are open.
 */
#include "data/cache/YRLeagueCacheModel.h"
#include "define/Events.h"
#include "engine/nodes/CZAVLabel.h"
#include "module/boss/Views.h"
#include "module/family/Doors.h"
#include "module/family/FamilyHall.h"
#include "practice/family/House.h"
#include "tests/PalaceTest.h"
#include "util/server/Connections.h"
#include "util/things/ItemUse.h"

namespace {

struct FamilyHallTest : PalaceTest {
  // This is the server's side. A change here doesn't reach the screen until a message carries it
  // there.
  Practice::House& house = server.world.Get<Practice::House>();
  // This is the client's side, and setting it sends nothing to the server.
  YRLeagueCacheModel& family = YRCacheManager::GetLeagueCacheModel();

  // The post is written before the hall opens, so the first reply already carries it.
  void OpenHallAs(int post) {
    house.Herself().post = static_cast<std::uint8_t>(post);
    Open(YRDefine::UIView::league_root);
  }
  std::string Written(std::string_view label) { return Find<CZAVLabel>(label).GetString(); }
};

TEST_F(FamilyHallTest, FollowsTheFamily) {
  OpenHallAs(2);
  EXPECT_EQ(Written("lbl_league_name"), "Plum Court");
  EXPECT_EQ(Written("lbl_member_count"), "35/45");
  EXPECT_EQ(Written("lbl_leader1"), "Lady Wen");
  CZAVNode& clip = Find("node_clip");
  EXPECT_EQ(clip.GetChildren().size(), 1U);

  house.announcement = "Soup at ten.";
  house.members.front().name = "Prince Consort Zhao";
  house.funds = 7'000'000;
  // Three things changed on the server, but none can show before this push.
  server.PushState(3040);
  Run(100ms);
  EXPECT_TRUE(Sees("7000000"));
  // A new announcement has to replace the running one. If it were added, two texts would run
  // through the clip at once.
  ASSERT_EQ(clip.GetChildren().size(), 1U) << "only one announcement runs";
  EXPECT_EQ(clip.GetChildren().front()->GetShownText(), "Soup at ten.");
  // Starting the view again over a filled one must work as well.
  FindLogic<FamilyHall>()->InitView();
  Run(3s);
  Picture("family-hall");
}

TEST_F(FamilyHallTest, BelievesWhatCameLast) {
  OpenHallAs(3);
  // Changes the house first and then writes the message from it, so the message holds the new
  // announcement while a reply written earlier keeps the old one.
  const auto told = [this](std::string_view announcement) {
    house.announcement = announcement;
    return Practice::Message{3040, 0, Practice::States::Find(3040)->body(server.world).raw};
  };
  for (const bool isReplyFirst : {true, false}) {
    // The previous round left "Tea at nine." in the house; without this the reply would carry it
    // too and the order could not be told.
    house.announcement = "Soup at ten.";
    // Takes hold of each message on its way to the client. The reply to 1361 gets a pushed 3040
    // set behind or before it; others pass unchanged.
    server.game.onTheWay = [&](const Practice::Message& message) -> std::vector<Practice::Message> {
      if (message.id != 1361) return {message};
      if (isReplyFirst) return {message, told("Tea at nine.")};
      return {told("Tea at nine."), message};
    };
    FindLogic<FamilyHall>()->InitView();
    Run(300ms);
    // Whichever came second counts: the push when the reply was first, the reply when it came
    // after the push.
    EXPECT_EQ(Find("node_clip").GetChildren().front()->GetShownText(),
              isReplyFirst ? "Tea at nine." : "Soup at ten.");
  }
}

TEST_F(FamilyHallTest, TellsNothingOfItsHeadsBeforeItKnowsThem) {
  // Without this reply the heads are unknown, which is not the same as their posts being empty.
  // The family's name arrives by another way and may be shown.
  server.Ignore(1361);
  OpenHallAs(3);
  EXPECT_TRUE(Sees("Plum Court"));
  EXPECT_FALSE(Sees("Nobody yet"));
}

TEST_F(FamilyHallTest, KnowsItsHeadsWithANewConnectionToo) {
  OpenHallAs(3);
  YRUtils::TryReconnect();
  Run(5s);
  EXPECT_EQ(Written("lbl_leader1"), "Lady Wen");
}

TEST_F(FamilyHallTest, IsUpgradedOnceTheBuildersHaveRested) {
  OpenHallAs(2);
  TapAndWait("btn_upgrade");
  EXPECT_TRUE(Sees("/500000"));
  TapAndWait("btn_ok");
  EXPECT_FALSE(IsOpen("YRLeagueUpgradeAllianceLogic"));
  EXPECT_EQ(Written("lbl_league_lv"), "6");
  EXPECT_FALSE(Sees("Upgrade"));
  // A rest of twelve hours began moments ago, so the last digit is left open.
  EXPECT_TRUE(Written("lbl_cd_time").starts_with("11:59:5"));

  TapAndWait("btn_clear_cd");
  TapAndWait("btn_ok");
  EXPECT_EQ(server.Count(1379), 0) << "no number of hours is chosen";
  // 72 hours are more than the twelve that are left, so the client refuses by itself and sends
  // nothing.
  TapAndWait("node_chk_72");
  TapAndWait("btn_ok");
  EXPECT_EQ(server.Count(1379), 0) << "they rest for twelve";
  EXPECT_TRUE(Sees("Take 6 h at a time"));
  TapAndWait("node_chk_6");
  TapAndWait("btn_ok");
  // Six of twelve hours are paid for, so the rest isn't over and the window stays open for the
  // next step.
  EXPECT_EQ(Sent(1379), I32(6));
  EXPECT_TRUE(Sees("still some waiting"));
  house.restUntil = 0;  // somebody else has paid for the rest
  // The window still believes in the remaining hours. This tap has to end with the window closed
  // and the button back.
  TapAndWait("btn_ok");
  EXPECT_FALSE(IsOpen("YRLeagueClearUpgradeCDLogic"));
  EXPECT_TRUE(Sees("Upgrade")) << "the hall has asked anew";
}

TEST_F(FamilyHallTest, TheRestEndsByItself) {
  // Set before the hall opens, so that it starts in the middle of a rest.
  house.restUntil = The<Clock>().DateSeconds() + 60;
  OpenHallAs(2);
  EXPECT_FALSE(Sees("Upgrade"));
  Run(61s);
  EXPECT_TRUE(Sees("Upgrade"));
  EXPECT_EQ(Written("lbl_cd_time"), "");
}

TEST_F(FamilyHallTest, APostDecidesWhatItsHolderMayDo) {
  OpenHallAs(9);
  // Written to the cache alone. What follows is refused because of post 9 and not for want of a
  // level.
  family.SetLeagueLevel(10);
  Run(50ms);
  for (const char* button : {"btn_upgrade", "btn_change_leaguename", "spt_broadcast"}) {
    TapAndWait(button);
    EXPECT_TRUE(Sees("Your post in the family")) << button;
    // Gives the notice time to go, so that the next button has to bring up its own.
    Run(3s);
  }
  EXPECT_FALSE(Sees("A new name"));
}

TEST_F(FamilyHallTest, TheElectionCallsThoseWhoHaveToAct) {
  OpenHallAs(4);
  Run(200ms);
  // Sets post and phase in the cache and raises the event that makes the hall look at them again.
  // Without the event the button would keep its old state.
  const auto isCalled = [this](int status, int post) {
    family.SetLeaguePost(post);
    family.SetVoteStatus(status);
    Raise(YRDefine::Event::updateRoleAttrInfoEvent);
    return player.Find("btn_election", 1) != nullptr;
  };
  EXPECT_FALSE(isCalled(0, 2));
  // In phase 1 even post 9 is called, in phase 2 the head. In phase 3 it is posts 2 and 3, but
  // neither 1 nor 4.
  EXPECT_TRUE(isCalled(1, 9));
  EXPECT_TRUE(isCalled(2, 1));
  EXPECT_TRUE(isCalled(3, 2));
  EXPECT_TRUE(isCalled(3, 3));
  EXPECT_FALSE(isCalled(3, 1));
  EXPECT_FALSE(isCalled(3, 4));
}

TEST_F(FamilyHallTest, AMemberLeaves) {
  OpenHallAs(4);
  // A refused request must leave the player in the hall. The order further down lifts the refusal,
  // and the same taps then succeed.
  server.Refuse(1357, 102);
  TapAndWait("btn_quit_league");
  TapAndWait("btn_ok");
  EXPECT_TRUE(IsOpen("YRLeagueRootLogic"));
  server.TakeOrder("allow 1357");
  TapAndWait("btn_quit_league");
  TapAndWait("btn_ok");
  EXPECT_FALSE(IsOpen("YRLeagueRootLogic"));
  EXPECT_TRUE(IsOpen("YRLeagueSelectLogic"));
  EXPECT_EQ(family.GetLeagueId(), 0);
}

TEST_F(FamilyHallTest, TheSecondHeadStepsDownBeforeSheLeaves) {
  OpenHallAs(2);
  TapAndWait("btn_quit_league");
  // Stepping down closes this window without leaving the family. The next tap on the same button
  // brings the plain question, as she is no second head any more.
  TapAndWait("btn_down_league");
  EXPECT_FALSE(IsOpen("YRLeagueAssistantLeaderQuitUILogic"));
  TapAndWait("btn_quit_league");
  EXPECT_TRUE(Sees("for good?"));
}

TEST_F(FamilyHallTest, TheHeadDissolvesTheFamilyWithItsPassword) {
  OpenHallAs(1);
  TapAndWait("btn_quit_league");
  for (const char* password : {"wrong", "plum123"}) {
    TapAndWait("btn_dissolve_league");
    // In the second round this shows that the wrong password dissolved nothing.
    EXPECT_TRUE(IsOpen("YRLeagueRootLogic"));
    Type("txfPassword", password);
    TapAndWait("btn_ok");
  }
  EXPECT_TRUE(IsOpen("YRLeagueSelectLogic"));
  EXPECT_FALSE(IsOpen("YRLeagueRootLogic") || IsOpen("YRLeagueLeaderQuitUILogic"));

  // The item asks for a family to rename. Without one, using it must open nothing.
  YRUtils::UseSpecialItem(*YRUtils::GetMainLogic(), 1118, [] {});
  Run(200ms);
  EXPECT_FALSE(IsOpen("YRChangeLeagueNameLogic")) << "there is none to rename";
  Open(YRDefine::UIView::UIBossHurt);
  TapAndWait("btn_tab_1");
  EXPECT_TRUE(Sees("No family"));
}

TEST_F(FamilyHallTest, ANewNameTakesABanner) {
  // Exactly one banner, so the second attempt at renaming finds none and offers to buy one.
  server.world.Get<Practice::Items>().all = {{1, 1118, 1}};
  OpenHallAs(1);
  TapAndWait("btn_change_leaguename");
  // The name is still empty, and an empty name isn't sent.
  TapAndWait("btn_ok");
  EXPECT_EQ(server.Count(1368), 0);
  Type("txf_name", "Q");
  TapAndWait("btn_ok");
  EXPECT_EQ(Sent(1368), (Bytes{Practice::Text("Q"), I16(1118)}));
  EXPECT_FALSE(IsOpen("YRChangeLeagueNameLogic"));
  EXPECT_EQ(Written("lbl_league_name"), "Q");
  TapAndWait("btn_change_leaguename");
  EXPECT_TRUE(IsOpen("YRConfirmBuyAndUseLogic")) << "the banner is used up";
}

TEST_F(FamilyHallTest, ThePasswordIsWrittenTwice) {
  struct Attempt {
    const char *old, *first, *second;
    bool isSent;
  };
  Open(YRDefine::UIView::UILeaguePassword2);
  // An empty old password and two new ones that differ, if only in a capital, are stopped by the
  // client. A wrong old password is sent, since the server judges it. The right one comes last
  // because it closes the window.
  for (const Attempt& attempt : {Attempt{"", "new1", "new1", false},
                                 {"plum123", "New1", "new1", false},
                                 {"wrong", "new1", "new1", true},
                                 {"plum123", "new1", "new1", true}}) {
    // The count goes on rising through the loop, so each attempt is measured against its own
    // start.
    const int before = server.Count(1389);
    Type("txfPassword_old", attempt.old);
    Type("txfPassword_new_01", attempt.first);
    Type("txfPassword_new_02", attempt.second);
    TapAndWait("btn_ok");
    EXPECT_EQ(server.Count(1389) > before, attempt.isSent) << attempt.old << attempt.first;
  }
  EXPECT_EQ(family.GetLeaguePassword(), "new1");
  EXPECT_FALSE(IsOpen("YRLeagueChangePasswordLogic"));
}

}  // namespace
