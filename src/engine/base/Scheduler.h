#pragma once

#include <cstdint>
#include <functional>
#include <map>
#include <unordered_map>
#include <vector>

/// Repeating and one-shot timers on the game's clock. `Run` is called once a frame and calls what is due;
/// a timer that missed several turns is called once, with the whole time since its last call.
class Scheduler {
 public:
  using Id = std::uint64_t;  // 0 is never a timer
  using Callback = std::function<void(double secondsSinceLastCall)>;

  /// Interval 0 calls every frame.
  Id Repeat(double seconds, Callback callback, bool paused = false);
  Id Once(double seconds, std::function<void()> callback);
  void Cancel(Id id);
  void CancelAll();
  bool IsScheduled(Id id) const { return timers.contains(id); }

  void Run();
  /// Milliseconds until the next timer has its turn, at most as many as given.
  std::int64_t UntilNext(std::int64_t atMost) const;

 private:
  struct Timer {
    Callback callback;
    std::int64_t interval;  // microseconds, so that 1/30 s does not drift
    std::int64_t due;
    std::int64_t lastCall;
    bool once = false;
    bool paused = false;
  };

  std::unordered_map<Id, Timer> timers;
  std::multimap<std::int64_t, Id> queue;  // by due time; cancelled timers are skipped when met
  std::vector<Id> everyFrame;
  Id lastId = 0;

  Id Add(double seconds, Callback callback, bool once, bool paused);
  void Call(Id id, std::int64_t now);
};

/// Timers of screens; a restart of the game stops them all.
struct ScreenTimers : Scheduler {};
/// Timers that a restart leaves running: the polls of the connections.
struct GlobalScheduler : Scheduler {};
