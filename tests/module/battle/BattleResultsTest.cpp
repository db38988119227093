#include "define/Events.h"
#include "engine/nodes/CZAVSprite.h"
#include "module/battle/FightScreens.h"
#include "module/battle/Views.h"
#include "module/examinations/Examination.h"
#include "module/palace/PalaceChallenge.h"
#include "module/treasures/Snatch.h"
#include "tests/FakeScreens.h"
#include "tests/module/battle/FoughtBattle.h"
#include "util/Fight.h"

namespace {

namespace Param = YRDefine::Param;
namespace View = YRDefine::UIView;

struct BattleResultsTest : FoughtBattle {
  ZAVUILogicExtend& OpenResult(const YRDefine::View& view) { return Open(view); }
  bool Shows(std::string_view node) const { return player.Find(node) != nullptr; }

  /// Counts what the feature resumes on that started the battle.
  int resumed = 0;
  void Listen() {
    OpenFake("Listener")->OnEvent(YRDefine::Event::BattleAniShowFinished, [this] { ++resumed; });
  }
};

TEST_F(BattleResultsTest, AWinShowsWhatItHasBrought) {
  const struct {
    std::string_view awards;
    std::vector<std::string_view> rows;
  } cases[]{{"", {}},
            {"A_0_0_0,B_0,G_0", {}},
            {"A_0_5", {"+0(+5)"}},
            {"A_1200_100_100,G_25", {"+1200(+200)", "+25"}},
            {"A_10,B_300_6,G_25", {"+10", "+300(+6)", "+25"}}};
  for (const auto& one : cases) {
    SCOPED_TRACE(one.awards);
    Fought(one.awards);
    OpenResult(View::fight_win);
    Run(3s);
    for (std::size_t row = 1; row <= 3; ++row) {
      const std::string name = fmt::format("lbl_award_{}", row);
      EXPECT_EQ(Shows(name) ? Find(name).GetShownText() : "",
                row <= one.rows.size() ? one.rows[row - 1] : "");
    }
    EXPECT_EQ(Shows("spt_no_award"), one.awards.empty());
    EXPECT_FALSE(Shows("card_big_1") || Shows("btn_rob_again"));
    Tap("btn_close_fight");
    Run(50ms);
  }
}

TEST_F(BattleResultsTest, WonCardsStandAroundTheMiddle) {
  const float middle = 320, step = 0.6F * 124;
  const struct {
    std::string_view awards;
    std::vector<float> places;
  } cases[]{{"D_1004_2", {middle}},
            {"C_5001_1_1,C_24001_2_1", {middle - step, middle + step}},
            {"D_99999_1,D_1004_2,C_5001_1_1,D_1005_1", {140, 320, 500}}};
  Fought("");
  OpenResult(View::fight_win);
  Run(3s);
  // The same screen shows one battle after the other, as after a fight that the player repeats.
  for (const auto& one : cases) {
    SCOPED_TRACE(one.awards);
    Fought(one.awards);
    FindLogic<FightWin>(YRDefine::Logic::YRFightWinLogic)->RefreshView();
    Run(2s);
    std::vector<float> places;
    for (const std::string_view card : {"card_big_1", "card_big_2", "card_big_3"})
      if (Shows(card)) places.push_back(Find(card).GetPositionX());
    EXPECT_EQ(places, one.places);
    EXPECT_TRUE(Sees("Lotus Dew") || Sees("Phoenix Tail Crown"));
    EXPECT_FALSE(Shows("spt_no_award"));
  }
}

TEST_F(BattleResultsTest, ASnatchCanBeRepeatedUntilThePieceIsTaken) {
  constexpr int taken = 1, missed = 2, unheardOf = 7;
  for (const int result : {taken, missed, unheardOf}) {
    SCOPED_TRACE(result);
    Fought("A_10,D_1004_1");
    YRUtils::AddParam(Param::vs_preview_info, SnatchRival{.roleName = "Lady Wen", .propId = 1045});
    YRUtils::AddParam(Param::rob_treasure_result_iden, result);
    OpenResult(View::fight_win);
    Run(3s);
    EXPECT_EQ(Sees("Snatch again"), result != taken);
    EXPECT_EQ(Shows("lbl_win_noaward"), result == missed);
    EXPECT_EQ(Shows("card_big_1"), result != missed);
    if (result == unheardOf) break;
    Tap("btn_close_fight");
    Run(50ms);
  }
  server.Refuse(1182, 101);
  Tap("btn_rob_again");
  Run(200ms);
  EXPECT_EQ(Sent(1182), (Bytes{Text("Lady Wen"), I16(1045)}));
  EXPECT_FALSE(YRUtils::GetFightState());
  server.TakeOrder("allow 1182");
  Tap("btn_rob_again");
  Run(200ms);
  EXPECT_FALSE(IsOpen(YRDefine::Logic::YRFightWinLogic));
  Tap("btn_pass");
  Run(3s);
  EXPECT_TRUE(Sees("Snatch again")) << "Lady Wen has hidden it";
}

TEST_F(BattleResultsTest, AnExaminerIsFoughtAgainBelowTheOpenResult) {
  Fought("A_10");
  YRUtils::AddParam(Param::challenge_palace_npc_info_again, PalaceChallenge{.difficulty = 2, .rank = 5});
  OpenResult(View::fight_win);
  Run(3s);
  Tap("btn_rob_again");
  Run(200ms);
  EXPECT_EQ(Sent(1209), (Bytes{U8(5), U8(2)}));
  EXPECT_TRUE(IsOpen(YRDefine::Logic::YRFightWinLogic));
}

TEST_F(BattleResultsTest, ALossCountsWhatItCost) {
  Fought("B_30_6,G_25");
  YRUtils::AddParam(Param::rob_treasure_result_iden, 2);
  OpenResult(View::fight_lose);
  Run(1600ms);
  EXPECT_FALSE(Shows("btn_close_fight"));
  Run(200ms);
  EXPECT_TRUE(Shows("btn_close_fight")) << "1.9 s after it has opened";
  Run(1s);
  EXPECT_TRUE(Sees("-0") && Sees("+30(+6)") && Sees("-25") && Sees("Grow stronger"));
  Picture("battle-result-lost");
  Tap("btn_close_fight");
  Run(50ms);
}

TEST_F(BattleResultsTest, AnExaminationBringsPoints) {
  Fought("A_10");
  YRUtils::AddParam(Param::nonsuch_promotion_wuju_result, WujuResult{7, 35});
  OpenResult(View::fight_win_2);
  Run(3s);
  EXPECT_TRUE(Sees("35") && Shows("spt_liansheng"));
  EXPECT_THAT(Find<CZAVSprite>("spt_liansheng_num").GetPicturePath(),
              testing::EndsWith("spt_liansheng_5.png"));
  Picture("battle-result-examination");
  Tap("btn_close_fight");
  Run(50ms);
  YRUtils::AddParam(Param::nonsuch_promotion_wuju_result, WujuResult{1, 5});
  OpenResult(View::fight_win_2);
  Run(3s);
  EXPECT_FALSE(Shows("spt_liansheng") || Shows("spt_liansheng_num"));
}

TEST_F(BattleResultsTest, EachResultClosesOnceAndTheFeatureResumes) {
  Fought("A_1200_100_100,B_300,G_25,C_5001_1_1,D_1004_2,C_24001_2_1");
  Listen();
  int count = 0;
  for (const auto view : {View::fight_win, View::fight_lose, View::fight_win_2, View::fight_lose_2}) {
    SCOPED_TRACE(view);
    YRUtils::SetFightState(true);
    ZAVUILogicExtend& result = OpenResult(view);
    Run(3s);
    EXPECT_FALSE(YRUtils::GetFightState());
    Picture(fmt::format("battle-result-{}", view));
    const NodePtr close = player.Find("btn_close_fight");
    ASSERT_TRUE(close);
    for (int taps = 0; taps < 2; ++taps) result.OnNodeEvent(NodeEvent::Click, *close, {});
    Run(50ms);
    EXPECT_EQ(resumed, ++count);
    EXPECT_FALSE(Shows("btn_close_fight"));
  }
}

}  // namespace
