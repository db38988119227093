/*
 * Covers the hall of fights, from the list of candidates to the result and the ranking. EnterHall
 * scripts the reply to 1606 and opens the hall; GetChallenged and EndExamination then push what
 * happens to the player without her doing. Fights of her own start from the list of opponents or
 * straight through StartFightHandler. Most expectations are about order: resting before the next
 * fight, and a fight on show before the result.
 */
#include "define/Events.h"
#include "engine/nodes/CZAVBtn.h"
#include "module/examinations/Doors.h"
#include "module/examinations/Examination.h"
#include "module/examinations/Views.h"
#include "tests/module/examinations/ExamTest.h"
#include "util/server/Connections.h"

namespace {

namespace View = YRDefine::UIView;

struct MilitaryExamTest : ExamTest {
  // The default of 3900 seconds is an hour and five minutes, of which the hall shows only 05:00.
  // Time left is turned into a moment on the server's clock, so it goes on running after the call.
  void EnterHall(std::int64_t secondsLeft = 3900) {
    Enter();
    server.Answer(1606, I32(120), I32(0), I32(ServerSeconds() + secondsLeft));
    OpenExam(View::UINonsuchPromotionWujuRoot);
  }
  // The rest is sent as the moment it ends. A negative restSeconds puts that moment in the past,
  // which means the player is already rested.
  void GetChallenged(int isWon, int streak, int restSeconds = 75) {
    server.Push(3207, Text("Lady Wen"), U8(isWon), I32(40), I32(160), I32(streak),
                I32(ServerSeconds() + restSeconds));
    Run(200ms);
  }
  void EndExamination() {
    server.Push(3205, I32(950), I32(800), I32(150), U8(0));
    Run(200ms);
  }
};

TEST_F(MilitaryExamTest, ShowsNineCandidatesAndTheMinutesLeft) {
  EnterHall();
  EXPECT_TRUE(Sees("120") && (Sees("05:00") || Sees("04:59"))) << "an hour more is not told";
  std::vector<Bytes> rows;
  // Eleven rows are sent so that two are left over: the ninth must be shown, the tenth not.
  for (int i = 1; i <= 11; ++i)
    rows.push_back({I32(i), Text("Lady " + std::to_string(i)), U8(0), Text("1404_7")});
  server.Push(3206, List32(rows));
  Run(100ms);
  EXPECT_TRUE(Sees("Lady 9"));
  EXPECT_FALSE(Sees("Lady 10"));
  Picture("exam-8-hall");
  // An empty list has to clear the old rows and not be passed over as no news.
  server.Push(3206, List32({}));
  Run(100ms);
  EXPECT_FALSE(Sees("Lady 9"));
}

TEST_F(MilitaryExamTest, ReportsOfFightsThatOthersBegin) {
  EnterHall();
  // A streak of 7 is told as 5 wins in a row, while a streak of 1, below, isn't mentioned at all.
  GetChallenged(1, 7);
  EXPECT_TRUE(Sees("You beat Lady Wen. That makes 5 wins in a row, and 40 points!") && Sees("160"));
  // 75 seconds are one minute and 15 seconds, and 15 is what the label shows, or 14 if a second
  // has passed.
  EXPECT_TRUE(Sees("15") || Sees("14")) << "of 75 seconds only the last ones are told";
  GetChallenged(1, 1);
  EXPECT_TRUE(Sees("You beat Lady Wen and win 40 points."));
  GetChallenged(0, 0, -5);
  EXPECT_TRUE(Sees("You lost to Lady Wen."));
  EXPECT_EQ(player.Find("lbl_cd"), nullptr) << "rested";
}

TEST_F(MilitaryExamTest, AChosenOpponentIsFoughtUnlessThePlayerMustRest) {
  EnterHall();
  Tap("btn_look_fight");
  Run(300ms);
  Tap("btn_challenge");
  Run(100ms);
  EXPECT_TRUE(Sees("Tap an opponent first"));
  // Tapping a row only chooses; nothing is sent until the challenge button is tapped.
  Tap("datagrid_wuju_challenge", 2);
  Picture("exam-9-opponents");
  Tap("btn_challenge");
  Run(300ms);
  EXPECT_EQ(Sent(1607), Text("Lord Shen"));
  EXPECT_TRUE(IsOpen("YRFightLogic"));
  Tap("btn_pass");
  Run(3s);
  EXPECT_TRUE(Sees("100")) << "points for the win";
  Tap("btn_close_fight");
  Run(50ms);

  // The handler is called directly, past the list of opponents, to show that the hall itself keeps
  // the rest after a fight. The count of 1607 staying at 1 proves that nothing was sent.
  FindLogic<WujuHall>("YRNonsuchPromotionWujuRootLogic")->StartFightHandler("Lady Wen");
  Run(100ms);
  EXPECT_TRUE(Sees("Catch your breath"));
  EXPECT_EQ(server.Count(1607), 1);
}

TEST_F(MilitaryExamTest, TheEndWaitsForAFightOnShow) {
  EnterHall();
  FindLogic<WujuHall>("YRNonsuchPromotionWujuRootLogic")->StartFightHandler("Lady Wen");
  Run(200ms);
  // The end comes while the fight is still playing. The hall must remember it without asking for
  // the result (1615) yet.
  EndExamination();
  EXPECT_TRUE(IsOpen("YRNonsuchPromotionWujuRootLogic"));
  EXPECT_EQ(server.Count(1615), 0);
  // This event ends the show and sets the waiting end free: one request, the hall closed and the
  // result opened.
  Raise(YRDefine::Event::BattleAniShowFinished);
  Run(200ms);
  EXPECT_EQ(server.Count(1615), 1);
  EXPECT_FALSE(IsOpen("YRNonsuchPromotionWujuRootLogic") || IsOpen("YRPalaceRootLogic"));
  EXPECT_TRUE(IsOpen("YRNonsuchPromotionExamResultLogic"));
}

TEST_F(MilitaryExamTest, ANewConnectionFindsHerInTheHallOrBeyond) {
  EnterHall(60);
  // The new figure of 300 can only come from a second 1606, so seeing it proves that the hall
  // asked again after reconnecting.
  server.Answer(1606, I32(300), I32(0), I32(ServerSeconds() + 60));
  YRUtils::TryReconnect();
  Run(3s);
  EXPECT_TRUE(Sees("300"));

  // The 60 seconds are over now, so this connection has to find the result and not the hall.
  Run(60s);
  server.Answer(1600, U8(4), Text("20300131#800#150#950"));
  YRUtils::TryReconnect();
  Run(3s);
  EXPECT_EQ(server.Count(1615), 1);
  EXPECT_TRUE(IsOpen("YRNonsuchPromotionExamResultLogic") && Sees("950"));
}

TEST_F(MilitaryExamTest, ItsResultLeadsToFightsRankingAndPalace) {
  EnterHall();
  EndExamination();
  EXPECT_TRUE(Sees("800") && Sees("150") && Sees("950"));
  Picture("exam-10-result");

  // Points decide how a fight is drawn: 30 and 12 are wins, 0 is a loss. So there is a second
  // spt_win but no second spt_fail, and the round label shows the number of rows, 3.
  server.Answer(1608,
                List32({{Text("Lady A"), I32(30)}, {Text("Lady B"), I32(0)}, {Text("Lady C"), I32(12)}}));
  Tap("btn_battle_list");
  Run(300ms);
  EXPECT_EQ(Find("lbl_round").GetShownText(), "3");
  EXPECT_NE(player.Find("spt_win", 2), nullptr);
  EXPECT_EQ(player.Find("spt_fail", 2), nullptr);
  Picture("exam-11-fights");
  Tap("btn_close");
  Run(100ms);

  Tap("btn_show");
  Run(300ms);
  EXPECT_TRUE(Sees("Into the palace move Lady Wen and Lord Shen"));
  Picture("exam-12-ranking");
  ZAVLogicUtil::CloseLogic(LogicManager::FindLogic("YRNonsuchPromotionRankListLogic"));
  Run(100ms);

  // Counted before the way back, because earlier steps may have asked too. Exactly one more
  // request shows that the palace is loaded afresh.
  const int asked = server.Count(1282);
  Tap("btn_return");
  Run(300ms);
  EXPECT_TRUE(IsOpen("YRPalaceRootLogic"));
  EXPECT_EQ(server.Count(1282), asked + 1) << "others may live there now";
}

TEST_F(MilitaryExamTest, TheRankingNamesWhoIsPromoted) {
  // The rows differ in the name and in the last byte, which marks who is promoted.
  const auto row = [](std::string_view name, int isPromoted) {
    return Bytes{I32(5), Text(name), I16(40), U8(0),   Text(""), U8(1),
                 U8(1),  Text(""),   I32(90), I32(70), I32(1),   U8(isPromoted)};
  };
  Enter();
  server.Answer(1609, List32({row("Lan Yue", 0), row("<b>Wen", 1)}), I32(0));
  OpenExam(View::UINonsuchPromotionRankList);
  // One name takes "moves", two take "move" as in the test before. The brackets of the name are
  // shown as wide ones, so it can't act as markup in the sentence.
  EXPECT_TRUE(Sees("Into the palace moves ＜b＞Wen"));
  // The 0 after the list is the player's own place and means that she has none.
  EXPECT_TRUE(Sees("None yet")) << "her own place";
  EXPECT_NE(player.Find("btn_watch", 1), nullptr);
  EXPECT_EQ(player.Find("btn_watch", 2), nullptr) << "she knows herself";
}

}  // namespace
