#pragma once

#include <unordered_map>

#include "engine/base/Game.h"
#include "engine/base/Scheduler.h"

/// Timers of free functions, one for each function: scheduling it again replaces its timer. A screen's own
/// timers are `Every` and `After`, which end with it.
class ScheduleManager {
 public:
  using Callback = void (*)();

  /// 0 seconds calls it every frame.
  static void Schedule(Callback callback, double seconds, bool paused = false) {
    UnSchedule(callback);
    The<ScheduleManager>().timers[callback] =
        The<ScreenTimers>().Repeat(seconds, [callback](double) { callback(); }, paused);
  }
  static void UnSchedule(Callback callback) {
    auto& timers = The<ScheduleManager>().timers;
    const auto found = timers.find(callback);
    if (found == timers.end()) return;
    The<ScreenTimers>().Cancel(found->second);
    timers.erase(found);
  }
  /// Stops every timer of the game, those of screens too; only a restart does so.
  static void UnScheduleAll() {
    The<ScheduleManager>().timers.clear();
    The<ScreenTimers>().CancelAll();
  }

 private:
  std::unordered_map<Callback, Scheduler::Id> timers;
};
