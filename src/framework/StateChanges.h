#pragma once

#include <utility>

#include "engine/base/Clock.h"
#include "engine/base/Game.h"

/// Whether something has happened that may have changed what the screens show: a message has come, the game
/// has raised an event, the server's clock has begun another minute, an activity or a sale has ended. The
/// game's loop then lets every screen draw what it follows once more, however much has happened in the frame.
/// In a still moment nothing is done.
class StateChanges {
 public:
  void Tell() { areNew = true; }
  bool Take() {
    const Clock::Milliseconds now = The<Clock>().Now();
    return now >= waitsUntil && now >= touchedUntil && std::exchange(areNew, false);
  }

  /// A row that is built anew under a finger would lose the tap. Who holds longer does not mean one.
  void FingerDown() { touchedUntil = The<Clock>().Now() + longestTap; }
  void FingerUp() { touchedUntil = 0; }

  /// A new login makes the client forget all that it knew. Until the server has told it again the screens
  /// keep what they show, or their lists would be empty for a moment and lose the player's place.
  void WaitForServer() { waitsUntil = The<Clock>().Now() + patience; }
  /// It has answered, and there is more to come.
  void ServerTells() {
    if (The<Clock>().Now() < waitsUntil) WaitForServer();
  }
  void ServerHasTold() { waitsUntil = 0; }

 private:
  static constexpr Clock::Milliseconds patience = 5000;  // with each answer
  static constexpr Clock::Milliseconds longestTap = 1000;
  Clock::Milliseconds waitsUntil = 0, touchedUntil = 0;
  bool areNew = false;
};
