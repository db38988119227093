/*
 * Checks what the role model makes of the server's messages, with VIP packs and server addresses
 * besides. Single attributes come as a code and a text, while cooldowns, limits, buffs and dishes
 * come as lists with rules of their own about what stays. Several answers depend on the server's
 * clock, which the tests set in milliseconds while end times count in seconds. The models are
 * shared through YRCacheManager, and a test that looks at events relies on Events to hand out only
 * what is new.
 */
#include "common/ServerTime.h"
#include "data/cache/YRLoginAccountModel.h"
#include "data/cache/YRLoginCacheModel.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/cache/YRVipCacheModel.h"
#include "data/config/Characters.h"
#include "data/config/Levels.h"
#include "data/config/Rewards.h"
#include "tests/data/StateTest.h"

using testing::ElementsAre;
using YRCacheManager::GetRoleInfoModel;

using RoleTest = StateTest;

TEST_F(RoleTest, ALoginForgetsAllButTheAccount) {
  GetRoleInfoModel().UpdateLvNum(50);
  YRCacheManager::GetAccountInfoModel().table.serverId = "12";
  // Must be read before the reset, which gives the role a higher id. The old id thus tells a role
  // from before the reset.
  const int id = GetRoleInfoModel().id;
  YRCacheManager::ResetCacheWhenReConnectedServer();
  EXPECT_EQ(GetRoleInfoModel().GetRoleLv(), 1);
  EXPECT_EQ(GetRoleInfoModel().GetNewUserGuideStep(), 999);
  EXPECT_GT(GetRoleInfoModel().id, id);
  EXPECT_EQ(YRCacheManager::GetAccountInfoModel().GetServerId(), "12");
}

