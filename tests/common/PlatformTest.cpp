/*
 * Checks how the store's name, the running version and the received configuration decide what goes
 * through the SDK, whether the build counts as under review, which servers are offered and which
 * channel is told. Start sets up the first three through a proxy, and the tests then ask YRUtils
 * for the outcome. The tables call Start anew for each case, so that one case does not answer for
 * the next.
 */
#include "common/Platform.h"

#include <gmock/gmock.h>

#include "common/ServerList.h"
#include "platform/proxy/Build.h"
#include "platform/proxy/CZAVGameProxy.h"
#include "platform/proxy/ZAVProxyUtil.h"
#include "tests/platform/TemporaryFolders.h"

namespace {

struct PlatformTest : testing::Test {
  Game game;

  // Each call hands over a new proxy, so nothing that an earlier one was told remains in it.
  // Platform and version are in place before the configuration arrives; the default is an empty
  // object, which sets nothing.
  void Start(std::string_view platform, std::string_view version, std::string_view configuration = "{}") {
    The<Build>().appVersion = version;
    GameProxyManager::SetGameProxy(std::make_unique<CZAVGameProxy>());
    GameProxyManager::GetGameProxy()->SetPC(platform);
    GameProxyManager::GetGameProxy()->ReceiveW001Message(configuration);
  }
};

TEST_F(PlatformTest, TheStoreDecidesWhatGoesThroughItsSdk) {
  // For "kelvaro" both the version and the SDK must agree: 1.2.9 with true and 1.3.0 with false
  // both leave the login out, and only 1.3.0 with true brings it in. "pc" and "appstore" stay
  // without it even where the SDK handles logins.
  const struct {
    const char *platform, *version;
    bool sdkHandlesLogin, pay, login, logout;
  } cases[]{{"pc", "1.3.0", true, false, false, false},
            {"appstore", "1.3.0", true, false, false, false},
            {"kelvaro", "1.2.9", true, false, false, false},
            {"kelvaro", "1.3.0", true, false, true, false},
            {"kelvaro", "1.3.0", false, false, false, false},
            {"tunsa", "1.2.9", false, false, true, true},
            {"lantern", "1.2.9", true, true, false, true},
            {"magpie", "1.2.9", false, true, true, true},
            {"qdn_android_magpie", "1.4.1", false, true, false, true}};
  for (const auto& one : cases) {
    SCOPED_TRACE(std::string(one.platform) + " " + one.version);
    Start(one.platform, one.version);
    // Set for every row, as the value of the row before would otherwise still hold.
    The<ChannelSdk>().handlesLogin = one.sdkHandlesLogin;
    EXPECT_EQ(YRUtils::IsUseThirdSDKPay(), one.pay);
    EXPECT_EQ(YRUtils::IsUseThirdSDKLogin(), one.login);
    EXPECT_EQ(YRUtils::IsSupportSDKLogout(), one.logout);
  }
}

TEST_F(PlatformTest, ABuildNewerThanTheLiveOneIsUnderReview) {
  // It takes both the flag and a live version that sorts before the running one. In the second row
  // the third character decides: '1' comes before '9', though ten is more than nine. Equal
  // versions are not under review.
  const struct {
    const char *live, *running;
    bool flag, isUnderReview;
  } cases[]{{"1.2.9", "1.3.0", true, true},
            {"1.10.0", "1.9.0", true, true},  // compared as texts
            {"1.3.0", "1.3.0", true, false},
            {"1.2.9", "1.3.0", false, false}};
  for (const auto& one : cases) {
    Start("pc", one.running,
          std::string(R"({"appVersion":")") + one.live + R"(","isInReview":)" +
              (one.flag ? "true}" : "false}"));
    EXPECT_EQ(YRUtils::CheckIsInReViewStatus(), one.isUnderReview) << one.live << " " << one.running;
  }
}

TEST_F(PlatformTest, OffersTheServersThatThePlayerMayEnter) {
  // Server 1 is closed, 2 and 3 are open. A live 1.3.0 equals the running version, so the flag
  // alone does nothing and the open ones are offered; with 1.2.9 the build is under review and
  // gets only the closed one. The pre-environment shows all three, and an inner build reads
  // another list, whatever the review says.
  const struct {
    const char* configuration;
    bool isInner;
    std::vector<std::string> offered;
  } cases[]{{R"({"appVersion":"1.3.0","isInReview":true})", false, {"2", "3"}},
            {R"({"appVersion":"1.2.9","isInReview":true})", false, {"1"}},
            {R"({"isPreEnvironment":true})", false, {"1", "2", "3"}},
            {R"({"appVersion":"1.2.9","isInReview":true})", true, {"7"}}};
  for (const auto& one : cases) {
    // A new game and new folders for each case, so that a list read before cannot answer here.
    const Game run;
    const TemporaryFolders folders;
    // Ids and states come both as numbers and as texts, and both have to be read alike.
    folders.Write(
        "writable/MIRELOT_M_RES/configs/server_list.json",
        R"([{"sid":1,"sname":"Trial","open_status":0},{"sid":"2","sname":"Plum","open_status":"1","new":"1"},
                      {"sid":3,"sname":"Jade","open_status":1}])");
    folders.Write("resources/MIRELOT_M_RES/configs/server_list/ServerList_inner.json",
                  R"([{"sid":7,"sname":"Workshop","open_status":1}])");
    The<Build>().isInner = one.isInner;
    Start("pc", "1.3.0", one.configuration);
    std::vector<std::string> offered;
    for (const ServerRow* server : YRUtils::GetCurServerlistData()) offered.push_back(server->sid);
    EXPECT_EQ(offered, one.offered) << one.configuration;
    const auto& servers = YRUtils::GetLoginServerListModel();
    // No login has been saved in these folders, so the first server offered stands in for the
    // recent one.
    EXPECT_EQ(servers.GetRecentOneServerModel().sid, one.offered.front());
    if (one.isInner) continue;
    // Server 2 exists here only if it is offered, and its name must fit as well as its id.
    EXPECT_EQ(servers.CheckIsExistServer("2", "Plum"), offered != std::vector<std::string>{"1"});
    EXPECT_FALSE(servers.CheckIsExistServer("2", "Jade"));
    // The search by id also finds what is not offered: under review the player sees only server 1,
    // yet 2 is still found.
    EXPECT_TRUE(servers.GetServerDataById("2")->isNew);
    EXPECT_EQ(servers.GetServerDataById(""), nullptr);
  }
}

TEST_F(PlatformTest, TheChannelStaysAsItWasFirstAsked) {
  // Asked before a channel is given. The empty answer is not kept, or "first" could not take its
  // place below.
  EXPECT_EQ(YRUtils::GetChannelIden(), "");
  Start("pc", "1.3.0");
  GameProxyManager::GetGameProxy()->SetOPR("first");
  EXPECT_EQ(YRUtils::GetChannelIden(), "first");
  GameProxyManager::GetGameProxy()->SetOPR("second");
  EXPECT_EQ(YRUtils::GetChannelIden(), "first");
}

}  // namespace
