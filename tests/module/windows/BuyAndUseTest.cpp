/*
 * Tests the question that offers an item for sale and orders it on btn_ok. The item's number
 * decides which request goes out, what it carries and whether the caller is told through bought.
 * The window stays open until a reply to its own order succeeds, so refusals and replies to other
 * purchases leave it standing.
 */
#include "data/cache/YRMallCacheModel.h"
#include "data/config/Items.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/CZAVSprite.h"
#include "tests/module/windows/WindowsTest.h"
#include "util/screens/Dialogs.h"

namespace {

struct BuyAndUseTest : WindowsTest {
  int bought = 0;

  void Offer(int item) {
    YRUtils::OpenConfirmBuyAndUseLogic(*asker, item, [this] { ++bought; });
  }
  static bool IsOffered() { return IsOpen("YRConfirmBuyAndUseLogic"); }
};

TEST_F(BuyAndUseTest, EachItemIsOrderedInItsOwnWay) {
  const Bytes one = I32(1), nobody = Text("nil");
  // Per item: the request it goes out as, the body, and whether the caller hears of the success.
  const struct {
    int item, request;
    Bytes body;
    bool tells;
  } cases[]{{1108, 1161, {I16(1108), one}, true},
            {1117, 1161, {I16(1117), one}, true},
            {1118, 1161, {I16(1118), one}, true},
            {4112, 1652, {}, false},
            {4113, 1653, {}, false},
            {1107, 1166, {I16(1107), one, nobody}, true},
            {9999, 1166, {I16(9999), one, nobody}, true}};  // newer than the tables
  for (const auto& each : cases) {
    SCOPED_TRACE(each.item);
    bought = 0;
    Offer(each.item);
    EXPECT_TRUE(Sees(each.request == 1161 ? "Buy it" : "Buy and use"));
    Tap("btn_ok");
    EXPECT_TRUE(IsOffered()) << "until the reply";
    Run(200ms);
    // Counts run on through the loop. 1108, 1117 and 1118 share request 1161, giving 1, 2 and 3;
    // 9999 is the second to use 1166.
    EXPECT_EQ(server.Count(each.request),
              1 + (each.item == 1117) + 2 * (each.item == 1118) + (each.item == 9999));
    EXPECT_EQ(Sent(each.request), each.body);
    EXPECT_EQ(bought, each.tells ? 1 : 0);
    EXPECT_FALSE(IsOffered() || YRUtils::IsShowLoadingAnimation());
  }
}

TEST_F(BuyAndUseTest, ARefusalLeavesAnotherTry) {
  Offer(1107);
  server.Refuse(1166, 5);
  // The refusal holds for both tries. The second tap must send a new request, so the first must
  // not leave the window waiting.
  for (int tries = 1; tries <= 2; ++tries) {
    Tap("btn_ok");
    Run(200ms);
    EXPECT_EQ(server.Count(1166), tries);
    EXPECT_TRUE(IsOffered());
  }
  EXPECT_EQ(bought, 0);
}

TEST_F(BuyAndUseTest, TheAnswerToAnotherPurchaseIsNotItsOwn) {
  Offer(1108);
  // A successful reply of the right kind arrives before btn_ok was tapped, so it cannot belong to
  // this offer.
  server.game.Send({1161, 0, Text("D_3002_1").raw});
  Run(200ms);
  EXPECT_TRUE(IsOffered());
  EXPECT_EQ(bought, 0);
}

TEST_F(BuyAndUseTest, ARebateStrikesThePriceOut) {
  const std::int64_t price =
      ModelManager::GetJsonModel(YRDefine::JSON::mall_item_define).GetItemInfoById(1108).price;
  ASSERT_GT(price, 0);
  Offer(1108);
  EXPECT_EQ(Shown<CZAVLabel>("lbl_price"), std::to_string(price));
  EXPECT_FALSE(player.Find("spt_line"));
  // The offer is opened again because the rebate is set in between.
  Tap("btn_close");
  YRCacheManager::GetMallCacheModel().SetRebateInfo({{"1108_1", 80}});
  Offer(1108);
  EXPECT_EQ(Shown<CZAVLabel>("lbl_debate"), "80");
  // The line is stretched by the number of digits: a price of 100 gives a scale of 3.
  EXPECT_EQ(Find("spt_line").GetScaleX(), static_cast<float>(std::to_string(price).size()));
}

}  // namespace
