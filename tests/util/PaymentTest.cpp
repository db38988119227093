/*
 * Checks how PayFor guards against double purchases. Where the order goes through a web request, a
 * second one waits until the SDK has been called with the first; with the App Store plugin each
 * purchase is handed on at once.
 */
#include "util/payment/Payment.h"

#include "common/Platform.h"
#include "data/config/Items.h"
#include "platform/http/HttpClient.h"
#include "platform/proxy/CZAVGameProxy.h"
#include "platform/proxy/PluginManager.h"
#include "tests/GameTest.h"

namespace {

void RunAs(std::string_view platform) {
  auto proxy = std::make_unique<CZAVGameProxy>();
  proxy->SetPC(platform);
  GameProxyManager::SetGameProxy(std::move(proxy));
}

// Keeps the products it is asked to sell and finishes nothing, so the second purchase comes while
// the first is still open.
struct FakeStore final : CZAVIAPPlugin {
  std::vector<ZAVProxyParams> bought;
  void PayForProduct(const ZAVProxyParams& product) override { bought.push_back(product); }
  void FinishTransaction(std::string_view) override {}
};

}  // namespace

TEST_F(GameTest, OnePurchaseAtATime) {
  RunAs("pc");
  const auto requests = [] { return The<HttpClient>().GetOpenRequests(); };
  YRUtils::PayFor(99, 1);  // there is no such product
  EXPECT_EQ(requests(), 0);
  YRUtils::PayFor(1, 2);
  YRUtils::PayFor(1, 2);
  EXPECT_EQ(requests(), 1);
  // The order has reached the SDK, which lifts the block, and the same product can be bought
  // again.
  YRUtils::CallPaymentByThirdSdk("order 7");
  YRUtils::PayFor(1, 2);
  EXPECT_EQ(requests(), 2);
}

TEST_F(GameTest, TheAppStoreTakesTheNextPurchaseAtOnce) {
  RunAs("appstore");
  auto plugin = std::make_unique<FakeStore>();
  // Taken before the move: the plugin's new owner holds the same object, so the reference stays
  // good.
  FakeStore& store = *plugin;
  The<CSingleT_CZAVPluginManager_>().plugins.emplace("PT_Appstore_IAP", std::move(plugin));
  YRUtils::PayFor(1, 2);
  YRUtils::PayFor(3, 1);
  ASSERT_EQ(store.bought.size(), 2u);
  EXPECT_EQ(store.bought[0], (ZAVProxyParams{{"iap_product_id", "1"}, {"iap_product_quantity", "2"}}));
}
