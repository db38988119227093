#pragma once

#include <cstdint>

#include "practice/Answers.h"

/// What begins anew at midnight, told to the client at once when she plays on, else when she comes back. A
/// feature lists its own:
///
///     const NewDay trialsOfToday{[](Reply& reply) { reply.World<Trial>().foughtToday = 0; }};
namespace Practice {

class NewDay {
 public:
  explicit NewDay(void (*begin)(Reply& reply));
};

/// A number for the date, which grows from day to day.
std::int64_t Today();

}  // namespace Practice
