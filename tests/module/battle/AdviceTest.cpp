#include "data/cache/YRBagCacheModel.h"
#include "data/cache/YRVipCacheModel.h"
#include "engine/nodes/CZAVProgressBar.h"
#include "module/battle/Doors.h"
#include "module/battle/Views.h"
#include "tests/module/battle/FoughtBattle.h"
#include "util/Fight.h"

namespace {

namespace View = YRDefine::UIView;

struct AdviceTest : FoughtBattle {
  std::string Advice() {
    Open(View::UIFightLoseCharge);
    const std::string text = Find("lbl_left").GetShownText();
    YRUtils::BackToMainLogic();
    Run(50ms);
    return text;
  }
};

TEST_F(AdviceTest, OnlyPlayersOfTheEarlyLevelsGetSome) {
  const struct {
    int level, vipLevel;
    bool isAdvised;
  } cases[]{{4, 0, false}, {5, 0, true}, {25, 11, true}, {25, 12, false}, {26, 0, false}};
  Enter();
  for (const auto& one : cases) {
    SCOPED_TRACE(fmt::format("level {}, VIP {}", one.level, one.vipLevel));
    Role().UpdateLvNum(one.level);
    YRCacheManager::GetVipCacheModel().table.level = one.vipLevel;
    Open(View::fight_lose);
    Run(3s);
    EXPECT_EQ(IsOpen("YRFightLoseChargeLogic"), one.isAdvised);
    YRUtils::BackToMainLogic();
    Run(50ms);
  }
}

TEST_F(AdviceTest, ALevelUpComesFirst) {
  Enter();
  Role().UpdateLvNum(10);
  YRUtils::SetFightState(true);
  YRUtils::LevelUp(10);
  Open(View::fight_lose);
  Run(3s);
  EXPECT_FALSE(YRUtils::GetNeedShowLevelUpAfterFight());
  EXPECT_FALSE(IsOpen("YRFightLoseChargeLogic"));
}

TEST_F(AdviceTest, TheFirstThatHelpsIsGiven) {
  using testing::HasSubstr;
  constexpr int jewel = 9;
  server.world.Get<Practice::Cards>().all = {{1, 5001, 1, 30, "1,0,0"}, {jewel, 24001, 2}};
  server.world.Get<Practice::Player>().vipLevel = server.world.Get<Practice::Player>().officerRank = 0;
  Enter();
  EXPECT_THAT(Advice(), HasSubstr("empty place"));
  Role().UpdateLvNum(1);  // with one place in the team
  EXPECT_THAT(Advice(), HasSubstr("go without jewels"));
  YRCacheManager::GetBagDataModel().RemoveCardByUUID(jewel);
  Role().UpdateYinliangNum(3000, 801);
  EXPECT_THAT(Advice(), HasSubstr("silver enough"));
  Role().UpdateYinliangNum(3000, 800);
  EXPECT_THAT(Advice(), HasSubstr("your story"));
}

TEST_F(AdviceTest, TheSidesAreComparedAreaByArea) {
  Fought("");
  server.Push(3057, I32(100), I32(20), I32(0), I32(30), I32(99), I32(10), I32(4),  //
              I32(50), I32(20), I32(40), I32(0), I32(99), I32(3), I32(5));
  Run(200ms);
  Open(View::fight_upgrade);
  Run(2s);
  const auto text = [&](std::string_view label) { return Find(label).GetShownText(); };
  EXPECT_EQ(text("lbl_1") + " " + text("lbl_5"), "100 50");
  EXPECT_EQ(text("lbl_9") + " " + text("lbl_10"), "15 7") << "part of the cycle is told with the other side";
  EXPECT_EQ(Find<CZAVProgressBar>("pro_1").GetPercent(), 100);
  EXPECT_EQ(Find<CZAVProgressBar>("pro_3").GetPercent(), 0);
  Picture("battle-get-stronger");
  Role().UpdateLvNum(1);
  Tap("spt_awards");
  Run(200ms);
  EXPECT_TRUE(IsOpen("YRFightUpgradeLogic")) << "treasures are not open yet";
}

TEST_F(AdviceTest, TheTeamsStandSideBySide) {
  Fought("");
  Open(View::fight_team_compare);
  EXPECT_TRUE(Sees("2450") && Sees("Consort Jade Lantern") && Sees("Critical hits 15%") &&
              Sees("Little Bao"));
  EXPECT_TRUE(Sees("Critical hits 3.5%"));
  EXPECT_TRUE(player.Find("lbl_null", 2)) << "two of her cards met nobody";
  EXPECT_FALSE(player.Find("lbl_null", 3));
  Picture("battle-teams");
}

}  // namespace
