#pragma once

#include <cstdint>
#include <functional>
#include <utility>

#include "common/ServerTime.h"
#include "framework/PartTimer.h"

/// Counts down to a moment of the server's clock. It turns when the server's second does, so that what a
/// screen shows is never a second late:
///
///     Countdown untilStart{*this, [this](std::int64_t left) { ShowTimeLeft(left); }, [this] { Begin(); }};
///     untilStart.To(startSeconds * 1000);
class Countdown {
 public:
  /// `show` gets the milliseconds that are left, at once and then every second; `passed` comes last.
  Countdown(ZAVLogicExtend& screen, std::function<void(std::int64_t left)> show,
            std::function<void()> passed = {})
      : timer(screen), show(std::move(show)), passed(std::move(passed)) {}

  /// In milliseconds since the epoch. A new moment takes the place of the last one.
  void To(std::int64_t newMoment) {
    moment = newMoment;
    Tick();
  }
  void Stop() { timer.Stop(); }
  std::int64_t GetMoment() const { return moment; }

 private:
  PartTimer timer;
  std::function<void(std::int64_t left)> show;
  std::function<void()> passed;
  std::int64_t moment = 0;

  void Tick() {
    const std::int64_t left = moment - YRUtils::GetExactServerTime();
    timer.Stop();
    if (left < 0) {
      if (passed) passed();
      return;
    }
    timer.After(static_cast<double>(left % 1000 + 1) / 1000, [this] { Tick(); });
    show(left);
  }
};
