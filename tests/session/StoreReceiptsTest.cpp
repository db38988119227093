/*
 * Follows a store receipt to the server as 1301 and back to the store as FinishTransaction. The
 * constructor hands the Store plugin to the plugin manager and sets the proxy to "appstore" before
 * logging in. Receive then pushes the event with which a receipt arrives, and the list in Store
 * shows which purchases were closed.
 */
#include "platform/proxy/PluginManager.h"
#include "platform/texts/XMLManager.h"
#include "tests/session/SessionTest.h"
#include "util/payment/Payment.h"

using Practice::Text;
using testing::ElementsAre;

namespace {

struct Store final : CZAVIAPPlugin {
  std::vector<std::string> finished;
  void PayForProduct(const ZAVProxyParams&) override {}
  void FinishTransaction(std::string_view id) override { finished.emplace_back(id); }
};

struct StoreReceiptsTest : SessionTest {
  Store* store = nullptr;

  StoreReceiptsTest() {
    auto plugin = std::make_unique<Store>();
    // Taken before the move: the plugin manager owns the plugin afterwards, and this pointer lasts
    // as long as its entry.
    store = plugin.get();
    The<CSingleT_CZAVPluginManager_>().plugins["PT_Appstore_IAP"] = std::move(plugin);
    GameProxyManager::GetGameProxy()->SetPC("appstore");
    LogIn();
  }
  void Receive(const char* transaction, const char* product = "1", const std::string& receipt = "receipt") {
    ZAVAppUtil::PushCustomEvent("event_appstore_iap",
                                ZAVAppstoreIAPReceiptInfo{transaction, product, receipt, 1});
    Run(200ms);
  }
};

TEST_F(StoreReceiptsTest, OneReceiptAtATimeIsHandedOver) {
  Receive("t0", "4711");  // no product of the game
  EXPECT_EQ(server.Count(1301), 0);
  Receive("t1");
  EXPECT_THAT(store->finished, ElementsAre("t1"));

  server.Ignore(1301);
  Receive("t2");
  Receive("t3");
  // These are t1 and t2. While t2 is unanswered, t3 is not sent.
  EXPECT_EQ(server.Count(1301), 2);
  Run(31s);  // the answer never comes
  server.TakeOrder("allow 1301");
  // The wait for t2 has run out, so the same transaction can be handed over again.
  Receive("t2");
  EXPECT_THAT(store->finished, ElementsAre("t1", "t2"));
}

TEST_F(StoreReceiptsTest, AReceiptThatCannotBeSentHoldsNobodyUp) {
  Receive("t0", "1", std::string(40'000, 'r'));
  EXPECT_TRUE(Sees(XMLManager::GetString("cash_fail")));
  EXPECT_FALSE(YRUtils::IsShowLoadingAnimation());
  server.game.Cut();
  Run(200ms);
  Receive("t1");
  EXPECT_FALSE(YRUtils::IsShowLoadingAnimation());
  EXPECT_FALSE(YRUtils::GetIsAppStorePay());
}

TEST_F(StoreReceiptsTest, OnlyACreditedPurchaseIsFinished) {
  // The server keeps quiet, so the replies below are the only ones. Code 8004 still finishes t1,
  // while 5711 leaves t2 open in the store.
  server.Ignore(1301);
  for (const auto& [code, transaction] : {std::pair(8004, "t1"), std::pair(5711, "t2")}) {
    Receive(transaction);
    server.game.Send({1301, 0, Text(transaction).raw, static_cast<std::int16_t>(code)});
    Run(200ms);
  }
  EXPECT_THAT(store->finished, ElementsAre("t1"));
}

}  // namespace
