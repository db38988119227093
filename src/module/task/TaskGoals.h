#pragma once

#include <cstdint>
#include <string_view>

/// Where the player was when she wanted to go to the goal of a task: there already, or elsewhere; then she is
/// led there, and what was open has closed.
enum class GoalIs : std::uint8_t { Open, Reached };

/// By the task's `jump`: "view&configuration", and for some "&tab".
GoalIs GoToGoal(std::string_view jump);
