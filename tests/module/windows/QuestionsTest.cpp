/*
 * Tests the question windows: when they answer, when they refuse to, and what they show. A
 * Question carries its text, the answer callback and, if needed, functions for whether it still
 * stands and can be paid, which the window consults again on StateChanges and at the tap. An
 * agreement counts for the text she has read, so a change in between redraws the question instead
 * of answering it. Closing it by another way than its buttons gives no answer.
 */
#include "common/ScreenStack.h"
#include "engine/nodes/CZAVLabel.h"
#include "framework/StateChanges.h"
#include "module/windows/MessageText.h"
#include "platform/texts/XMLManager.h"
#include "tests/module/windows/WindowsTest.h"
#include "util/screens/Dialogs.h"

namespace {

struct QuestionsTest : WindowsTest {
  std::string answers;

  // Collects the answers in one string, so a test sees their order and also that none came.
  Question Note(std::string_view text, std::string_view doNotAskKey = "") {
    return {.text = text, .doNotAskKey = doNotAskKey, .answer = [this](bool ok) {
              answers += ok ? "yes " : "no ";
            }};
  }
};

TEST_F(QuestionsTest, AreAnsweredAtThePressOrWhenTheyHaveClosed) {
  struct Case {
    void (*open)(ZAVLogicExtend&, Question);
    const char* window;
    bool isOpenWhenAnswered;
  };
  // The purchase question answers while still open; the other two close first, so their callback
  // may open a new window without meeting the old one.
  for (const Case& each : {Case{YRUtils::OpenConfirmBuyLogic, "YRTipConfirmUseYLYB", true},
                           Case{YRUtils::OpenWormTipsLogic, "YRWarmTips", false},
                           Case{YRUtils::OpenLargeWormTipsLogic, "YRWarmTwoTips", false}})
    for (const bool ok : {true, false}) {
      SCOPED_TRACE(each.window);
      std::optional<bool> answer, wasOpen;
      each.open(*asker, {.text = "Leave the palace?", .answer = [&](bool said) {
                           // Records whether the window was open at the moment of the answer,
                           // which cannot be seen after the tap.
                           answer = said;
                           wasOpen = IsOpen(each.window);
                         }});
      EXPECT_TRUE(Sees("Leave the palace?"));
      Tap(ok ? "btn_ok" : "btn_cancel");
      EXPECT_EQ(answer, ok);
      EXPECT_EQ(wasOpen, each.isOpenWhenAnswered);
      EXPECT_FALSE(IsOpen(each.window));
    }
}

/// Opens one of the windows with a question whose price and reason may change.
struct ChangingQuestionTest : QuestionsTest,
                              testing::WithParamInterface<void (*)(ZAVLogicExtend&, Question)> {
  int price = 4, purse = 100;
  bool stands = true;

  void Ask() {
    // Text, reason and means are functions, so the tests change them under an open window by
    // setting price, purse and stands. The answer notes the price in force at that moment.
    GetParam()(*asker, {.text = [this] { return fmt::format("Pay {}?", price); },
                        .stands = [this] { return stands; },
                        .canPay = [this] { return price <= purse; },
                        .answer = [this](bool ok) { answers += ok ? std::to_string(price) : "no"; }});
  }
  void Happen() {
    The<StateChanges>().Tell();
    Run(50ms);
  }
};

TEST_P(ChangingQuestionTest, CostsWhatSheHasRead) {
  Ask();
  price = 10;
  Happen();
  EXPECT_TRUE(Sees("Pay 10?")) << "it follows";
  // Changed without telling, so the window still shows 10. The first tap must merely redraw it
  // with 12, as she has agreed to nothing yet.
  price = 12;  // between the last drawing and the tap
  Tap("btn_ok");
  EXPECT_TRUE(Sees("Pay 12?"));
  EXPECT_EQ(answers, "");
  // One more than the purse: 101 against 100. The tap is refused until the purse holds 101, and
  // the answer then carries that price.
  price = purse + 1;
  Happen();
  Tap("btn_ok");
  EXPECT_EQ(answers, "") << "more than she has";
  purse = price;
  Tap("btn_ok");
  EXPECT_EQ(answers, "101");
}

TEST_P(ChangingQuestionTest, ClosesWithAWordWhenItsReasonHasGone) {
  // The lost reason is noticed in two ways, at a tap and on news of a change, and both must end in
  // the message without an answer.
  for (const bool isTapped : {true, false}) {
    stands = true;
    Ask();
    stands = false;
    if (isTapped)
      Tap("btn_ok");
    else
      Happen();
    EXPECT_TRUE(Sees("no longer needed"));
    EXPECT_FALSE(player.Find("btn_ok"));
    EXPECT_EQ(answers, "");
    // Lets the message go, so the second round cannot pass on the words of the first.
    Run(3s);
  }
}

TEST_P(ChangingQuestionTest, EndsWithTheScreenThatAsks) {
  const auto other = OpenFake("YRArenaRootLogic");
  // Asked by one screen but placed under another. When the asking one closes, the question must
  // go, although its parent is still open.
  GetParam()(*other, {.text = "Stay?", .parent = asker.get()});
  ZAVLogicUtil::CloseLogicNow(other.get());
  Happen();
  EXPECT_FALSE(Sees("Stay?"));
}

INSTANTIATE_TEST_SUITE_P(Windows, ChangingQuestionTest,
                         testing::Values(YRUtils::OpenConfirmBuyLogic, YRUtils::OpenWormTipsLogic));

TEST_F(QuestionsTest, AnAgreementDoesNotCountForWhatChangesWhileTheWindowCloses) {
  int price = 4;
  const auto happen = [&] {
    // Posted from within canPay, the new price takes effect after the check at the tap but before
    // the window has closed, where the answer would be due.
    The<EventQueue>().Post([&] { price = 10; });
    return true;
  };
  YRUtils::OpenWormTipsLogic(*asker, {.text = [&] { return std::to_string(price); },
                                      .canPay = happen,
                                      .answer = [this] { answers += "paid"; }});
  Run(20ms);
  // canPay may already have run while the window was drawn and so raised the price; it is set back
  // to let the tap begin from 4.
  price = 4;
  Tap("btn_ok");
  EXPECT_EQ(price, 10);
  EXPECT_EQ(answers, "");
}

TEST_F(QuestionsTest, SayNothingWhenTheWayHomeClosesThem) {
  YRUtils::OpenWormTipsLogic(*asker, Note("Stay?"));
  YRUtils::OpenConfirmBuyLogic(*asker, Note("Pay?"));
  YRUtils::BackToMainLogic();
  Run(20ms);
  EXPECT_FALSE(IsOpen("YRWarmTips") || IsOpen("YRTipConfirmUseYLYB"));
  EXPECT_EQ(answers, "");
}

TEST_F(QuestionsTest, OnlyAConfirmedOneStaysAway) {
  // Ticks the box and then leaves in the given way. Cancelling and plain closing must forget the
  // tick; otherwise the next round would find no window to tap.
  const auto tickAnd = [this](const std::function<void()>& leave) {
    YRUtils::OpenConfirmBuyLogic(*asker, Note("Revive for 20 yb?", "revive"));
    Tap("btn_check");
    leave();
    Run(20ms);
  };
  tickAnd([this] { Tap("btn_cancel"); });
  tickAnd([] { ZAVLogicUtil::CloseLogic(LogicManager::FindLogic("YRTipConfirmUseYLYB")); });
  tickAnd([this] { Tap("btn_ok"); });
  // The plain closing in between has added nothing.
  EXPECT_EQ(answers, "no yes ");
  // After the confirmed round the same key opens no window and answers yes at once.
  YRUtils::OpenConfirmBuyLogic(*asker, Note("Revive for 20 yb?", "revive"));
  EXPECT_FALSE(IsOpen("YRTipConfirmUseYLYB"));
  EXPECT_EQ(answers, "no yes yes ");
  // A question without the option is always asked, and has no box.
  YRUtils::OpenConfirmBuyLogic(*asker, Note("Buy a fan?"));
  EXPECT_TRUE(Sees("Buy a fan?"));
  // Tap throws when there is no such node, which here proves that the box is missing.
  EXPECT_THROW(Tap("btn_check"), CannotDo);
}

TEST_F(QuestionsTest, TakeTitlesAndANote) {
  YRUtils::OpenConfirmBuyLogic(
      *asker, {.text = "Buy?", .okTitle = "Go to the mall", .note = "Three are left", .answer = [] {}});
  EXPECT_TRUE(Sees("Go to the mall") && Sees("Three are left"));
  EXPECT_TRUE(Sees(XMLManager::GetString("cancel")));
}

TEST_F(QuestionsTest, KeepTheirButtonsInReachHoweverLongTheyAre) {
  std::string text;
  // 2800 characters, far more than fit on the screen, so the text has to give way to the buttons.
  for (int i = 0; i < 200; ++i) text += "Are you sure? ";
  YRUtils::OpenWormTipsLogic(*asker, Note(text));
  Run(20ms);
  EXPECT_TRUE(player.Find("btn_ok"));
}

TEST_F(QuestionsTest, AreWrittenWithCoinsAndHighlights) {
  const Colour colour{1, 2, 3};
  // Writes each run in brackets, with its picture or text, and adds "!" where its colour differs
  // from the given one.
  const auto describe = [&](std::string_view text) {
    std::string runs;
    for (const RichText::Run& run :
         MessageText(text, {.lineWidth = 300, .colour = colour, .numbersStandOut = true}).runs)
      runs += fmt::format("[{}{}{}]", run.picture, run.text, run.colour == colour ? "" : "!");
    return runs;
  };
  EXPECT_EQ(describe("Pay 50yb or 7"), "[Pay ][50!][yuanbao.png!][ or ][7!]");
  // The font colour #010203 equals the given colour, yet the number is marked: its highlight wins
  // over the tag.
  EXPECT_EQ(describe(R"(<font color="#010203">12</font> yl)"), "[12!][ ][money.png!]");
  // A lone "<" opens no tag and has to stay as text.
  EXPECT_EQ(describe("5 < 7"), "[5!][ < ][7!]");
}

TEST_F(QuestionsTest, ANewNameIsSentOnceItIsOne) {
  YRUtils::OpenChangeNameTipsLogic(*asker, Note("What shall we call you?"));
  // Empty, one character, six characters, Latin letters, and a digit after a proper character. The
  // window stays open after each, ready for the next try.
  for (const char* refused : {"", "文", "文文文文文文", "Wen", "文1"}) {
    Type("text_input", refused);
    Tap("btn_ok");
    // The first character of an empty string is the closing zero, which selects the message for a
    // missing name.
    EXPECT_TRUE(Sees(XMLManager::GetString(*refused ? "roleName_format_err" : "roleName_is_empty")));
    EXPECT_TRUE(IsOpen("YRChangeNameTips")) << refused;
  }
  EXPECT_EQ(server.Count(1012), 0);
  EXPECT_EQ(answers, "");
  Type("text_input", "文小姐");
  Tap("btn_ok");
  // The caller hears yes at the tap, while the window itself waits for the reply to 1012 before it
  // closes.
  EXPECT_EQ(answers, "yes ");
  Run(200ms);
  EXPECT_EQ(Sent(1012), (Bytes{Text("文小姐"), I16(1108)}));
  EXPECT_FALSE(IsOpen("YRChangeNameTips") || YRUtils::IsShowLoadingAnimation());
}

}  // namespace
