/*
 * Takes the login screen from the first frame into the game and through the ways a login can fail.
 * A login goes to the web server first; the session it returns is sent to the game server in
 * message 1000, and message 1003 completes the entry. Many tests break one of these stages, check
 * the text the player sees, lift the fault with an allow order and log in again on the same
 * screen. SdkLoginTest replaces the text fields with events exchanged with a channel's SDK.
 */
#include "common/Notices.h"
#include "common/ServerList.h"
#include "common/YRFileUtils.h"
#include "data/cache/YRLoginAccountModel.h"
#include "engine/nodes/CZAVBtn.h"
#include "engine/nodes/CZAVTextField.h"
#include "framework/TouchDispatcher.h"
#include "platform/files/FileUtil.h"
#include "platform/proxy/Build.h"
#include "platform/proxy/CZAVGameProxy.h"
#include "platform/proxy/ZAVProxyUtil.h"
#include "platform/settings/Settings.h"
#include "protocol/YRNetFactory.h"
#include "tests/module/login/FromTheStart.h"
#include "util/server/Connections.h"

using Practice::I16, Practice::I32, Practice::Text, Practice::U8;
using testing::HasSubstr, testing::Not;

namespace {

struct LoginScreenTest : FromTheStart {
  // Runs after each test body, so every test here, those of the SDK included, also proves that
  // neither the password nor a session got into the log. The log belongs to the base class and
  // still exists at this point.
  ~LoginScreenTest() override {
    for (const char* secret : {"moon88", "session of"})
      EXPECT_THAT(log, Not(testing::Contains(HasSubstr(secret))));
  }

  // Changes the scene without starting the client anew. The practice server keeps its counts, so
  // after an earlier login IsInGame no longer proves that message 1003 was sent again.
  void ReturnToLogin() {
    SceneManager::ReplaceSceneWithNewUI({"login", "login"});
    Run(100ms);
  }

