#pragma once

#include <chrono>

class Action;

/// A length of time as screens write it: `0.5` or `500ms`.
struct Seconds {
  constexpr Seconds(double value) : value(value) {}
  template <class Rep, class Period>
  constexpr Seconds(std::chrono::duration<Rep, Period> time)
      : value(std::chrono::duration<double>(time).count()) {}
  constexpr operator double() const { return value; }

  double value;
};

/// Playbacks are drawn up in frames of 1/30 s, whatever the screen's own rate is.
constexpr Seconds Frames(double count) { return count / 30; }

/// Waiting, both among the actions of a node and in a script: `co_await Delay(0.5)`.
struct Delay {
  explicit Delay(Seconds time) : seconds(time) {}
  operator Action() const;
  double seconds;
};
