/*
 * Keeps each timer in `timers` by id and its turn in one of two places: `everyFrame` for repeating
 * ones with interval 0, `queue` by due time in microseconds for the rest. `Run` collects ids first
 * and hands them to `Call`, which looks each one up again, so a callback may add or cancel timers
 * meanwhile.
 */
#include "engine/base/Scheduler.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/base/Clock.h"
#include "engine/base/Game.h"

namespace {
std::int64_t MicrosecondsNow() { return The<Clock>().Now() * 1000; }
}  // namespace

Scheduler::Id Scheduler::Repeat(double seconds, Callback callback, bool paused) {
  return Add(seconds, std::move(callback), false, paused);
}

Scheduler::Id Scheduler::Once(double seconds, std::function<void()> callback) {
  return Add(seconds, [call = std::move(callback)](double) { call(); }, true, false);
}

Scheduler::Id Scheduler::Add(double seconds, Callback callback, bool once, bool paused) {
  const Id id = ++lastId;
  const std::int64_t now = MicrosecondsNow();
  constexpr double aLifetime = 3e9;  // a server may name any number
  // Negative seconds count as 0, and 3e9 s is 3e15 microseconds, which fits in 64 bits.
  const auto interval =
      static_cast<std::int64_t>(std::llround(std::min(std::max(0.0, seconds), aLifetime) * 1e6));
  timers.emplace(id, Timer{std::move(callback), interval, now + interval, now, once, paused});
  if (interval == 0 && !once)
    everyFrame.push_back(id);
  else
    queue.emplace(now + interval, id);
  return id;
}

void Scheduler::Cancel(Id id) {
  const auto found = timers.find(id);
  if (found == timers.end()) return;
  // Several timers may share a due time, so the entry is found by its id among them.
  const auto [first, last] = queue.equal_range(found->second.due);
  const auto entry = std::find_if(first, last, [id](const auto& queued) { return queued.second == id; });
  if (entry != last) queue.erase(entry);
  std::erase(everyFrame, id);
  timers.erase(found);
}

void Scheduler::CancelAll() {
  timers.clear();
  queue.clear();
  everyFrame.clear();
}

void Scheduler::Run() {
  const std::int64_t now = MicrosecondsNow();
  for (const Id id : std::vector<Id>(everyFrame)) Call(id, now);

  const Id newest = lastId;  // what a callback starts now has its first turn in the next frame
  std::vector<Id> due;
  for (auto next = queue.begin(); next != queue.end() && next->first <= now; ++next)
    if (next->second <= newest) due.push_back(next->second);
  for (const Id id : due) Call(id, now);
}

std::int64_t Scheduler::UntilNext(std::int64_t atMost) const {
  if (!everyFrame.empty()) return 0;
  if (queue.empty()) return atMost;
  // Rounded up, so as not to wake too early: 1500 microseconds left give 2 ms.
  const std::int64_t milliseconds = (queue.begin()->first - MicrosecondsNow() + 999) / 1000;
  return std::clamp<std::int64_t>(milliseconds, 0, atMost);
}

void Scheduler::Call(Id id, std::int64_t now) {
  const auto found = timers.find(id);
  if (found == timers.end()) return;
  Timer& timer = found->second;
  if (timer.interval > 0 || timer.once) {
    const auto [first, last] = queue.equal_range(timer.due);
    queue.erase(std::find_if(first, last, [id](const auto& queued) { return queued.second == id; }));
    if (!timer.once || timer.paused) {
      // A slightly late timer keeps its beat: due 100000, interval 100000 and now 116000 give
      // 200000. At now 350000 the result is 350001, so missed turns are not made up one by one.
      timer.due = std::max(timer.due + timer.interval, now + 1);
      queue.emplace(timer.due, id);
    }
  }
  if (timer.paused) return;
  const double elapsed = static_cast<double>(now - timer.lastCall) / 1e6;
  timer.lastCall = now;
  // The callback may cancel its own timer, so it is moved out while it runs.
  Callback callback = std::move(timer.callback);
  // A one-shot is gone before its callback runs, so `IsScheduled` is already false there.
  if (timer.once) timers.erase(found);
  callback(elapsed);
  // Looked up anew, since the callback may have cancelled this timer or added others, which can
  // invalidate `found`.
  const auto still = timers.find(id);
  if (still != timers.end()) still->second.callback = std::move(callback);
}
