#include "data/cache/YRMallCacheModel.h"
#include "data/cache/YRVipCacheModel.h"
#include "data/config/Items.h"
#include "define/Values.h"
#include "engine/nodes/CZAVTextField.h"
#include "framework/lists/ZAVListLogicExtend.h"
#include "module/mall/BuyNumber.h"
#include "module/mall/Purchase.h"
#include "tests/PalaceTest.h"
#include "util/payment/BuyChecks.h"
#include "util/screens/Jumps.h"
#include "util/ui/Prices.h"

namespace {

namespace UIView = YRDefine::UIView;
namespace mallPage = YRDefine::mallPage;

struct MallTest : PalaceTest {
  static YRRoleCacheModel& Role() { return YRCacheManager::GetRoleInfoModel(); }
  void OpenMall() { Open(UIView::mall); }
  /// As it is written on the screen.
  std::string TextOf(std::string_view node) { return Find(node).GetShownText(); }
};

TEST_F(MallTest, APurchaseCostsWhatTheQuestionSays) {
  OpenMall();
  EXPECT_TRUE(Sees("300") && Sees("240")) << "the list price, and the player's own";
  Tap("btn_buy", 2);
  Run(200ms);
  EXPECT_TRUE(Sees("Spend 240"));
  Tap("btn_ok");
  Run(300ms);
  EXPECT_EQ(Sent(1161), (Bytes{I16(2015), I32(1)}));
  EXPECT_EQ(Role().GetYuanbaoNum(), 1760);
  EXPECT_TRUE(IsOpen("YRAcquireCardLogic"));
}

TEST_F(MallTest, ALostAnswerIsNeitherRepeatedNorForgotten) {
  OpenMall();
  YRUtils::JumpToMallLogicAtPageIndex(mallPage::bag - 1);
  const auto buy = [this] {
    Tap("btn_buy", 2);
    Run(200ms);
    Tap("btn_ok");
    Run(200ms);
  };
  server.Ignore(1161);
  buy();
  YRUtils::HideLoadingAnimation();  // after a while
  buy();
  EXPECT_TRUE(Sees("has not answered yet"));
  EXPECT_EQ(server.Count(1161), 1);
  Tap("btn_cancel");
  server.game.Send({1161, 0, Text("D_3002_1").raw});
  Run(300ms);
  EXPECT_TRUE(IsOpen("YRCommonAcquireAwardLogic"));
  Tap("btn_close");
  Run(300ms);
  server.TakeOrder("allow 1161");
  buy();
  EXPECT_EQ(server.Count(1161), 2) << "nothing is missing any more";
}

TEST_F(MallTest, EachAnswerIsForTheOldestPurchase) {
  Enter();
  server.Ignore(1161);
  std::string bought;
  for (const char* name : {"first ", "second ", "third "}) {
    const MallRow good{.id = 1041, .type = 1, .price = 10};
    Mall::Buy(*YRUtils::GetMainLogic(), good, 1, [&bought, name](const std::string&) { bought += name; });
    Run(100ms);
    if (player.Find("btn_ok")) TapAndWait("btn_ok");  // the one before has not been answered yet
    YRUtils::HideLoadingAnimation();
  }
  ASSERT_EQ(server.Count(1161), 3);
  constexpr std::int16_t refused = 101;
  for (const std::int16_t error : {std::int16_t{0}, refused, std::int16_t{0}}) {
    server.game.Send({1161, 0, Text("D_3002_1").raw, error});
    Run(100ms);
  }
  EXPECT_EQ(bought, "first third ");
}

TEST_F(MallTest, WhatIsLeftOfALimit) {
  const struct {
    int bought, vipLevel;
    const char* extend;
    int left;
  } cases[]{{0, 0, "", 3}, {3, 0, "", 0}, {3, 2, "", 2}, {3, 2, "-1", 0}, {9, 0, "", 0}};
  Enter();
  for (const auto& [bought, vipLevel, extend, left] : cases) {
    YRCacheManager::GetMallCacheModel().SetLimitInfo({{1041, static_cast<std::int16_t>(bought), 0}});
    YRCacheManager::GetVipCacheModel().table.level = vipLevel;
    EXPECT_EQ(Mall::LeftToBuy({.id = 1041, .limit = 3, .extend = extend}), left) << bought << " " << vipLevel;
  }
  EXPECT_EQ(Mall::LeftToBuy({.id = 1041, .limit = 0}), std::nullopt);
}

TEST_F(MallTest, OnlyVipPacksAreSoldForTheRebateOfTheTable) {
  Enter();
  const MallRow good{.id = 1041, .type = 1, .price = 100, .rebate = 80};
  EXPECT_EQ(YRUIUtils::PriceOf(good).ToPay(), 100);
  EXPECT_EQ(YRUIUtils::PriceOfVipPack(good).ToPay(), 80);
}

TEST_F(MallTest, AsManyAsThePurseAndTheLimitAllow) {
  const struct {
    const char* price;
    int yuanbao, limit, bought;
    const char *typed, *shown, *total;
  } cases[]{{"E_30", 250, -1, 0, "500", "8", "240"}, {"E_1", 10000, -1, 0, "500", "99", "99"},
            {"E_25", 1000, 5, 1, "9", "4", "100"},   {"E_25", 1000, 5, 5, "2", "0", "25"},
            {"E_25", 1000, 5, 7, "2", "0", "25"},    {"E_25", 1000, -1, 0, "a few", "1", "25"},
            {"E_0", 0, -1, 0, "500", "99", "0"}};
  Enter();
  for (const auto& [price, yuanbao, limit, bought, typed, shown, total] : cases) {
    Role().UpdateYuanbaoNum(yuanbao);
    int wanted = 0;
    const SaleEntry sale{.goods = "D_1041_1", .price = price, .maxBuyNum = limit, .hasBuyNum = bought};
    YRUtils::OpenBuyLogicByPloy([&] { return sale; }, [&](int count) { wanted = count; },
                                YRUtils::GetMainLogic());
    Run(100ms);
    Type("tfd_num", typed);
    Run(100ms);
    Find<CZAVTextField>("tfd_num").OnUnFocus();
    Run(100ms);
    EXPECT_EQ(TextOf("tfd_num"), shown) << price << " " << typed;
    EXPECT_EQ(TextOf("lbl_price"), total);
    if (std::string_view(shown) != "0") {
      Tap("btn_ok");
      EXPECT_EQ(std::to_string(wanted), shown);
    }
    ZAVLogicUtil::CloseLogicNow(LogicManager::FindLogic("YRMallBuyNumLogic"));
  }
}

TEST_F(MallTest, GoodsAreBoughtByNumberAndUsedInTheShop) {
  Enter();
  YRUtils::JumpToMallLogicAtPageIndex(mallPage::prop - 1);
  Run(200ms);
  EXPECT_EQ(TextOf("lbl_limit_num"), "13");
  Tap("btn_buy");
  Run(200ms);
  Tap("btn_buy_plus");
  Tap("btn_ok");
  Run(300ms);
  EXPECT_EQ(Sent(1161), (Bytes{I16(1041), I32(2)}));
  EXPECT_FALSE(IsOpen("YRMallBuyNumLogic"));
  EXPECT_EQ(TextOf("lbl_limit_num"), "11");
  EXPECT_EQ(TextOf("lbl_prop_num"), "14");
  Tap("btn_use");
  Run(300ms);
  EXPECT_EQ(server.Count(1031), 1);
  server.Push(3032, U8(12), I32(0), Text(""), U8(0));
  Run(300ms);
  EXPECT_EQ(TextOf("lbl_limit_num"), "20") << "a payment has come through";
}

TEST_F(MallTest, APackOfAVipLevelIsBoughtOnce) {
  OpenMall();
  YRUtils::JumpToMallLogicAtPageIndex(mallPage::vip - 1);
  Run(300ms);
  FindLogic<ZAVListLogicExtend>("YRVIPConfigListLogic")->MoveToItemAtIndex(1);
  Run(200ms);
  Tap("btn_rush_to_purchase");
  Run(200ms);
  EXPECT_TRUE(Sees("Buy this pack for 275"));
  Tap("btn_ok");
  Run(500ms);
  EXPECT_EQ(Sent(1231), I16(1301));
  EXPECT_TRUE(YRCacheManager::GetVipCacheModel().CheckHasBoughtVipPack(2));
}

TEST_F(MallTest, ARechargeArrivesByItsOrder) {
  server.world.Get<Practice::Player>().firstRecharge = 0;
  Open(UIView::charge);
  const auto orders = [this] {
    return std::ranges::count_if(server.webReceived,
                                 [](const auto& web) { return web.path.ends_with("proxy.do"); });
  };
  Tap("node_charge_2");
  EXPECT_ANY_THROW(Tap("node_charge_2")) << "the tiles rest for a moment";
  Run(500ms);
  EXPECT_EQ(orders(), 1);
  EXPECT_EQ(Role().GetYuanbaoNum(), 2300);
  EXPECT_TRUE(Role().CheckHasCharged("2"));
  EXPECT_TRUE(Sees("Your purchase has arrived"));
  Tap("btn_ok");
  Run(300ms);
  Tap("btn_get_reward");
  Run(300ms);
  Tap("btn_close");
  Run(300ms);
  EXPECT_TRUE(Sees("Pack of the Copper Lantern")) << "the next pack takes the place of the gift";
}

}  // namespace
