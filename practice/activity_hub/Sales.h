#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "common/ServerTime.h"
#include "engine/base/Clock.h"
#include "engine/base/Game.h"

/// The two sales of the activity hub: one for days, and a flash sale on which others buy, too.
namespace Practice {

constexpr std::int32_t timeLimitSale = 701, flashSale = 702;

/// A time of today or of a later day.
inline std::int64_t DayAfter(int days, std::string_view time) {
  const std::int64_t day = The<Clock>().DateSeconds() + std::int64_t{days} * 24 * 3600;
  return YRUtils::GetTimeByDate(YRUtils::FormatDate(day, "%Y-%m-%d ").append(time)) / 1000;
}

struct SaleItem {
  std::int32_t id;
  std::string goods, price;
  int vip = 0, most = -1;
  bool isHot = false;
  std::int32_t bought = 0;
};

struct FlashItem {
  std::int32_t id;
  std::string goods, price, flashPrice;
  int vip = 0, most = -1, stock = -1;
  int fromMinute = 0, toMinute = 3 * 24 * 60;  // from the moment when the player first looked
  std::int32_t bought = 0, boughtByAll = 0;
};

struct Sales {
  std::int64_t firstLook = The<Clock>().DateSeconds() - 60;
  std::int64_t start = DayAfter(0, "00:00:00"), end = DayAfter(3, "23:59:59");
  std::vector<SaleItem> items{
      {1, "D_1004_10", "E_80", 0, 3, true},
      {2, "D_1041_1", "A_2000"},
      {3, "D_6200_2", "E_150", 2, 5},
      {4, "D_6201_1", "E_400", 7, 1},
  };
  std::vector<FlashItem> flashItems{
      {11, "D_1004_5", "E_60", "E_25", 0, 2, 40},
      {12, "D_1044_1", "A_5000", "A_900", 0, -1, 12},
      {13, "D_6200_1", "E_90", "E_45", 0, 3, 30, 3, 90},
      {14, "D_3001_1", "E_30", "E_10"},
  };
};

}  // namespace Practice
