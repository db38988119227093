/*
 * Checks how the friend list keeps its order, how renames and praise reach friends and enemies,
 * and how the market is renumbered. Meet adds a person and Order joins the names into one word, so
 * a whole order is compared as a text such as "aebcgdf". The lists, the marriage and the role are
 * shared through YRCacheManager, and the tests expect to start with empty lists.
 */
#include "data/cache/YRFriendsAndEnemiesCacheModel.h"
#include "data/cache/YRMarriageCacheModel.h"
#include "data/cache/YRRoleCacheModel.h"
#include "tests/data/StateTest.h"

namespace {

/// Friends by a letter for their names and places.
struct FriendsTest : StateTest {
  YRFriendsAndEnemiesCacheModel& people = YRCacheManager::GetFriendsAndEnemiesCacheModel();

  // The numbers are narrowed to bytes and must stay within 0 to 255. A role id that is already a
  // friend updates that friend instead of adding another.
  void Meet(const char* name, int roleId, int online, int vipLevel = 0, int rank = 0) {
    FriendInfo person;
    person.name = name;
    person.role_id = roleId;
    person.online = static_cast<std::uint8_t>(online);
    person.vip_level = static_cast<std::uint8_t>(vipLevel);
    person.guanpin = static_cast<std::uint8_t>(rank);
    people.AddFriend(person);
  }
  std::string Order() const {
    std::string names;
    for (const FriendPtr& person : people.GetFriendsByPageIdx(0, 100)) names += person->name;
    return names;
  }
};

TEST_F(FriendsTest, EachStandsWhereOnlineVipLevelAndRankPutIt) {
  Meet("a", 1, 1, 5);
  Meet("b", 2, 1, 3);
  Meet("c", 3, 0, 9);
  Meet("d", 4, 0, 1);
  // The first four were met in their final order, so the result does not hang on how the model
  // places people before this call.
  people.SetHasQueryData(true);

  Meet("e", 5, 1, 3, 2);  // outranks b
  Meet("f", 6, 0, 1);     // an equal comes behind
  Meet("g", 7, 0, 4);
  EXPECT_EQ(Order(), "aebcgdf");
  // d, now online with VIP level 1, goes behind b, the last one online. Then a, offline with level
  // 5, lands between c with 9 and g with 4.
  people.UpdateFriendOnlineWithRoleId(4, 1);
  EXPECT_EQ(Order(), "aebdcgf");
  people.UpdateFriendOnlineWithRoleId(1, 0);
  EXPECT_EQ(Order(), "ebdcagf");
}

TEST_F(FriendsTest, TheFirstToLeaveGoesBehindAllWhoAreOnline) {
  // The letter's character code serves as the role id, which is why 'a' finds the person below.
  // Nobody is offline yet, so a has no offline friend to stop at and must reach the very end.
  for (const char* name : {"a", "b", "c"}) Meet(name, name[0], 1);
  people.UpdateFriendOnlineWithRoleId('a', 0);
  EXPECT_EQ(Order(), "bca");
}

TEST_F(FriendsTest, TheSpouseStaysOnTop) {
  // The player is the wife in the record, so the spouse is s. The marriage is set before s is met,
  // because it decides the place.
  YRCacheManager::GetRoleInfoModel().table.accountInfo.roleName = "Me";
  MarriageRecord marriage;
  marriage.husband_role_name = "s";
  marriage.wife_role_name = "Me";
  YRCacheManager::GetMarriageCacheModel().UpdateMarriageInfo(marriage);
  Meet("a", 1, 1, 9);
  people.SetHasQueryData(true);
  Meet("s", 2, 0);
  // VIP level 13 lifts b over a, but not over s, who is offline with level 0.
  Meet("b", 3, 1, 13);
  people.UpdateFriendOnlineWithRoleId(2, 1);
  people.UpdateFriendOnlineWithRoleId(2, 0);
  EXPECT_EQ(Order(), "sba");
}

TEST_F(FriendsTest, AnUpdateKeepsThePlaceAndTheLikes) {
  Meet("a", 1, 0);
  Meet("b", 2, 0);
  // Kind 3 carries praise: "1_25" sets isPraise to 1 and praiseNum to 25 for role 1.
  people.UpdateFriendNameWithRoleId(3, 1, "1_25");
  EXPECT_EQ(people.GetFriendInfoTable(), people.GetFriendsInfoByName("a"));
  const FriendPtr shown = people.GetFriendsInfoByName("a");
  // The update must write into the existing object, since the pointer taken before has to show
  // level 7. The new record brings no praise, so the old praise must survive it.
  Meet("A", 1, 0, 7);
  EXPECT_EQ(Order(), "Ab");
  EXPECT_EQ(shown->vip_level, 7);
  EXPECT_EQ(shown->isPraise, 1);
  EXPECT_EQ(shown->praiseNum, 25);
  EXPECT_EQ(people.GetFriendLvByName("a"), 1);  // nobody's any more
}

TEST_F(FriendsTest, ScreensHearOfChangesOnceTheListIsComplete) {
  Meet("a", 1, 0);
  // Another role id with the same name: the list still shows the name once.
  Meet("a", 2, 0);
  people.UpdateDataBroadcast();
  EXPECT_EQ(Order(), "a");
  EXPECT_THAT(Events(), testing::IsEmpty());
  people.SetHasQueryData(true);
  people.UpdateDataBroadcast();
  EXPECT_THAT(Events(), testing::ElementsAre("update_flower_friendlist_event"));
}

TEST_F(FriendsTest, AnEnemyWhoBecomesAFriendIsNoEnemyAnyMore) {
  EnemyRecord rival;
  rival.name = "a";
  rival.role_id = 1;
  people.AddEnemy(rival);
  people.UpdateFriendNameWithRoleId(3, 1, "0_9");
  // Adding the same enemy again keeps one entry, and its praise count reads 0, not the 9 sent
  // before.
  people.AddEnemy(rival);
  EXPECT_EQ(people.GetEnemiesTotalNum(), 1);
  EXPECT_EQ(people.GetEnemy()->praiseNum, 0);
  Meet("a", 1, 0);
  EXPECT_EQ(people.GetEnemiesTotalNum(), 0);
}

TEST_F(FriendsTest, AFriendWhoHasRobbedTakesAnotherNameInBothLists) {
  Meet("a", 1, 0);
  EnemyRecord rival;
  rival.name = "a";
  rival.role_id = 1;
  people.AddEnemy(rival);
  // Kind 1 is a rename. It goes by role id, so both lists must find the person under the new name.
  people.UpdateFriendNameWithRoleId(1, 1, "b");
  EXPECT_TRUE(people.GetFriendsInfoByName("b") && people.GetEnemiesInfoByName("b"));
}

TEST_F(FriendsTest, TheMarketClosesTheGapOfWhoWasBought) {
  MarketRecord first, second, third;
  first.roleName = "Wen", second.roleName = "Lin", third.roleName = "Mei";
  people.SetBuySlaveTab({first, second, third});
  // Mei moves from index 3 to 2, as the indices count from 1 without gaps. A name that is not on
  // the market changes nothing.
  people.RemoveBuySlave("Lin");
  people.RemoveBuySlave("Nobody");
  ASSERT_EQ(people.GetBuySlaveTab().size(), 2U);
  EXPECT_EQ(people.GetBuySlaveTab()[0].index, 1);
  EXPECT_EQ(people.GetBuySlaveTab()[1].index, 2);
  EXPECT_EQ(people.GetBuySlaveTab()[1].roleName, "Mei");
}

}  // namespace
