#pragma once

#include <functional>

#include "engine/base/Clock.h"

/// The heartbeat of a run. Each step moves the clock on and gives everyone their turn: web requests,
/// connections, events, timers, actions. The window steps with the time that went by; tests and step files
/// step by hand.
class GameLoop {
 public:
  /// Joins the services that tell one another what happens.
  GameLoop();

  void Step(Clock::Milliseconds milliseconds);

  /// Lets the given time pass in frames, as fast as it can. Before each, `settle` waits until no bytes are
  /// under way, so a clock moved by hand never runs ahead of a server in the same process.
  void Run(Clock::Milliseconds milliseconds);
  std::function<void()> settle;

  static constexpr Clock::Milliseconds frame = 20;
};
