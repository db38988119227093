/*
 * Tests the scheduler's timers on a clock moved by hand, so no test really waits. Pass moves the
 * shared clock step by step and runs the fixture's own scheduler after each step.
 */
#include "engine/base/Scheduler.h"

#include <gtest/gtest.h>

#include "engine/base/Clock.h"
#include "engine/base/Game.h"

namespace {

class SchedulerTest : public testing::Test {
 protected:
  Game game;
  Scheduler scheduler;

  void Pass(int milliseconds, int step = 10) {
    for (int passed = 0; passed < milliseconds; passed += step) {
      The<Clock>().Advance(step);
      scheduler.Run();
    }
  }
};

TEST_F(SchedulerTest, RepeatsWithoutDriftingAndStopsWhenCancelledFromWithin) {
  int calls = 0;
  Scheduler::Id id = 0;
  // The callback reads id by reference, so it needs Repeat to return before the first call.
  id = scheduler.Repeat(1.0 / 3, [&](double) {
    if (++calls == 5) scheduler.Cancel(id);
  });
  // Calls are due at 333, 667, 1000 and 1333 ms. Counting anew from each 10 ms step would give
  // 340, 680, 1020 and 1360, one call too few.
  Pass(1340);
  EXPECT_EQ(calls, 4);
  Pass(5000);
  EXPECT_EQ(calls, 5);
}

TEST_F(SchedulerTest, ATimerStartedByATimerWaitsForItsOwnTime) {
  int inner = 0;
  // The outer timer fires at 100 ms, so the inner one is due at 200, between the two checks at 190
  // and 220.
  scheduler.Once(0.1, [&] { scheduler.Once(0.1, [&] { ++inner; }); });
  Pass(190);
  EXPECT_EQ(inner, 0);
  Pass(30);
  EXPECT_EQ(inner, 1);
}

TEST_F(SchedulerTest, ATimeBeyondAllMeasureNeverComes) {
  int calls = 0;
  // As seconds the first still fits a signed 64-bit integer, but not as milliseconds; the second
  // fits neither way.
  for (const double seconds : {9.2e18, 1e300}) {
    scheduler.Once(seconds, [&] { ++calls; });
    scheduler.Repeat(seconds, [&](double) { ++calls; });
  }
  Pass(1000);
  EXPECT_EQ(calls, 0);
}

}  // namespace
