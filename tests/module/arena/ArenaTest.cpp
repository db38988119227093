/*
 * Plays through the arena screen as a player would and checks the texts shown, the windows open
 * and the requests that reached the server. The tests open the arena first and, where her standing
 * matters, push one from the server. The countdowns depend on that standing and on the server
 * clock together, so a test that moves the clock does so before it pushes. Request counts add up
 * over a whole test and are not reset between its steps.
 */
#include <cstdlib>
#include <ctime>

#include "common/ServerTime.h"
#include "module/arena/Doors.h"
#include "tests/PalaceTest.h"
#include "util/Screen.h"
#include "util/server/Connections.h"

namespace {

constexpr std::int64_t hour = 3'600'000;

/// The device is elsewhere for a while.
class TimeZone {
 public:
  explicit TimeZone(const char* zone) { Set(zone); }
  // The comma binds weaker than the conditional, so tzset runs on both paths. After unsetenv it is
  // needed, or the C library would go on with the zone of the test.
  ~TimeZone() { before ? Set(before->c_str()) : static_cast<void>(unsetenv("TZ")), tzset(); }

 private:
  // Members are initialised before the constructor's body calls Set, so this still sees the old
  // value. It is a copy because setenv may overwrite the text that getenv points to.
  const std::optional<std::string> before =
      std::getenv("TZ") ? std::optional<std::string>(std::getenv("TZ")) : std::nullopt;
  static void Set(const char* zone) {
    setenv("TZ", zone, 1);
    tzset();
  }
};

struct ArenaTest : PalaceTest {
  void OpenArena() { Open(YRDefine::UIView::UIArena); }
  /// The player's standing, with times in server milliseconds.
  void PushStanding(int rank, int lastRank, std::int64_t restsUntil, std::int64_t rewardTakenAt,
                    int bought = 0, int used = 0) {
    // The message carries whole seconds, so the rest is cut off: a time 61'500 ms after a full
    // second arrives as 61 seconds after it.
    server.Push(3054, I32(rank), I32(lastRank), I32(restsUntil / 1000), I32(rewardTakenAt / 1000),
                I32(bought), I32(used));
    Run(300ms);
  }
};

TEST_F(ArenaTest, AWonChallengeBringsThePlaceOfTheLoser) {
  OpenArena();
  Run(500ms);
  EXPECT_EQ(Find("lbl_rank").GetShownText(), "47");
  Picture("arena-1-candidates");
  server.TakeOrder("raise 1 90");
  Tap("btn_right", 3);
  Run(500ms);
  EXPECT_EQ(server.Count(1243), 1);
  EXPECT_TRUE(IsOpen("YRFightLogic"));
  Tap("btn_pass");
  Run(5s);
  Tap("btn_close_fight");
  Run(1s);
  EXPECT_LT(YRCacheManager::GetRoleInfoModel().GetWujuInfo().rank, 47);
  EXPECT_TRUE(Sees("A short rest"));
  Picture("arena-2-new-place");
  // She is resting now, so this tap may bring a message but no second request: the count below
  // stays at 1.
  Tap("btn_right", 1);
  Run(200ms);
  EXPECT_TRUE(Sees("Catch your breath"));
  EXPECT_EQ(server.Count(1243), 1);
}

TEST_F(ArenaTest, HerPlaceOutlivesTheConnection) {
  OpenArena();
  Run(500ms);
  YRUtils::TryReconnect();
  Run(2s);
  EXPECT_EQ(Find("lbl_rank").GetShownText(), "47");
}

TEST_F(ArenaTest, WhoSheChallengesFollowsHerOwnPlace) {
  const auto tapOpponentAs = [this](int ownRank) {
    OpenArena();
    Run(500ms);
    // The same tap on the same row does different things by this number alone: with 3 she looks at
    // the opponent, with 0 she challenges.
    PushStanding(ownRank, 15, 0, 0);
    FindLogic<ZAVDataListLogicExtend>("YRArenaChallengeListLogic")->MoveToItemAtIndex(0);
    Tap("btn_right");
    Run(300ms);
  };
  tapOpponentAs(3);  // above all who are listed
  EXPECT_EQ(server.Count(1243), 0);
  EXPECT_EQ(server.Count(1071), 1) << "she looks at them";
  YRUtils::BackToMainLogic();
  Run(100ms);
  tapOpponentAs(0);
  EXPECT_EQ(server.Count(1243), 1) << "who has no place yet can win one";
}

TEST_F(ArenaTest, TheRewardIsReadyOnceADayAtNineInTheEvening) {
  OpenArena();
  const std::int64_t nine = YRUtils::GetArenaRewardCDTimeToday();
  // At -6 hours, a reward taken at -11 is later than yesterday's nine at -24, so six hours are
  // left. One taken at -25 is older than that, and the next is ready. At +1, one taken at +0.5 is
  // already today's, which leaves 24 - 1 = 23 hours.
  const struct {
    double now, taken;  // hours from nine
    std::string_view sees;
  } cases[]{{-6, -11, "06:00:00"}, {-6, -25, "Receive"}, {1, -1, "Receive"}, {1, 0.5, "23:00:00"}};
  for (const auto& [now, taken, sees] : cases) {
    YRUtils::UpdateCurrServerTime(nine + static_cast<std::int64_t>(now * hour));
    PushStanding(12, 15, 0, nine + static_cast<std::int64_t>(taken * hour));
    EXPECT_TRUE(Sees(sees)) << now << " " << taken;
  }
  YRUtils::UpdateCurrServerTime(nine - 2000);
  PushStanding(12, 15, 0, nine - hour);
  EXPECT_FALSE(Sees("Receive"));
  // Nothing is pushed in these four seconds, so the screen has to notice by its own clock that
  // nine has passed.
  Run(4s);
  EXPECT_TRUE(Sees("Receive")) << "the time has come while the player watched";
}

TEST_F(ArenaTest, YesterdayIsThatOfTheCalendarWhenTheClocksChange) {
  // Central European time, with summer time from the last Sunday of March to the last Sunday of
  // October.
  const TimeZone middleEurope("CET-1CEST,M3.5.0,M10.5.0/3");
  OpenArena();
  // Taking 24 hours off today's nine would go wrong here. In October that gives 22:00 of the day
  // before, so 21:10 would seem too old; in March it gives 20:00, so 20:30 would seem taken. In
  // the last row the next nine is 22 hours away and not 23, because the night skips an hour.
  const struct {
    const char *now, *taken;
    std::string_view sees;
  } cases[]{{"2030-10-27 12:00:00", "2030-10-26 21:10:00", "09:00:00"},  // 25 hours after the last one
            {"2030-03-31 12:00:00", "2030-03-30 20:30:00", "Receive"},   // 23 hours
            {"2030-03-30 22:00:00", "2030-03-30 21:30:00", "22:00:00"}};
  for (const auto& [now, taken, sees] : cases) {
    YRUtils::UpdateCurrServerTime(YRUtils::GetTimeByDate(now));
    PushStanding(12, 15, 0, YRUtils::GetTimeByDate(taken));
    EXPECT_TRUE(Sees(sees)) << now;
  }
}

TEST_F(ArenaTest, ACountdownToARewardThatNobodyGivesGoesOnQuietly) {
  OpenArena();
  const std::int64_t nine = YRUtils::GetArenaRewardCDTimeToday();
  YRUtils::UpdateCurrServerTime(nine - 1000);
  // A last place of 5000 earns nothing, so the countdown ends a second later with no reward to
  // offer. The same push with 15 earns one.
  PushStanding(12, 5000, 0, nine - hour);
  Run(5s);
  EXPECT_FALSE(Sees("Receive"));
  EXPECT_TRUE(Sees("no daily reward yet"));
  PushStanding(12, 15, 0, nine - hour);
  EXPECT_TRUE(Sees("Receive"));
}

TEST_F(ArenaTest, AnOpponentsHeadDoesNotTellOfTheReward) {
  OpenArena();
  Run(500ms);
  std::vector<NodePtr> heads = player.Tappable();
  std::erase_if(heads, [](const NodePtr& node) { return node->GetNodeName() != "sprite_head"; });
  // The heads share one node name, so the one that opens the tip is told apart by its parent.
  const auto reward = std::ranges::find(heads, "node_bag", [](const NodePtr& head) -> const std::string& {
    return head->GetParent()->GetNodeName();
  });
  // The distance counts from zero and Tap from one.
  Tap("sprite_head", static_cast<int>(reward - heads.begin()) + 1);
  Run(300ms);
  EXPECT_TRUE(IsOpen("YRPopupPicTipLogic"));
  // Left open, this window would still be found by the check after the second tap.
  ZAVLogicUtil::CloseLogicNow(LogicManager::FindLogic("YRPopupPicTipLogic"));
  Tap("sprite_head", reward == heads.begin() ? 2 : 1);
  Run(300ms);
  EXPECT_FALSE(IsOpen("YRPopupPicTipLogic"));
}

TEST_F(ArenaTest, RestAndChallengesHaveTheirPrices) {
  OpenArena();
  const std::int64_t now = YRUtils::GetCurrServerTime() / 1000 * 1000;
  // The rest has 61 seconds to go, more than one minute, and ending it costs 2.
  PushStanding(12, 15, now + 61'500, now, 3, 40);
  Tap("btn_clearcoolant");
  Run(200ms);
  EXPECT_TRUE(Sees("for 2 yuanbao"));
  Tap("btn_cancel");
  Run(200ms);
  Tap("btn_buy_plus");
  Run(200ms);
  EXPECT_TRUE(Sees("for 25 yuanbao"));
  Tap("btn_ok");
  Run(200ms);
  EXPECT_EQ(Sent(1246), U8(1));
}

TEST_F(ArenaTest, WhatComesByItselfIsNotSold) {
  OpenArena();
  const std::int64_t now = YRUtils::GetCurrServerTime() / 1000 * 1000;
  PushStanding(12, 15, 0, now, 0, 40);
  TapAndWait("btn_buy_plus");
  EXPECT_TRUE(Sees("one more challenge"));
  // With no challenge used there is nothing to buy, so the open question has to go by itself.
  PushStanding(12, 15, 0, now);  // as midnight does
  EXPECT_FALSE(player.Find("btn_ok"));
  PushStanding(12, 15, now + 61'500, now);
  TapAndWait("btn_clearcoolant");
  // Either price will do, since the 61 seconds may shrink to a minute or less while the window
  // opens.
  EXPECT_TRUE(Sees("for 2 yuanbao") || Sees("for 1 yuanbao"));
  Run(62s);
  EXPECT_FALSE(player.Find("btn_ok"));
  EXPECT_TRUE(Sees("caught your breath"));
}

TEST_F(ArenaTest, TokensBuyWhatTheyAreEnoughFor) {
  OpenArena();
  Tap("btn_tab_2");
  Run(300ms);
  Picture("arena-3-shop");
  Tap("btn_right", 1);
  Run(300ms);
  EXPECT_EQ(Sent(1235), (Bytes{I16(3001), U8(3), I32(1)}));
  EXPECT_TRUE(Sees("You receive"));
  EXPECT_EQ(YRCacheManager::GetRoleInfoModel().GetWujupai(), 0);
  EXPECT_FALSE(Find<CZAVBtn>("btn_right").GetIsEnabled()) << "there are none left";
  server.Push(3029, U8(9), Text("5000"));
  Run(100ms);
  EXPECT_TRUE(Find<CZAVBtn>("btn_right").GetIsEnabled()) << "some have come in";
}

TEST_F(ArenaTest, ThePlayerComesBackFromTheRankingToTheArena) {
  OpenArena();
  Tap("btn_introduce");
  Run(300ms);
  EXPECT_TRUE(Sees("Places 11-50"));
  Picture("arena-4-rewards");
  Tap("btn_close");
  Run(300ms);
  // The ranking takes the place of the arena, so its return button has to open the arena again.
  Tap("btn_rank");
  Run(300ms);
  EXPECT_FALSE(IsOpen("YRArenaRootLogic"));
  Picture("arena-5-best");
  Tap("btn_return");
  Run(300ms);
  EXPECT_TRUE(IsOpen("YRArenaRootLogic"));
}

}  // namespace
