/*
 * Checks the window that shows a newly won card or item and blocks its opener until it is tapped
 * away. The opener, asker, counts touch locks: playing an award adds one and closing gives it
 * back. Closing also raises an event by which the caller goes on, and its name depends on the kind
 * of award and on whether a fight has just been won.
 */
#include "common/ScreenStack.h"
#include "define/Events.h"
#include "module/windows/Events.h"
#include "tests/module/windows/WindowEventsTest.h"
#include "util/things/Awards.h"

namespace {

struct AcquireCardTest : WindowEventsTest {
  static constexpr std::string_view window = "YRAcquireCardLogic";

  // Presses and releases at a fixed point, because the window is closed by a touch anywhere and
  // not by a named button.
  void TapTheScreen() {
    TouchDispatcher touches;
    touches.TouchDown({320, 480});
    touches.TouchUp({320, 480});
    Run(50ms);
  }
  bool OpenerTakesTouches() const { return asker->GetTouchLocks() == 0; }
};

TEST_F(AcquireCardTest, HoldsTheGameUntilItIsTappedAway) {
  const struct {
    const char *award, *text;
    std::string_view event;
    bool afterFight;
  } cases[]{{"C_2001_1", "Lady Orchid Rain", YRDefine::Event::playAcquireCardCompleteEvent, false},
            {"C_24001_2_1", "Phoenix Tail Crown", YRDefine::Event::playAcquireCardCompleteEvent, false},
            {"D_1004_3", "Lotus Dew", YRDefine::Event::playAcquirePropCompleteEvent, false},
            {"D_1004_3", "Lotus Dew", YRDefine::Event::fightWinCard, true}};
  for (const auto& one : cases) {
    SCOPED_TRACE(one.award);
    // A won fight beneath changes the event: the same D_1004_3 ends with fightWinCard instead of
    // the usual one for items.
    if (one.afterFight) OpenFake(YRDefine::Logic::YRFightWinLogic);
    YRUtils::PlayAcquireCardHandler(one.award, asker.get());
    EXPECT_FALSE(OpenerTakesTouches());
    Run(900ms);
    // After 900 ms the window still ignores touches, so a hasty tap cannot close it unseen. At
    // about 1250 ms it accepts them.
    TapTheScreen();
    EXPECT_TRUE(IsOpen(window));
    Run(300ms);
    EXPECT_TRUE(Sees(one.text));
    EXPECT_EQ(Raised(YRDefine::Event::userguide_justwatch_finished), 0);
    // Forgets what was raised on opening, so the event found below must come from the closing.
    events.clear();
    TapTheScreen();
    EXPECT_FALSE(IsOpen(window));
    EXPECT_TRUE(OpenerTakesTouches());
    EXPECT_THAT(events, testing::Contains(one.event));
  }
}

TEST_F(AcquireCardTest, TheOpenerShowsOneAfterTheOther) {
  // The second award is played from within the event that ends the first. The opener stays locked
  // throughout, with no gap in which a touch could reach it.
  asker->OnEvent(YRDefine::Event::playAcquireCardCompleteEvent,
                 [this] { YRUtils::PlayAcquirePropHandler("D_1004_1", asker.get()); });
  YRUtils::PlayAcquireCardHandler("C_2001_1", asker.get());
  Run(1300ms);
  TapTheScreen();
  EXPECT_FALSE(OpenerTakesTouches());
  Run(1300ms);
  EXPECT_TRUE(Sees("Lotus Dew"));
  EXPECT_FALSE(Sees("Lady Orchid Rain"));
  TapTheScreen();
  EXPECT_FALSE(IsOpen(window));
  EXPECT_TRUE(OpenerTakesTouches());
}

TEST_F(AcquireCardTest, TwoAtOnceLieOnOneAnother) {
  YRUtils::PlayAcquireCardHandler("C_2001_1", asker.get());
  YRUtils::PlayAcquirePropHandler("D_1004_1", asker.get());
  Run(1300ms);
  // The award played last lies on top, so the first tap removes the Lotus Dew and uncovers the
  // card. The lock is gone after the second tap.
  TapTheScreen();
  EXPECT_TRUE(Sees("Lady Orchid Rain"));
  EXPECT_FALSE(Sees("Lotus Dew"));
  TapTheScreen();
  EXPECT_TRUE(OpenerTakesTouches());
  EXPECT_EQ(Raised(YRDefine::Event::playAcquireCardCompleteEvent), 1);
  EXPECT_EQ(Raised(YRDefine::Event::playAcquirePropCompleteEvent), 1);
}

TEST_F(AcquireCardTest, WhatTheTablesDoNotKnowHoldsNobodyUp) {
  // An unknown card, an unknown item, an award of another kind and an empty one: no window opens,
  // yet one event is raised, so a caller waiting for it is not stuck.
  for (const char* award : {"C_99999_1", "D_99999_1", "A_100", ""}) {
    Run(100ms);
    events.clear();
    YRUtils::PlayAcquireCardHandler(award, asker.get());
    Run(100ms);
    EXPECT_FALSE(IsOpen(window)) << award;
    EXPECT_TRUE(OpenerTakesTouches()) << award;
    EXPECT_EQ(events.size(), 1) << award;
  }
}

TEST_F(AcquireCardTest, TheGameIsFreeHoweverItCloses) {
  YRUtils::PlayAcquireCardHandler("C_2001_1", asker.get());
  Run(100ms);
  // Closes the window without a tap. The lock has to be released on this way too, which the depth
  // over the whole game shows.
  YRUtils::BackToMainLogic();
  Run(100ms);
  EXPECT_FALSE(IsOpen(window));
  EXPECT_EQ(YRUtils::GetTouchLockDepth(), 0);
}

}  // namespace
