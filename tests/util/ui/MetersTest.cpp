/*
 * Writes numbers into the shared role model, lets a YRUIUtils function fill a meter from them, and
 * reads back its labels and bar. Each change to the role is followed by a new call before the
 * checks, because the call is what brings the new numbers into the meter.
 */
#include "util/ui/Meters.h"

#include "data/cache/YRRoleCacheModel.h"
#include "data/config/Levels.h"
#include "engine/nodes/CZAVProgressBar.h"
#include "tests/util/ui/CellTest.h"

TEST_F(CellTest, ExperienceWithinTheLevel) {
  CZAVNode& meter = Hang("meter");
  const auto& levels = ModelManager::GetJsonModel(YRDefine::JSON::level_exp).Rows();
  YRRoleCacheModel& role = YRCacheManager::GetRoleInfoModel();
  role.UpdateExpNum(1);

  role.UpdateLvNum(0);
  YRUIUtils::SetCurExpProgressWithGrid(meter);
  EXPECT_EQ(TextOf(meter, "lbl"), fmt::format("1/{}", levels.front().exp));
  // At the last level the 1 point held no longer counts: both halves of the label show that
  // level's own exp.
  role.UpdateLvNum(levels.back().level);
  YRUIUtils::SetCurExpProgressWithGrid(meter);
  EXPECT_EQ(TextOf(meter, "lbl"), fmt::format("{0}/{0}", levels.back().exp));
}

TEST_F(CellTest, RenownHasNoGoalBeforeTheFirstRank) {
  CZAVNode& meter = *Hang("renown").GetChildren().front();
  YRRoleCacheModel& role = YRCacheManager::GetRoleInfoModel();
  role.table.attr.renown = 50;
  role.table.attr.officer_rank = -1;
  YRUIUtils::SetMyselfRenown(meter);
  EXPECT_EQ(PartOf<CZAVLabel>(meter, 2)->GetString(), "50");
  EXPECT_EQ(PartOf<CZAVProgressBar>(meter, 1)->GetPercent(), 0);

  // Rank 1 has a goal of 200, so 50 points fill 50 / 200 = 25 percent.
  role.table.attr.officer_rank = 1;
  YRUIUtils::SetMyselfRenown(meter);
  EXPECT_EQ(PartOf<CZAVLabel>(meter, 2)->GetString(), "50/200");
  EXPECT_EQ(PartOf<CZAVProgressBar>(meter, 1)->GetPercent(), 25);
}

TEST_F(CellTest, EverybodyCanCookALittle) {
  CZAVNode& panel = Hang("cook_level");
  const struct {
    // An empty string reads as level 1 with 1 point. "2_100" is level 2 with 100 points, and 100
    // of 400 gives 25 percent.
    const char *cook, *level, *exp, *title;
    float percent;
  } cases[]{{"", "1", "1/100", "kitchen_title_1.png", 1},
            {"2_100", "2", "100/400", "kitchen_title_2.png", 25}};
  for (const auto& one : cases) {
    YRCacheManager::GetRoleInfoModel().UpdateCookLv(one.cook);
    YRUIUtils::UpdateCookLvInfo(panel);
    Run(500ms);
    EXPECT_EQ(TextOf(panel, "lbl_lv"), one.level);
    EXPECT_EQ(TextOf(panel, "lbl_pro_exp"), one.exp);
    EXPECT_EQ(PictureOf(panel, "sp_title"), one.title);
    EXPECT_EQ(PartOf<CZAVProgressBar>(panel, "pro_exp")->GetPercent(), one.percent);
  }
}
