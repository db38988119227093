#pragma once

#include "framework/GameLoop.h"

/// The device sends the game to the background and takes it back after that time, as phones do: the game is
/// told, and has no frame in between.
void SpendInBackground(Clock::Milliseconds time, GameLoop& loop);
