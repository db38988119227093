/*
 * Plays through the contest and couples tabs of the marriage window against a practice server. A
 * test lays down replies, opens the view, taps buttons, then checks the bytes of the requests, how
 * often they were sent and the words on screen. A prepared list or refusal has to stand before the
 * step that asks for it, and Run lets time pass between steps. The base fixture pushes single
 * changes of state and walks through a battle; the one built on it makes contest lists whose
 * starts are counted in server seconds.
 */
#include "common/ServerTime.h"
#include "data/cache/YRMarriageCacheModel.h"
#include "engine/nodes/CZAVBtn.h"
#include "framework/TouchDispatcher.h"
#include "module/marriage/Doors.h"
#include "practice/marriage/Wedding.h"
#include "protocol/requests/Marriage.h"
#include "tests/PalaceTest.h"

namespace {

struct MarriageTest : PalaceTest {
  // The form of the value depends on the kind: in these tests 4 carries "2_" and a time in
  // seconds, 5 a name, 6 two names joined by an underscore, and 8 nothing. The short run lets the
  // client take in the push before the caller goes on.
  void Change(int kind, std::string_view value = "") {
    server.Push(3042, U8(kind), Text(value));
    Run(100ms);
  }
  static YRMarriageCacheModel& Model() { return YRCacheManager::GetMarriageCacheModel(); }
  /// From the battle's first moment to the window that tells its result.
  void EndBattle() {
    // The waits are part of the walk: each gives the next button time to appear, and the last
    // second and a half brings up the result window, whose words the callers check straight away.
    Run(1s);
    TapAndWait("btn_pass");
    Run(5s);
    TapAndWait("btn_close_fight");
    Run(1500ms);
  }
};

struct ContestsTest : MarriageTest {
  // The start is in seconds. With accepted at 2 the player gets as far as the other reasons
  // against joining; with 1 she is told that she is not the one they look for.
  static Bytes Contest(std::string_view owner, int accepted, std::int64_t start, int suitors = 1) {
    return {Text(owner),  U8(1),    I16(33), U8(accepted), I32(start),
            I32(suitors), Text(""), U8(0),   I32(7),       U8(1)};
  }
  // Call it before the view opens, since opening it already sends 1252.
  void List(const std::vector<Bytes>& contests) {
    server.Answer(1252, I32(1), I16(10), I32(1), U8(2), Text(""), List8(contests));
  }
  static std::int64_t Now() { return YRUtils::GetExactServerTime() / 1000; }
};

}  // namespace

TEST_F(ContestsTest, ASuitorJoinsFightsAndRests) {
  Open(YRDefine::UIView::marriage);
  Picture("marriage-contests");
  TapAndWait("btn_rob");
  EXPECT_TRUE(Sees("hand of Captain Rong?"));
  TapAndWait("btn_ok");
  EXPECT_EQ(Sent(1253), Text("Captain Rong"));
  EXPECT_TRUE(Sees("Give up") && Sees("Lady Shu")) << "she is among the suitors now";
  TapAndWait("btn_rob_with_others", 2);
  EXPECT_EQ(Sent(1254), (Bytes{Text("Captain Rong"), Text("Mei")}));
  EndBattle();
  EXPECT_TRUE(Sees("You won the contest against Mei"));
  Picture("marriage-contest-won");
  TapAndWait("btn_ok");
  EXPECT_TRUE(Sees("00:04:")) << "she rests";
  EXPECT_FALSE(Find<CZAVBtn>("btn_rob_with_others").GetIsEnabled());
  // A counter that reads 00:04 and some seconds has less than five minutes left, so this outlasts
  // the rest and the second fight can be sent.
  Run(5min);
  TapAndWait("btn_rob_with_others", 2);
  EXPECT_EQ(server.Count(1254), 2);
}

