/*
 * Checks three things that steer the game from outside: the list of content domains, the
 * configuration sent by a server, and the gate that limits which nodes can be clicked. Each is
 * used directly, without a running screen or network.
 */
#include <gtest/gtest.h>

#include "platform/proxy/Build.h"
#include "platform/proxy/ClickManager.h"
#include "platform/proxy/CZAVGameProxy.h"
#include "TemporaryFolders.h"

namespace {

struct Proxy : ZAVGameProxyExtend {
  // Names the file that the test writes into its resources folder.
  std::string GetCDNConfigFileRelativePath() const override { return "core/domainList.json"; }
};

TEST(GameProxyTest, TheWalkThroughTheDomainsBeginsAgainAfterItsEnd) {
  const Game game;
  const TemporaryFolders folders;
  folders.Write("resources/core/domainList.json", R"(["http://a.example", "http://b.example"])");
  Proxy proxy;
  EXPECT_EQ(proxy.GetDomain(), "http://a.example");
  EXPECT_EQ(proxy.UpdateCDNDomain(), "http://b.example");
  // The empty text marks the end of the list and also sets the walk back, so the next GetDomain
  // gives the first domain again.
  EXPECT_EQ(proxy.UpdateCDNDomain(), "");
  EXPECT_EQ(proxy.GetDomain(), "http://a.example");

  // A content server set in Build goes before the domains of the file.
  The<Build>().contentServer = "http://127.0.0.1:8000";
  EXPECT_EQ(Proxy().GetDomain(), "http://127.0.0.1:8000");
}

TEST(GameProxyTest, TheConfigurationIsReadWhateverItsTypes) {
  // Numbers, texts and booleans are mixed on purpose: 1 becomes the text "1", the text "1" counts
  // as true, 0 as false, and null as an empty text.
  const CZAVGameConfigModel config(
      R"({"appVersion": "1.4.0", "updateType": 1, "isInReview": "1", "funcOpen": true,
                                       "kefuUrl": null, "isPreEnvironment": 0})");
  EXPECT_FALSE(config.GetJsonIsError());
  EXPECT_EQ(config.GetAppVersion().VersionToString(), "1.4.0");
  EXPECT_EQ(config.GetUpdateType(), "1");
  EXPECT_TRUE(config.GetIsInReview());
  EXPECT_TRUE(config.GetFuncOpen());
  EXPECT_FALSE(config.GetIsPreEnvironment());
  EXPECT_EQ(config.GetKefuUrl(), "");
  // "[]" is valid JSON but not an object, so it is an error like the others.
  for (const char* reply : {"", "fail", "<html>", "[]", R"({"appVersion": )"})
    EXPECT_TRUE(CZAVGameConfigModel(reply).GetJsonIsError()) << reply;
}

TEST(ClickManagerTest, AClosedGateLetsOnlyNamedNodesThrough) {
  CSingleT_CZAVClickManager_ gate;
  gate.AddClickInfos("YRFightLogic", "btn_pass");
  EXPECT_TRUE(gate.Allows("YRFightLogic", "btn_other"));
  // Type 1 closes the gate to all but the listed pairs of layer and node; type 0 opens it to
  // everything again.
  gate.SetClickStrategyType(1);
  EXPECT_TRUE(gate.Allows("YRFightLogic", "btn_pass"));
  EXPECT_FALSE(gate.Allows("YRFightLogic", "btn_other"));
  // An empty list with the gate still closed lets nothing through.
  gate.ClearClickInfos();
  EXPECT_FALSE(gate.Allows("YRFightLogic", "btn_pass"));
  gate.SetClickStrategyType(0);
  EXPECT_TRUE(gate.Allows("YRFightLogic", "btn_pass"));
}

}  // namespace
