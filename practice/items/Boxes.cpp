/*
 * Finds what a box holds by looking its item id up in a fixed table of id ranges.
 */
#include "practice/items/Boxes.h"

#include <algorithm>

namespace Practice {
namespace {

struct Box {
  int first, last;  // item ids
  std::string_view contents;
};

// Both ends of a range belong to it, and a single item has the same id twice. The search takes the
// first match, so ranges should not overlap.
constexpr Box boxes[]{
    {1300, 1312, "A_20000,D_3001_1,D_2022_1"},
    {1317, 1319, "A_200000,D_3011_1,D_2023_1"},
    {2015, 2015, "C_5002_1_1"},
    {2022, 2022, "C_3003_1_1"},
    {2023, 2023, "C_6001_1_1"},
    {3001, 3001, "C_1999_1_5"},
    {3002, 3002, "C_2999_1_5"},
    {3009, 3009, "C_21001_2_5"},
    {3010, 3010, "C_22001_2_5"},
    {3011, 3011, "C_2999_1_20"},
    {3012, 3012, "C_22001_2_7,C_32001_3_7,C_42001_4_6"},
    {3101, 3101, "A_3000"},
    {3102, 3102, "D_21011_1"},
    {3103, 3103, "D_1801_2,D_1812_1"},
    {3104, 3104, "D_7201_3"},
    {3105, 3105, "A_5000,D_1004_3"},
    {3106, 3106, "E_50,D_1112_2"},
    {9000, 9000, "A_20000,D_1041_2"},
    {9001, 9001, "C_1999_1_10"},
    {9002, 9002, "D_2022_1"},
    {9003, 9003, "E_100,D_1044_3"},
    {9004, 9004, "D_21011_1,D_21021_1,D_21031_1"},
    {9005, 9005, "C_34001_3_1"},
    {9006, 9006, "C_5001_1_1"},
};

}  // namespace

// Item 1305 lies between 1300 and 1312 and gets that row's awards. The view points into a string
// literal, so it stays valid for the whole run.
std::string_view ContentsOf(int item) {
  const auto* const box =
      std::ranges::find_if(boxes, [item](const Box& one) { return one.first <= item && item <= one.last; });
  return box == std::end(boxes) ? std::string_view() : box->contents;
}

}  // namespace Practice
