#pragma once

#include <fstream>
#include <functional>
#include <string>
#include <string_view>

#include "framework/GameLoop.h"
#include "framework/steps/Player.h"

class HeadlessScreen;

/// The game that the steps of a file are done to.
struct PlayedGame {
  GameLoop& loop;
  HeadlessScreen& screen;
  /// Who takes the orders for the practice server; false when it understands one not.
  std::function<bool(std::string_view order)> server;
  Player player = {};
};

/// Plays the game from a file, one step a line:
///
///     tap NODE [#2]     type NODE TEXT     back          wait SECONDS
///     see TEXT          unseen TEXT        screens       nodes
///     open VIEW LAYOUT  shot FILE.png      server ORDER      # a remark
///
/// The clock is moved by hand, so half a minute of waiting takes a moment.
class StepFile {
 public:
  explicit StepFile(const std::string& path) : path(path), file(path) {}

  enum class End : std::uint8_t { AllDone, Failed, Restart };
  /// Tells which line could not be done, and why. After a restart the steps go on in the next game.
  End Play(PlayedGame& game);

 private:
  std::string path;
  std::ifstream file;
  int number = 0;  // of the line
  Clock::Milliseconds toWait = 0;

  void Do(PlayedGame& game, std::string_view step, std::string_view rest);
  void Wait(PlayedGame& game, Clock::Milliseconds time);
};
