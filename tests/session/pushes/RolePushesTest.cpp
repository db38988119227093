/*
 * Sends pushes with the player's own attributes, money, cooldowns, limits and level, and checks
 * the role model and the other caches that hold the same facts. Single values are checked through
 * Role() or directly in its table. Cases in one Expect run on the same role, so a later push may
 * overwrite what an earlier one set. The level test calls one helper repeatedly and changes only
 * the guide or the open screens in between.
 */
#include "common/ServerTime.h"
#include "data/cache/GuideProgress.h"
#include "data/cache/YRBufferCacheModel.h"
#include "data/cache/YRLeagueCacheModel.h"
#include "data/cache/YRRaidCacheModel.h"
#include "data/cache/YRStrengthAndEnergyCacheModel.h"
#include "data/cache/YRTeamCacheModel.h"
#include "data/cache/YRVipCacheModel.h"
#include "tests/session/pushes/PushTest.h"
#include "util/Fight.h"

namespace {

struct RolePushesTest : PushTest {
  static auto& State() { return Role().table; }
};

// The fields stand in reading order and their types fix the widths. The values 41 and 12 return as
// level and league id. The last value, 5'000'000'000, does not fit in 32 bits, so a narrower read
// anywhere on its way would show.
const Bytes attributes{
    U8(1),     I16(41), I32(2),  I32(3),     I32(4),     U8(5),          I32(6),
    I32(7),    I32(8),  I32(9),  Text("s_"), U8(4),      I32(10),        Text("n"),
    Text("p"), I32(11), U8(2),   I32(12),    Text("hi"), Text("1400_0"), I32(13),
    I32(14),   I32(15), I32(16), I32(17),    I32(18),    U8(3),          I64(5'000'000'000)};

TEST_F(RolePushesTest, FillTheRole) {
  // Some results are computed from the body: 3049 keeps the difference 9 - 4 = 5, and 3055 the sum
  // 1 + 2 + 3 + 4 = 10. Push 3029 carries its values as text split at the bars; its third value,
  // 10, replaces the 7 that 3018 had put into dfs_money. Its type 4 also appears in the name of
  // the event.
  Expect({
      {3001, I32(777), "updateRoleAttrInfoEvent", [] { EXPECT_EQ(Role().GetYuanbaoNum(), 777); }},
      {3002, {U8(1), I32(3600)}, "", [] { EXPECT_EQ(State().fcm.onlineTime, 3600); }},
      {3004,
       {I16(200), U8(2), I32(6), U8(1), U8(1), I32(50), I16(1003)},
       "",
       [] {
         EXPECT_EQ(Role().GetBagCapacity(), 200);
         EXPECT_EQ(Role().GetExtraTeamCapacity(), 2);
         EXPECT_EQ(YRCacheManager::GetRaidModel().GetRefreshCount(), 6);
         EXPECT_TRUE(Role().IsReceivedSalary() && Role().IsReceivedRenown());
         EXPECT_EQ(Role().GetReceivedAchieveNum(), 50);
         EXPECT_EQ(Role().GetBubbleId(), 1003);
       }},
      {1009, {U8(1), Text("s_5001")}, "", [] { EXPECT_EQ(Role().GetHeadInfo(), "s_5001"); }},
      {3006, I32(1), "", [] { EXPECT_EQ(Role().GetFirstChargeIden(), 1); }},
      {3013, I32(99), "updateRoleAttrInfoEvent", [] { EXPECT_EQ(Role().GetRoleExp(), 99); }},
      {3014,
       {I32(5), I32(7)},
       "updateRoleAttrInfoEvent",
       [] {
         EXPECT_EQ(Role().GetUnbindYinliangNum(), 5);
         EXPECT_EQ(Role().GetBindYinliangNum(), 7);
       }},
      {3018,
       {I32(1), I32(2), I32(3), I32(4), I32(5), I32(6), I32(7)},
       "",
       [] { EXPECT_EQ(State().battle_info.dfs_money, 7); }},
      {3029,
       {U8(4), Text("8|9|10")},
       "player_single_attr_4_event, updateRoleAttrInfoEvent",
       [] { EXPECT_EQ(State().battle_info.dfs_money, 10); }},
      {3035, {I16(58), U8(0)}, "", [] { EXPECT_EQ(Role().GetNewUserGuideStep(), 58); }},
      {3036,
       {U8(1), U8(2), U8(3), I32(4), I32(5), I32(6), I32(7), I32(8)},
       "",
       [] { EXPECT_EQ(Role().GetHasBuyChallengePalaceNPCNum(), 8); }},
      {3049, {I32(9), I32(4)}, "", [] { EXPECT_EQ(Role().GetFightDifferenceVal(), 5); }},
      {3054,
       {I32(1), I32(2), I32(3), I32(4), I32(5), I32(6)},
       "update_wuju_info_event",
       [] { EXPECT_EQ(Role().GetWujuInfo().battle_num_has_use, 6); }},
      {3055, {I32(1), I32(2), I32(3), I32(4)}, "", [] { EXPECT_EQ(Role().GetCanPartakeActivityNum(), 10); }},
      {3059, I32(3), "update_proposal_num_event", [] { EXPECT_EQ(Role().GetMarriageProposalCount(), 3); }},
  });
}

TEST_F(RolePushesTest, ReachTheModelsThatShareTheRolesFacts) {
  // One push has to reach the role, league and team models; each keeps its own copy, so each is
  // checked.
  Push(attributes, 3003);
  EXPECT_EQ(Role().GetRoleLv(), 41);
  EXPECT_EQ(Role().GetCurrBattlePrinceId(), 5'000'000'000);
  EXPECT_EQ(YRCacheManager::GetLeagueCacheModel().GetLeagueId(), 12);
  EXPECT_EQ(YRCacheManager::GetLeagueCacheModel().GetCampId(), 2);
  EXPECT_EQ(YRCacheManager::GetTeamCacheModel().GetCurHaremId(), 3);

  Push({I32(2'000'000'000), List8({{I16(3), I32(0), I32(1), Text("5")}})}, 3020);
  // The push gives seconds and the clock gives milliseconds, 2'000'000'000'000 here. Dividing by
  // 10'000 drops the last ten seconds, so the time that passes while the push is handled does not
  // matter.
  EXPECT_EQ(YRUtils::GetCurrServerTime() / 10'000, 200'000'000);
  // The text "5" counts on top of the maximum, so the current value may exceed it.
  EXPECT_EQ(YRCacheManager::GetStrengthAndEnergyCacheModel().GetCurJingli(), Role().GetMaxJingliValue() + 5);
  Push(List32({{U8('K'), I16(250)}}), 3026);
  // The buffer arrives in thousandths: 250 becomes 0.25.
  EXPECT_EQ(YRCacheManager::GetBufferCacheModel().GetMoneyBuffer(), 0.25);
  Push({U8(6), I32(40), Text("1,2"), U8(1)}, 3032);
  EXPECT_EQ(State().attr.vip_level, 6);
}

TEST_F(RolePushesTest, MergeCooldownsAndLimits) {
  const auto limit = [](int type) { return Bytes{I16(type), I32(3), Text("x")}; };
  // In the expected text the scene's calls stand before the events because Expect appends the
  // events afterwards; it does not show which happened first.
  Expect({
      {3019, List8({{I16(4), I32(50), U8(1), Text("")}}), "SetXuanXiuNum 3, updateCDTimeEvent",
       [] { EXPECT_EQ(Role().GetCDInfoByType(4).ctime, 50); }},
      {3022, List8({limit(2), limit(206)}), "limitNumChangeEvent",
       [] { EXPECT_TRUE(!State().isFirstXuanxiu5Stars && State().isFirstXuanxiu5Stars2); }},
      {3022, List8({limit(53)}), "limitNumChangeEvent",
       [] {
         // Limit 53 is kept in two places, so both the role and the league cache must show 3.
         EXPECT_EQ(Role().GetPalaceFightUsedNum(), 3);
         EXPECT_EQ(YRCacheManager::GetLeagueCacheModel().GetWishTreeLimit().at(53).lnum, 3);
       }},
  });
}

/// A battle runs, so a level-up that would show is only marked for later.
TEST_F(RolePushesTest, ANewLevelIsShownWhereNothingElseShowsIt) {
  YRUtils::SetFightState(true);
  const auto shows = [this] {
    // The mark is cleared before each push, so the result tells of this push and not of an earlier
    // one.
    YRUtils::SetNeedShowLevelUpAfterFight(false);
    // Level 42 is sent every time. The third call still expects the mark, so it does not depend on
    // the level having risen.
    Push({I16(42), I32(5)}, 3012);
    EXPECT_EQ(Role().GetRoleLv(), 42);
    return YRUtils::GetNeedShowLevelUpAfterFight();
  };
  auto& guide = The<YRNewUserGuideManager::Progress>();
  // Steps 40 and 41 are the two sides of a boundary: at 40 the level-up is still marked, from the
  // next step it is not. Without a guide it is marked again.
  guide = {.isInGuide = true, .step = 40};
  EXPECT_TRUE(shows());
  guide.step = 41;
  EXPECT_FALSE(shows());
  guide = {};
  EXPECT_TRUE(shows());
  // This screen being open is enough to suppress the mark, even though no guide runs.
  OpenFake("YRExpFightMain");
  EXPECT_FALSE(shows());
}

}  // namespace
