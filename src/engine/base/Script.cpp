/*
 * Runs coroutines that wait for a delay, a condition, a signal or another script. Each
 * `await_transform` returns a pause with a function that sets up the wait; a timer, `Raise` or the
 * end of the called script later leads to `Resume`. The shared `Run` holds the coroutine handle,
 * the timer and the links between nested scripts.
 */
#include "engine/base/Script.h"

#include <algorithm>
#include <exception>

#include "engine/base/Clock.h"
#include "engine/base/Game.h"

namespace {
double ScriptTimeNow() { return static_cast<double>(The<Clock>().Now()) / 1000; }
}  // namespace

Script& Script::operator=(Script&& other) noexcept {
  if (this == &other) return *this;
  Stop();
  run = std::move(other.run);
  return *this;
}

// A coroutine that is running cannot be destroyed, so it is only marked, and `Resume` destroys it
// after the step. The local `ending` keeps the `Run` alive while the promise's destructor writes
// to it.
void Script::Stop() {
  const std::shared_ptr<Run> ending = std::move(run);
  if (!ending || !ending->steps) return;
  ending->CancelTimer();
  if (ending->IsOnStack())
    ending->stopped = true;
  else
    ending->steps.destroy();
}

bool Script::Run::IsOnStack() const {
  const Run* innermost = this;
  while (innermost->callee) innermost = innermost->callee;
  return innermost->onStack;
}

void Script::Run::Wait(double seconds) {
  // Counted from the last due time, not from now, so lateness does not add up: due 10, resumed at
  // 10.02, a delay of 0.5 waits 0.48 s.
  due += seconds;
  timer = The<ScreenTimers>().Once(std::max(due - ScriptTimeNow(), 0.0), [this] {
    timer = 0;
    Resume();
  });
}

void Script::Run::WaitUntil(std::function<bool()> condition) {
  timer = The<ScreenTimers>().Repeat(0, [this, until = std::move(condition)](double) {
    if (!until()) return;
    // Before resuming, since the next step may store a timer of its own.
    CancelTimer();
    ResumeNow();
  });
}

void Script::Run::ResumeNow() {
  due = ScriptTimeNow();
  Resume();
}

void Script::Run::Resume() {
  const std::shared_ptr<Run> keep = shared_from_this();
  onStack = true;
  steps.resume();
  // The step may have ended the script that waits for this one; its frame holds this script, and goes last.
  Run* outermostStopped = nullptr;
  for (Run* above = this; above; above = above->caller)
    if (above->stopped) outermostStopped = above;
  if (outermostStopped) {
    if (outermostStopped->steps) outermostStopped->steps.destroy();
  } else if (!steps && caller) {
    caller->callee = nullptr;
    // The caller's next delay counts from the called script's due time.
    caller->due = due;
    caller->Resume();
  }
}

void Script::Run::CancelTimer() {
  // A screen may be destroyed with the game, after its timers.
  ScreenTimers* timers = Game::IsRunning() ? Game::Current().services.Peek<ScreenTimers>() : nullptr;
  if (timers && timer) timers->Cancel(timer);
  timer = 0;
}

void ScriptSignal::Raise() {
  // The list is emptied first, so a script that waits again is kept for the next `Raise`.
  for (const auto& waiter : std::exchange(waiting, {}))
    if (const auto run = waiter.lock(); run && run->steps) run->ResumeNow();
}

Script::promise_type::promise_type() {
  run->steps = std::coroutine_handle<promise_type>::from_promise(*this);
  run->due = ScriptTimeNow();
}

Script::promise_type::~promise_type() {
  run->steps = nullptr;
  run->onStack = false;
  run->CancelTimer();
}

void Script::promise_type::unhandled_exception() {
  The<ScreenTimers>().Once(0, [failure = std::current_exception()] { std::rethrow_exception(failure); });
}

Script::Pause Script::promise_type::await_transform(Delay delay) {
  return {*run, false, [this, delay] { run->Wait(delay.seconds); }};
}

Script::Pause Script::promise_type::await_transform(Until until) {
  // Asked here, while `until` still holds the condition: the next line moves it away.
  const bool ready = until.condition();
  return {*run, ready, [this, condition = std::move(until.condition)] { run->WaitUntil(condition); }};
}

Script::Pause Script::promise_type::await_transform(ScriptSignal& signal) {
  return {*run, false, [this, &signal] { signal.waiting.push_back(run); }};
}

Script::Pause Script::promise_type::await_transform(Script&& other) {
  // Sharing `called` keeps the other script's `Run` alive until the links are set.
  const std::shared_ptr<Run> called = other.run;
  return {*run, !other.IsRunning(), [this, called] {
            run->callee = called.get();
            called->caller = run.get();
          }};
}
