/*
 * Walks through the window of the operator's activities: the strip of entries, the page of the
 * chosen one, and what the server is asked and answers. A test opens the window by asking for the
 * menu, picks an entry by its place in the strip, then reads buttons, texts and sent messages. A
 * menu or an answer has to be in place before the page that needs it is chosen. The clock moves on
 * with Run, so tests that depend on the hour set it again close to the moment they look at.
 */
#include "common/ServerTime.h"
#include "data/cache/GuideProgress.h"
#include "data/cache/YRActivityCacheModel.h"
#include "define/Activities.h"
#include "engine/nodes/CZAVBtn.h"
#include "engine/nodes/PartOf.h"
#include "framework/lists/ZAVDataListLogicExtend.h"
#include "practice/Goods.h"
#include "tests/PalaceTest.h"
#include "util/server/ThisServer.h"

namespace {

/// The window of the operator's activities, with all that the practice palace offers.
struct ActivityPagesTest : PalaceTest {
  /// A menu in place of the practice palace's own: types and ids.
  void Offer(std::initializer_list<std::pair<int, int>> activities) {
    // The dates reach from 2020 to February 2030, so these entries are running at whatever hour
    // SetTime picks on 2030-01-01.
    std::string menu;
    for (const auto& [type, id] : activities)
      menu += Entry(type, id, "2020-01-01 00:00:00", "2030-02-01 00:00:00", "2040-01-01 00:00:00");
    Offer(menu);
  }
  static std::string Entry(int type, int id, std::string_view start, std::string_view end,
                           std::string_view last) {
    // The activity runs from s to e. Between e and r it stays in the strip so that rewards can
    // still be claimed, and after r it leaves.
    return fmt::format(R"(<p t="{}" m="1" b="{}" s="{}" e="{}" r="{}"/>)", type, id, start, end, last);
  }
  void Offer(const std::string& menu) {
    Enter();
    const std::string url = YRUtils::GetPloyMenuUrl();
    // The answer is filed under the path from /cdn/ up to the query. Without a question mark find
    // gives npos and substr simply takes the rest; without /cdn/ it throws, which ends the test at
    // once.
    const std::size_t path = url.find("/cdn/");
    server.Http(url.substr(path, url.find('?') - path), fmt::format("<m>{}</m>", menu));
  }
  /// How often the guide was told that there is nothing more to watch.
  long TimesGuideHeard() const {
    return std::ranges::count(log, "==> the guide hears userguide_justwatch_finished");
  }
  void OpenWindow() {
    Enter();
    // The window is not opened directly: it comes up as a result of the menu being asked for,
    // hence the second of waiting.
    YRCacheManager::GetActivityModel().GetMenuData();
    Run(1s);
  }
  /// By its place in the strip, from 1.
  void Choose(int number) {
    if (!IsOpen(YRDefine::Logic::YRActivityLogic)) OpenWindow();
    Run(500ms);  // taps have their pace
    auto& strip = *FindLogic<ZAVDataListLogicExtend>(YRDefine::Logic::YRActivityHorListLogic);
    // Cells far from the visible part of the strip may not exist, so the wanted one is brought
    // into view before it can be tapped.
    strip.BringCellIntoView(number - 1);
    int built = 0;
    // Tap counts the nodes that exist, not the entries of the menu. If number is 6 and the first
    // two cells are not built, built becomes 4 and the fourth node is the sixth entry.
    for (int row = 0; row < number; ++row) built += strip.GetDataGridByIndex(row) != nullptr;
    Tap("datagrid_activity_item", built);
    Run(500ms);
  }
  static void SetTime(std::string_view time) {
    YRUtils::UpdateCurrServerTime(YRUtils::GetTimeByDate("2030-01-01 " + std::string(time)));
  }
  /// The button of a row, from 0.
  static CZAVBtn& ButtonOf(std::string_view list, int row, std::string_view button) {
    CZAVDataGrid* const cell = FindLogic<ZAVDataListLogicExtend>(list)->BringCellIntoView(row);
    // Callers get a reference and cannot check for null, so a missing row has to end the test here
    // with a message.
    if (!cell) throw std::runtime_error("there is no such row");
    return *PartOf<CZAVBtn>(*cell, button);  // the cell holds it
  }
  static std::string States(std::string_view list, std::string_view button, int rows) {
    // One word per row, each with a blank after it, which the expected strings need as well.
    // Reading a row scrolls to it, so the list is left at the last one; a test that taps the first
    // button afterwards calls ButtonOf for that row again.
    std::string states;
    for (int row = 0; row < rows; ++row)
      states += ButtonOf(list, row, button).GetIsEnabled() ? "open " : "locked ";
    return states;
  }
};

// Places in the strip of the practice palace's own menu, counted from 1 as Choose does. They mean
// nothing once a test has put its own menu in place with Offer.
constexpr int trades = 2, rests = 3, recharged = 5, funds = 6, spent = 9, phoneCredit = 10, hours = 12,
              palaceFight = 14;

TEST_F(ActivityPagesTest, APaymentThatArrivesCounts) {
  Choose(recharged);
  EXPECT_TRUE(Sees("You have recharged 350 yuanbao so far."));
  server.world.Get<Practice::Turnover>().recharged = 1000;
  // The push brings up a dialog, which btn_ok closes; the page beneath must show the new sum
  // without being chosen again.
  server.Push(3080, I32(0));
  Run(300ms);
  TapAndWait("btn_ok");
  EXPECT_TRUE(Sees("You have recharged 1000 yuanbao so far."));
}

TEST_F(ActivityPagesTest, OnePageIsOpenAndClosesWithTheWindow) {
  OpenWindow();
  EXPECT_TRUE(Sees("Gift Codes") && IsOpen("YRCDKeyExchangeLogic"));
  Choose(recharged);
  Choose(spent);
  EXPECT_TRUE(Sees("You have spent 250 yuanbao so far.") && Sees("Spend in all: 800"));
  EXPECT_FALSE(Sees("Gift Codes") || Sees("A Growing Purse"));
  // Taken before the second tap on the same entry, so that any further 1112 would show as a
  // difference.
  const int asked = server.Count(1112);
  Choose(spent);
  EXPECT_EQ(server.Count(1112), asked) << "the page that is open is not opened again";
  SleepWithoutConnection();
  Choose(recharged);
  EXPECT_TRUE(Sees("A Growing Purse")) << "the first tap after a sleep opens what it is on";
  // The push arrives while the window is open, and the menu must outlast it. It is dropped when
  // btn_return closes the window.
  server.Push(317, Text("2"));
  Run(100ms);
  EXPECT_TRUE(YRCacheManager::GetActivityModel().HasMenu()) << "the open window keeps its menu";
  Tap("btn_return");
  Run(200ms);
  EXPECT_FALSE(IsOpen("YRActivityPageLogic"));
  EXPECT_FALSE(YRCacheManager::GetActivityModel().HasMenu());
}

TEST_F(ActivityPagesTest, AFingerDrawsTheStripAboveThePage) {
  OpenWindow();
  const auto& strip = *FindLogic<ZAVDataListLogicExtend>(YRDefine::Logic::YRActivityHorListLogic);
  // Asks the strip for the cell on each call and does not hold on to it, as cells can be replaced
  // while the strip moves.
  const auto edge = [&] { return strip.GetDataGridByIndex(3)->ConvertToWorldSpace({0, 0}).x; };
  const float before = edge();
  player.Slide("datagrid_activity_item", {-120, 0});
  Run(500ms);
  // Half of the 120 that the finger travels is enough, so the check does not depend on exactly how
  // the strip follows and comes to rest.
  EXPECT_LT(edge(), before - 60);
}

TEST_F(ActivityPagesTest, WhatBelongsElsewhereSaysSo) {
  Offer({{13, 102}, {9, 103}});
  OpenWindow();
  EXPECT_TRUE(Sees("You find it under Rewards"));
  Choose(2);
  // The choice moves to the second entry even though no page can be opened for it.
  EXPECT_EQ(YRCacheManager::GetActivityModel().GetSelectedPloyId(), 103);
  EXPECT_FALSE(IsOpen("YRActivityPageLogic")) << "that type has no page";
}

TEST_F(ActivityPagesTest, DiscountsAreToldOf) {
  Offer({{8, 120}});
  OpenWindow();
  EXPECT_TRUE(Sees("Market Day") && Sees("Red tags hang in the mall") && Sees("Ends in"));
  Picture("activity-discounts");
}

TEST_F(ActivityPagesTest, TheStripFollowsTheClock) {
  SetTime("12:00:00");
  Offer(Entry(6, 106, "2029-12-31 12:00:00", "2030-01-01 12:00:10", "2030-01-01 12:00:30") +
        Entry(2, 102, "2030-01-01 12:00:20", "2030-02-01 12:00:00", "2030-02-01 12:00:00"));
  // Offer enters the palace after the clock was set, so noon is set once more and the seconds
  // below count from here.
  SetTime("12:00:00");
  OpenWindow();
  const auto& strip = *FindLogic<ZAVDataListLogicExtend>(YRDefine::Logic::YRActivityHorListLogic);
  const auto shown = [&] { return strip.GetRowsCount(); };
  EXPECT_TRUE(Sees("Ends in"));
  // OpenWindow has used one second, so the looks fall at about 12:00:13, 12:00:23 and 12:00:33.
  // That is just after the first entry's end at :10, the second one's start at :20 and the first
  // one's departure at :30.
  Run(12s);
  EXPECT_TRUE(Sees("What you have earned waits until 2030-01-01 12:00")) << "and can be claimed";
  EXPECT_EQ(shown(), 1);
  Run(10s);
  EXPECT_EQ(shown(), 2) << "the second one has begun";
  Run(10s);
  EXPECT_EQ(shown(), 1) << "the first one has left";
  EXPECT_TRUE(Sees("This event has ended."));
}

TEST_F(ActivityPagesTest, TheGuideNeverWaitsForAPageInVain) {
  Offer({{18, 118}, {13, 102}});
  The<YRNewUserGuideManager::Progress>().isInGuide = true;
  OpenWindow();
  EXPECT_TRUE(Sees("You find it under Rewards")) << "it points at the rewards for levels";
  EXPECT_EQ(TimesGuideHeard(), 1);
  // The page's own request now fails. The guide must hear that there is nothing to watch all the
  // same, or it would go on waiting.
  server.Refuse(1520, 101);
  Choose(1);
  EXPECT_EQ(TimesGuideHeard(), 2);
  The<YRNewUserGuideManager::Progress>().isInGuide = false;
}

TEST_F(ActivityPagesTest, CodesAreSentWithoutTheirBlanks) {
  OpenWindow();
  // A code made of blanks is empty once they are cut off, and no request may leave for it.
  Type("txf_key", "  ");
  Tap("btn_exchange");
  Run(500ms);
  EXPECT_EQ(server.Count(1051), 0);
  server.Refuse(1051, 101);
  Type("txf_key", " GOOSE ");
  Tap("btn_exchange");
  Run(500ms);
  EXPECT_EQ(Sent(1051), Text("GOOSE"));
  EXPECT_TRUE(Sees("GOOSE")) << "she can correct it";
}

TEST_F(ActivityPagesTest, ATradeTakesWhatSheHas) {
  constexpr const char* list = "YRExchangeActivityLogic";
  Choose(trades);
  EXPECT_EQ(States(list, "btn_exchange", 4), "open open open locked ");
  // Called for its scrolling alone: States has left the list at the fourth row.
  ButtonOf(list, 0, "btn_exchange");
  ScrollView& view = FindLogic<ZAVDataListLogicExtend>(list)->GetMoveView();
  // A small offset that is not zero, so that a list which jumps back to its top after the trade is
  // noticed.
  view.MoveTo(30, false);
  Tap("btn_exchange");
  const float place = view.GetOffset();  // a tap brings the button into view
  EXPECT_GT(place, 0);
  Run(500ms);
  Tap("btn_ok");
  Run(500ms);
  EXPECT_EQ(Sent(1114), (Bytes{I32(103), I32(1)}));
  Tap("btn_close");
  Run(500ms);
  EXPECT_TRUE(Sees("Traded 1 of 5"));
  EXPECT_EQ(view.GetOffset(), place) << "she is where she was";
  EXPECT_EQ(States(list, "btn_exchange", 4), "locked open open locked ") << "one dew is left, not two";
}

TEST_F(ActivityPagesTest, ARestBelongsToItsTimeOfDay) {
  // The rest at midday is open from 12:00:00 to 14:00:00, both included. What counts is whether
  // she has rested in the present span: at 14:00:00 a rest at 11:59:59 does not matter, at
  // 13:00:00 one at noon does, and by 18:30:00 that one belongs to an earlier span.
  struct {
    const char *now, *last;
    bool canRest;
  } const cases[] = {{"11:59:59", "00:00:00", false}, {"12:00:00", "00:00:00", true},
                     {"14:00:00", "11:59:59", true},  {"14:00:01", "00:00:00", false},
                     {"18:30:00", "12:00:00", true},  {"13:00:00", "12:00:00", false}};
  OpenWindow();
  for (const auto& [now, last, canRest] : cases) {
    // Times are in milliseconds here and in seconds in the message.
    const auto rested = YRUtils::GetTimeByDate("2030-01-01 " + std::string(last)) / 1000;
    server.Answer(1118, I32(104), I32(rested));
    // A page that is already open is not asked for again, so another one is chosen in between to
    // make the rests load the new answer.
    Choose(1);
    SetTime(now);
    Choose(rests);
    // Choose lets a second pass, which would carry 11:59:59 over into noon; the exact moment is
    // therefore set again before looking.
    SetTime(now);
    Run(10ms);
    EXPECT_EQ(Sees("A bed is free"), canRest) << now << ", rested at " << last;
  }
}

TEST_F(ActivityPagesTest, GiftsComeAndGoWithTheHour) {
  constexpr const char* list = "YRWholePointAwardActivityLogic";
  OpenWindow();
  SetTime("11:59:55");
  Choose(hours);
  EXPECT_EQ(States(list, "btn_receive", 3), "locked locked locked ");
  EXPECT_TRUE(Sees("Starts in"));
  SetTime("12:00:00");
  Run(1s);
  EXPECT_EQ(States(list, "btn_receive", 3), "locked open locked ");
  // The reply tells when she took the gift, one second past noon. That lies within the second
  // gift's hour, so its button locks.
  server.Answer(1154, I32(116), I32(YRUtils::GetTimeByDate("2030-01-01 12:00:01") / 1000));
  ButtonOf(list, 1, "btn_receive");
  Tap("btn_receive");
  Run(500ms);
  EXPECT_EQ(Sent(1154), (Bytes{I32(116), I32(2)}));
  EXPECT_EQ(States(list, "btn_receive", 3), "locked locked locked ");
}

TEST_F(ActivityPagesTest, AFundIsBoughtOnceAndBringsSomethingEveryDay) {
  constexpr const char* list = "YRInvestFundActivityLogic";
  // Exactly the price of the first fund: 100 has to be enough for it, while the second at 300 is
  // turned down before anything is sent.
  server.world.Get<Practice::Player>().yuanbao = 100;
  Choose(funds);
  Tap("btn_buy", 2);  // for 300
  Run(500ms);
  EXPECT_TRUE(Sees("You need 300 yuanbao"));
  Tap("btn_cancel");
  Run(500ms);
  Tap("btn_buy", 1);  // for all that she has
  Run(500ms);
  Tap("btn_ok");
  Run(500ms);
  EXPECT_EQ(Sent(1127), (Bytes{I32(107), I32(1)}));
  EXPECT_TRUE(Sees("(0/7)"));
  // The same button that sold the fund now hands out the first day's share, which takes the count
  // from 0 to 1 of 7 and locks it until tomorrow.
  Tap("btn_buy", 1);
  Run(500ms);
  Tap("btn_close");
  Run(500ms);
  EXPECT_TRUE(Sees("(1/7)") && Sees("Tomorrow"));
  EXPECT_EQ(States(list, "btn_buy", 2), "locked open ");
}

TEST_F(ActivityPagesTest, ABoughtFundIsNotSoldAgainWhileItIsNotTold) {
  Choose(funds);
  // 1127 buys and 1126 tells what she owns. The refusal begins after the page has loaded, so the
  // purchase succeeds but the news of it does not come, and the button must not offer the fund a
  // second time.
  server.Refuse(1126, 102);
  for (const char* button : {"btn_buy", "btn_ok"}) {
    Tap(button);
    Run(500ms);
  }
  EXPECT_EQ(server.Count(1127), 1);
  EXPECT_EQ(States("YRInvestFundActivityLogic", "btn_buy", 2), "locked open ");
  server.TakeOrder("allow 1126");
  // Nothing is tapped here: the page has to ask again by itself once 1126 is answered.
  Run(5s);
  EXPECT_TRUE(Sees("(0/7)"));
}

TEST_F(ActivityPagesTest, AFundIsHersWheneverTheServerTellsOfIt) {
  // What she owns may now arrive after the reply to the purchase, and the page must be right in
  // that order too.
  server.TakeOrder("pushes late");
  Choose(funds);
  for (const char* button : {"btn_buy", "btn_ok"}) {
    Tap(button);
    Run(500ms);
  }
  EXPECT_TRUE(Sees("(0/7)"));
}

TEST_F(ActivityPagesTest, NothingIsSoldWhileNobodyKnowsWhatSheOwns) {
  constexpr const char* list = "YRInvestFundActivityLogic";
  server.Ignore(1126);
  Choose(funds);
  // Neither an error nor a 1126 with an empty body says what she owns, so both must leave the
  // buttons locked.
  server.game.Send({.id = 3056, .errorCode = 101});
  server.Push(1126);
  Run(200ms);
  EXPECT_EQ(States(list, "btn_buy", 2), "locked locked ");
}

TEST_F(ActivityPagesTest, RefusedFundsAreAskedForByTheSameTap) {
  server.Refuse(1126, 102);
  Choose(funds);
  EXPECT_FALSE(Sees("Week of Silk"));
  server.TakeOrder("allow 1126");
  // Choosing an open page again normally asks for nothing; after a refusal the same tap has to try
  // once more.
  Choose(funds);
  EXPECT_TRUE(Sees("Week of Silk"));
}

TEST_F(ActivityPagesTest, ThePlaceIsRewardedForItself) {
  constexpr const char* list = "YRGongDouActivityLogic";
  server.Answer(1520, I16(1), I32(30), Text("1,10"));
  Choose(palaceFight);
  EXPECT_EQ(States(list, "btn_receive", 4), "open locked open locked ")
      << "\"1\" is no reward for her place; 10 points are rewarded, 30 reached, 60 not";
  // In this list -1 stands for the reward for her place and the other numbers for points. The 1
  // must therefore not be taken for it, neither as a number nor as a part of the text.
  server.Answer(1521, Text("G_210"), Text("1,10,-1"));
  ButtonOf(list, 0, "btn_receive");
  Tap("btn_receive");
  Run(500ms);
  EXPECT_EQ(Sent(1521), I32(-1));
  EXPECT_EQ(States(list, "btn_receive", 4), "locked locked open locked ");
}

TEST_F(ActivityPagesTest, PhoneCreditGoesToTheNumberThatWasTypedTwice) {
  constexpr const char* list = "YRReturnPhoneFeeActivityLogic";
  Choose(phoneCredit);
  EXPECT_EQ(States(list, "btn_receive", 2), "open locked ");
  Tap("btn_receive");
  Run(500ms);
  Type("txf_phone_num", "01380000000");
  // The two differ in the last digit, so nothing may be sent.
  Type("txf_phone_confirm", "01380000001");
  Tap("btn_sure");
  Run(500ms);
  EXPECT_EQ(server.Count(1155), 0);
  Type("txf_phone_confirm", "01380000000");
  Tap("btn_sure");
  Run(500ms);
  EXPECT_EQ(Sent(1155), (Bytes{I32(114), I32(1), Text("01380000000"), Text("01380000000")}));
  EXPECT_TRUE(Sees("on its way to 01380000000"));
  // A phone number is personal, so no line of the log may hold even its beginning.
  for (const std::string& line : log) EXPECT_EQ(line.find("0138"), line.npos) << line;
  Tap("btn_close");
  Run(500ms);
  EXPECT_EQ(States(list, "btn_receive", 2), "locked locked ");
  EXPECT_TRUE(Sees("Received"));
}

TEST_F(ActivityPagesTest, ARefusedPageSaysSoAndLetsHerGoOn) {
  for (const int id : {1112, 1119, 1126, 1153, 1156, 1520}) server.Refuse(id, 101);
  // Each page is chosen while the one before still shows its refusal, which must not block the
  // strip.
  for (const int page : {trades, recharged, phoneCredit, hours, palaceFight}) {
    Choose(page);
    EXPECT_TRUE(Sees("This has not come")) << page;
  }
}

}  // namespace
