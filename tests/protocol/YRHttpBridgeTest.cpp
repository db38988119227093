/*
 * Checks the web side of the protocol: where a login is sent and with which fields, how the
 * address of the game's web server is completed, and what becomes of a reply. checkMsgCode gives
 * the result, or nothing after it has shown a notice.
 */
#include "protocol/YRHttpBridge.h"

#include "platform/texts/XMLManager.h"
#include "tests/session/SessionTest.h"

namespace {

using YRHttpBridgeTest = SessionTest;

TEST_F(YRHttpBridgeTest, EachPlatformHasItsAddress) {
  // "&=" would break the form apart if it were sent unescaped. The version given here must be
  // replaced by the game's own, while the model is kept.
  const Form login{{"pOPR", "1"},   {"pSID", "7"}, {"pPort", "a"},     {"pWord", "&="},
                   {"pDevice", ""}, {"pMac", ""},  {"pModel", "mine"}, {"pVer", "not mine"}};
  for (const auto& [platform, path] :
       {std::pair("pc", "/rest/mirelot/pc/login.do"), std::pair("tunsa", "/mirelot/tunsa/login.do")}) {
    GameProxyManager::GetGameProxy()->SetPC(platform);
    YRHttpBridge::loginGameServerHandler(login);
    Run(100ms);
    const auto& request = server.webReceived.back();
    EXPECT_EQ(request.path, path);
    EXPECT_EQ(request.fields.at("pWord"), "&=");
    EXPECT_EQ(request.fields.at("pModel"), "mine");
    EXPECT_EQ(request.fields.at("pVer"), "1.3.0");
  }
}

TEST_F(YRHttpBridgeTest, TheGameWebServerMayLackItsProtocol) {
  for (const auto& [given, url] :
       {std::pair("a.example", "http://a.example"), std::pair("http://a.example", "http://a.example"),
        std::pair("https://a.example", "https://a.example")}) {
    YRCacheManager::GetLoginInfoModel().UpdateData({{"conn_web", given}});
    EXPECT_EQ(YRHttpBridge::GetGameWebServerUrl(), url);
  }
}

TEST_F(YRHttpBridgeTest, AReplyIsAResultOrANotice) {
  EXPECT_EQ(YRHttpBridge::checkMsgCode(R"({"code":"0","obj":{"a":1}})"), nlohmann::json({{"a", 1}}));
  // A success without "obj" gives a JSON null, which differs from std::nullopt, the sign of a
  // failure.
  EXPECT_EQ(YRHttpBridge::checkMsgCode(R"({"code":"0"})"), nlohmann::json()) << "it is done all the same";
  const std::string noNetwork(XMLManager::GetString("network_exception"));
  const std::string deep = std::string(200'000, '[') + std::string(200'000, ']');  // would exhaust the stack
  // "fail" stands for a request that got no answer; text that can't be read as JSON has a notice
  // of its own. The last reply shows that only the string "0" means success: the number 0 is a
  // failure, and its "msg" is shown.
  for (const auto& [reply, notice] : {std::pair<std::string, std::string>("fail", noNetwork),
                                      {"<html>", "HTTP server error!"},
                                      {R"({"code":"0","obj":)" + deep + "}", "HTTP server error!"},
                                      {R"({"code":"1","msg":"Wrong password"})", "Wrong password"},
                                      {R"({"code":0,"msg":"A number"})", "A number"}}) {
    EXPECT_EQ(YRHttpBridge::checkMsgCode(reply), std::nullopt) << notice;
    EXPECT_TRUE(Sees(notice)) << notice;
  }
}

}  // namespace
