#pragma once

#include <cstdint>
#include <string_view>

/// A part of the day, such as "12:00-14:00", on the day that the server's clock shows; in milliseconds.
struct TimeOfDay {
  std::int64_t start = 0, end = 0;

  static TimeOfDay Today(std::string_view text);
  /// Both ends belong to it.
  bool Holds(std::int64_t moment) const { return start <= moment && moment <= end; }
};
