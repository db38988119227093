/*
 * Makes up a rival from a number alone, so that the same number gives the same person again and
 * nobody has to be stored. RivalAt splits the number by division and remainder into title,
 * surname, looks and standing, then lets an entry of the same name in People replace the id and
 * the standing.
 */
#include "practice/arena/Rivals.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>

#include "practice/friends/People.h"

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
constexpr std::array<std::string_view, 4> ladysDresses{"1401", "1402", "1404", "1406"},
    lordsDresses{"1400", "1403", "1405", "1400"}, families{"Lotus", "Plum Court", "", "Crane"};
/// In the order of the surnames, the second ten like the first.
constexpr std::array<std::string_view, 10> ladies{"s_5001", "s_3002", "s_2001", "s_2002", "s_1001",
                                                  "s_4003", "s_3001", "s_4009", "s_3009", "s_5003"},
    lords{"s_4012", "s_5002", "s_1003", "s_3005", "s_3012", "s_2012", "s_3003", "s_4007", "s_3010", "s_4005"};

}  // namespace

std::string_view FaceOf(std::uint8_t gender, std::size_t number) {
  const auto& faces = gender ? lords : ladies;
  return faces[number % faces.size()];
}

Rival RivalAt(int number) {
  const auto index = static_cast<std::size_t>(number);
  // Twenty surnames under each of five titles give a hundred different names; from 100 on they
  // would repeat. Number 45 has title 2 and surname 5, so she is Madam Hua, with dress 1402,
  // family Lotus and level 38.
  const Manner manner = manners[index / surnames.size() % manners.size()];
  const std::size_t look = index % 4;
  Rival rival{.name = fmt::format("{} {}", manner.title, surnames[index % surnames.size()]),
              .id = 10'100 + number,
              .gender = manner.gender,
              .head = FaceOf(manner.gender, index % surnames.size()),
              .dress = (manner.gender ? lordsDresses : ladysDresses)[look],
              .family = families[(index + index / 4) % families.size()],
              .vipLevel = static_cast<std::uint8_t>(number % 7),
              .camp = static_cast<std::uint8_t>(1 + number % 2),
              .officerRank = static_cast<std::uint8_t>(18 - number / 6),
              .level = static_cast<std::int16_t>(60 - number / 2)};
  // Built once, at the first call. It is separate from the People in a reply's world, so changes
  // there don't show here.
  static const People people;
  const auto known = std::ranges::find(people.all, rival.name, &Person::name);
  if (known == people.all.end()) return rival;
  rival.id = known->id;
  rival.vipLevel = known->vip;
  rival.camp = known->camp;
  rival.officerRank = known->rank;
  rival.level = known->level;
  return rival;
}

}  // namespace Practice
