#pragma once

#include <string>

namespace Practice {

/// By what the game server knows who logs in.
struct Session {
  std::string id;   // from the web login
  std::string key;  // from the last game login; a reconnect must name both
  int logins = 0;
};

}  // namespace Practice
