#include "engine/nodes/CZAVLabel.h"
#include "framework/lists/ZAVDataListLogicExtend.h"
#include "module/banquet/BanquetScreen.h"
#include "module/banquet/Doors.h"
#include "module/powers/OfficialPowers.h"
#include "module/powers/Views.h"
#include "tests/PalaceTest.h"

namespace {

struct BanquetTest : PalaceTest {
  void Join(const YRBridge::BanquetEntry_1284& standing = {
                .join = 2, .rank = 9, .lunchID = 2, .preShakeCount = 44}) {
    Open(YRDefine::UIView::UIGuanquanLunch);
    FindLogic<BanquetScreen>("YRGuanquanLunchLogic")->SetMetaData(standing);
    Run(200ms);
  }
  /// Up to the first bite.
  void Start() {
    Tap("sp_mode_touch");
    Run(100ms);
    Tap("btn_start");
    Run(4900ms);
  }
  void Eat(int bites) {
    for (int i = 0; i < bites; ++i) Tap("sp_touch");
  }
  std::string Shown(std::string_view label) { return Find<CZAVLabel>(label).GetShownText(); }
};

TEST_F(BanquetTest, EachTapCountsUntilTheTimeIsOver) {
  Join();
  EXPECT_EQ(Shown("lbl_count"), "44") << "her last round";
  Picture("banquet-1-modes");
  Start();
  Eat(9);
  Run(700ms);
  Eat(21);
  Picture("banquet-2-eating");
  Run(7s);
  Eat(1);
  EXPECT_EQ(Shown("lbl_time"), "8");
  Run(8s);
  EXPECT_EQ(Shown("lbl_time"), "0");
  EXPECT_EQ(server.Count(1286), 0);
  Run(1s);
  EXPECT_EQ(Sent(1286), I16(31));
  EXPECT_TRUE(Sees("Silver"));
  Tap("btn_close");
  Run(300ms);
  EXPECT_EQ(Shown("lbl_count"), "31");
  EXPECT_TRUE(player.Find("sp_mode_touch")) << "the next round can begin";
}

TEST_F(BanquetTest, AReconnectCostsNoTap) {
  Join();
  Start();
  YRUtils::ShowLoadingAnimation();
  Eat(3);
  EXPECT_EQ(Shown("lbl_count"), "3");
  YRUtils::HideLoadingAnimation();
}

TEST_F(BanquetTest, ACallCostsNoRound) {
  Join();
  Start();
  Eat(3);
  SleepWithoutConnection(30s);
  Eat(2);
  EXPECT_EQ(Shown("lbl_count"), "5");
}

TEST_F(BanquetTest, BothThumbsCount) {
  Join();
  Start();
  TouchDispatcher thumbs;
  thumbs.TouchDown({200, 300});
  thumbs.FurtherTouchDown({440, 300});
  thumbs.TouchUp({200, 300});
  Run(20ms);
  EXPECT_EQ(Shown("lbl_count"), "2");
}

TEST_F(BanquetTest, ARefusedRoundIsCountedInTheEnd) {
  Join();
  server.Refuse(1286, 102);
  Start();
  Eat(31);
  Run(17s);
  EXPECT_EQ(server.Count(1286), 1);
  server.TakeOrder("allow 1286");
  Run(5s);
  EXPECT_EQ(Sent(1286), I16(31));
  EXPECT_TRUE(Sees("Silver"));
  Tap("btn_close");
  Run(300ms);
  EXPECT_TRUE(player.Find("sp_mode_touch"));
}

TEST_F(BanquetTest, ARoundIsCountedOnceWhenItsAnswerIsLost) {
  Join({.join = 5, .rank = 9, .lunchID = 2});
  for (const bool isCounted : {true, false}) {
    SCOPED_TRACE(isCounted);
    isCounted ? (server.losesAnswers = true) : (server.Ignore(1286), false);
    Start();
    Eat(31);
    Run(17s);
    const int reports = server.Count(1286);
    server.losesAnswers = false;
    server.TakeOrder("allow 1286");
    SleepWithoutConnection();
    Run(1s);
    EXPECT_EQ(server.Count(1286), isCounted ? reports : reports + 1);
    if (player.Find("btn_close")) TapAndWait("btn_close");
    EXPECT_EQ(Shown("lbl_left_count"), isCounted ? "4" : "3");
  }
}

TEST_F(BanquetTest, WhoHasEatenEnoughWatches) {
  Join({.join = 0, .lunchID = 1});
  Tap("sp_mode_shake");
  Run(100ms);
  EXPECT_TRUE(Sees("isn't open yet"));
  Tap("sp_mode_touch");
  Run(3s);
  Tap("sp_mode_touch");
  Run(100ms);
  EXPECT_TRUE(Sees("eaten enough"));
  EXPECT_FALSE(player.Find("btn_start"));
}

TEST_F(BanquetTest, TheRankingHasTenGuestsAPage) {
  Join();
  Tap("btn_rank");
  Run(300ms);
  Picture("banquet-3-ranking");
  Tap("btn_arrow_right");
  Run(300ms);
  EXPECT_EQ(Sent(1285), (Bytes{I32(2), I16(10)}));
  EXPECT_TRUE(Sees("11"));
  EXPECT_EQ(server.Count(1285), 2);
}

TEST_F(BanquetTest, WhoHasNotEatenHasNoPlace) {
  Join({.join = 2, .rank = 0});
  EXPECT_EQ(Shown("lbl_rank"), "None yet");
  Picture("banquet-no-place");
  server.Answer(1285, I32(0), I16(0), I32(1), I32(0), List32({}));
  TapAndWait("btn_rank");
  EXPECT_EQ(Shown("lbl_rank"), "None yet");
}

TEST_F(BanquetTest, PrizesGoByTheLastRound) {
  Join({.join = 1, .lunchID = 3, .isSame = 1, .preShakeCount = 21});
  Tap("btn_tips");
  Run(300ms);
  EXPECT_TRUE(Sees("12000 silver") || Sees("12000")) << "the second tier of the grandest banquet";
  Picture("banquet-4-prizes");
}

TEST_F(BanquetTest, HoldingOneIsPaidForAndAnnounced) {
  auto& her = server.world.Get<Practice::Player>();
  her.officerRank = 14;
  her.yuanbao = 500;
  Enter();
  YRUtils::AddParam(YRDefine::Param::guanquan_type, 1);
  Open(YRDefine::UIView::UIGuanquanRoot);
  FindLogic<ZAVDataListLogicExtend>("YRGuanquanDataListLogic")->MoveToItemAtIndex(5);
  Run(200ms);
  Tap("btn_do_6");
  Run(300ms);
  Picture("banquet-0-hold");
  Tap("btn_eat_3");
  Run(300ms);
  EXPECT_TRUE(Sees("800 yuanbao"));
  Tap("btn_cancel");
  Run(300ms);
  Tap("btn_eat_2");
  Run(300ms);
  Tap("btn_ok");
  Run(300ms);
  EXPECT_EQ(Sent(1275), (Bytes{U8(14), Text(""), U8(1), Text("2")}));
  EXPECT_EQ(her.yuanbao, 200);
  EXPECT_TRUE(Sees("The banquet begins"));
  EXPECT_FALSE(IsOpen("YRGuanquanRootLogic"));
}

}  // namespace
