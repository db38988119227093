/*
 * Opens the window that refills strength or energy over `asker` and checks what it shows, sends
 * and raises. Caches, parameters or server pushes are set first, then the window is opened and its
 * buttons are tapped, and Run lets the loop carry requests and answers before the results are
 * read. One test leaves the window out and asks the calculation of the next point directly. Two
 * tests empty a shared table for their duration.
 */
#include <utility>

#include "common/ServerTime.h"
#include "data/cache/YRItemBagCacheModel.h"
#include "data/cache/YRMallCacheModel.h"
#include "data/cache/YRStrengthAndEnergyCacheModel.h"
#include "data/cache/YRVipCacheModel.h"
#include "data/config/Items.h"
#include "data/config/Levels.h"
#include "define/Events.h"
#include "define/Values.h"
#include "define/Views.h"
#include "module/windows/Events.h"
#include "module/windows/RecoveryItems.h"
#include "practice/player/Meters.h"
#include "tests/module/windows/WindowEventsTest.h"
#include "util/payment/BuyChecks.h"

namespace {

/// A table without rows for as long as this lives; the tests share the real ones.
template <class Table>
class Emptied {
 public:
  // Writes through the const reference that ModelManager hands out, so the window finds the table
  // empty too. `table` must stay declared before `rows`: members are set up in that order, and the
  // exchange needs the reference.
  explicit Emptied(const TableName<Table>& name)
      : table(const_cast<Table&>(ModelManager::GetJsonModel(name))), rows(std::exchange(table, {})) {}
  // Gives the rows back on any way out of the test, as the tables outlive it.
  ~Emptied() { table = std::move(rows); }
  Emptied(const Emptied&) = delete;
  Emptied& operator=(const Emptied&) = delete;

 private:
  Table& table;
  Table rows;
};

struct RecoveryWindowTest : WindowEventsTest {
  static constexpr std::string_view window = "YRCommonRepairAttributeLogic";

  static std::int64_t SecondsFromNow(int seconds) { return YRUtils::GetCurrServerTime() / 1000 + seconds; }

