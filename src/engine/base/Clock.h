#pragma once

#include <chrono>
#include <cstdint>

/// The time of the whole program, in milliseconds. Nothing but `Advance` moves it: the window's main loop
/// passes on the time that went by, tests and step files move it by hand.
class Clock {
 public:
  using Milliseconds = std::int64_t;

  /// Milliseconds since the start of the run.
  Milliseconds Now() const { return now; }
  /// The device's own date and time, in milliseconds since the epoch.
  Milliseconds Date() const { return startDate + now; }
  std::int64_t DateSeconds() const { return Date() / 1000; }

  void Advance(Milliseconds step) { now += step; }
  /// Sets what the device's calendar says now (tests that need a certain day).
  void SetDate(Milliseconds date) { startDate = date - now; }

 private:
  Milliseconds now = 0;
  Milliseconds startDate = std::chrono::duration_cast<std::chrono::milliseconds>(
                               std::chrono::system_clock::now().time_since_epoch())
                               .count();
};
