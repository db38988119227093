#include "engine/window/WindowLoop.h"

#include <algorithm>
#include <chrono>

#include "engine/actions/Action.h"
#include "engine/base/Game.h"
#include "engine/base/Scheduler.h"
#include "engine/window/Window.h"

namespace {

constexpr Clock::Milliseconds frameTime = 16;
constexpr Clock::Milliseconds longestNap = 50;  // replies of servers wait no longer than that

Clock::Milliseconds TimeToSleep(Clock::Milliseconds sinceFrame) {
  const Clock::Milliseconds untilFrame = std::max<Clock::Milliseconds>(0, frameTime - sinceFrame);
  if (!The<RunningActions>().IsIdle()) return untilFrame;
  const Clock::Milliseconds untilTimer =
      std::min(The<ScreenTimers>().UntilNext(longestNap), The<GlobalScheduler>().UntilNext(longestNap));
  return std::max(untilFrame, untilTimer);
}

}  // namespace

void RunInWindow(Window& window, InputSink& sink, const std::function<bool(Clock::Milliseconds)>& step) {
  using std::chrono::steady_clock;
  const auto start = steady_clock::now();
  const auto now = [=] {
    return std::chrono::duration_cast<std::chrono::milliseconds>(steady_clock::now() - start).count();
  };
  Clock::Milliseconds last = 0, nap = 0;
  while (window.HandleInput(sink, static_cast<int>(nap))) {
    const Clock::Milliseconds current = now();
    if (!step(current - last)) return;
    last = current;
    window.Refresh();
    nap = TimeToSleep(now() - current);
  }
}
