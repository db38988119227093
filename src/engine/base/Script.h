#pragma once

#include <concepts>
#include <coroutine>
#include <functional>
#include <memory>
#include <type_traits>
#include <utility>
#include <vector>

#include "engine/base/Scheduler.h"
#include "engine/base/Seconds.h"

/// In a script: waits until this is so. It is looked at once a frame.
struct Until {
  template <std::predicate Condition>
  explicit Until(Condition&& condition) : condition(std::forward<Condition>(condition)) {
    static_assert(std::is_lvalue_reference_v<Condition> || std::is_trivially_destructible_v<Condition>,
                  "give the lambda a name before the co_await, see Script");
  }
  std::function<bool()> condition;
};

/// A playback of many timed stages, written down as it happens and owned by its screen:
///
///     Script Play() {
///       title->SetVisible(true);
///       co_await Delay(0.5);
///       co_await tapped;                            // a ScriptSignal
///       co_await Until([this] { return loaded; });
///       co_await PlayEnd();                         // another script
///     }
///     Script playback;                              // playback = Play();
///
/// It runs at once up to its first wait. Destroying or replacing the member ends it, even from within its
/// own running step, which is then carried to its end. A delay counts from when the last one was due, so a
/// long playback keeps its time.
///
/// GCC 12 destroys twice what a lambda captures, or a struct in braces holds, that is made within a
/// `co_await` expression. Whatever owns something, such as a shared pointer or a string, gets a name in the
/// line before:
///
///     const auto isGone = [window = weak] { return window.expired(); };
///     co_await Until(isGone);
class [[nodiscard]] Script {
 public:
  Script() = default;
  Script(Script&&) noexcept = default;
  Script& operator=(Script&& other) noexcept;
  ~Script() { Stop(); }

  void Stop();
  bool IsRunning() const { return run && run->steps; }

  struct promise_type;

 private:
  friend class ScriptSignal;
  struct Run : std::enable_shared_from_this<Run> {
    std::coroutine_handle<> steps;  // nothing when it has ended
    Run* caller = nullptr;          // the script that waits for this one
    Scheduler::Id timer = 0;
    double due = 0;  // seconds of the clock at which the last wait was over
    bool onStack = true;
    bool stopped = false;

    void Wait(double seconds);
    void WaitUntil(std::function<bool()> condition);
    void Resume();
    void ResumeNow();
    void CancelTimer();
    bool IsOnStack() const;
    Run* callee = nullptr;
  };
  struct Pause;
  std::shared_ptr<Run> run;

  explicit Script(std::shared_ptr<Run> run) : run(std::move(run)) {}
};

/// Something that scripts wait for and a handler raises, such as the player's tap.
class ScriptSignal {
 public:
  void Raise();

 private:
  friend struct Script::promise_type;
  std::vector<std::weak_ptr<Script::Run>> waiting;
};

struct Script::Pause {
  Run& run;
  bool ready;
  std::function<void()> begin;

  bool await_ready() const { return ready; }
  void await_suspend(std::coroutine_handle<>) {
    run.onStack = false;
    begin();
  }
  void await_resume() const {}
};

struct Script::promise_type {
  std::shared_ptr<Run> run = std::make_shared<Run>();

  promise_type();
  ~promise_type();
  Script get_return_object() { return Script(run); }
  std::suspend_never initial_suspend() { return {}; }
  std::suspend_never final_suspend() noexcept { return {}; }
  void return_void() {}
  /// It ends the script and goes on from the timers.
  void unhandled_exception();

  Pause await_transform(Delay delay);
  Pause await_transform(Until until);
  Pause await_transform(ScriptSignal& signal);
  Pause await_transform(Script&& other);
};
