#pragma once

#include "engine/base/Services.h"

/// One run of the client, from the first frame to the last. All state that changes lives in its services;
/// there is no other mutable static, so a test starts a new game in a few milliseconds and inherits nothing.
class Game {
 public:
  /// Games may share a library: what is read from disk once and never changes afterwards.
  explicit Game(std::shared_ptr<Services> library = std::make_shared<Services>());
  ~Game();
  Game(const Game&) = delete;
  Game& operator=(const Game&) = delete;

  static Game& Current();
  static bool IsRunning();

  Services services;
  std::shared_ptr<Services> library;
};

/// A service of the running game: `The<Clock>().Now()`.
template <class Service>
Service& The() {
  return Game::Current().services.Get<Service>();
}

/// Read-only data shared by all games of this process: fonts, layouts, texts, tables.
template <class Data>
Data& Library() {
  return Game::Current().library->Get<Data>();
}
