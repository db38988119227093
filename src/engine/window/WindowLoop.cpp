#include "engine/window/WindowLoop.h"

#include <algorithm>
#include <chrono>
#include <cmath>
#include <ctime>

#include "engine/actions/Action.h"
#include "engine/base/Game.h"
#include "engine/base/Scheduler.h"
#include "engine/window/Window.h"

namespace {

constexpr Clock::Milliseconds frameTime = 16;
constexpr Clock::Milliseconds longestNap = 50;  // replies of servers wait no longer than that

/// Milliseconds that go on while the device sleeps, where the system counts them: countdowns are right then
/// from the first picture on.
Clock::Milliseconds TimeOfDevice() {
#ifdef CLOCK_BOOTTIME
  timespec time{};
  if (clock_gettime(CLOCK_BOOTTIME, &time) == 0)
    return Clock::Milliseconds{time.tv_sec} * 1000 + time.tv_nsec / 1'000'000;
#endif
  using namespace std::chrono;
  return duration_cast<milliseconds>(steady_clock::now().time_since_epoch()).count();
}

/// From the step that has just been made to the next one, unless the player does something.
Clock::Milliseconds TimeToNextStep() {
  const double rest = std::ceil(The<RunningActions>().Rest(longestNap / 1000.0) * 1000);
  return std::max(frameTime,
                  std::min({static_cast<Clock::Milliseconds>(rest), The<ScreenTimers>().UntilNext(longestNap),
                            The<GlobalScheduler>().UntilNext(longestNap)}));
}

}  // namespace

void RunInWindow(Window& window, InputSink& sink, const std::function<bool(Clock::Milliseconds)>& step) {
  const auto now = [start = TimeOfDevice()] { return TimeOfDevice() - start; };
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
