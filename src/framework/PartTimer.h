#pragma once

#include <functional>
#include <utility>

#include "framework/ZAVLogicExtend.h"

/// A timer of a part of a screen that is a class of its own. It ends with the screen, and starting it again
/// replaces it, as with the screen's own timers.
class PartTimer {
 public:
  explicit PartTimer(ZAVLogicExtend& screen) : screen(screen) {}

  void Every(Seconds interval, std::function<void()> call) {
    Stop();
    id = screen.Every(interval, std::move(call));
  }
  void After(Seconds delay, std::function<void()> call) {
    Stop();
    id = screen.After(delay, std::move(call));
  }
  void Stop() { screen.StopTimer(std::exchange(id, 0)); }

 private:
  ZAVLogicExtend& screen;
  Scheduler::Id id = 0;
};
