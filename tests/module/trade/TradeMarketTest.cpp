/*
 * Opens the mansion's market with prices laid down as the server's answer and checks when it asks
 * again, what it lets the player trade and where it leads back to. An offer holds the moment of
 * the next prices and the list of goods. It has to be set before the window asks for it, which is
 * why Offer comes before Open, and a second Offer serves the next question.
 */
#include "common/ServerTime.h"
#include "data/cache/YRRoleCacheModel.h"
#include "engine/nodes/CZAVBtn.h"
#include "module/trade/Doors.h"
#include "tests/PalaceTest.h"

namespace {

namespace UIView = YRDefine::UIView;

struct TradeMarketTest : PalaceTest {
  // Server time is in milliseconds; the moments in an offer are in seconds.
  static std::int64_t Now() { return YRUtils::GetCurrServerTime() / 1000; }
  static Bytes Good(int id, int price, int traded = 0) { return {I16(id), I32(price), U8(0), I32(traded)}; }
  void Offer(std::int64_t nextPrices, const std::vector<Bytes>& goods) {
    server.Answer(1405, I16(4101), I32(nextPrices), List8(goods));
  }
};

constexpr int pakChoi = 1, ginseng = 7, box = 10;

TEST_F(TradeMarketTest, AMomentThatHasPassedIsNoReasonToAskWithoutEnd) {
  Enter();
  // The next prices seem due for 100 seconds already. The window must pause before asking again:
  // one question after 4 seconds, the second by 7.
  Offer(Now() - 100, {Good(pakChoi, 45)});
  Open(UIView::UIMansionTrade);
  Run(4s);
  EXPECT_EQ(server.Count(1405), 1);
  Run(3s);
  EXPECT_EQ(server.Count(1405), 2);
}

TEST_F(TradeMarketTest, NothingIsTradedForAPriceThatIsGone) {
  Enter();
  Offer(Now() + 10, {Good(pakChoi, 45)});
  Open(UIView::UIMansionTrade);
  Tap("btn_buy");
  // Laid ready while the buying window still shows 45. The old price ends after 10 seconds, so by
  // the 15th the trade must be held back on the client.
  Offer(Now() + 600, {Good(pakChoi, 46)});
  Run(15s);
  Tap("btn_trade");
  Run(200ms);
  EXPECT_TRUE(Sees("The market has new prices. Look again before you buy."));
  EXPECT_EQ(server.Count(1406), 0);
}

TEST_F(TradeMarketTest, WhatIsTypedIsTakenOverAndKeptWithinBounds) {
  Enter();
  Offer(Now() + 600, {Good(pakChoi, 45, 90)});
  server.Answer(1406, I16(4101), I32(Now() + 600), List8({Good(pakChoi, 45, 99)}));
  Open(UIView::UIMansionTrade);
  Tap("btn_buy");
  Run(100ms);
  // Twenty digits are more than 64 bits can hold. With 90 of 99 already bought, the number must
  // come down to the 9 that are left.
  Type("txf_num", "99999999999999999999");
  Tap("btn_trade");
  Run(200ms);
  EXPECT_EQ(Sent(1406), (Bytes{I16(pakChoi), U8(1), I32(45), I16(9)}));
  EXPECT_TRUE(Sees("Bought!"));
  EXPECT_FALSE(Find<CZAVBtn>("btn_buy").IsEnabled());
  EXPECT_TRUE(Find<CZAVBtn>("btn_sale").IsEnabled()) << "selling for silver has no limit";
}

TEST_F(TradeMarketTest, LeadsIntoTheMansionOnlyWhoHasOne) {
  constexpr int opens = 18;
  // The last level without a mansion and the first with one, 17 and 18.
  for (const int level : {opens - 1, opens}) {
    Open(UIView::UIMansionTrade);
    YRCacheManager::GetRoleInfoModel().table.attr.lv = level;
    Tap("btn_return");
    Run(200ms);
    EXPECT_FALSE(IsOpen("YRMansionTradeLogic"));
    EXPECT_EQ(IsOpen("YRMansionLogic"), level == opens) << level;
  }
}

TEST_F(TradeMarketTest, SomeGoodsAreOnlyBoughtOrOnlySold) {
  Enter();
  Offer(Now() + 600, {Good(ginseng, 9), Good(box, 20, 10), Good(999, 1)});
  Open(UIView::UIMansionTrade);
  EXPECT_NE(player.Find("btn_sale"), nullptr);
  EXPECT_EQ(player.Find("btn_sale", 2), nullptr);
  // This is the box's button, since ginseng can only be sold and has none. Its 10 are used up.
  EXPECT_FALSE(Find<CZAVBtn>("btn_buy").IsEnabled()) << "all ten are sold";
  EXPECT_NE(player.Find("spt_stamp"), nullptr);
  Tap("btn_sale");
  Run(100ms);
  EXPECT_TRUE(Sees("You have no Ginseng Root to sell."));
  Picture("market");
}

}  // namespace
