/*
 * Follows replies from the practice server to the screens and lists that wait for them. Small
 * screens made for these tests record which handler was reached; the server is told to answer,
 * refuse or ignore a message number, or pushes a message unasked. Nothing arrives until game time
 * runs, so the tests set up the server first, then ask, then call Run. Covered are who hears a
 * reply, what the player is told of a refusal, when a lost or refused question is asked again, and
 * how paged lists and rows of unequal height behave.
 */
#include "common/Notices.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/PartOf.h"
#include "framework/lists/RowList.h"
#include "framework/Need.h"
#include "net/Request.h"
#include "platform/layout/Layouts.h"
#include "platform/texts/XMLManager.h"
#include "protocol/YRNetFactory.h"
#include "tests/PalaceTest.h"

namespace {

// Two kinds of request share the number 1011, so one Answer, Refuse or Ignore for 1011 serves the
// tests of both.
constexpr Request<1011, std::int16_t> askForRoom;
constexpr QueryRequest<1011, std::int16_t> askWhatIsTrue;
constexpr QueryRequest<1229, std::uint8_t> askForPage;

/// Tells which of its handlers the server's reply has reached.
struct Asking final : ZAVUILogicExtend {
  std::vector<std::string> heard;
  // OnMessage listens to a number whoever has asked, and takes handlers with no argument, with the
  // raw bytes or with the text already read.
  void RegisterCallback() override {
    OnMessage(1011, [this] { heard.emplace_back("accepted"); });
    OnMessage(1012, [this](ZAVByteArray&) { heard.emplace_back("any"); });
    OnMessage(1013, [this](std::string_view text) { heard.emplace_back(text); });
  }
};

/// Hears only what it has asked itself.
struct OwnAsking final : ZAVUILogicExtend {
  std::vector<std::string> heard;
  void RegisterCallback() override {
    OnReply(askForRoom, [this] { heard.emplace_back("accepted"); }, &OwnAsking::OnRefused);
  }
  // Returning true means that the refusal has been dealt with here, which keeps the common error
  // text off the screen. For codes other than 102 it returns false, and the player gets that text.
  bool OnRefused(int code) {
    heard.push_back(std::to_string(code));
    return code == 102;
  }
};

/// Shows and sells what it has to ask for.
class Stall final : public ZAVUILogicExtend {
 public:
  int answers = 0, refusals = 0, taps = 0;

 private:
  // The need is met by an answer to the query or by message 1012. Until then the screen shows
  // "answer_missing", its button can't be tapped, and the question is repeated from time to time.
  Need goods{*this, ToldBy(askWhatIsTrue, 1012), [this] { Ask(askWhatIsTrue, 50); }};

  void RegisterCallback() override {
    OnReply(askWhatIsTrue, [this] { ++answers; }, [this] { ++refusals; });
    // Sends the same query as the need, but on her tap; if it is refused, nobody repeats it for
    // her.
    OnClick("btn_buy", [this] {
      ++taps;
      Ask(askWhatIsTrue, 60);
    });
  }
};
REGISTER_LOGIC(Stall);

// The order and width of the fields are those of the bytes that Page builds: number of the page,
// count of pages, then a counted list of rows.
struct RowsOfAPage {
  std::uint8_t page, pages;
  Counted<std::uint8_t, std::int32_t> rows;
};

class Numbers final : public PagedList<std::int32_t> {
 public:
  // The tests change this word and draw again, to see that the cells are filled anew from the rows
  // the list has kept.
  std::string word = "number ";
  bool areOthers = false;