TEST_F(ContestsTest, WhoGivesUpIsNoSuitorAnyMore) {
  Open(YRDefine::UIView::marriage);
  const std::string before = Find("lbl_num").GetShownText();
  TapAndWait("btn_rob");
  TapAndWait("btn_ok");
  TapAndWait("btn_right");
  EXPECT_NE(Find("lbl_num").GetShownText(), before);
  // No btn_ok follows here: she is a suitor already, so the tap leads straight into the contest
  // instead of asking first. There btn_left gives up, and its btn_ok sends 1267.
  TapAndWait("btn_rob");
  TapAndWait("btn_left");
  TapAndWait("btn_ok");
  EXPECT_EQ(Sent(1267), Text("Captain Rong"));
  EXPECT_EQ(Find("lbl_num").GetShownText(), before);
}

TEST_F(ContestsTest, ALateAnswerLeadsNobodyBackIntoAContest) {
  Open(YRDefine::UIView::marriage);
  TapAndWait("btn_rob");
  TapAndWait("btn_ok");
  EXPECT_TRUE(Sees("Give up"));
  // The refusal must stand before the connection is lost, because coming back asks for the open
  // contest again. Once it is allowed, twenty seconds pass to show that no later answer opens the
  // contest by itself.
  server.Refuse(1262, 102);
  SleepWithoutConnection();
  EXPECT_FALSE(Sees("Give up")) << "the contest was not to be had";
  server.TakeOrder("allow 1262");
  Run(20s);
  EXPECT_FALSE(Sees("Give up"));
  TapAndWait("btn_rob");
  EXPECT_TRUE(Sees("Give up")) << "her own tap leads there";
}

TEST_F(ContestsTest, WhenTheLastOfAPageLeavesTheOneBeforeItIsShown) {
  // Pushes the whole contest with suitors numbered from 1. Ten fit on a page, so 11 leave a single
  // one on the second page, and a push of 10 empties the page that is on show.
  const auto push = [this](int count) {
    std::vector<Bytes> suitors;
    for (int i = 1; i <= count; ++i)
      suitors.push_back({I32(i), Text("Suitor " + std::to_string(i)), I16(30), U8(1), I32(1), I32(2), I32(0),
                         Text(""), U8(0), U8(1)});
    server.Push(3038, Text("Captain Rong"), I16(30), U8(1), Text(""), U8(0), I32(7), U8(0), U8(2), I32(0),
                List32(suitors));
    Run(300ms);
  };
  Open(YRDefine::UIView::marriage);
  TapAndWait("btn_rob");
  TapAndWait("btn_ok");
  push(11);
  TapAndWait("btn_arrow_right");
  EXPECT_EQ(Find("lbl_rank").GetShownText(), "11");
  push(10);
  EXPECT_TRUE(Sees("Suitor 1"));
}

TEST_F(ContestsTest, TheFirstReasonAgainstJoiningIsTold) {
  Enter();
  // In the first three rows the contest would take her, so what stands in her way is the pushed
  // change; in the last it is the accepted value of 1. The rows share one login and the loop takes
  // back no earlier push, so another order of rows may bring another reason first.
  const struct {
    int accepted, change;
    std::string value;
    const char* says;
  } cases[]{{2, 4, "2_" + std::to_string(Now()), "suitors are still fighting over you"},
            {2, 5, "Lord Bai", "already courting Lord Bai"},
            {2, 6, "Lord He_Lady Shu", "trying to part Lord He and Lady Shu"},
            {1, 0, "", "not who they are looking for"}};
  for (const auto& one : cases) {
    List({Contest("Su Min", one.accepted, Now())});
    Open(YRDefine::UIView::marriage);
    Change(one.change, one.value);
    TapAndWait("btn_rob");
    EXPECT_TRUE(Sees(one.says)) << one.says;
    EXPECT_FALSE(IsOpen("YRMarriageTipRobLogic"));
    // The next row needs the view opened afresh to get its own list. The three seconds after it
    // keep a message of this row from being taken for one of the next.
    YRUtils::BackToMainLogic();
    Run(3s);
  }
}

