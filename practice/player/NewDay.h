#pragma once

#include <cstdint>
#include <string_view>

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

/// The same at another time of each day, such as "21:00".
class Daily {
 public:
  Daily(std::string_view time, void (*deed)(Reply& reply));
};

/// When her day began, in seconds of the server's clock.
std::int64_t LastMidnight();

/// A number for the date, which grows from day to day.
std::int64_t Today();

}  // namespace Practice
