/*
 * Takes the player through login, refusal, a missing entry reply and reconnecting, using the
 * practice servers and fake screens. A login sends 1000 and, once accepted, 1003 under the session
 * key. Reconnecting sends 1000 again with the previous key attached and reports its failures to
 * the disconnection dialog.
 */
#include "practice/World.h"
#include "tests/session/SessionTest.h"
#include "util/Fight.h"
#include "util/payment/Payment.h"

using Practice::I32, Practice::Text;
using testing::ElementsAre, testing::HasSubstr, testing::Not;

namespace {

struct LoginTest : SessionTest {
  // Checked after every test: neither session, keys nor password may appear in the log, whichever
  // way the login ended.
  ~LoginTest() override {
    for (const char* secret : {"session of", "key 1", "key 2", "moon"})
      EXPECT_THAT(log, Not(testing::Contains(HasSubstr(secret))));
  }
};

TEST_F(LoginTest, LeadsFromTheWebServerIntoTheGame) {
  EXPECT_TRUE(LogIn()->GetWaitForDestroy());
  // "&" and "=" separate the fields of a web form, so the password arrives whole only if they were
  // escaped.
  EXPECT_EQ(server.webReceived.back().fields.at("pWord"), "moon&=cake");
  EXPECT_EQ(Role().GetRoleName(), "Lan Yue");
  EXPECT_EQ(server.Last(1000)->body, (Practice::Bytes{Text("session of wen"), I32(0)}));
  EXPECT_EQ(server.Count(1003), 1);  // sent and understood with the session key
  EXPECT_FALSE(YRUtils::IsShowLoadingAnimation());
  Run(20s);
  EXPECT_FALSE(Logic().isEntryLate);
}

TEST_F(LoginTest, ARefusalKeepsThePlayerOnTheLoginScreen) {
  const auto login = OpenFake<FakeLogin>("YRLoginLogic");
  server.Refuse(1000, 5711);
  YRUtils::CreateMainThread();  // before any address is known
  Run(100ms);
  EXPECT_EQ(server.Count(1000), 0);
  YRCacheManager::GetLoginInfoModel().UpdateData({{"conn_gs", server.world.Get<Practice::Addresses>().game}});
  YRUtils::CreateMainThread();
  Run(300ms);
  EXPECT_TRUE(Sees(YRNetFactory::GetErrorText(5711)));
  EXPECT_FALSE(login->GetWaitForDestroy());

  // Unlike 5711, this refusal does close the login screen, yet no entry may be requested.
  server.Refuse(1000, 3029);  // without a first companion
  YRUtils::CreateMainThread();
  Run(300ms);
  EXPECT_TRUE(login->GetWaitForDestroy());
  EXPECT_EQ(server.Count(1003), 0);
}

TEST_F(LoginTest, AnEntryWithoutAnswerIsLeftToTheMainScene) {
  server.Ignore(1003);
  const auto login = LogIn();
  // The screen still waits after 14 seconds and gives up within the next one.
  Run(14s);
  EXPECT_FALSE(login->GetWaitForDestroy());
  Run(1s);
  EXPECT_TRUE(login->GetWaitForDestroy());
  EXPECT_TRUE(Logic().isEntryLate);

  const auto scene = OpenFake<FakeMainScene>(YRDefine::Logic::main);
  server.Push(1003);
  Run(200ms);
  EXPECT_THAT(scene->calls, ElementsAre());  // too late
  // The flag alone decides: the same message is dropped while it is set and reaches the scene once
  // it is cleared.
  Logic().isEntryLate = false;
  server.Push(1003);
  Run(200ms);
  EXPECT_THAT(scene->calls, ElementsAre("OnGameEntered"));
}

TEST_F(LoginTest, ACutConnectionIsTakenUpAgain) {
  LogIn();
  const auto scene = OpenFake<FakeMainScene>(YRDefine::Logic::main);
  YRUtils::SetIsAppStorePay(true);
  server.game.Cut();
  Run(200ms);
  ASSERT_FALSE(YRUtils::CheckMainConnectionValid());

  YRUtils::TryReconnect();
  Run(400ms);
  // The old key follows the session after "#", and the reply brings a new one.
  EXPECT_EQ(server.Last(1000)->body, (Practice::Bytes{Text("session of wen#key 1 of Lan Yue"), I32(0)}));
  EXPECT_EQ(Role().GetEncryptKey(), "key 2 of Lan Yue");
  EXPECT_THAT(scene->calls, ElementsAre("EnterGame", "BeginHeartbeatScheduler"));
  EXPECT_FALSE(YRUtils::GetIsAppStorePay());  // the store hands the receipt out again
  YRBridge::SendServerTimeQuery_1004();
  Run(200ms);
  EXPECT_EQ(server.Count(1004), 1);
}

TEST_F(LoginTest, TheDisconnectionDialogHearsHowTheReconnectEnds) {
  LogIn();
  const auto scene = OpenFake<FakeMainScene>(YRDefine::Logic::main);
  const auto dialog = OpenFake<FakeDialog>(YRDefine::Logic::disconnection);

  server.game.Close();
  YRUtils::TryReconnect();
  Run(4s);
  EXPECT_THAT(dialog->kinds, ElementsAre(3));  // nobody answers

  server.game.Open();
  server.Ignore(1000);
  YRUtils::TryReconnect();
  Run(300ms);
  YRUtils::TryReconnect();  // one is waiting
  Run(31s);
  // One request is from the first login and one from the reconnect; the second attempt added none.
  EXPECT_EQ(server.Count(1000), 2);
  EXPECT_THAT(dialog->kinds, ElementsAre(3, 2));  // no answer in time

  YRUtils::TryReconnect();
  Run(300ms);
  server.game.Cut();
  Run(300ms);
  EXPECT_THAT(dialog->kinds, ElementsAre(3, 2, 2));  // and none can come any more

  server.TakeOrder("allow 1000");
  YRUtils::TryReconnect();
  Run(500ms);
  // The unanswered attempts issued no key, so this is only the second.
  EXPECT_EQ(Role().GetEncryptKey(), "key 2 of Lan Yue");
  EXPECT_EQ(server.Count(1004), 1);  // the server's clock runs again
  EXPECT_THAT(scene->calls, ElementsAre());
}

}  // namespace
