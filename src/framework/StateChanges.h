#pragma once

#include <utility>

/// Whether something has happened that may have changed what the screens show: a message has come, the game
/// has raised an event, the server's clock has begun another minute. The game's loop then lets every screen
/// draw what it follows once more, however much has happened in the frame. In a still moment nothing is done.
class StateChanges {
 public:
  void Tell() { areNew = true; }
  bool Take() { return std::exchange(areNew, false); }

 private:
  bool areNew = false;
};