TEST_F(RoleTest, SingleAttributesByTheirCodes) {
  YRRoleCacheModel& role = GetRoleInfoModel();
  // Code 14 packs six numbers: the second is iniDef, the third and fourth are the range of attack,
  // the last two that of defence. The empty text after it must change nothing.
  role.UpdateSingleAttrChange(14, "10_12_100_150_90_120");
  role.UpdateSingleAttrChange(14, "");
  EXPECT_EQ(role.table.attr.iniDef, 12);
  EXPECT_EQ(role.GetRoleAtkAndDef(), std::pair(std::string("100-150"), std::string("90-120")));
  // Three parts are fewer than the fields there are; the field without a part becomes 0.
  role.UpdateSingleAttrChange(3, "7|5|900");
  EXPECT_EQ(role.table.battle_info.atk_money, 900);
  EXPECT_EQ(role.table.battle_info.atk_suipian, 0);
  // Prince ids go beyond 32 bits, so this text must not be read as an int.
  role.UpdateSingleAttrChange(19, "5000000000");
  EXPECT_EQ(role.GetCurrBattlePrinceId(), 5'000'000'000);
  role.UpdateSingleAttrChange(16, "1");
  EXPECT_EQ(role.GetRoleGender(), 1);
}

TEST_F(RoleTest, AchievementPointsReachRewards) {
  const auto& tiers =
      ModelManager::GetJsonModel(YRDefine::JSON::reward_template).GetAllAchievementItemsSorted();
  // The points a tier asks for are stored as text in stype. The tiers are sorted, so the ends of
  // the list are the lowest and the highest.
  const int first = std::stoi(tiers[0]->stype), last = std::stoi(tiers.back()->stype);
  YRRoleCacheModel& role = GetRoleInfoModel();
  const auto earn = [&](int points) {
    role.UpdateSingleAttrChange(6, std::to_string(points));
    return Events().size();  // says that a new reward waits
  };
  // An event comes only when a new tier is reached: none below the first, one on reaching it, none
  // for a further point. A jump over all the remaining tiers still makes one event, not one for
  // each.
  EXPECT_EQ(earn(first - 1), 0u);
  EXPECT_EQ(earn(first), 1u);
  EXPECT_EQ(earn(first + 1), 0u);
  EXPECT_EQ(earn(last + 1), 1u);
  role.UpdateReceivedAchieveNum(first);
  EXPECT_EQ(role.GetCanGetAchievementRewardsNum(), static_cast<int>(tiers.size()) - 1);
}

TEST_F(RoleTest, AnExpiredDressIsTakenOff) {
  YRRoleCacheModel& role = GetRoleInfoModel();
  role.UpdateSingleAttrChange(16, "0");
  // Each dress is an id and its last second, where 0 means no end. Second 100 itself is still
  // allowed; a millisecond later the whole text gives way to the default "1401_0", with 1500 gone
  // as well.
  role.UpdateSingleAttrChange(12, "1402_100,1500_0");
  YRUtils::UpdateCurrServerTime(100'000);
  EXPECT_EQ(role.GetCloth(), "1402_100,1500_0");
  YRUtils::UpdateCurrServerTime(100'001);
  EXPECT_EQ(role.GetCloth(), "1401_0");
  EXPECT_EQ(role.GetRoleClothImageUrl(), "MIRELOT_M_RES/image/card/dress/1401.png");
}

TEST_F(RoleTest, ADressReplacesItsSuit) {
  const auto& clothes = ModelManager::GetJsonModel(YRDefine::JSON::dic_cloth);
  const ClothRow& coat = clothes[1403];
  // The test stands on these two being of one suit in the table, so it stops here if the table
  // changes.
  ASSERT_EQ(coat.nsuit, clothes[1402].nsuit);
  YRRoleCacheModel& role = GetRoleInfoModel();
  role.SetClothInfo({.id = 1400});
  role.SetClothInfo({.id = 1402, .lv = 3});
  // Takes the place of 1402, so 1400 and 1403 remain. The level asked for below is that of the
  // worn dress.
  role.SetClothInfo({.id = 1403, .lv = 4});
  role.UpdateSingleAttrChange(12, "1403_0");
  EXPECT_EQ(role.GetCurClothLevel(), 4);
  EXPECT_EQ(role.table.role_cloth_table.size(), 2u);
}

TEST_F(RoleTest, CooldownsAndLimitsStayUntilTheirKindIsNamed) {
  YRRoleCacheModel& role = GetRoleInfoModel();
  // A kind never told about counts as enabled.
  EXPECT_EQ(role.GetCDInfoByType(7).enable, 1);
  role.UpdateCDInfo({{.ctype = 7, .ctime = 500, .enable = 0}});
  // Names only kind 8; kind 7 must keep its time of 500.
  role.UpdateCDInfo({{.ctype = 8, .ctime = 600}});
  EXPECT_EQ(role.GetCDInfoByType(7).ctime, 500);
  role.UpdateLimitInfo({{.ltype = 52, .lnum = 3}});
  EXPECT_EQ(role.GetLeagueWheelNum(), 3);
  EXPECT_EQ(role.GetPVPPromotionNum(), 0);
  // A limit that was never sent reads "A_0_0" rather than an empty text.
  EXPECT_EQ(role.GetGuanquanLimitInfo(3).num, "A_0_0");
}

TEST_F(RoleTest, OneBuffIsAChangeAndSeveralAreAll) {
  YRRoleCacheModel& role = GetRoleInfoModel();
  const auto ids = [&] {
    std::vector<int> held;
    for (const auto& [id, buff] : role.GetBuffInfo()) held.push_back(id);
    return held;
  };
  // In a list of several a final time of 0 does not remove the buff, so 2 is held.
  role.UpdateBuffInfo({{.buff_id = 1, .buff_final_time = 50}, {.buff_id = 2, .buff_final_time = 0}});
  EXPECT_THAT(ids(), ElementsAre(1, 2));
  // A list of one is a change: it adds 3, and the next one removes 1 because its final time is 0.
  // An empty list leaves everything as it is.
  role.UpdateBuffInfo({{.buff_id = 3, .buff_final_time = 90}});
  role.UpdateBuffInfo({{.buff_id = 1, .buff_final_time = 0}});
  EXPECT_THAT(ids(), ElementsAre(2, 3));
  EXPECT_EQ(role.GetBuffTime(3), 90);
  role.UpdateBuffInfo({});
  EXPECT_THAT(ids(), ElementsAre(2, 3));
}

TEST_F(RoleTest, LoginRewardsAreDoneWithTheSeventhDay) {
  YRRoleCacheModel& role = GetRoleInfoModel();
  EXPECT_FALSE(role.CheckIsRewardsGetAll());
  // Before any rewards were told about the answer is no; rewards with an empty list count as all
  // taken.
  LoginRewards& rewards = role.table.loginrewards_table.emplace();
  EXPECT_TRUE(role.CheckIsRewardsGetAll());
  // Days and flags alternate. The last flag of 1 is a reward still waiting on day seven; once it
  // is 0, nothing is left.
  rewards.info = {"1", "0", "2", "0", "3", "0", "4", "0", "5", "0", "6", "0", "7", "1"};
  EXPECT_FALSE(role.CheckIsRewardsGetAll());
  rewards.info.back() = "0";
  EXPECT_TRUE(role.CheckIsRewardsGetAll());
}

TEST_F(RoleTest, TheStoveIsHotWhileItsFirstDishCooks) {
  YRRoleCacheModel& role = GetRoleInfoModel();
  YRUtils::UpdateCurrServerTime(100'000);
  // The clock stands at second 100. A dish with end time 0 is skipped, so the second one decides,
  // and it cooks until 101.
  role.UpdateCookingQueue({{.id = 1, .end_time = 0}, {.id = 2, .end_time = 101}});
  EXPECT_TRUE(role.GetIsCooking());
  // The first dish ended at this very second and counts as done. The second still has time left
  // but does not keep the stove hot.
  role.UpdateCookingQueue({{.id = 1, .end_time = 100}, {.id = 2, .end_time = 200}});
  EXPECT_FALSE(role.GetIsCooking());
}

TEST_F(RoleTest, VipPacksOnceTakenStayTaken) {
  YRVipCacheModel& vip = YRCacheManager::GetVipCacheModel();
  using namespace Practice;  // NOLINT
  // The second push leaves out pack 3, which must still count as received.
  for (const char* taken : {"1,3", "1"}) {
    ZAVByteArray push = Body({U8(4), I32(900), Text(taken), U8(0)});
    vip.Update(push);
  }
  EXPECT_EQ(vip.GetVipPrivilegePackCanBuy(), 2);
  EXPECT_TRUE(vip.CheckGiftReceivedByGiftlv(3));
  EXPECT_FALSE(vip.CheckGiftPackEnabledByGiftlv(0));
  // The VIP push also writes the level into the role, so the two models agree.
  EXPECT_EQ(GetRoleInfoModel().table.attr.vip_level, 4);
  EXPECT_GT(vip.GetCurVipLevelConfigData().count, 0);
}

TEST_F(RoleTest, AnAddressWithoutAPortIsNone) {
  // A port above 65535 must give 0; cut to 16 bits, 70000 would pass as 4464. The colons inside
  // the brackets of "[::1]" do not start a port.
  for (const auto& [text, port] : std::vector<std::pair<std::string, int>>{{"10.0.0.1:9000", 9000},
                                                                           {"10.0.0.1", 0},
                                                                           {"10.0.0.1:", 0},
                                                                           {"10.0.0.1:70000", 0},
                                                                           {"", 0},
                                                                           {"[::1]", 0}})
    EXPECT_EQ(ServerAddress(text).port, port) << text;
  // The brackets only guard the host's own colons and are not part of the host.
  const ServerAddress sixth("[::1]:9000");
  EXPECT_EQ(sixth.host, "::1");
  EXPECT_EQ(sixth.port, 9000);
}