  void Open(int kind) {
    YRUtils::AddParam(YRDefine::Param::recovery_prop_type, kind);
    ZAVLogicUtil::OpenLogic(YRDefine::UIView::UICommonRepairAttribute, asker.get());
    Run(50ms);
  }
  void OpenForStrength() {
    YRUtils::ShowStengthPoorHandler(asker.get());
    Run(50ms);
  }
};

TEST_F(RecoveryWindowTest, CountsDownToTheNextPointAndToAll) {
  server.Push(3026, List32({{U8('I'), I16(0)}}));  // nothing shortens the 300 seconds for a point
  Run(100ms);
  YRUtils::UpdateCurrServerTime(SecondsFromNow(0) * 1000);
  // 1530 seconds to be full at 300 a point: five whole points take 1500, which leaves 30 for the
  // next.
  YRCacheManager::GetStrengthAndEnergyCacheModel().table.stregth.cd_time =
      static_cast<std::int32_t>(SecondsFromNow(25 * 60 + 30));
  YRUtils::ShowStengthPoorHandler(asker.get());
  EXPECT_EQ(Shown<CZAVLabel>("lbl_all_cd"), "00:25:30");
  EXPECT_EQ(Shown<CZAVLabel>("lbl_next_cd"), "00:00:30");
  Run(950ms);
  EXPECT_EQ(Shown<CZAVLabel>("lbl_all_cd"), "00:25:29");
  EXPECT_EQ(Shown<CZAVLabel>("lbl_next_cd"), "00:00:29");
  // One jump without ticks shows that the time left comes from the clock: 1530 - 0.95 - 600 - 0.1
  // = 928.95 seconds, cut down to 928, or 00:15:28.
  loop.Step(600'000);  // the device sleeps
  Run(100ms);
  EXPECT_EQ(Shown<CZAVLabel>("lbl_all_cd"), "00:15:28");
}

TEST_F(RecoveryWindowTest, TheNextPointFollowsFromWhatIsMissing) {
  // With 500 here kind 1 needs 150 seconds a point instead of 300, while kind 2 keeps its 300.
  server.Push(3026, List32({{U8('I'), I16(500)}, {U8('J'), I16(0)}}));
  // What is left over after whole points is the wait: 1530 - 10 * 150 = 30 and 1499 - 4 * 300 =
  // 299. An exact multiple gives a full point's wait, not 0. With 0 seconds per point there is
  // nothing to divide by, and the whole 1499 comes back.
  const struct {
    int kind, secondsPerPoint, fullIn, nextIn;
  } cases[]{{1, 300, 1530, 30 /* with half the time for a point */},
            {1, 300, 1500, 150},
            {2, 300, 1500, 300},
            {2, 300, 1499, 299},
            {2, 0, 1499, 1499}};
  Run(200ms);
  for (const auto& one : cases) {
    const LevelRow level{.strenRcv = one.secondsPerPoint, .energyRcv = one.secondsPerPoint};
    EXPECT_EQ(FindRecoveryKind(one.kind).NextPointIn(one.fullIn * 1000, level), one.nextIn * 1000)
        << one.fullIn;
  }
}

TEST_F(RecoveryWindowTest, UsesWhatThePlayerHolds) {
  YRCacheManager::GetItemBagDataModel().AddItem({4, 1041, 12});
  server.Do([](Practice::Reply& reply) { Practice::Spend(reply, Practice::Meter::Strength, 10); });
  OpenForStrength();
  EXPECT_TRUE(Sees("Steamed Bun"));
  EXPECT_FALSE(Find<CZAVBtn>("btn_left").IsEnabled());
  Tap("btn_use");
  Run(200ms);
  EXPECT_EQ(server.Last(1031)->body, (Practice::Bytes{I16(4), I16(1), Text("nil")}));  // its place in the bag
  EXPECT_FALSE(IsOpen(window));
  EXPECT_TRUE(Sees("You feel strong again."));
  EXPECT_EQ(Raised(YRDefine::Event::common_repair_attribute_close_callback), 1);
  EXPECT_EQ(server.Count(1164), 0);
}

TEST_F(RecoveryWindowTest, BuysWhatThePlayerLacks) {
  OpenForStrength();
  Tap("btn_right");
  Run(1s);
  EXPECT_TRUE(Sees("Chicken Broth"));
  // Refused, the purchase leaves the window open for another try; Answer lifts the refusal, and
  // the second tap closes it.
  server.Refuse(1166, 5);
  Tap("btn_buy_and_use");
  Run(200ms);
  EXPECT_TRUE(IsOpen(window));
  server.Answer(1166);
  Tap("btn_buy_and_use");
  Run(200ms);
  EXPECT_EQ(server.Last(1166)->body, (Practice::Bytes{I16(1042), I32(1)}));
  EXPECT_FALSE(IsOpen(window));
  EXPECT_EQ(server.Count(1164), 1);
}

TEST_F(RecoveryWindowTest, OffersWhatArrivesWhileItIsOpen) {
  OpenForStrength();
  EXPECT_TRUE(Sees("Buy and use"));
  // In the cache before the event goes out, so that the window finds all twelve when it hears of
  // them.
  YRCacheManager::GetItemBagDataModel().AddItem({4, 1041, 12});
  ZAVAppUtil::CreateAndSendUserDefinedEvent(YRDefine::Event::UpdatePropItemInfoEvent);
  Run(50ms);
  EXPECT_TRUE(Sees("12"));
  EXPECT_TRUE(Sees("Use one"));
  EXPECT_FALSE(Sees("Buy and use"));
}

TEST_F(RecoveryWindowTest, NothingIsSoldBeyondTheLimit) {
  // Two for everybody and one more for the player's VIP level.
  const int vip = YRCacheManager::GetVipCacheModel().GetCurVipLevelConfigData().count;
  // Bought as often as the limit allows, so none is left: with a VIP count of 1 that is 2 + 1 = 3.
  // The same number is the full limit expected after the reset.
  const auto bought = static_cast<std::int16_t>(2 + vip);
  YRCacheManager::GetMallCacheModel().SetLimitInfo({{1043, bought, 0}});
  OpenForStrength();
  Tap("btn_right");
  Run(1s);
  EXPECT_TRUE(Find<CZAVBtn>("btn_buy_and_use").IsEnabled());
  Tap("btn_right");
  Run(1s);
  EXPECT_TRUE(Sees("Eight Treasure Feast"));
  EXPECT_EQ(Shown<CZAVLabel>("lbl_limit_num"), "0");
  EXPECT_FALSE(Find<CZAVBtn>("btn_buy_and_use").IsEnabled());
  EXPECT_FALSE(Find<CZAVBtn>("btn_right").IsEnabled());
  server.Push(1164, List32({}));  // the next day
  Run(100ms);
  EXPECT_EQ(Shown<CZAVLabel>("lbl_limit_num"), std::to_string(bought));
  EXPECT_TRUE(Find<CZAVBtn>("btn_buy_and_use").IsEnabled());
}

TEST_F(RecoveryWindowTest, OpensWithoutAnyItemThatHelps) {
  // Needs a name: a temporary would put the rows back before the window opens.
  const Emptied items(YRDefine::JSON::item_define);
  OpenForStrength();
  EXPECT_TRUE(Sees("Only time will help here."));
  EXPECT_FALSE(Sees("Use one"));
  EXPECT_FALSE(Sees("Buy and use"));
  EXPECT_FALSE(Find<CZAVBtn>("btn_left").IsEnabled());
  EXPECT_FALSE(Find<CZAVBtn>("btn_right").IsEnabled());
  Tap("btn_close");
  EXPECT_FALSE(IsOpen(window));
}

TEST_F(RecoveryWindowTest, WhatTheMallDoesNotSellHasNoPrice) {
  const Emptied goods(YRDefine::JSON::mall_item_define);
  OpenForStrength();
  EXPECT_TRUE(Sees("Steamed Bun"));
  EXPECT_EQ(Shown<CZAVLabel>("lbl_price"), "");
  Tap("btn_buy_and_use");
  Run(200ms);
  EXPECT_EQ(server.Count(1166) + server.Count(1167), 0);
}

TEST_F(RecoveryWindowTest, ATruceHasNoNextPointButPerhapsATreasure) {
  Open(YRDefine::recoveryPropConfig::noBattle);
  EXPECT_FALSE(Sees("Treasure ready in"));
  EXPECT_FALSE(Sees("Truce ends in"));
  Tap("btn_close");
  // 601 seconds are 00:10:01; the last digit stays open below because the clock runs on while the
  // window opens.
  YRUtils::AddParam(YRDefine::Param::compose_cd_time, SecondsFromNow(601));
  Open(YRDefine::recoveryPropConfig::noBattle);
  EXPECT_TRUE(Sees("Treasure ready in"));
  EXPECT_TRUE(Shown<CZAVLabel>("lbl_next_cd").starts_with("00:10:0"));
}

}  // namespace
