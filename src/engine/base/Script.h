#pragma once

#include <coroutine>
#include <functional>
#include <memory>
#include <utility>
#include <vector>

#include "engine/base/Scheduler.h"
#include "engine/base/Seconds.h"

/// A playback of many timed stages, written down as it happens and owned by its screen:
///
///     Script Play() {
///       title->SetVisible(true);
///       co_await Delay(0.5);
///       co_await tapped;                            // a Signal
///       co_await Until([this] { return loaded; });  // looked at once a frame
///       co_await PlayEnd();                         // another script
///     }
///     Script playback;                              // playback = Play();
///
/// It runs at once up to its first wait. Destroying or replacing the member ends it, even from within its
/// own running step, which is then carried to its end. Delays count from when the last one was due, so a
/// long playback keeps its time.
class [[nodiscard]] Script {
 public:
  struct promise_type;
  class Signal;
  struct Until {
    explicit Until(std::function<bool()> condition) : condition(std::move(condition)) {}
    std::function<bool()> condition;
  };

  Script() = default;
  Script(Script&& other) noexcept : run(std::move(other.run)) {}
  Script& operator=(Script&& other) noexcept;
  ~Script() { Stop(); }

  void Stop();
  bool IsRunning() const { return run && run->steps; }

 private:
  struct Run : std::enable_shared_from_this<Run> {
    std::coroutine_handle<> steps;  // nothing when it has ended
    Scheduler::Id timer = 0;
    double due;                   // seconds of the clock; when the last wait was over
    std::shared_ptr<Run> caller;  // the script that waits for this one
    bool onStack = true;
    bool stopped = false;

    void Wait(double seconds);
    void WaitFor(std::function<bool()> condition);
    void Resume();
    void End();
    void CancelTimer();
  };
  std::shared_ptr<Run> run;

  explicit Script(std::shared_ptr<Run> run) : run(std::move(run)) {}
};