  /// The steps reported from the loading screen on.
  std::vector<int> Steps() const {
    std::vector<int> steps;
    // Steps up to 10 are left out. A report without a step, or with one that is no number, throws
    // and fails the test.
    for (const auto& request : server.webReceived)
      if (request.path == "/startupStep.do" && std::stoi(request.fields.at("step")) > 10)
        steps.push_back(std::stoi(request.fields.at("step")));
    return steps;
  }
  std::string Sent(std::string_view page, const std::string& field) const {
    // Searches from the newest request back, so after several logins the last one counts. If no
    // path matches, the phrase below is returned, and tests compare with it to show that a page
    // was not called.
    for (auto request = server.webReceived.rbegin(); request != server.webReceived.rend(); ++request)
      if (request->path.ends_with(page)) return request->fields.at(field);
    return "nothing was sent";
  }
};

TEST_F(LoginScreenTest, LeadsFromTheFirstFrameIntoTheGame) {
  Start();
  EXPECT_TRUE(Sees("Court: Jade Lake"));
  EXPECT_TRUE(Sees("Version 1.3.0."));
  EXPECT_TRUE(player.Find("spt_new"));
  LogIn();
  EXPECT_TRUE(IsInGame());
  EXPECT_EQ(server.Last(1000)->body, (Practice::Bytes{Text("session of wenling"), I32(0)}));
  // The whole sequence must match, so a step that is missing, repeated or out of order fails.
  EXPECT_THAT(Steps(), testing::ElementsAre(11, 12, 13, 14, 15, 16, 19, 22));
  EXPECT_EQ(YRFileUtils::getUserPassport(), "wenling");
  EXPECT_EQ(YRFileUtils::getUserPassword(), "") << "she did not ask for it";
  EXPECT_EQ(YRFileUtils::getUserLoginServerName(), "Jade Lake");
  EXPECT_EQ(GameProxyManager::GetGameProxy()->GetSID(), "1");
}

TEST_F(LoginScreenTest, ALostConnectionAtAnyStageLeavesTheLoginOpen) {
  // Each entry breaks another stage of the login. The waiting time is how long the attempt runs
  // before the connection is cut: 3500 ms where the port is closed, 500 ms where a message stays
  // unanswered.
  const struct {
    const char* stage;
    std::function<void()> fail;
    std::chrono::milliseconds until;
  } stages[]{{"nobody listens", [&] { server.game.Close(); }, 3500ms},
             {"the login is not answered", [&] { server.Ignore(1000); }, 500ms},
             {"the entry is not answered", [&] { server.Ignore(1003); }, 500ms}};
  Start();
  LogIn();
  ASSERT_TRUE(IsInGame());
  for (const auto& [stage, fail, until] : stages) {
    SCOPED_TRACE(stage);
    ReturnToLogin();
    fail();
    TapAndWait("btn_login", until);
    server.game.Cut();
    Run(300ms);
    EXPECT_TRUE(Sees("gate does not open"));
    Run(20s);  // nobody drags her into a game without a connection
    EXPECT_TRUE(IsOpen("YRLoginLogic"));
    // All three faults are lifted in each round, whichever was set, so the next round begins with
    // a server that works.
    server.game.Open();
    server.TakeOrder("allow 1000");
    server.TakeOrder("allow 1003");
    TapAndWait("btn_login");
    EXPECT_FALSE(IsOpen("YRLoginLogic"));
  }
}

TEST_F(LoginScreenTest, ALoginElsewhereLeadsBackToTheLogin) {
  Start();
  // Without an answer to the entry the login is still under way when the push arrives.
  server.Ignore(1003);
  LogIn();
  server.Push(3000);
  server.game.Cut();
  Run(1s);
  EXPECT_TRUE(Sees("another device")) << "and not just that the connection is lost";
  EXPECT_FALSE(YRUtils::CheckMainConnectionValid()) << "a late answer would open the game";
  server.TakeOrder("allow 1003");
  TapAndWait("btn_login");  // what she wrote is still there
  EXPECT_TRUE(IsInGame());
}

TEST_F(LoginScreenTest, AnAnswerRightBehindALoginElsewhereOpensNoGame) {
  // These are the answers the client is waiting for when the push comes. They are complete, so
  // that only the push can keep the game from opening.
  const std::pair<int, Practice::Bytes> answers[]{
      {1000, {Text(""), I32(7), U8(0), Text("Wen"), Text("a"), I16(1), Text("1"), I32(0), Text("0")}},
      {1003, {}}};
  Start();
  for (const auto& [id, body] : answers) {
    server.Ignore(id);
    LogIn();
    server.Push(3000);
    // No time runs between the push and the answer, so the client cannot deal with the first
    // before the second is sent.
    server.game.Send({id, 0, body.raw});
    Run(1s);
    EXPECT_TRUE(IsOpen("YRLoginLogic"));
    EXPECT_FALSE(YRUtils::IsShowLoadingAnimation());
    // The second round needs 1000 answered again in order to get as far as 1003.
    server.TakeOrder(fmt::format("allow {}", id));
  }
}

TEST_F(LoginScreenTest, ARefusedLoginCanBeTriedAgain) {
  Start();
  server.Http("/rest/mirelot/pc/login.do", R"({"code":"7","msg":"Wrong password"})");
  LogIn();
  EXPECT_TRUE(Sees("Wrong password"));
  // An unreadable page and a reply with code 0 but no session must both fail, each with its own
  // text.
  for (const auto& [reply, told] :
       {std::pair{"<html>", "HTTP server error!"}, {R"({"code":"0"})", "gate does not open"}}) {
    server.Http("/rest/mirelot/pc/login.do", reply);
    TapAndWait("btn_login");
    EXPECT_TRUE(Sees(told)) << reply;
  }
  server.HttpRefuse("/rest/mirelot/pc/login.do", 500);
  TapAndWait("btn_login");
  EXPECT_TRUE(Sees("no connection right now"));
  server.HttpIgnore("/rest/mirelot/pc/login.do");
  // Nothing is checked after this minute; the attempts that follow show that a web login without
  // an answer does not block the button for good.
  TapAndWait("btn_login", 61s);
  server.TakeOrder("allow /rest/mirelot/pc/login.do");
  server.Ignore(1000);
  // The web login works again here, so the wait is for the game server's answer to message 1000.
  TapAndWait("btn_login", 31s);
  EXPECT_TRUE(Sees("takes long to answer"));
  EXPECT_FALSE(YRUtils::CheckMainConnectionValid()) << "she may choose another server now";
  server.Refuse(1000, 5711);
  TapAndWait("btn_login");
  EXPECT_TRUE(Sees(YRNetFactory::GetErrorText(5711)));
  server.TakeOrder("allow 1000");
  TapAndWait("btn_login");
  EXPECT_TRUE(IsInGame());
}

TEST_F(LoginScreenTest, TheEnterKeyLogsInOnce) {
  Start();
  Type("txfPassport", "wenling");
  Type("txfPassword", "moon88");
  TouchDispatcher keys;
  // Both presses come before any time runs, so the second meets a login that has just begun. One
  // message 1000 must be all that results.
  keys.EditKey(EditKey::Enter, false, false);
  keys.EditKey(EditKey::Enter, false, false);
  Run(1s);
  EXPECT_TRUE(IsInGame());
  EXPECT_EQ(server.Count(1000), 1);
}

TEST_F(LoginScreenTest, WithoutARoleNobodyConnects) {
  server.world.Get<Practice::Player>().hasRole = false;
  Start();
  TapAndWait("btn_try_play");
  EXPECT_FALSE(IsOpen("YRLoginLogic"));
  EXPECT_FALSE(YRUtils::CheckMainConnectionValid());
  EXPECT_FALSE(YRUtils::GetLoginIsAcc());
  // A trial has no account name, so the request names the device by its MAC address.
  EXPECT_EQ(Sent("trial.do", "pPortTry"), ZAVPlatformUtil::GetDeviceMac());
  EXPECT_THAT(Steps(), testing::Contains(20));
}

TEST_F(LoginScreenTest, WhatIsWrittenIsCheckedBeforeItIsSent) {
  Start();
  TapAndWait("btn_login");
  EXPECT_TRUE(Sees("write your account name"));
  Type("txfPassport", "wenling");
  Type("txfPassword", "wenling");
  TapAndWait("btn_login");
  EXPECT_TRUE(Sees("must differ from the account name"));
  // Both attempts were turned down on the device, before any request was made.
  EXPECT_EQ(Sent("login.do", "pPort"), "nothing was sent");
  Type("txfPassword", "moon88");
  // Going to the server list leaves the login screen with a password written, which must not store
  // it while the box is unticked.
  TapAndWait("btn_login_server");
  EXPECT_EQ(YRFileUtils::getUserPassword(), "") << "the box is not ticked";
  TapAndWait("btn_return");
  TapAndWait("btn_save_pwd");
  TapAndWait("btn_login");
  EXPECT_TRUE(IsInGame());
  EXPECT_EQ(YRFileUtils::getUserPassword(), "moon88");

  ReturnToLogin();
  EXPECT_EQ(Find<CZAVTextField>("txfPassword").GetString(), "moon88");
  EXPECT_TRUE(Find<CZAVBtn>("btn_save_pwd").GetIsSelected());
  // Taking the tick away and logging in must also remove the password stored earlier.
  TapAndWait("btn_save_pwd");
  TapAndWait("btn_login");
  EXPECT_EQ(YRFileUtils::getUserPassword(), "");
}

// The game servers.

TEST_F(LoginScreenTest, AnotherServerIsChosenFromTheList) {
  // Stored before Start, as if the player had once used a server that can no longer be chosen. The
  // login has to forget it, and the list must not offer it as the last one played.
  YRFileUtils::setUserLoginServerId("5");
  YRFileUtils::setUserLoginServerName("Closed since");
  Start();
  EXPECT_EQ(YRFileUtils::getUserLoginServerId(), "");
  TapAndWait("btn_login_server");
  EXPECT_FALSE(Sees("You last played here"));
  EXPECT_FALSE(Sees("Review"));
  Tap("btn_server", 2);
  Run(100ms);
  EXPECT_FALSE(IsOpen("YRServerListLogic"));
  EXPECT_TRUE(Sees("Chosen court: Plum Garden"));
  EXPECT_TRUE(player.Find("spt_hot"));
  LogIn();
  EXPECT_EQ(Sent("login.do", "pSID"), "2");

  ReturnToLogin();
  TapAndWait("btn_login_server");
  EXPECT_EQ(Find<CZAVBtn>("btn_curr_server").GetTitle(), "Plum Garden");
  // Choosing Jade Lake without logging in does not change the last server played: btn_curr_server
  // still leads back to Plum Garden, where the last login went.
  TapAndWait("btn_server");
  EXPECT_TRUE(Sees("Chosen court: Jade Lake"));
  TapAndWait("btn_login_server");
  TapAndWait("btn_curr_server");
  EXPECT_TRUE(Sees("Chosen court: Plum Garden"));
}

TEST_F(LoginScreenTest, ADamagedServerListIsFetchedAgain) {
  // Each tap on btn_ok fetches the list again, so one start passes through an unreadable page, a
  // 404, a missing network and an object in place of a list before it succeeds.
  server.Http("/serverList.json", "<html>");
  Start();
  EXPECT_TRUE(Sees("did not arrive"));
  server.HttpRefuse("/serverList.json", 404);
  TapAndWait("btn_ok");
  EXPECT_TRUE(Sees("did not arrive"));
  The<Device>().hasNetwork = false;
  TapAndWait("btn_ok");
  EXPECT_TRUE(Sees("check your network"));
  The<Device>().hasNetwork = true;
  server.Http("/serverList.json", "{}");  // readable, but no list
  TapAndWait("btn_ok");
  EXPECT_TRUE(Sees("is damaged"));
  server.TakeOrder("allow /serverList.json");
  TapAndWait("btn_ok");
  LogIn();
  EXPECT_TRUE(IsInGame());
}

TEST_F(LoginScreenTest, AListThatWasDamagedOnTheDeviceIsFetchedToo) {
  // Keeps the first start from getting a list, so that the damaged one written below is the one
  // found on the device.
  server.HttpRefuse("/serverList.json", 404);
  Start();
  // With the newest version noted, the version gives no reason to fetch the list; the unreadable
  // file has to be noticed by itself.
  The<Settings>().SetString("server_list_version", "1");  // the newest
  ASSERT_TRUE(FileUtil::ReplaceFile(YRUtils::GetServerListPath(), "[{"));
  server.TakeOrder("allow /serverList.json");
  SceneManager::ReplaceSceneWithNewUI({"UILoading", "UILoading"});
  Run(1s);
  EXPECT_TRUE(Sees("is damaged"));
  TapAndWait("btn_ok");
  EXPECT_TRUE(Sees("Court: Jade Lake"));
}

TEST_F(LoginScreenTest, WhereNoServerIsOpenNobodyLogsIn) {
  // An empty list is valid, so the player is told that no court is open, and the login stops
  // before any web request.
  server.Http("/serverList.json", "[]");
  Start();
  EXPECT_TRUE(Sees("No court is open"));
  LogIn();
  EXPECT_TRUE(Sees("choose a court first"));
  TapAndWait("btn_login_server");
  TapAndWait("btn_return");
  EXPECT_EQ(Sent("login.do", "pPort"), "nothing was sent");
}

// Through the channel's SDK.

struct SdkLoginTest : LoginScreenTest {
  // The events the client sent to the SDK, each with the value of its first parameter behind it:
  // event_login with the value 1 becomes "event_login1".
  std::vector<std::string> told;

