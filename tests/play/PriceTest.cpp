#include <fmt/format.h>

#include <algorithm>

#include "framework/StateChanges.h"
#include "practice/activity_hub/Sales.h"
#include "practice/mall/Shop.h"
#include "practice/servants/Trade.h"
#include "tests/play/Walk.h"

/// She pays what she reads. Whatever costs something in a view, or in the windows behind its buttons, is
/// bought once more after its price has changed: it must cost a number that stood there.

namespace {

struct Purse {
  std::int64_t yuanbao, silver;
};

class Buyer final : public Walk {
 public:
  explicit Buyer(const NamedView& view) : Walk(view) {}

  std::vector<Way> FindPurchases() {
    GoHome();
    server.TakeOrder("tire 25");  // what refreshes her has an effect
    Explore();
    if (view.name == "xuanxiu") Explore();  // the first visit through each door is free
    return std::move(purchases);
  }

  /// The prices change while her finger is on its way: she has not read them.
  void BuyAtOnce(const Way& way) {
    if (!Go(PlaceOf(way))) return;
    The<StateChanges>().FingerDown();
    const Seen::Texts read = InView();
    server.Do(&Practice::ChangePrices);
    Wait(200ms);
    Buy(way, read);
  }
  /// They change while the phone sleeps.
  void BuyAfterSleep(const Way& way) {
    if (!Go(PlaceOf(way))) return;
    server.Do(&Practice::ChangePrices);
    for (auto& [name, servant] : server.world.Get<Practice::Trade>().all) ++servant.price;
    for (auto& good : server.world.Get<Practice::Sales>().items) good.price += "1";
    for (auto& good : server.world.Get<Practice::Sales>().flashItems) good.flashPrice += "1";
    SleepWithoutConnection(10s);
    Buy(way, InView());
  }

 private:
  std::vector<Way> purchases;
  Purse before{};

  Purse GetPurse() {
    const auto& player = server.world.Get<Practice::Player>();
    return {player.yuanbao, player.silver};
  }

  void OnTap(const Way& way, bool /*hasMoved*/) override {
    const Purse now = GetPurse();
    const bool hasPaid = now.yuanbao < before.yuanbao || now.silver < before.silver;
    if (hasPaid && std::ranges::count(purchases, way) == 0) purchases.push_back(way);
    before = now;
  }

  void Buy(const Way& way, const Seen::Texts& read) {
    before = GetPurse();
    if (!Take(way.back())) return;
    const Purse now = GetPurse();
    for (const std::int64_t cost : {before.yuanbao - now.yuanbao, before.silver - now.silver}) {
      const auto names = [&](const std::string& text) {
        return text.find(std::to_string(cost)) != text.npos;
      };
      EXPECT_TRUE(cost <= 0 || std::ranges::any_of(read, names))
          << InWords(view, way) << " costs " << cost << ", and nothing says so";
    }
  }
};

struct PriceTest : ViewsTest {};

TEST_P(PriceTest, SheReadsWhatSheWillPay) {
  for (const NamedView& view : Part(ViewsBut({})))
    for (const Way& purchase : Buyer(view).FindPurchases()) {
      Buyer(view).BuyAtOnce(purchase);
      Buyer(view).BuyAfterSleep(purchase);
    }
}

INSTANTIATE_TEST_SUITE_P(Views, PriceTest, ViewsTest::parts);

}  // namespace
