#pragma once

#include <cstdint>
#include <map>

#include "practice/Answers.h"

namespace Practice {

/// What the player composes, and the truce that keeps others from robbing her of its fragments. Those are
/// items of the bag: who snatches one gets it with `Given(reply, "D_6303_1")`, and it is the last one of the
/// Everlasting Tea Bowl.
struct Treasures {
  std::map<int, std::int64_t> readyAt{{53002, 1}};  // by card id, in server seconds; 0 for none
};

/// Nobody may fight her for that much longer.
void ProlongTruce(Reply& reply, std::int64_t seconds);
/// She has fought somebody herself.
void EndTruce(Reply& reply);

}  // namespace Practice
