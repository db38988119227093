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
  /// Who takes the orders for the practice server; false when it does not understand one.
  std::function<bool(std::string_view order)> server;
  /// Opens the first screen, and what a player does from there to be in the palace, step by step.
  std::function<void()> begin;
  std::string_view login;
  Player player = {};
};

/// Plays the game from a file, one step a line:
///
///     tap NODE [#2]        type NODE TEXT     slide NODE X,Y    back
///     see TEXT             unseen TEXT        wait SECONDS      login
///     open VIEW [LAYOUT]   shot FILE.png      server ORDER      measure SECONDS
///     screens              nodes              date 2030-03-04 11:59:30      # a remark
///     background SECONDS
///
/// The first screen opens before the first step that is no date and no order to the server. "login" leads
/// into the palace. "slide" draws a finger that many points to the right and upwards. "measure" tells how
/// long a frame takes, on average and at worst. "background" sends the game to the background and back; the
/// device has cut its connections meanwhile. The clock is moved by hand, so half a minute of waiting takes a
/// moment.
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
  bool hasBegun = false;
  Clock::Milliseconds toWait = 0;

  void Do(PlayedGame& game, std::string_view step, std::string_view rest);
  static bool Look(PlayedGame& game, std::string_view step, std::string_view rest);
  static void Act(PlayedGame& game, std::string_view step, std::string_view rest);
  static void Sleep(PlayedGame& game, Clock::Milliseconds time);
  void LogIn(PlayedGame& game);
  static void SetDate(std::string_view date);
  static void Measure(PlayedGame& game, double seconds);
  void Wait(PlayedGame& game, Clock::Milliseconds time);
};
