/*
 * Checks the dialogs for a lost connection and for a login elsewhere, and which gives way when
 * both come. EnterGame logs in and opens a fake main scene that records the calls made to it; Lose
 * then shows a disconnection dialog, and Confirm answers it.
 */
#include "common/ScreenStack.h"
#include "engine/nodes/CZAVBtn.h"
#include "tests/session/SessionTest.h"

using testing::ElementsAre;
using YRUtils::Disconnection;

namespace {

struct SessionDialogsTest : SessionTest {
  std::shared_ptr<FakeMainScene> scene;

  void EnterGame() {
    LogIn();
    scene = OpenFake<FakeMainScene>(YRDefine::Logic::main);
  }
  void Lose(Disconnection kind) {
    YRUtils::ShowNetWorkDisconnected(kind);
    Run(300ms);
  }
  void Confirm(std::chrono::milliseconds time = 500ms) {
    Tap("btn_ok");
    Run(time);
  }
  static bool IsDialogOpen() { return LogicManager::FindLogic(YRDefine::Logic::disconnection); }
};

TEST_F(SessionDialogsTest, ALostConnectionIsTakenUpAgain) {
  EnterGame();
  server.game.Cut();
  Run(200ms);
  // Without a network the first confirmation turns the time-out into a lost connection and the
  // second only brings a notice; the third, with the network back, connects.
  The<Device>().hasNetwork = false;
  Lose(Disconnection::TimeOut);
  YRUtils::BackToMainLogic();  // a late reply opens a screen
  Run(100ms);
  EXPECT_TRUE(Sees("No answer from the palace"));
  Confirm();
  EXPECT_TRUE(Sees("The connection is gone"));
  Confirm();
  EXPECT_TRUE(Sees("There is no connection right now"));
  The<Device>().hasNetwork = true;
  Confirm();
  EXPECT_FALSE(IsDialogOpen());
  // The order matters: the heartbeat stops before the game is entered anew and begins again only
  // afterwards.
  EXPECT_THAT(scene->calls,
              ElementsAre("EndHearbeatScheduler", "HideBlackMask", "EnterGame", "BeginHeartbeatScheduler"));
  EXPECT_FALSE(YRUtils::IsShowLoadingAnimation());
}

TEST_F(SessionDialogsTest, WhereTheServerDoesNotTakeThePlayerBackSheLogsInAnew) {
  EnterGame();
  server.game.Close();
  Lose(Disconnection::NoNetwork);
  // Long enough for the attempts at the closed port to be given up.
  Confirm(4s);
  EXPECT_TRUE(Sees("Please log in again")) << "nobody answers";
  Lose(Disconnection::NoNetwork);
  EXPECT_TRUE(Sees("The connection is gone")) << "the same dialog says something else";
  server.game.Open();
  server.Refuse(1000, 5711);
  Confirm();
  EXPECT_TRUE(Sees("Please log in again"));
  Confirm();
  EXPECT_TRUE(The<Device>().restartRequested);
}

TEST_F(SessionDialogsTest, ALoginElsewhereLeavesOnlyANewLogin) {
  EnterGame();
  server.Push(3000);
  Run(500ms);
  EXPECT_TRUE(Sees("another device"));
  // Once the account is in use elsewhere, a lost connection must not offer to connect again.
  Lose(Disconnection::NoNetwork);
  EXPECT_FALSE(IsDialogOpen());
  Tap("btn_relogin");
  Run(500ms);
  EXPECT_TRUE(The<Device>().restartRequested);
}

TEST_F(SessionDialogsTest, ALoginElsewhereTakesThePlaceOfALostConnection) {
  EnterGame();
  Lose(Disconnection::TimeOut);
  // The reverse order: the dialog is already open and has to make room for the push.
  server.Push(3000);
  Run(500ms);
  EXPECT_TRUE(Sees("another device"));
  EXPECT_FALSE(IsDialogOpen());
}

}  // namespace
