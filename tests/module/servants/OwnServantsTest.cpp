/*
 * Plays the window of the player's own servants and her own standing: 1083 puts a servant to work,
 * 1086 collects profit, 1081 sets a servant free and 1082 buys the player's freedom. Most tests
 * first arrange the practice world through trade and then call OpenTrade, in this order, because
 * the window shows what the server tells it on opening.
 */
#include "engine/nodes/CZAVBtn.h"
#include "module/servants/Doors.h"
#include "practice/servants/Trade.h"
#include "tests/PalaceTest.h"

namespace {

struct OwnServantsTest : PalaceTest {
  // This refers to the server's own data, so a change here goes into its next answers. The base
  // class with its server is built before this member.
  Practice::Trade& trade = server.world.Get<Practice::Trade>();

  void OpenTrade() {
    Open(YRDefine::UIView::UIFriendsTrade1);
    Run(200ms);
  }
  // With one servant left, the buttons and texts that a test finds by name can only be Mei's.
  void KeepOnlyMei() {
    for (auto& [name, one] : trade.all)
      if (name != "Mei" && one.owner == "Lan Yue") one.owner = "";
  }
  bool CanWork() { return Find<CZAVBtn>("btn_interact").GetIsEnabled(); }
};

TEST_F(OwnServantsTest, AJobTakesItsTime) {
  KeepOnlyMei();
  // 5400 s of work are left, shown as 01:30:00.
  trade["Mei"].workLeft = 3600 + 1800;
  OpenTrade();
  EXPECT_TRUE(Sees("Resting") && Sees("01:30:00"));
  TapAndWait("btn_interact");
  server.Refuse(1083, Practice::notAllowed);
  TapAndWait("btn_bar_sing");
  EXPECT_TRUE(Sees("Put Mei to work? The job: Polishes Helmets. Hours: 1."));
  TapAndWait("btn_ok");
  EXPECT_TRUE(IsOpen("YRSlaveInteractLogic")) << "another job may be possible";

  server.TakeOrder("allow 1083");
  TapAndWait("btn_bar_sing");
  TapAndWait("btn_ok");
  EXPECT_EQ(Sent(1083), (Bytes{U8(2), Text("Mei")}));
  EXPECT_FALSE(IsOpen("YRSlaveInteractLogic"));
  const bool isFullHour = Sees("01:00:00");  // for the rest of a second
  EXPECT_TRUE(Sees("Polishes Helmets") && (isFullHour || Sees("00:59:59")));
  EXPECT_FALSE(CanWork());
  Run(2s);
  // The countdown may have lost its first second before it was read: 3600 - 2 gives 00:59:58, and
  // 3599 - 2 gives 00:59:57.
  EXPECT_TRUE(Sees(isFullHour ? "00:59:58" : "00:59:57"));
}

TEST_F(OwnServantsTest, WhoHasRestedCanWorkAgainWithoutAWordFromTheServer) {
  KeepOnlyMei();
  const struct {
    int workLeft;
    const char* shown;
  } cases[]{{60, "00:01:00"}, {0, "00:00:00"}};
  for (const auto& [workLeft, shown] : cases) {
    Enter();
    // The job ends after 15 s and the test looks after 17 s, with no message from the server in
    // between. With 60 s of work left Mei can go again; with 0 she has rested but stays unable to
    // work.
    trade["Mei"] = {
        .owner = "Lan Yue", .job = 1, .jobEnds = The<Clock>().DateSeconds() + 15, .workLeft = workLeft};
    OpenTrade();
    EXPECT_FALSE(CanWork());
    Run(17s);
    EXPECT_TRUE(Sees(shown));
    EXPECT_EQ(CanWork(), workLeft > 0);
    // The window has to be opened afresh for the next case, or it would keep the data of this one.
    YRUtils::BackToMainLogic();
    Run(100ms);
  }
}

TEST_F(OwnServantsTest, TheProfitIsCollectedFromOneOrFromAll) {
  OpenTrade();
  TapAndWait("sprite_receive");
  EXPECT_EQ(Sent(1086), (Bytes{U8(1), Text("Master Pepper")}));
  EXPECT_TRUE(Sees("Silver*640"));
  TapAndWait("btn_receive");
  // 2 with an empty name collects from all, 1 with a name from that servant alone.
  EXPECT_EQ(Sent(1086), (Bytes{U8(2), Text("")}));
  EXPECT_TRUE(Sees("Silver*120"));
  EXPECT_EQ(player.Find("sprite_receive"), nullptr) << "nothing is left";
  TapAndWait("btn_receive");
  EXPECT_TRUE(Sees("Nothing earned yet"));
}

TEST_F(OwnServantsTest, TheLastOneIsSetFree) {
  KeepOnlyMei();
  OpenTrade();
  TapAndWait("btn_release");
  TapAndWait("btn_cancel");
  // Saying no to the question sends nothing.
  EXPECT_EQ(server.Count(1081), 0);
  const std::int64_t silver = Role().GetYinliangNum();
  TapAndWait("btn_release");
  TapAndWait("btn_ok");
  EXPECT_EQ(Sent(1081), Text("Mei"));
  EXPECT_TRUE(Sees("Servants: 0/5") && Sees("No servants yet") && !Sees("Mei"));
  EXPECT_EQ(Role().GetYinliangNum(), silver + 120) << "what she has earned stays";
  EXPECT_FALSE(Find<CZAVBtn>("btn_receive").GetIsEnabled());
}

TEST_F(OwnServantsTest, FreedomIsBoughtOnce) {
  OpenTrade();
  const std::int64_t silver = Role().GetYinliangNum();
  TapAndWait("btn_ransom");
  EXPECT_TRUE(Sees("Buy your freedom for 5200"));
  TapAndWait("btn_ok");
  EXPECT_TRUE(Sees("You are free again!") && !Sees("Captain Rong"));
  EXPECT_EQ(Role().GetYinliangNum(), silver - 5200);
  TapAndWait("btn_ransom");
  EXPECT_TRUE(Sees("Nobody owns you"));
  // The second tap is answered by the window itself, without a request.
  EXPECT_EQ(server.Count(1082), 1);
}

TEST_F(OwnServantsTest, AStandingWithoutServantsEmptiesTheList) {
  OpenTrade();
  constexpr int unknownLevel = 99;
  // A pushed standing without servants must clear the rows already shown, and a level that the
  // tables do not know appears as a dash.
  server.Push(3091, Text("Lan Yue"), I32(10'001), Text(""), U8(3), U8(1), I16(30), U8(0), I32(0), I32(5200),
              Text(""), U8(unknownLevel), U8(0), U8(1));
  Run(300ms);
  EXPECT_TRUE(Sees("Servants: 0/5") && Sees("No servants yet") && Sees("At work"));
  EXPECT_EQ(Find("label_level").GetShownText(), "–");
}

}  // namespace
