#pragma once

#include <cstdint>
#include <map>

#include "practice/Answers.h"

/// What helps or hinders the player for a while, by the ids of `buffModel`; the client is told of each
/// change.
namespace Practice {

namespace BuffId {
inline constexpr int attack = 1, defence = 2, silver = 3;
}

struct Buff {
  int value = 0;  // in percent
  std::int64_t end = 0;
};
struct Buffs {
  std::map<int, Buff> all;
  Buffs();
  /// What they change together now, by the letter of an effect, in thousandths. Penalties count against it.
  int GainOf(char effect) const;
};

/// A value such as 5 for "+5%". The same buff once more begins anew.
void GiveBuff(Reply& reply, int buff, int value, std::int64_t seconds);

}  // namespace Practice
