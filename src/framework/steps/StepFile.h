#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "framework/GameLoop.h"
#include "framework/steps/Player.h"

class HeadlessScreen;

/// Plays the game from a file, one step a line:
///
///     tap NODE [#2]     type NODE TEXT     back          wait SECONDS
///     see TEXT          unseen TEXT        screens       nodes
///     open VIEW LAYOUT  shot FILE.png      server ORDER      # a remark
///
/// The clock is moved by hand, so half a minute of waiting takes a moment.
class StepFile {
 public:
  StepFile(GameLoop& loop, HeadlessScreen& screen) : loop(loop), screen(screen) {}

  /// 0, or 1 after telling which line could not be done and why.
  int Play(const std::string& path);
  /// Who takes the orders for the practice server; false when it understands one not.
  std::function<bool(std::string_view order)> server;

 private:
  GameLoop& loop;
  HeadlessScreen& screen;
  Player player;

  void Do(std::string_view step, std::string_view rest);
};
