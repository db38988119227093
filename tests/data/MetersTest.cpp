/*
 * Checks the meters that refill with the server's time, the buffs that speed them up, and pushes
 * that end too early. A push tells from which second a meter counts and at which it is full; its
 * value then follows from the clock and the level's recovery time. The pushes carry seconds but
 * UpdateCurrServerTime takes milliseconds, hence the factor of 1000. Expected values come from the
 * row of level 10.
 */
#include "common/ServerTime.h"
#include "data/cache/YRBufferCacheModel.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/cache/YRStrengthAndEnergyCacheModel.h"
#include "data/cache/YRVipCacheModel.h"
#include "data/config/Levels.h"
#include "tests/data/StateTest.h"

using namespace Practice;  // NOLINT: tests only

/// The meters of a role of level 10, at the server's second 10,000.
class MetersTest : public StateTest {
 protected:
  MetersTest() { YRCacheManager::GetRoleInfoModel().UpdateLvNum(10); }

  const LevelRow& level = ModelManager::GetJsonModel(YRDefine::JSON::level_exp)[10];
  YRStrengthAndEnergyCacheModel& meters = YRCacheManager::GetStrengthAndEnergyCacheModel();

  enum Kind { Strength = 1, Energy, Jingli };
  void Push(Kind kind, int countsFrom, int fullAt, const char* extra = "") {
    // The leading number sets the server's clock, so each push puts it back to second 10,000.
    ZAVByteArray push =
        Body({I32(10'000), List8({{I16(kind), I32(countsFrom), I32(fullAt), Practice::Text(extra)}})});
    meters.UpdateData(push);
  }
};

TEST_F(MetersTest, AMeterGrowsWithTheServersClock) {
  // Counting began three recovery times ago, which makes 3 points.
  Push(Strength, 10'000 - 3 * level.strenRcv, 20'000);
  EXPECT_EQ(meters.GetCurStrength(), 3);
  Events();
  // One millisecond before the fourth point nothing changes, so the result is false and not yet
  // true. Once the meter is full there is no result at all.
  YRUtils::UpdateCurrServerTime(10'000'000 + level.strenRcv * 1000 - 1);
  EXPECT_EQ(meters.UpdateCurStrength(), false);
  YRUtils::UpdateCurrServerTime(10'000'000 + level.strenRcv * 1000);
  EXPECT_EQ(meters.UpdateCurStrength(), true);
  EXPECT_THAT(Events(), testing::ElementsAre("updateRoleAttrInfoEvent"));
  YRUtils::UpdateCurrServerTime(20'000'000);
  EXPECT_EQ(meters.UpdateCurStrength(), std::nullopt);
  EXPECT_EQ(meters.GetCurStrength(), level.strength);
}

TEST_F(MetersTest, NeverBelowNothingNorAboveTheCap) {
  // A count that starts in the future must give 0, not a negative value.
  Push(Energy, 15'000, 20'000);
  EXPECT_EQ(meters.GetCurEnergy(), 0);
  Push(Energy, -2'000'000'000, 20'000);
  EXPECT_EQ(meters.GetCurEnergy(), level.energy);
  // At second 10,000 the meter is just full and the extra 10 go on top of the cap. If it fills a
  // second later, it stops at the plain cap.
  Push(Jingli, 0, 10'000, "10");
  EXPECT_EQ(meters.GetCurJingli(), level.journeyEnergy + 10);
  Push(Jingli, -2'000'000'000, 10'001, "10");
  EXPECT_EQ(meters.GetCurJingli(), level.journeyEnergy);
}

TEST_F(MetersTest, BuffsHaveCapsAndStayUntilNamed) {
  YRBufferCacheModel& buffs = YRCacheManager::GetBufferCacheModel();
  // The values are thousandths: 800 would be 0.8 but is capped at 0.5, and 1500 at 1. The unknown
  // kind Z does no harm to the others.
  ZAVByteArray first = Body(List32({{U8('I'), I16(800)}, {U8('K'), I16(1500)}, {U8('Z'), I16(1)}}));
  buffs.UpdateData(first);
  // Names only L, so the buffs of the first push must stay. A negative value is kept as it is.
  ZAVByteArray second = Body(List32({{U8('L'), I16(-100)}}));
  buffs.UpdateData(second);
  EXPECT_EQ(buffs.GetStrengthBuffer(), 0.5);
  EXPECT_EQ(buffs.GetMoneyBuffer(), 1);
  EXPECT_EQ(buffs.GetExpBuffer(), -0.1);
  Push(Strength, 10'000 - 3 * level.strenRcv, 20'000);
  // A buff of 0.5 halves the recovery time, so three full times give 6 points.
  EXPECT_EQ(meters.GetCurStrength(), 6);  // twice as fast
}

TEST_F(MetersTest, APushThatWasCutShortChangesNothing) {
  YRUtils::UpdateCurrServerTime(5'000);
  YRVipCacheModel& vip = YRCacheManager::GetVipCacheModel();
  // Announces two meters but brings one. Neither the new time nor the complete first meter may be
  // taken over, so everything must be read before anything is stored.
  ZAVByteArray times = Body({I32(10'000), U8(2), I16(Energy), I32(0), I32(20'000), Practice::Text("")});
  EXPECT_THROW(meters.UpdateData(times), ReadPastEnd);
  EXPECT_EQ(YRUtils::GetCurrServerTime(), 5'000);
  EXPECT_EQ(meters.GetEnergyCDTimeHanlder(), 0);
  ZAVByteArray level = Body({U8(9), I32(900)});
  EXPECT_THROW(vip.Update(level), ReadPastEnd);
  EXPECT_EQ(vip.GetVIPLevel(), 0);
}
