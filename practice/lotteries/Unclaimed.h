#pragma once

#include <algorithm>
#include <vector>

#include "practice/Answers.h"

namespace Practice {

/// Prizes that were drawn and wait to be claimed, each with a request of its own.
template <class Prize>
struct Unclaimed : std::vector<Prize> {
  /// False when she has it already; the request is refused then.
  bool Claim(Reply& reply, Prize prize) {
    const auto drawn = std::ranges::find(*this, prize);
    if (drawn == this->end()) return reply.Refuse(alreadyHers), false;
    this->erase(drawn);
    return true;
  }
};

}  // namespace Practice
