#include "common/ServerTime.h"
#include "data/cache/YRRoleCacheModel.h"
#include "framework/ZAVMultiplexLogicExtend.h"
#include "module/draws/Doors.h"
#include "module/draws/Selection.h"
#include "module/draws/Views.h"
#include "tests/PalaceTest.h"

namespace {

namespace UIView = YRDefine::UIView;
namespace Param = YRDefine::Param;

struct SelectionTest : PalaceTest {
  void OpenHall() { Open(UIView::xuanxiu); }
  static std::int64_t Now() { return YRUtils::GetCurrServerTime() / 1000; }
  /// The card is shown, and the player goes on.
  void SeeCard() {
    Run(300ms);
    Tap("node_show");
    Run(2s);
    EXPECT_TRUE(IsOpen("YRAcquireCardLogic"));
    Tap("RootView");
    Run(300ms);
  }
};

TEST_F(SelectionTest, ADoorOpensForNothingAndThenForYuanbao) {
  OpenHall();
  EXPECT_TRUE(Sees("Free today: 7/7"));
  Tap("btn_select_3");
  Run(200ms);
  EXPECT_EQ(Sent(1141), U8(3));
  SeeCard();
  EXPECT_TRUE(Sees("Free in 3 days"));
  Tap("btn_select_3");
  Run(200ms);
  EXPECT_TRUE(Sees("for 900 yuanbao"));
  Tap("btn_cancel");
  Run(200ms);
  EXPECT_EQ(server.Count(1161), 0);
  Tap("btn_select_3");
  Run(200ms);
  Tap("btn_ok");
  SeeCard();
  EXPECT_EQ(Sent(1161), (Bytes{I16(2023), I32(1)}));
  EXPECT_EQ(YRCacheManager::GetRoleInfoModel().GetYuanbaoNum(), 1100);
}

TEST_F(SelectionTest, WhetherADoorIsFreeFollowsTheServersClock) {
  OpenHall();
  server.Push(3019, List8({{I16(2), I32(Now() + 3600), U8(1), Text("")}}));
  Run(100ms);
  EXPECT_TRUE(Sees("Free in 01:00:00") || Sees("Free in 00:59:59"));
  server.Push(3019, List8({{I16(2), I32(0), U8(1), Text("")}}));
  Run(100ms);
  Tap("btn_select_2");
  Run(200ms);
  EXPECT_EQ(Sent(1141), U8(2)) << "an old countdown must not ask for money";
}

TEST_F(SelectionTest, ADayHasSoManyFreeVisits) {
  OpenHall();
  server.Push(3022, List8({{I16(1), I32(7), Text("")}}));
  Run(100ms);
  EXPECT_TRUE(Sees("Free today: 0/7"));
  Tap("btn_select_1");
  Run(200ms);
  EXPECT_TRUE(Sees("for 100 yuanbao"));
}

TEST_F(SelectionTest, AFullBagAsksForRoomFirst) {
  server.world.Get<Practice::Player>().bagPlaces = -190;
  OpenHall();
  Tap("btn_select_3");
  Run(200ms);
  Tap("btn_ok");
  Run(200ms);
  EXPECT_EQ(Sent(1011), I16(50));
  EXPECT_EQ(server.Count(1141), 0);
}

TEST_F(SelectionTest, PresentsAreTakenDayByDay) {
  Open(UIView::UILoginRewards);
  for (const int day : {2, 3}) {
    Tap("btn_get");
    Run(300ms);
    EXPECT_EQ(Sent(1052), I32(day));
    Tap("btn_close");
    Run(300ms);
  }
  EXPECT_EQ(player.Find("btn_get"), nullptr);
}

TEST_F(SelectionTest, AHeadPictureIsChosenFromTheCatalogue) {
  Enter();
  YRUtils::AddParam(Param::starlist_opened_from_headselect, true);
  Open(UIView::star_list);
  EXPECT_TRUE(Sees("Inner Court: 4 of 8"));
  Tap("btn_ok");
  Run(200ms);
  EXPECT_TRUE(Sees("Choose a card first"));
  Tap("datagrid_star_card");
  Tap("datagrid_star_card");
  Tap("btn_ok");
  Run(200ms);
  EXPECT_EQ(server.Count(1009), 0) << "a second tap takes the choice back";
  Tap("datagrid_star_card");
  Tap("btn_ok");
  Run(300ms);
  EXPECT_EQ(Sent(1009), (Bytes{U8(1), I32(1001)}));
  EXPECT_FALSE(IsOpen("YRStarMultiplexLogic"));
}

TEST_F(SelectionTest, EverybodysNameIsGoodToRead) {
  auto& camps = dynamic_cast<ZAVMultiplexLogicExtend&>(Open(UIView::star_list));
  for (int i = 0; i < camps.GetPagesCount(); ++i) {
    camps.ChangePageByPageIndex(i);
    Run(200ms);
    Picture(fmt::format("selection-stars-{}", i));
  }
  Open(UIView::UITuJian);
  Picture("selection-advances");
}

TEST_F(SelectionTest, TokensAreTraded) {
  server.world.Get<Practice::Items>().all.push_back({40, 6200, 15});
  Open(UIView::UICefeng);
  Tap("sprite_card");
  Run(200ms);
  Tap("btn_ok");
  Run(2s);
  EXPECT_EQ(Sent(1235), (Bytes{I16(5001), U8(5), I32(1)}));
  Tap("RootView");
  Run(300ms);
  EXPECT_EQ(Find("label_num").GetShownText(), "5");
  Tap("sprite_card");
  Run(200ms);
  EXPECT_TRUE(Sees("You need more four-star tokens"));
}

TEST_F(SelectionTest, TheQuestionNamesTodaysPriceUntilTheDoorIsFree) {
  OpenHall();
  server.Push(3019, List8({{I16(3), I32(Now() + 3600), U8(1), Text("")}}));
  Run(100ms);
  TapAndWait("btn_select_3");
  EXPECT_TRUE(Sees("for 900 yuanbao"));
  server.Push(1165, List32({{Text("2023_1"), I32(400)}}));
  Run(100ms);
  EXPECT_TRUE(Sees("for 400 yuanbao"));
  server.Push(3019, List8({{I16(3), I32(0), U8(1), Text("")}}));
  Run(200ms);
  EXPECT_FALSE(player.Find("btn_ok"));
}

}  // namespace
