#pragma once

#include <cstdint>
#include <map>

#include "practice/Answers.h"

namespace Practice {

/// The treasure that the player composes, and the truce that keeps others from robbing her of its fragments.
/// Those are items of the bag: a stolen one comes with `Given(reply, "D_6303_1")`, and is the last one of the
/// Everlasting Tea Bowl.
struct Treasures {
  std::map<int, std::int64_t> readyAt{{53002, 1}};  // by card id, in server seconds; 0 for none
};

/// Prolongs the time in which nobody may fight her.
void ProlongTruce(Reply& reply, std::int64_t seconds);
/// She has fought somebody herself.
void EndTruce(Reply& reply);

}  // namespace Practice
