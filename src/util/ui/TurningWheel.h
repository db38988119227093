#pragma once

#include <functional>
#include <utility>

#include "engine/base/Script.h"
#include "framework/PartTimer.h"
#include "framework/ZAVUILogicExtend.h"

/// The pointer of a lucky wheel with eight segments. It turns eight times, then slows down towards the prize,
/// ticking all the way:
///
///     co_await wheel.TurnTo(place);
class TurningWheel {
 public:
  /// `tick` is called with each tick, beside its sound; the lamps may change then.
  TurningWheel(ZAVUILogicExtend& screen, const char* pointerName, std::function<void()> tick = {})
      : pointer(screen, pointerName), tick(std::move(tick)), ticks(screen) {}

  /// The segment counts from 1, clockwise from the one above.
  Script TurnTo(int segment);

 private:
  Child<CZAVNode> pointer;
  std::function<void()> tick;
  PartTimer ticks;
  // Degrees.
  float restsAt = 0;  // at the last prize
  float heading = 0;  // with all whole turns

  void TickEvery(Seconds interval);
  void Tick();
};
