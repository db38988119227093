#include "practice/arena/Rivals.h"

#include <fmt/format.h>

#include <array>

namespace Practice {
namespace {

constexpr std::array surnames{"Shu", "Wen",  "Gao", "Lin",  "Mo",   "Hua", "Ning", "Qiu", "Su",  "Bai",
                              "He",  "Shen", "Fan", "Rong", "Tang", "Yun", "Zhao", "Mei", "Ren", "Pei"};
struct Manner {
  std::string_view title;
  std::uint8_t gender;
};
constexpr std::array<Manner, 5> manners{
    {{"Lady", 0}, {"Lord", 1}, {"Madam", 0}, {"Captain", 1}, {"Miss", 0}}};
constexpr std::array<std::string_view, 4> ladies{"s_3002", "s_2001", "s_4003", "s_3001"},
    lords{"s_4005", "s_2003", "s_3003", "s_4007"}, ladysDresses{"1401", "1402", "1404", "1406"},
    lordsDresses{"1400", "1403", "1405", "1400"}, families{"Lotus", "Plum Court", "", "Crane"};

}  // namespace

Rival RivalAt(int number) {
  const auto index = static_cast<std::size_t>(number);
  const Manner manner = manners[index / surnames.size() % manners.size()];
  const std::size_t look = index % 4;
  return {.name = fmt::format("{} {}", manner.title, surnames[index % surnames.size()]),
          .id = 10'100 + number,
          .gender = manner.gender,
          .head = (manner.gender ? lords : ladies)[look],
          .dress = (manner.gender ? lordsDresses : ladysDresses)[look],
          .family = families[(index + index / 4) % families.size()],
          .vipLevel = static_cast<std::uint8_t>(number % 7),
          .camp = static_cast<std::uint8_t>(1 + number % 2),
          .officerRank = static_cast<std::uint8_t>(18 - number / 6)};
}

}  // namespace Practice
