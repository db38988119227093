#include "practice/friends/People.h"

#include <algorithm>
#include <numeric>

#include "practice/arena/Rivals.h"

namespace Practice {

/// "Lord Fan 12" is a namesake, and looks like Lord Fan.
static bool IsNamedLike(std::string_view known, std::string_view name) {
  return name.starts_with(known) && (name.size() == known.size() || name[known.size()] == ' ');
}

static bool IsLord(std::string_view name) {
  constexpr std::string_view titles[]{"Lord", "Captain", "Master", "Prince", "General", "Old"};
  return std::ranges::find(titles, name.substr(0, name.find(' '))) != std::end(titles);
}

People::People()
    : all{
          {"Lady Wen", 10'002, 0, 32, 4, 2, 1, "s_3002", "1402_0_3_0", "Tea first.", 240, 3, true, false,
           Tie::Friend},
          {"Old Hu", 10'023, 1, 41, 2, 0, 2, "s_4005", "1400_0_1_0", "In my day this was all willows.", 20,
           12, true, false, Tie::Friend},
          {"Plum Rain", 10'022, 0, 38, 8, 5, 1, "s_3002", "1402_0_5_0", "", 900, 41, false, true,
           Tie::Friend},
          {"Gao the Quiet", 10'003, 1, 34, 5, 0, 2, "s_5005", "1403_0_1_0", "...", 8, 0, true, false,
           Tie::Disliked},
          {"Mei", 10'004, 0, 28, 3, 1, 1, "s_3001", "1402_0_1_0", "Has anybody seen my other shoe?", 52, 6},
          {"Su of the West Wing", 10'005, 0, 27, 3, 0, 2, "s_2002", "", "I know a shortcut.", 30, 2},
          {"Captain Rong", 10'021, 1, 36, 6, 0, 2, "s_3005", "1403_0_2_0", "My horse has a plan.", 80, 9},
          {"Su Min", 10'020, 0, 31, 4, 2, 1, "s_4003", "1402_0_2_0", "Looking for a balance.", 240, 15},
          {"Little Crane", 10'006, 0, 24, 2, 0, 1, "s_1001", "", "New here. Please be kind.", 4, 1},
          {"Lady Shu", 10'007, 0, 44, 9, 4, 2, "s_5001", "1402_0_6_0", "Beat me at the arena first.", 1300,
           77},
          {"Master Pepper", 10'008, 1, 29, 3, 3, 1, "s_3004", "1403_0_1_0", "It is not too spicy.", 66, 8},
      } {}

Person& People::operator[](std::string_view name) {
  const auto known = std::ranges::find(all, name, &Person::name);
  if (known != all.end()) return *known;
  for (int place = 0; place < rivals; ++place)
    if (const Rival rival = RivalAt(place); IsNamedLike(rival.name, name))
      return all.emplace_back(Person{.name = std::string(name),
                                     .id = rival.id,
                                     .gender = rival.gender,
                                     .level = rival.level,
                                     .rank = rival.officerRank,
                                     .vip = rival.vipLevel,
                                     .camp = rival.camp,
                                     .head = std::string(rival.head),
                                     .dress = std::string(rival.dress)});
  Person& stranger = all.emplace_back(Person{std::string(name)});
  stranger.gender = IsLord(name) ? 1 : 0;
  stranger.head = FaceOf(stranger.gender, std::accumulate(name.begin(), name.end(), std::size_t{0}));
  if (stranger.gender == 1) stranger.dress = "1403";
  return stranger;
}

}  // namespace Practice
