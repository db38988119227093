#pragma once

#include <cstdint>
#include <string>

/// What the practice server remembers of its one player while it runs. Features keep their own plain structs
/// beside it, in their own files: `reply.World<Farm>()` makes one on first use.
namespace Practice {

struct Player {
  std::int32_t roleId = 10001;
  std::string name = "Lan Yue";
  std::uint8_t gender = 2;
  std::int16_t level = 30;
  bool hasRole = true;     // without one, the login leads to role creation,
  bool hasRetinue = true;  // and without her first card to its choice
};

/// Where this run's servers are, each as "127.0.0.1:port".
struct Addresses {
  std::string web, game, chat;
};

}  // namespace Practice
