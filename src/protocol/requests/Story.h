#pragma once

#include <cstdint>
#include <string>

#include "net/Request.h"

namespace YRBridge {

/// Plays the player's next step in that chapter of the story. The server resolves it: what it costs, its
/// battle, what it brings.
inline constexpr Request<1091, std::int32_t> SendStoryStep_1091;
struct StoryStep_1091 {
  // Where the player stands now; all as before when she has lost the battle.
  std::int32_t nextChapterId;
  std::uint8_t nextDifficulty;
  std::int32_t nextTaskId, nextStepId;
  std::uint8_t isComplete;

  std::uint8_t randomAward;  // what is in the box: 1 experience, 2 silver, 3 a card, 4 nothing; 0 is no box
  std::string award;
  std::uint8_t isLvUp;
  std::int64_t battleId;  // 0 for none
  std::int32_t strengthVal;
};

}  // namespace YRBridge
