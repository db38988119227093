/*
 * Checks the addresses that the web pages open with, and that closing the activity page lets
 * start-up go on. An address is put together from the proxy's W001 message and the login, role and
 * VIP data, so these are filled before the page is opened.
 */
#include "core/YRUpdateLogic.h"
#include "data/cache/YRVipCacheModel.h"
#include "platform/web/CZAVWebView.h"
#include "tests/session/SessionTest.h"

namespace {

struct WebPagesTest : SessionTest {
  std::string AddressIn(const YRDefine::View& view) {
    const auto* screen = ZAVLogicUtil::OpenLogic(view, nullptr);
    const auto* page = dynamic_cast<ZAVUILogicExtend*>(screen->GetSubLogicByIndex(0));
    // The cast to a reference throws if the view is no web view; an empty address would not do as
    // a sign of that, since some tests expect one.
    return dynamic_cast<CZAVWebView&>(*page->GetView()).GetAddress();
  }
};

TEST_F(WebPagesTest, TheActivityPageIsThatOfTheServer) {
  GameProxyManager::GetGameProxy()->ReceiveW001Message(R"({"dynConfDomain":"http://a.example"})");
  YRCacheManager::GetLoginInfoModel().UpdateData({{"g_serverid", "7"}});
  EXPECT_EQ(AddressIn({"UIActivity2", "UICustomerService"}),
            "http://a.example/GameConfig/mirelot/ploy/7.html?v=");
  // Without a proxy there is no domain to build on, and the page has to open with no address at
  // all.
  GameProxyManager::SetGameProxy(nullptr);
  EXPECT_EQ(AddressIn({"UIActivity2", "UICustomerService"}), "");
}

TEST_F(WebPagesTest, StartUpGoesOnWhenTheActivityPageCloses) {
  struct Update final : ZAVUILogicExtend, UpdateScreen {
    int continued = 0;
    void StartCheckCurPlatform() override { ++continued; }
    void CheckIsNeedUpdate() override {}
  };
  const auto update = OpenFake<Update>("YRUpdateLogic");
  ZAVLogicUtil::OpenLogic({"UIActivity2", "UICustomerService"}, update.get());
  Tap("btn_close_");
  EXPECT_EQ(update->continued, 1);
}

TEST_F(WebPagesTest, CustomerServiceLearnsWhoAsksWhateverHerName) {
  EXPECT_EQ(AddressIn({"customerservice", "customerservice"}), "") << "this build has no such page";
  GameProxyManager::GetGameProxy()->ReceiveW001Message(R"({"kefuUrl":"http://k.example/ask"})");
  Role().table.accountInfo.roleId = 77;
  Role().table.accountInfo.roleName = "明&vip=9";
  YRCacheManager::GetVipCacheModel().table.level = 3;
  const std::string address = AddressIn({"customerservice", "customerservice"});
  EXPECT_TRUE(address.starts_with("http://k.example/ask?")) << address;
  // The name holds & and =, which have to arrive as %26 and %3D. Sent as they are, they would put
  // a second vip=9 into the query beside the real vip=3.
  for (const char* fact : {"roleid=77", "rolename=%E6%98%8E%26vip%3D9", "vip=3", "ext=3", "pid=1"})
    EXPECT_THAT(address, testing::HasSubstr(fact));
}

}  // namespace
