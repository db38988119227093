#include "engine/base/Game.h"

#include <utility>

namespace {
Game* runningGame = nullptr;
}

Game::Game(std::shared_ptr<Services> shared) : library(std::move(shared)) { runningGame = this; }

Game::~Game() {
  services.Clear();  // while the game can still be reached: their destructors may look for one another
  runningGame = nullptr;
}

Game& Game::Current() { return *runningGame; }
bool Game::IsRunning() { return runningGame != nullptr; }
