#pragma once

#include <cstdint>
#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "practice/Answers.h"

/// The farms of the player and her friends.
namespace Practice {

struct Plot {
  int land = 1, level = 1;
  int seed = 0;
  std::int64_t ripe = 0;  // server seconds
  int cared = 0;          // first it is watered, half grown it is weeded
  int fitness = 60;
  bool isRobbed = false;
};

struct BoardNote {
  std::int64_t time;
  std::string name;
  int type;  // 1 a player's words, 2 a system message
  std::string info;
};

struct FarmLand {
  std::map<int, Plot> plots;  // those that are open, by number
  std::vector<BoardNote> board;
};

struct Farms {
  std::map<std::string, FarmLand, std::less<>> byOwner;  // "" is the player
  std::map<int, int> done{{302, 2}};                     // for each garden record
};

/// Made when somebody first looks.
FarmLand& FarmOf(Reply& reply, std::string_view owner);
/// Tells the client of all plots.
void ShowFarm(Reply& reply, std::string_view owner);

}  // namespace Practice
