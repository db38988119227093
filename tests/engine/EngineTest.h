#pragma once

#include <gtest/gtest.h>

#include "engine/actions/Action.h"
#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "engine/base/Scheduler.h"

/// A game with nothing but the engine, whose time the test moves.
class EngineTest : public testing::Test {
 protected:
  Game game;

  static void Pass(int milliseconds, int step = 16) {
    for (int passed = 0; passed < milliseconds; passed += step) {
      const int now = std::min(step, milliseconds - passed);
      The<Clock>().Advance(now);
      The<ScreenTimers>().Run();
      The<RunningActions>().Advance(now / 1000.0);
    }
  }
};