  SdkLoginTest() {
    The<Build>().operatorId = "qdn_android_kx52";
    ChannelSdk& sdk = The<ChannelSdk>();
    sdk.handlesLogin = true;
    sdk.onGameEvent = [this](std::string_view event, const ZAVProxyParams& parameters) {
      told.push_back(std::string(event) + (parameters.empty() ? "" : parameters.begin()->second));
    };
  }
  void StartWithSdk() {
    Start();
    The<ChannelSdk>().start.onProxyToGameEvent("event_init_finish", {});
    Run(2s);
  }
  /// The SDK has asked the player, and now logs in at the web server.
  void FinishSdkLogin() {
    const ProxyStart& sdk = The<ChannelSdk>().start;
    // The SDK first reports that the player is done, then hands over the complete address of the
    // web login, which the client calls from there.
    sdk.onProxyToGameEvent("event_login_finish", {});
    sdk.getStringSync("conn_http_login",
                      server.Domain() +
                          "/login.do?pPort=wenling&pWord=x&pSID=1&pOPR=1&pDevice=1&pMac=1&pModel=1&pVer=1&"
                          "pChannel=1&pExt=");
    Run(1s);
  }
};

TEST_F(SdkLoginTest, BeginsByItselfAndLeadsIntoTheGame) {
  StartWithSdk();
  EXPECT_THAT(told, testing::ElementsAre("event_login1"));
  EXPECT_FALSE(player.Find("txfPassport"));
  server.HttpRefuse("/login.do", 500);
  FinishSdkLogin();
  EXPECT_TRUE(Sees("no connection right now"));
  server.TakeOrder("allow /login.do");
  // Emptied so that the next check sees only what the tap sends: a failed web login must make the
  // button ask the SDK again.
  told.clear();
  TapAndWait("btn_node_sdk_login");
  EXPECT_THAT(told, testing::ElementsAre("event_login1"));

  server.Refuse(1000, 5711);
  FinishSdkLogin();
  EXPECT_TRUE(IsOpen("YRLoginLogic"));
  server.TakeOrder("allow 1000");
  told.clear();
  TapAndWait("btn_node_sdk_login");
  EXPECT_THAT(told, testing::IsEmpty()) << "the first tap ends the last attempt";
  TapAndWait("btn_node_sdk_login");
  FinishSdkLogin();
  EXPECT_TRUE(IsInGame());
  EXPECT_EQ(YRFileUtils::getUserLoginServerId(), "1");
  // The account is the SDK's affair, so the server is remembered but no account name.
  EXPECT_EQ(YRFileUtils::getUserPassport(), "");
}

}  // namespace