 private:
  void RegisterCallback() override {
    // Both numbers bring pages of the same form, so the list can change its question through
    // areOthers.
    for (const int id : {1229, 1011})
      PagesFrom<RowsOfAPage>(id, &RowsOfAPage::rows, &RowsOfAPage::page, &RowsOfAPage::pages);
  }
  // The list counts pages from 0, the server from 1.
  void AskPage(int page) override { areOthers ? Ask(askWhatIsTrue, page + 1) : Ask(askForPage, page + 1); }
  void FillCell(CZAVDataGrid& cell, const std::int32_t& row) override {
    PartOf<CZAVLabel>(cell, "lbl")->SetString(word + std::to_string(row));
  }
};
REGISTER_LOGIC(Numbers);

/// Each line is higher than the one before; every tenth can't be shown.
class Lines final : public RowList<int> {
  std::vector<int> Rows() override {
    std::vector<int> rows(100);
    for (int i = 0; i < 100; ++i) rows[static_cast<std::size_t>(i)] = i;
    return rows;
  }
  std::shared_ptr<CZAVDataGrid> CreateDataGrid(const ModelPtr& model) override {
    // Rows 9, 19 and so on up to 99 get no cell, so the last line that can be seen is 98.
    return RowOf(*model) % 10 == 9 ? nullptr : RowList::CreateDataGrid(model);
  }
  void FillCell(CZAVDataGrid& cell, const int& row) override {
    const auto label = PartOf<CZAVLabel>(cell, "lbl");
    label->SetString("line " + std::to_string(row));
    // Row 0 has a room of 20 and row 50 one of 70, so a place reckoned from one common height
    // would be wrong.
    PartOf(cell, "room")->SetContentSize({10, 20.0f + static_cast<float>(row)});
  }
};
REGISTER_LOGIC(Lines);

struct RepliesTest : PalaceTest {
  RepliesTest() {
    Library<Layouts>().Read("Replies", R"(<layouts>
      <view name="Numbers" logic="ZAVUILogicExtend" as="screen"><list logic="Numbers" row="reply_row" grow="yes"/></view>
      <view name="Stall" logic="Stall" as="popup"><button name="btn_buy" text="ok"/></view>
      <view name="Lines" logic="ZAVUILogicExtend" as="screen"><list logic="Lines" row="reply_line" grow="yes"/></view>
      <view name="Strip" logic="ZAVUILogicExtend" as="screen"><list logic="Lines" row="reply_line" way="sideways" size="400x300"/></view>
    </layouts>)");
    Library<Layouts>().ReadStyles(R"(<styles>
      <row name="reply_row" width="500" height="80"><label name="lbl"/></row>
      <column name="reply_line" width="300" gap="0"><label name="lbl"/><node name="room"/></column>
    </styles>)");
    Enter();
  }
  /// Two rows of it.
  static Practice::Bytes Page(int number, int pages = 2) {
    // Page(2) holds the rows 2 and 12 and says that it is the second of two.
    return {U8(number), U8(pages), List8({I32(number), I32(number + 10)})};
  }
};

TEST_F(RepliesTest, ARefusalIsToldOnceAndPassesForNothingElse) {
  const auto first = OpenFake<Asking>("First"), second = OpenFake<Asking>("Second");
  server.Refuse(1011, 5711);
  first->Ask(askForRoom, 50);
  Run(100ms);
  EXPECT_TRUE(Sees("This task has ended"));
  EXPECT_FALSE(YRUtils::IsShowLoadingAnimation());
  // None of the three handlers may take a refusal for an answer.
  EXPECT_THAT(first->heard, testing::IsEmpty());

  server.Answer(1011);
  first->Ask(askForRoom, 50);
  Run(100ms);
  server.Push(1013, Text("A word"));
  Run(100ms);
  // Just the first screen asked, but both have listened with OnMessage, so both hear the answer as
  // well as the push.
  for (const auto& screen : {first, second})
    EXPECT_THAT(screen->heard, testing::ElementsAre("accepted", "A word"));
}

TEST_F(RepliesTest, AReplyGoesToTheScreenThatAsked) {
  const auto first = OpenFake<OwnAsking>("First"), second = OpenFake<OwnAsking>("Second");
  // Code 0 stands for acceptance; any other code is sent as a refusal.
  const auto ask = [&](int code) {
    code == 0 ? server.Answer(1011) : server.Refuse(1011, static_cast<std::int16_t>(code));
    first->Ask(askForRoom, 50);
    Run(100ms);
  };
  ask(0);
  ask(102);
  EXPECT_FALSE(Sees(YRNetFactory::GetErrorText(102))) << "it has its own words for that";
  ask(5711);
  EXPECT_TRUE(Sees("This task has ended"));
  EXPECT_THAT(first->heard, testing::ElementsAre("accepted", "102", "5711"));
  EXPECT_THAT(second->heard, testing::IsEmpty());
}

TEST_F(RepliesTest, OfARefusalThatNobodyHearsThePlayerIsTold) {
  const auto screen = OpenFake<OwnAsking>("Asking");
  server.Refuse(1011, 5711);
  screen->Ask(askForRoom, 50);
  // The screen closes before time runs, so the refusal finds no handler and the player is told by
  // the common text.
  ZAVLogicUtil::CloseLogicNow(screen.get());
  Run(100ms);
  EXPECT_THAT(screen->heard, testing::IsEmpty());
  EXPECT_TRUE(Sees("This task has ended"));
}

TEST_F(RepliesTest, AListAsksPageByPageAndARefusalEndsItsWaiting) {
  server.Answer(1229, Page(1));
  ZAVUILogicExtend& screen = Open({"Numbers", "Replies"});
  EXPECT_TRUE(Sees("number 11"));
  // Page 1 fills just two rows of the screen, so the list asks for page 2 without any scrolling.
  EXPECT_EQ(Sent(1229), U8(2)) << "two rows leave room for more";
  server.Push(1229, Page(2));
  Run(100ms);
  EXPECT_TRUE(Sees("number 12"));
  EXPECT_EQ(server.Count(1229), 2) << "the second page is the last";
  ZAVLogicUtil::CloseLogicNow(&screen);

  // The refusal has to end the loading animation and put "list_refused" in place of the rows; the
  // list then repeats its question by itself within five seconds.
  server.Refuse(1229, 102);
  Open({"Numbers", "Replies"});
  Run(500ms);
  EXPECT_FALSE(YRUtils::IsShowLoadingAnimation());
  EXPECT_TRUE(Sees(XMLManager::GetString("list_refused")));
  server.Answer(1229, Page(1));
  Run(5s);
  EXPECT_TRUE(Sees("number 11")) << "it has asked again";
}

TEST_F(RepliesTest, RowsStandAndAreDrawnUntilTheNewOnesHaveCome) {
  server.Answer(1229, Page(1, 1));
  auto& list = dynamic_cast<Numbers&>(*Open({"Numbers", "Replies"}).GetSubLogicByIndex(0));
  int number = 11;
  for (const bool isLost : {false, true}) {
    isLost ? server.Ignore(1229) : server.Refuse(1229, 102);
    list.Reload();
    Run(100ms);
    YRUtils::HideLoadingAnimation();  // another answer has ended the waiting
    list.word = isLost ? "row " : "line ";
    list.DrawRows();
    EXPECT_TRUE(Sees(list.word + std::to_string(number)));
    server.Answer(1229, Practice::Bytes{U8(1), U8(1), List8({I32(++number)})});
    // Long enough for the list to give up on a question that was never answered and to ask once
    // more.
    Run(40s);
    EXPECT_TRUE(Sees(list.word + std::to_string(number))) << "it has asked again";
  }
}

TEST_F(RepliesTest, AfterANewLoginAListAsksForItsPagesAgain) {
  server.Answer(1229, Page(1, 1));
  Open({"Numbers", "Replies"});
  // The number 5 comes with this new answer alone, so seeing it proves that the list has asked
  // again after the login.
  server.Answer(1229, Practice::Bytes{U8(1), U8(1), List8({I32(5)})});
  SleepWithoutConnection();
  EXPECT_TRUE(Sees("number 5"));
}

TEST_F(RepliesTest, ALateAnswerDoesNotTakeAwayWhatSheHasFoundSince) {
  server.Ignore(1229);
  auto& list = dynamic_cast<Numbers&>(*Open({"Numbers", "Replies"}).GetSubLogicByIndex(0));
  // The first question, 1229, stays open while the list turns to 1011. The page pushed later for
  // 1229 belongs to the question given up, and must not replace the 5.
  server.Answer(1011, Practice::Bytes{U8(1), U8(2), List8({I32(5)})});
  list.areOthers = true;
  list.ReloadFromStart();
  Run(100ms);
  EXPECT_TRUE(Sees("number 5"));
  server.Push(1229, Page(1));
  Run(100ms);
  EXPECT_TRUE(Sees("number 5"));
  EXPECT_FALSE(Sees("number 11"));
}

struct UnknownTest : RepliesTest, testing::WithParamInterface<std::int16_t> {};

TEST_P(UnknownTest, AScreenSellsNothingUntilItKnowsWhatIsTrue) {
  server.Refuse(1011, GetParam());
  auto& stall = dynamic_cast<Stall&>(Open({"Stall", "Replies"}));
  EXPECT_TRUE(Sees(YRNetFactory::GetErrorText(GetParam())));
  EXPECT_TRUE(Sees(XMLManager::GetString("answer_missing")));
  // The button can't be tapped while the need is unmet, so nothing can be bought on a guess.
  EXPECT_THROW(Tap("btn_buy"), CannotDo);
  Picture("answer-missing");
  Run(5s);
  // One question at opening and one repeat within five seconds.
  EXPECT_EQ(server.Count(1011), 2);
  EXPECT_FALSE(Sees(YRNetFactory::GetErrorText(GetParam()))) << "she has read it";
  // The repeats go on for ten minutes, but the error text must not come up again with each of
  // them; just the lasting hint stays.
  Run(600s);
  EXPECT_TRUE(Sees(XMLManager::GetString("answer_missing")));
  EXPECT_FALSE(Sees(YRNetFactory::GetErrorText(GetParam())));

  server.Answer(1011);
  Run(30s);
  EXPECT_EQ(stall.answers, 1) << "however late";
  EXPECT_FALSE(Sees(XMLManager::GetString("answer_missing")));
  // Once the need is met, a refused tap adds exactly one question: it is not repeated, and the
  // hint does not return.
  const int asked = server.Count(1011);
  server.Refuse(1011, GetParam());
  Tap("btn_buy");
  Run(30s);
  EXPECT_EQ(server.Count(1011), asked + 1) << "she can tap again herself";
  EXPECT_FALSE(Sees(XMLManager::GetString("answer_missing")));
}

INSTANTIATE_TEST_SUITE_P(Refused, UnknownTest, testing::Values(102, 5711));

TEST_F(RepliesTest, WhatComesByAnotherRoadIsKnownToo) {
  server.Ignore(1011);
  Open({"Stall", "Replies"});
  // The query itself stays without an answer; message 1012 alone meets the need.
  server.Push(1012);
  Run(100ms);
  YRUtils::HideLoadingAnimation();
  Run(20s);
  EXPECT_FALSE(Sees(XMLManager::GetString("answer_missing")));
}

TEST_F(RepliesTest, AQueryThatGetsLostAfterALoginIsAskedAgain) {
  auto& stall = dynamic_cast<Stall&>(Open({"Stall", "Replies"}));
  server.Ignore(1011);
  // The new login makes the need ask again, and this time the question is ignored. With the answer
  // from the opening, the late one makes two.
  SleepWithoutConnection();
  YRUtils::HideLoadingAnimation();  // another answer has ended the waiting
  Run(12s);
  EXPECT_TRUE(Sees(XMLManager::GetString("answer_missing")));
  server.Answer(1011);
  Run(5s);
  EXPECT_EQ(stall.answers, 2);
}

TEST_F(RepliesTest, LinesOfAnyHeightStandOneBelowTheOther) {
  auto& list = dynamic_cast<Lines&>(*Open({"Lines", "Replies"}).GetSubLogicByIndex(0));
  // Heights count upwards, so the upper edge of a cell may not lie above the lower edge of the one
  // before it. Rows without a cell, out of view or impossible to show, are passed over.
  const auto check = [&] {
    float above = 1e9f;
    for (int row = 0; row < list.GetRowsCount(); ++row) {
      const CZAVDataGrid* cell = list.GetDataGridByIndex(row);
      if (!cell) continue;
      EXPECT_LE(cell->GetPositionY() + cell->GetContentSize().height, above) << row;
      above = cell->GetPositionY();
    }
  };
  check();
  list.MovePageToBottom();
  Run(100ms);
  check();
  EXPECT_TRUE(Sees("line 98"));
  list.Append({200});
  Run(1s);
  check();
  EXPECT_TRUE(Sees("line 200")) << "who is at the end sees what comes";
  list.MovePageToTop();
  list.Append({201});
  Run(1s);
  EXPECT_TRUE(Sees("line 0"));
  EXPECT_FALSE(Sees("line 201"));
}

TEST_F(RepliesTest, AListMayRunSideways) {
  auto& list = dynamic_cast<Lines&>(*Open({"Strip", "Replies"}).GetSubLogicByIndex(0));
  EXPECT_TRUE(Sees("line 0"));
  EXPECT_FALSE(Sees("line 2"));
  EXPECT_EQ(list.GetDataGridByIndex(50), nullptr) << "built when it comes into view";
  EXPECT_NE(list.BringCellIntoView(50), nullptr);
  EXPECT_TRUE(Sees("line 50"));
}

}  // namespace
