#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Clock.h"
#include "engine/base/Game.h"

/// The great examination. It opens whenever the player looks for it, and then goes on by the clock.
namespace Practice {

/// Either half begins when the player enters and then goes on without her.
struct ExamHalf {
  std::int64_t end = 0;  // 0 before it has begun
  int visits = 0;        // what was planned for an earlier one is dropped

  static std::int64_t Now() { return The<Clock>().DateSeconds(); }
  bool IsOn() const { return Now() < end; }
  bool IsOver() const { return end != 0 && !IsOn(); }
};

/// With the brush.
struct CivilExam : ExamHalf {
  int answered = 0, right = 0;
  std::string answers;
};

/// With the sword.
struct MilitaryExam : ExamHalf {
  int score = 0, streak = 0;
  struct Fight {
    std::string opponent;
    int points;
  };
  std::vector<Fight> fights;  // the last one first
};
constexpr int extraPoints = 50;

/// Those who take part beside the player.
struct ExamCandidate {
  std::int32_t role;
  std::string_view name, dress, head, family;
  std::uint8_t gender;
  std::int16_t level;
};
inline constexpr ExamCandidate examCandidates[]{{10'002, "Lady Wen", "1404", "s_3002", "Lotus", 0, 58},
                                                {10'003, "Lord Shen", "1403", "s_5002", "Crane", 1, 61},
                                                {10'004, "Lady Hua", "1406", "s_4003", "Lotus", 0, 55},
                                                {10'005, "Lord Bai", "1405", "s_4005", "", 1, 57},
                                                {10'006, "Lady Mo", "1402", "s_1001", "Willow", 0, 60},
                                                {10'007, "Lord Fan", "1403", "s_1003", "Crane", 1, 54},
                                                {10'008, "Lady Ning", "1404", "s_3001", "", 0, 56}};

}  // namespace Practice
