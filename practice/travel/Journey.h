#pragma once

#include <map>
#include <set>
#include <string>

#include "practice/Answers.h"
#include "practice/World.h"

struct TravelGateRow;

/// How far the player has come on the travel maps. A level passed opens the one behind it, and the last of a
/// map the next map.
namespace Practice {

constexpr std::int16_t tooTiredToTravel = 5902;  // the error code

struct Journey {
  struct Level {
    int lastGate = 0;  // cleared this time; 0 again once the level is passed
    int farthestGate = 0;
    bool isPassed = false;
  };
  int map = 0;  // where she is; 0 until somebody asks
  std::set<int> openMaps;
  std::map<int, Level> levels;  // those that she has reached

  /// A new player stands at the very beginning; any other has the first map behind her.
  Journey& Of(const Player& player);
};

/// Every request names the kind of its map too.
void CheckKind(Reply& reply, int kind, int map);
/// The gate at which she fights next on a level; nothing when she hasn't come so far.
const TravelGateRow* FindNextGate(Reply& reply, int level);
/// She has won there. Her progress is pushed.
void PassGate(Reply& reply, const TravelGateRow& gate);
/// What a won gate brings, as an award text: for `Given`, or for a battle, which gives it with its report.
std::string FindsAt(const TravelGateRow& gate);

}  // namespace Practice