TEST_F(ContestsTest, AContestThatIsOverAsksForTheListOnce) {
  Enter();
  constexpr int lasts = 3 * 3600;
  // A contest lasts 10800 seconds. The first began 10797 seconds ago and ends in three; the second
  // ended a minute ago and shows zeros at once. After two seconds neither has given cause to ask,
  // and within the next twenty the first one does.
  List({Contest("Su Min", 2, Now() - lasts + 3), Contest("Mei", 2, Now() - lasts - 60)});
  Open(YRDefine::UIView::marriage);
  EXPECT_TRUE(Sees("00:00:00"));
  Run(2s);
  EXPECT_EQ(server.Count(1252), 1) << "for one that was over when it came there is nothing to ask";
  Run(20s);
  EXPECT_EQ(server.Count(1252), 2) << "the server's clock may be late";
}

TEST_F(ContestsTest, ASearchLooksEverywhereAndEndsWithAnEmptyField) {
  const auto search = [this](std::string_view name) {
    Type("txf_player_name", name);
    TouchDispatcher().EditKey(EditKey::Enter, false, false);
    Run(500ms);
  };
  Open(YRDefine::UIView::marriage);
  // The search starts from the second page on purpose: the request must name page 1 again, or a
  // single match would be looked for on a page that does not exist.
  TapAndWait("btn_arrow_right");
  search("Su Min");
  EXPECT_EQ(Sent(1252), (Bytes{I32(1), I16(10), U8(2), Text("Su Min")}));
  EXPECT_TRUE(Sees("Su Min") && !Sees("Captain Rong"));
  TapAndWait("btn_tab_2");
  TapAndWait("btn_tab_0");
  EXPECT_TRUE(Sees("Captain Rong")) << "the field is empty, and all are there";
}

TEST_F(ContestsTest, AFurtherPageThatIsGoneLeadsBackToTheFirst) {
  Open(YRDefine::UIView::marriage);
  // Laid down after opening, so the first page comes as usual and the second comes empty. The
  // three requests are the opening, the arrow and the way back to page 1.
  server.Answer(1252, I32(2), I16(10), I32(1), U8(2), Text(""), List8({}));
  TapAndWait("btn_arrow_right");
  EXPECT_EQ(Sent(1252), (Bytes{I32(1), I16(10), U8(2), Text("")}));
  EXPECT_EQ(server.Count(1252), 3) << "and is not asked for again";
}

TEST_F(ContestsTest, ThePassPublishesAContest) {
  Open(YRDefine::UIView::marriage);
  TapAndWait("btn_right");
  EXPECT_TRUE(Sees("Notice Pass"));
  Picture("marriage-board");
  TapAndWait("btn_ok");
  TapAndWait("btn_ok");
  EXPECT_TRUE(Sees("Choose first"));
  // The choice is a toggle: male twice leaves nothing chosen, so btn_ok sends no 1251. Later male
  // followed by all sends 2, because the newer choice replaces the older.
  TapAndWait("btn_male");
  TapAndWait("btn_male");
  TapAndWait("btn_ok");
  EXPECT_EQ(server.Count(1251), 0) << "a second tap takes the choice back";
  TapAndWait("btn_male");
  TapAndWait("btn_all");
  Picture("marriage-who");
  TapAndWait("btn_ok");
  EXPECT_EQ(Sent(1251), (Bytes{U8(2), I16(1006)}));
  EXPECT_TRUE(Sees("Your notice hangs!"));
  EXPECT_FALSE(IsOpen("YRMarriageZhaoqinbangUseLogic") || IsOpen("YRMarriageZhaoqinbangSelectLogic"));
  TapAndWait("btn_ok");
  TapAndWait("btn_right");
  EXPECT_TRUE(Sees("still fighting over you"));
  Run(40s);
  // The first row is now the player's own contest, so the request carries her own name.
  TapAndWait("btn_rob");
  EXPECT_EQ(Sent(1262), Text("Lan Yue")) << "the first suitor has come since the list did";
}

