/*
 * Plays the family war windows with taps against a scripted server and checks the bytes that go
 * out and the words that come up. OpenWar does the groundwork for many of the tests: it sets her
 * post, enters, scripts the answer to 1428 from a Day and opens the main window. Other answers are
 * scripted ahead of the tap or wait that needs them, because the windows show what the server last
 * told them. The exchange and the battle report are opened directly, without OpenWar.
 */
#include <fmt/format.h>

#include "common/ServerTime.h"
#include "data/cache/YRFamilyBattleCacheModel.h"
#include "data/cache/YRLeagueCacheModel.h"
#include "module/family_war/Doors.h"
#include "module/family_war/Views.h"
#include "practice/family/House.h"
#include "tests/PalaceTest.h"
#include "util/server/Connections.h"

namespace {

struct FamilyWarTest : PalaceTest {
  Practice::House& house = server.world.Get<Practice::House>();
  YRFamilyBattleCacheModel& war = YRCacheManager::GetFamilyBattleCacheModel();

  /// How things stand, on the day of the war or another, with the window open or closed.
  struct Day {
    bool isWarDay = false, isOpen = true;
    int isReport = 0, userIsReport = 0, held = 0, awardsTaken = 0;
  };
  // The post decides what she may do: 2, the default, may command, while tests that want a mere
  // member pass 9.
  void OpenWar(const Day& day, std::uint8_t post = 2) {
    house.Herself().post = post;
    Enter();
    server.PushState(3040);
    const std::int64_t now = YRUtils::GetCurrServerTime() / 1000;
    // The war falls on today's weekday or on tomorrow's. The remainder keeps the number within 0
    // to 6: on day 6 a Day without war gives (6 + 1) % 7 = 0.
    const int weekday = (std::stoi(YRUtils::GetCurrentWeek()) + (day.isWarDay ? 0 : 1)) % 7;
    // The window began a minute ago and ends in an hour, or ended a second ago when the Day is
    // closed.
    server.Answer(1428, U8(day.userIsReport), U8(day.isReport), U8(day.held), I32(day.awardsTaken),
                  U8(weekday), I32(now - 60), I32(day.isOpen ? now + 3600 : now - 1));
    Open(YRDefine::UIView::UIJunjichu);
  }
  bool Offers(std::string_view button) const { return player.Find(button, 1) != nullptr; }
};

TEST_F(FamilyWarTest, TheOrderOfBattleIsSavedAsItWasMoved) {
  const auto fighter = [](const char* name, int id) {
    return Bytes{I16(30), Text(""), Text(name), I32(id), U8(0), U8(0),
                 I32(20), I32(10),  I32(8),     I32(4),  U8(9)};
  };
  server.Answer(1424, List32({fighter("A.", 11), fighter("B.", 12), fighter("C.", 13)}));
  OpenWar({});
  TapAndWait("btn_tab_1");
  // Rows count from 1. The first tap turns A, B, C into B, A, C; the second follows A to row 2 and
  // gives B, C, A, which is saved as 12, 13, 11.
  TapAndWait("btn_down", 1);
  TapAndWait("btn_down", 2);
  YRUtils::TryReconnect();  // nothing of it is lost
  Run(5s);
  TapAndWait("btn_save");
  EXPECT_EQ(Sent(1423), (Bytes{I32(3), I32(12), I32(13), I32(11)}));

  // An end equal to the start closes the window in the cache alone. The second save must stop at
  // the notice, so the count of 1423 stays at 1.
  war.reportEndTime = war.reportStartTime;
  TapAndWait("btn_save");
  EXPECT_EQ(server.Count(1423), 1);
  EXPECT_TRUE(Sees("The order of battle can't be changed"));
}

TEST_F(FamilyWarTest, WhoDoesNotCommandOnlyLooksAtTheOrder) {
  OpenWar({}, 9);
  TapAndWait("btn_tab_1");
  EXPECT_TRUE(Sees("No. 1"));
  EXPECT_FALSE(Offers("btn_up"));
  EXPECT_FALSE(Offers("btn_save"));
}

TEST_F(FamilyWarTest, TheOverviewLeadsWhereThereIsSomethingToDo) {
  struct Case {
    Day day;
    std::uint8_t post;
    std::string_view button, outcome;  // a notice, or what opens
  };
  // isReport says that the family has signed up, userIsReport that she has made her own choice.
  // War days lead to reportBtn, other days to recoveryBtn.
  const Case cases[]{
      {{.isWarDay = true, .held = 2}, 2, "reportBtn", "build_1"},
      {{.isWarDay = true}, 9, "reportBtn", "Your family has not signed up yet"},
      {{.isWarDay = true, .isReport = 1}, 9, "reportBtn", "How do you attack?"},
      {{.isWarDay = true, .isReport = 1, .userIsReport = 1}, 2, "reportBtn", "You are signed up already"},
      {{.isWarDay = true, .isOpen = false}, 2, "reportBtn", "Signing up is closed"},
      {{.held = 3}, 9, "recoveryBtn", "How do you attack?"},
      {{.userIsReport = 1, .held = 3}, 9, "recoveryBtn", "You have made your choice"},
      {{.isOpen = false, .held = 3}, 9, "recoveryBtn", "The wounded can't be tended"},
  };
  for (const Case& one : cases) {
    SCOPED_TRACE(one.outcome);
    OpenWar(one.day, one.post);
    // Comparing two bools for inequality demands exactly one of the buttons, never both or
    // neither.
    EXPECT_NE(Offers("reportBtn"), Offers("recoveryBtn"));
    TapAndWait(one.button);
    // An outcome such as build_1 is the name of a node and not a text, so either way of finding it
    // counts.
    EXPECT_TRUE(Sees(one.outcome) || Offers(one.outcome));
    YRUtils::BackToMainLogic();
    Run(3s);
  }
}

TEST_F(FamilyWarTest, AStrongholdOffersWhatTheDayAllows) {
  OpenWar({.isWarDay = true, .held = 1});
  TapAndWait("btn_tab_2");
  EXPECT_TRUE(Offers("get_award_1"));
  EXPECT_TRUE(Offers("get_report_3"));
  EXPECT_FALSE(Offers("battle_2"));
  TapAndWait("get_award_1");
  Run(1s);
  EXPECT_EQ(server.Count(1426), 1);
  EXPECT_EQ(war.getAwardNum, 1);

  YRUtils::BackToMainLogic();
  Run(1s);
  OpenWar({});
  TapAndWait("btn_tab_2");
  EXPECT_FALSE(Offers("get_report_3"));
  TapAndWait("battle_2");
  EXPECT_TRUE(Sees("Plunder Fox Pass for 200"));
  TapAndWait("btn_ok");
  TapAndWait("node_attack_3");
  TapAndWait("node_recovery_2");
  TapAndWait("btn_ok");
  // The three numbers follow the taps: stronghold 2, attack 3, recovery 2.
  EXPECT_EQ(Sent(1425), (Bytes{U8(2), U8(3), U8(2)}));
  EXPECT_FALSE(Offers("battle_2")) << "the family has signed up";
}

TEST_F(FamilyWarTest, WhoWaitsThereLearnsHowTheBattleEnded) {
  OpenWar({.isWarDay = true});
  TapAndWait("btn_tab_2");
  server.Answer(1427, List32({{U8(1), I32(7), Text("Quiet Geese")}}));
  // Signing up ends 3600 seconds after OpenWar, so this wait passes the end by two. One 1428
  // belongs to the opening and one to the end; a third would mean that the window keeps asking.
  Run(3602s);
  EXPECT_TRUE(Sees("Quiet Geese"));
  EXPECT_EQ(server.Count(1428), 2) << "it was asked once";
}

TEST_F(FamilyWarTest, EachWindowTakesItsOwnAnswer) {
  OpenWar({.isWarDay = true});
  TapAndWait("btn_tab_2");
  TapAndWait("get_report_2");
  // get_report_2 and build_2 both lead to 1422, here with peer 1 and later with peer 2. Each
  // answer must show up where it was asked for.
  EXPECT_EQ(server.Last(1422)->peer, 1);
  EXPECT_TRUE(Sees("Salt Road"));
  EXPECT_FALSE(IsOpen("YRFamilyReportResultLogic"));
  TapAndWait("btn_close");
  TapAndWait("build_1");
  EXPECT_TRUE(Sees("No family has signed up here"));
  TapAndWait("build_2");
  EXPECT_EQ(server.Last(1422)->peer, 2);
  EXPECT_TRUE(Sees("Lotus fights here today"));
  SleepWithoutConnection();
  EXPECT_EQ(Sent(1422), U8(2));
  EXPECT_TRUE(Sees("Lotus fights here today")) << "and again after a login";
}

TEST_F(FamilyWarTest, AReportHasTwelveLinesAtMostAndNamesAsTheyAre) {
  // Doubled braces print as single ones, so the lines read "<b>{39}</b> 1." and so on. Neither the
  // tags nor the braces in a name may take effect. Fifteen lines are three too many: the twelfth
  // must show and the thirteenth must not.
  std::vector<Bytes> lines;
  for (int i = 1; i <= 15; ++i)
    lines.push_back({I16(2102), Text(fmt::format("<b>{{39}}</b> {}.#2#Crane", i))});
  server.Answer(1421, List32({{U8(2), Text("Crane")}}), List32({{U8(2), List32(lines)}}));
  Open(YRDefine::UIView::UIFamilyBattleResult);
  EXPECT_TRUE(Sees("Crane holds the Fox Pass"));
  EXPECT_TRUE(Sees("＜b＞{39}＜/b＞ 12. held the Fox Pass"));
  EXPECT_FALSE(Sees(" 13. held"));
}

TEST_F(FamilyWarTest, AStrongholdThatNobodyHoldsMayBeListed) {
  server.Answer(1421, List32({{U8(1), Text("")}, {U8(2), Text("Crane")}}), List32({}));
  // Stronghold 1 has the number 0 with a name, stronghold 3 a number without a name. Either gap
  // alone makes it unheld.
  server.Answer(
      1427, List32({{U8(1), I32(0), Text("?")}, {U8(2), I32(7), Text("Crane")}, {U8(3), I32(8), Text("")}}));
  OpenWar({});
  TapAndWait("btn_tab_2");
  EXPECT_TRUE(Offers("spt_flag_2"));
  for (const char* sign : {"spt_flag_1", "spt_flag_3", "battle_1", "battle_3"}) EXPECT_FALSE(Offers(sign));
  EXPECT_EQ(Find("label_name_1").GetShownText() + Find("label_name_3").GetShownText(),
            "Nobody holds itNobody holds it");
  Picture("war-unheld");
  TapAndWait("battle_info_btn");
  EXPECT_TRUE(Sees("Nobody holds the Salt Bridge"));
  Picture("war-unheld-report");
}

TEST_F(FamilyWarTest, OnlyTheHolderGetsTheGoods) {
  // The first article costs just these 40 points, which leaves 0. The second costs more and must
  // be turned down before anything is sent.
  house.warValue = 40;
  Open(YRDefine::UIView::UILeagueWarExchange);
  TapAndWait("btn_right", 2);
  EXPECT_TRUE(Sees("You need more war value"));
  EXPECT_EQ(server.Count(1235), 0);
  TapAndWait("btn_right", 1);
  Run(1s);
  EXPECT_EQ(Sent(1235), (Bytes{I16(8101), U8(8), I32(1)}));
  EXPECT_EQ(house.warValue, 0);

  YRUtils::BackToMainLogic();
  Run(3s);
  // With plenty of points the price can't be the obstacle, so the notice has to be about Fox Pass.
  // The new value is set in the server's world and pushed before the window opens.
  house.warValue = 5000;
  server.PushState(3213);
  Open(YRDefine::UIView::UILeagueWarExchange);
  TapAndWait("btn_tab_1");
  TapAndWait("btn_right");
  EXPECT_TRUE(Sees("Your family must hold Fox Pass"));
  EXPECT_EQ(server.Count(1235), 1);
}

TEST_F(FamilyWarTest, WhoIsExpelledIsLedOut) {
  OpenWar({});
  // No tap follows: the push alone has to close the family window.
  server.Push(3044, U8(4), U8(9), I32(0), Text(""));
  Run(500ms);
  EXPECT_FALSE(IsOpen("YRFamilyRootLogic"));
}

}  // namespace
