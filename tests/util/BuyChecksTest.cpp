/*
 * Checks whether the player can pay a price or has energy left, and what opens if not. The role's
 * money is set once, and the cases then test both sides of the limit.
 */
#include "util/payment/BuyChecks.h"

#include "data/cache/YRRoleCacheModel.h"
#include "data/cache/YRStrengthAndEnergyCacheModel.h"
#include "tests/data/StateTest.h"

using testing::ElementsAre;
using testing::IsEmpty;

using BuyChecksTest = StateTest;

TEST_F(BuyChecksTest, CanThePlayerPay) {
  YRRoleCacheModel& role = YRCacheManager::GetRoleInfoModel();
  role.UpdateYuanbaoNum(25);
  // Currency 2 draws on both amounts, 300 + 200 = 500, so 500 passes, 501 fails and 250 twice
  // still passes.
  role.UpdateYinliangNum(300, 200);
  const struct {
    int price, currency, count;
    bool enough;
  } cases[]{{500, 2, 1, true}, {501, 2, 1, false}, {250, 2, 2, true}, {25, 1, 1, true}, {1, 3, 1, false}};
  for (const auto& one : cases)
    EXPECT_EQ(YRUtils::CheckBuyHandler(one.price, one.currency, one.count), one.enough) << one.price;
  // The failed cases so far must not have raised the offer to buy; this is checked before the
  // yuanbao case, 10 * 3 = 30 against 25, raises it.
  EXPECT_THAT(Events(), IsEmpty());
  // Only yuanbao can be bought.
  EXPECT_FALSE(YRUtils::CheckBuyHandler(10, 1, 3));
  EXPECT_THAT(Events(), ElementsAre("open_charge_win_event"));
  // More than all the money there is does not come out as little.
  EXPECT_FALSE(YRUtils::CheckBuyHandler(2'000'000'000, 2, 3));
}

TEST_F(BuyChecksTest, WithoutEnergyTheWindowForItOpens) {
  EXPECT_FALSE(YRUtils::CheckEnergyHandler(nullptr));
  EXPECT_TRUE(Sees("Green Tea"));
  // A single point of energy is enough to pass.
  YRCacheManager::GetStrengthAndEnergyCacheModel().SetCurEnergy(1);
  EXPECT_TRUE(YRUtils::CheckEnergyHandler(nullptr));
}
