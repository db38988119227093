#pragma once

#include "engine/base/Game.h"
#include "engine/window/HeadlessScreen.h"
#include "framework/GameLoop.h"
#include "framework/steps/Player.h"
#include "practice/PracticeServer.h"

/// A game against the practice server, logged in, with the main scene in front.
struct PalaceRun {
  Game game;
  GameLoop loop;
  PracticeServer server;
  Player player;
  HeadlessScreen screen;

  PalaceRun();
};

/// Milliseconds that this thread has worked; other programs on the machine do not count.
double WorkedSoFar();

/// What it costs when something has happened on the server, and all that is open looks at the state again. It
/// may come at any moment, so it must be far less than a frame.
double DrawAgain(GameLoop& loop);
