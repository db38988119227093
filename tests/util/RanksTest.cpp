/*
 * Checks the order of opponents in lists, and the colours, qualities and titles that belong to
 * ranks and VIP levels. The values are chosen at the bounds, where a comparison that is off by one
 * would show.
 */
#include "util/people/Ranks.h"

#include <algorithm>

#include "data/cache/YRRoleCacheModel.h"
#include "tests/GameTest.h"

using YRUtils::OpponentPlace;

TEST_F(GameTest, TheOrderOfOpponents) {
  YRCacheManager::GetRoleInfoModel().UpdateLvNum(50);
  // Far above the player, near by rank and then by level, far below.
  const std::vector<OpponentPlace> ordered{{75, 9}, {71}, {80}, {60, 1}, {40, 2},
                                           {55, 2}, {30}, {70}, {20, 1}};
  std::vector<OpponentPlace> list = ordered;
  // Sorts from nine different starts, so an order that depends on the input would show. No level
  // occurs twice, so it identifies the entry.
  for (std::size_t turn = 0; turn < list.size(); ++turn) {
    std::ranges::rotate(list, list.begin() + 1);
    auto sorted = list;
    std::ranges::sort(sorted, YRUtils::PlayerListSortFunc);
    for (std::size_t i = 0; i < ordered.size(); ++i) EXPECT_EQ(sorted[i].level, ordered[i].level);
  }
}

TEST_F(GameTest, ColoursAndQualitiesChangeAtTheirBounds) {
  EXPECT_EQ(YRUtils::GetGuanXianColorByGuanPinLevelForHtml(16), "#9148be");
  EXPECT_EQ(YRUtils::GetGuanXianColorByGuanPinLevelForHtml(17), "#e10404");
  EXPECT_FALSE(YRUtils::GetGuanXianColorByGuanPinLevel(21));
  EXPECT_FALSE(YRUtils::GetGuanXianColorByGuanPinLevel(-1));
  std::string qualities;
  // Levels up to 0 have quality 1, and from 1 on every three levels add one: 1 to 3 give 2, and 13
  // to 15 give 6.
  for (int vip = -3; vip <= 15; ++vip) qualities += std::to_string(YRUtils::GetQualityByVipLevel(vip));
  EXPECT_EQ(qualities, "1111222333444555666");
  EXPECT_EQ(YRUtils::GetGuanXianByGuanPinLevel(0), YRUtils::GetGuanXianByGuanPinLevel(1));
  EXPECT_EQ(YRUtils::GetRankAndTitle(0, 0), "No rank yet");
  EXPECT_EQ(YRUtils::GetGuanPinTitle("1001_1002"), "Gentle Clever");
  EXPECT_EQ(YRUtils::GetGuanPinTitle("1001"), "");
}
