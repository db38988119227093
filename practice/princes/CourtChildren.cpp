/*
 * Keeps a fixed list of hunters and finds a child for a parent's name: the first hunter with that
 * parent, or else one made up from the parent's id and level. Nothing is drawn by chance, so the
 * same person shows the same child again.
 */
#include "practice/princes/CourtChildren.h"

#include <algorithm>

#include "practice/friends/People.h"

namespace Practice {

const std::vector<CourtChild>& Hunters() {
  static const std::vector<CourtChild> hunters{
      {801, "Prince Great Courage", 1, 21, 88, {"Lord Shen", "Lady Hua"}},
      {802, "Swallow", 0, 18, 61, {"Lord Zhao", "Plum Rain"}},
      {803, "Little Pepper", 1, 15, 47, {"Master Pepper"}},
      {804, "Snowdrop", 0, 12, 30, {"Little Crane"}},
      {805, "Drum", 1, 9, 19, {}},
      {806, "Second Drum", 1, 8, 12, {"Captain Ren", "Madam Pei"}},
  };
  return hunters;
}

CourtChild ChildOfHouse(Reply& reply, std::string_view parent) {
  const auto hunter = std::ranges::find_if(
      Hunters(), [=](const CourtChild& one) { return std::ranges::count(one.parents, parent) > 0; });
  if (hunter != Hunters().end()) return *hunter;
  constexpr std::string_view boys[]{"Little Drum", "Acorn", "Prince of Puddles", "Pebble"},
      girls[]{"Sparrow", "Third Kettle", "Apricot", "Little Fan"};
  const Person who = PersonOf(reply, parent);
  // An id of 13 gives number 6 % 4 = 2 and sex 1, a boy called Prince of Puddles.
  const int number = who.id / 2 % 4, sex = who.id % 2;
  return {.id = who.id,
          .name = std::string((sex == 1 ? boys : girls)[number]),
          .sex = sex,
          .level = 1 + who.level / 5,
          .kills = 0,
          .parents = {std::string(parent)}};
}

}  // namespace Practice
