/*
 * Runs the connection helpers of YRUtils against a test server and checks what becomes of the
 * screens, the session and the restart flag. Message 1000 goes out once per login, so its count
 * tells whether a session was taken up again. Much of the work happens on later frames, which is
 * why the tests run the game for a while before they look.
 */
#include "util/server/Connections.h"

#include "common/ScreenStack.h"
#include "data/cache/YRLoginAccountModel.h"
#include "platform/proxy/ZAVProxyUtil.h"
#include "tests/session/SessionTest.h"
#include "util/Fight.h"

using testing::ElementsAre;
using YRUtils::Disconnection;

namespace {

struct ConnectionsTest : SessionTest {
  std::vector<std::string> toldSdk;
  // Keeps the names of the events given to the SDK, copied into strings because the views need not
  // outlive the call.
  ConnectionsTest() {
    The<ChannelSdk>().onGameEvent = [this](std::string_view event, const ZAVProxyParams&) {
      toldSdk.emplace_back(event);
    };
  }
  auto OpenMainScene() { return OpenFake<FakeMainScene>(YRDefine::Logic::main); }
};

TEST_F(ConnectionsTest, ALostConnectionLeadsBackToTheMainSceneWithTouchOn) {
  const auto scene = OpenMainScene();
  const auto popup = OpenFake("First");
  // Touch locks are counted. With two of them, undoing just one would leave the main scene dead to
  // touch, so the count must drop to zero.
  for (int lock = 0; lock < 2; ++lock) YRUtils::SetAllLogicsRespondTouch(false);
  YRUtils::ShowLoadingAnimation();
  YRUtils::SetFightState(true);

  YRUtils::ShowNetWorkDisconnected(Disconnection::NoNetwork);
  EXPECT_TRUE(popup->GetWaitForDestroy());
  EXPECT_FALSE(scene->GetWaitForDestroy());
  EXPECT_EQ(scene->GetTouchLocks(), 0);
  EXPECT_FALSE(YRUtils::GetFightState());
}

// With the login check open, neither a timeout nor a return to the foreground may close it or send
// a login.
TEST_F(ConnectionsTest, NothingIsAskedWhileAnotherNoticeIsOpen) {
  OpenMainScene();
  const auto notice = OpenFake("YRLoginRemoteCheckLogic");
  YRUtils::ShowNetWorkDisconnected(Disconnection::TimeOut);
  YRUtils::applicationWillEnterForeground();
  Run(500ms);
  EXPECT_FALSE(notice->GetWaitForDestroy());
  EXPECT_EQ(server.Count(1000), 0);
}

TEST_F(ConnectionsTest, ComingBackFromTheBackgroundTakesTheSessionUpAgain) {
  LogIn();
  OpenMainScene();
  YRUtils::applicationWillEnterForeground();  // all is well
  Run(20ms);
  // The cut alone brings no new login: the count is still 1 after 200 ms. It takes the return to
  // the foreground to send the second.
  server.game.Cut();
  Run(200ms);
  EXPECT_EQ(server.Count(1000), 1);
  YRUtils::applicationWillEnterForeground();
  Run(500ms);
  EXPECT_EQ(server.Count(1000), 2);
  EXPECT_EQ(Role().GetRoleName(), "Lan Yue");
  EXPECT_FALSE(LogicManager::FindLogic(YRDefine::Logic::disconnection));  // not needed any more
  EXPECT_TRUE(LogicManager::FindLogic("ZAVNetLogic"));                    // the log goes on
  EXPECT_THAT(log, testing::Not(testing::Contains(testing::HasSubstr("session_expired"))));
}

TEST_F(ConnectionsTest, AnAddressWithoutAPortIsAServerThatDoesNotAnswer) {
  OpenMainScene();
  const auto dialog = OpenFake<FakeDialog>(YRDefine::Logic::disconnection);
  // No port, a port above the highest possible 65535, and nothing at all. Each must end in dialog
  // kind 3, as for a server that stays silent.
  for (const char* address : {"127.0.0.1", "127.0.0.1:70000", ""}) {
    YRCacheManager::GetLoginInfoModel().UpdateData({{"conn_gs", address}});
    YRUtils::CreateMainThread();
    Run(20ms);
  }
  EXPECT_THAT(dialog->kinds, ElementsAre(3, 3, 3));
}

// Without a main scene the restart happens inside the running game: the flag is up at 200 ms and
// down again by 400 ms, the old screen closes, the password is forgotten, and the device is not
// asked to restart.
TEST_F(ConnectionsTest, ALogoutBeforeTheMainSceneLeadsToTheLoginScreen) {
  const auto screen = OpenFake("YRCreateRoleLogic");
  YRCacheManager::GetAccountInfoModel().table.password = "moon";
  YRUtils::ReLoginGame();
  Run(200ms);
  EXPECT_TRUE(YRUtils::GetIsRestart());
  Run(200ms);
  EXPECT_FALSE(YRUtils::GetIsRestart());
  EXPECT_TRUE(screen->GetWaitForDestroy());
  EXPECT_EQ(YRCacheManager::GetAccountInfoModel().table.password, "");
  EXPECT_FALSE(The<Device>().restartRequested);

  const auto login = OpenFake("YRLoginLogic");
  YRUtils::ReLoginGame();
  EXPECT_FALSE(YRUtils::GetIsRestart());  // she is there already
}

// On this platform ReLoginGame just tells the SDK, and the restart flag stays down. The restart
// hangs on the SDK's event_logout_finish, after which the device is asked to restart.
TEST_F(ConnectionsTest, WhereTheSdkLogsOutItsAnswerRestartsTheGame) {
  GameProxyManager::GetGameProxy()->SetPC("tunsa");
  OpenMainScene();
  YRUtils::ReLoginGame();
  EXPECT_THAT(toldSdk, ElementsAre("event_logout"));
  EXPECT_FALSE(YRUtils::GetIsRestart());
  ZAVAppUtil::CreateAndSendUserDefinedEvent("event_logout_finish");
  Run(500ms);
  EXPECT_TRUE(The<Device>().restartRequested);
}

}  // namespace
