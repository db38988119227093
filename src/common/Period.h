#pragma once

#include <algorithm>
#include <cstdint>
#include <limits>

/// From when to when something is on, in milliseconds of the server's clock: an activity, a sale, the hours
/// in which she may vote. Whatever tells of it asks the same one: the headline, the countdown, the buttons,
/// the question that stands open.
///
///     PartOf<CZAVBtn>(cell, "btn_exchange")->Enable(activity.hours.IsOn());
///
/// Who asks while a screen is drawn, in `Follow`, `Rows`, `FillCell` or what a question `stands` on, is drawn
/// again at the moment when the answer changes.
struct Period {
  static constexpr std::int64_t never = std::numeric_limits<std::int64_t>::max();
  std::int64_t start = 0, end = never;  // which no longer belongs to it

  bool IsAhead() const;
  bool IsOver() const;
  bool IsOn() const { return !IsAhead() && !IsOver(); }

  bool Holds(std::int64_t moment) const { return start <= moment && moment < end; }
  /// The part of it in which something else is on, too. What begins after that is over from the outset.
  Period Within(const Period& other) const {
    return {std::max(start, other.start), std::min(end, other.end)};
  }
};

/// The next moment at which something that a screen has asked for begins or ends.
class NextChange {
 public:
  /// Whether the server's clock has reached the moment.
  bool HasCome(std::int64_t moment);
  /// Whether the screens must be drawn again; they ask anew then.
  bool IsDue();

 private:
  std::int64_t next = Period::never;
};
