#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/Answers.h"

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

/// At the end the best move into the highest palace, and who has lived there moves out.
void MoveIn(Reply& reply);

}  // namespace Practice
