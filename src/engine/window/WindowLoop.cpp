#include "engine/window/WindowLoop.h"

#include <algorithm>
#include <chrono>
#include <cmath>

#include "engine/actions/Action.h"
#include "engine/base/Game.h"
#include "engine/base/Scheduler.h"
#include "engine/window/Window.h"

namespace {

constexpr Clock::Milliseconds frameTime = 16;
constexpr Clock::Milliseconds longestNap = 50;  // replies of servers wait no longer than that

/// From the step that has just been made to the next one, unless the player does something.
Clock::Milliseconds TimeToNextStep() {
  const double rest = std::ceil(The<RunningActions>().Rest(longestNap / 1000.0) * 1000);
  return std::max(frameTime,
                  std::min({static_cast<Clock::Milliseconds>(rest), The<ScreenTimers>().UntilNext(longestNap),
                            The<GlobalScheduler>().UntilNext(longestNap)}));
}

}  // namespace

void RunInWindow(Window& window, InputSink& sink, const std::function<bool(Clock::Milliseconds)>& step) {
  using std::chrono::steady_clock;
  const auto start = steady_clock::now();
  const auto now = [=] {
    return std::chrono::duration_cast<std::chrono::milliseconds>(steady_clock::now() - start).count();
  };
  Clock::Milliseconds last = -frameTime, next = 0;
  while (window.HandleInput(sink, static_cast<int>(std::max<Clock::Milliseconds>(0, next - now())))) {
    const Clock::Milliseconds current = now();
    next = last + frameTime;
    if (current < next) continue;  // a mouse tells more often than a picture can show
    if (!step(current - last)) return;
    last = current;
    if (window.IsInView()) window.Refresh();
    next = last + TimeToNextStep();
  }
}