TEST_F(ContestsTest, ARefusedListIsAskedForByItsTab) {
  server.Refuse(1252, 102);
  Open(YRDefine::UIView::marriage);
  // A refused list must not look like an empty one, so the two have different words.
  EXPECT_TRUE(Sees("This has not come") && !Sees("Nobody here"));
  TapAndWait("btn_tab_2");
  EXPECT_TRUE(Sees("Lord Shen"));
  server.TakeOrder("allow 1252");
  TapAndWait("btn_tab_0");
  EXPECT_TRUE(Sees("Captain Rong")) << "and asks again when it is opened again";
}

TEST_F(ContestsTest, AWeddingEndsAllCourtship) {
  Enter();
  // These go past the windows to set up every kind of courtship at once. The model is checked
  // before the wedding as well, otherwise the checks after it would pass even if nothing had ever
  // begun.
  YRBridge::SendZhaoqinPublish_1251(2, std::int16_t{1006});
  YRBridge::SendJoinMarriageRob_1253("Su Min");
  YRBridge::SendJoinUndermine_1256("Lord Shen");
  server.Do([](Practice::Reply& reply) { Practice::Propose(reply, "Old Hu", "Me!"); });
  Run(40s);
  EXPECT_TRUE(Model().IsZhaoqining() && Model().IsRobing() && Model().IsUndermining());
  EXPECT_TRUE(player.Find("btn_proposal_letter"));
  server.Do([](Practice::Reply& reply) { Practice::Marry(reply, "Captain Rong"); });
  Run(2min);
  EXPECT_FALSE(Model().IsZhaoqining() || Model().IsRobing() || Model().IsUndermining());
  EXPECT_FALSE(player.Find("btn_proposal_letter")) << "no letter waits for an answer";
  Open(YRDefine::UIView::marriage);
  TapAndWait("btn_tab_0");
  EXPECT_TRUE(Sees("Su Min"));
  EXPECT_FALSE(Sees("Lan Yue") || Sees("Captain Rong")) << "they seek nobody any more";
}

struct CouplesTest : MarriageTest {};

TEST_F(CouplesTest, AnIntrigueBeginsFightsAndEnds) {
  Open(YRDefine::UIView::marriage);
  TapAndWait("btn_tab_2");
  Picture("marriage-couples");
  TapAndWait("btn_undermine");
  EXPECT_TRUE(Sees("between Lord Shen and Lady Hua"));
  TapAndWait("btn_ok");
  EXPECT_EQ(Sent(1256), Text("Lord Shen"));
  Picture("marriage-intrigue");
  TapAndWait("btn_undermine_with_others", 2);
  EXPECT_EQ(Sent(1257), (Bytes{Text("Lord Shen"), Text("Mei")}));
  EndBattle();
  EXPECT_TRUE(Sees("Lady Hua smiled at you"));
  TapAndWait("btn_ok");
  TapAndWait("btn_left");
  EXPECT_TRUE(Sees("Leave Lord Shen and Lady Hua in peace?"));
  TapAndWait("btn_ok");
  EXPECT_EQ(Sent(1259), Text("Lord Shen"));
  EXPECT_TRUE(Sees("Lord Zhao")) << "back among the couples";
}

TEST_F(CouplesTest, AnIntrigueThatIsOverHasNoMoreFights) {
  Open(YRDefine::UIView::marriage);
  TapAndWait("btn_tab_2");
  TapAndWait("btn_undermine");
  TapAndWait("btn_ok");
  // Checked before the push too, so that the disabled button afterwards can be put down to kind 8
  // and not to a rest after a fight.
  EXPECT_TRUE(Find<CZAVBtn>("btn_undermine_with_others", 2).GetIsEnabled());
  Change(8);
  EXPECT_FALSE(Find<CZAVBtn>("btn_undermine_with_others", 2).GetIsEnabled());
}
