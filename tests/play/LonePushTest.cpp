/*
 * Each test brings up a screen, sends pushes from the practice server and reads the nodes or texts
 * on show. Nothing is tapped or reopened after a push, so the open screen must change by itself.
 * Checks before the push make sure that the change is not there already.
 */
#include "common/ServerTime.h"
#include "data/cache/YRFriendsAndEnemiesCacheModel.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/CZAVSprite.h"
#include "practice/marriage/Wedding.h"
#include "practice/travel/Journey.h"
#include "tests/PalaceTest.h"

/// The server may tell of a change by one push alone, long after the screen that shows it has opened.

namespace {

namespace UIView = YRDefine::UIView;

struct LonePushTest : PalaceTest {
  template <class... Fields>
  void Push(int id, const Fields&... fields) {
    server.Push(id, fields...);
    // Lets the client take in the push before the caller checks the screen.
    Run(200ms);
  }
};

TEST_F(LonePushTest, HerNewHeadLooksOutOfTheTopBar) {
  Enter();
  const auto head = [this] { return Find<CZAVSprite>("sprite_head").GetPicturePath(); };
  const std::string before = head();
  Push(3029, U8(10), Text("s_4003"));
  EXPECT_NE(head(), before);
}

TEST_F(LonePushTest, ANewDayEndsThePractice) {
  Enter();
  const auto icon = [this] { return Find<CZAVSprite>("btn_practice").GetPicturePath(); };
  const std::string resting = icon();
  // Divided before the cast so that it fits 32 bits: 5,000,000 gives 5,000 + 600 = 5,600, still
  // ahead of the server's clock.
  const auto due = static_cast<std::int32_t>(YRUtils::GetCurrServerTime() / 1000 + 600);
  Push(3063, List32({{U8(1), U8(1), I32(due), I16(0), I32(0), I32(0)}}));
  EXPECT_NE(icon(), resting);
  Push(3060, I32(2), Text("1_1_2_0"));
  EXPECT_EQ(icon(), resting);
}

TEST_F(LonePushTest, ANewDayBringsItsPresent) {
  Open(UIView::UILoginRewards);
  Push(3060, I32(2), Text("1_1_2_1"));
  EXPECT_FALSE(player.Find("btn_get"));
  // The pair 3_0 joins 1_1 and 2_1, and with it the button appears.
  Push(3060, I32(3), Text("1_1_2_1_3_0"));
  EXPECT_TRUE(Sees("your day 3") && player.Find("btn_get"));
}

TEST_F(LonePushTest, HerPartnerHasAnotherName) {
  Enter();
  server.Do([](Practice::Reply& reply) { Practice::Marry(reply, "Captain Rong"); });
  Open(UIView::roleinfo);
  EXPECT_TRUE(Sees("Captain Rong"));
  Push(3087, U8(1), Text("General Rong"));
  EXPECT_TRUE(Sees("General Rong"));
}

TEST_F(LonePushTest, AFriendLessIsCounted) {
  Open(UIView::friends);
  const auto count = [this] {
    // Reads the leading digits only, and throws if the label starts with none.
    return std::stoi(Find<CZAVLabel>("lbl_total_friends_or_enemies").GetString());
  };
  const int before = count();
  const auto friends = YRCacheManager::GetFriendsAndEnemiesCacheModel().GetFriendsByPageIdx(0, 1);
  ASSERT_FALSE(friends.empty());
  // A copy, as the push may drop the friend's entry.
  const std::string name = friends.front()->name;
  Push(3053, U8(1), Text(name));
  EXPECT_EQ(count(), before - 1);
  EXPECT_FALSE(Sees(name));
}

TEST_F(LonePushTest, FlowersGrowOnTheMap) {
  server.world.Get<Practice::Journey>().Of({}).openMaps = {1, 2, 3};
  Open(UIView::UITravel);
  TapAndWait("datagrid_travel_item", 3);
  EXPECT_FALSE(player.Find("spt_flower"));
  Push(3088, I32(1), I32(24003), I32(1));
  EXPECT_TRUE(player.Find("spt_flower"));
  // A 0 with nothing after it clears the flower that the push before had brought.
  Push(3088, I32(0));
  EXPECT_FALSE(player.Find("spt_flower"));
}

}  // namespace
