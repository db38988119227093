#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "practice/Answers.h"

/// Several people who fight for the same favour: that of somebody who seeks a partner, or of half a couple.
namespace Practice {

struct Contender {
  std::string name;  // "" is the player herself
  std::int32_t favour = 0;
};

struct Fray {
  std::vector<Contender> contenders;
  std::int64_t grownAt = 0;  // the others win favour every minute

  Contender* Find(std::string_view name);
  void Join(std::string_view name, std::int32_t favour = 0);
  void Leave(std::string_view name);
  /// The first has most.
  void Grow();
  int PlaceOf(std::string_view name) const;
};

/// As the pushes list them.
Bytes ContendersOf(Reply& reply, Fray& fray);

struct FrayResult {
  bool won = false;
  std::int32_t favour = 0;  // that has changed hands
  std::int64_t battle = 0;
};
/// The player fights one of them, and must rest afterwards. Refused while she rests.
FrayResult FightIn(Reply& reply, Fray& fray, std::string_view opponent, int restType);

}  // namespace Practice
