#pragma once

#include <functional>
#include <utility>

/// Whether something has happened that may have changed what the screens show: a message has come, the game
/// has raised an event, the server's clock has begun another minute. The game's loop then lets every screen
/// draw what it follows once more, however much has happened in the frame. In a still moment nothing is done.
class StateChanges {
 public:
  void Tell() { areNew = true; }
  bool Take() { return areNew && !(isHalfTold && isHalfTold()) && std::exchange(areNew, false); }
  /// After a new login the state comes piece by piece. Meanwhile the screens stay as they were; drawn now,
  /// they would be empty for a moment, and lists would forget their places. The main scene sets it.
  std::function<bool()> isHalfTold;

 private:
  bool areNew = false;
};
