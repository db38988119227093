#pragma once

#include <string_view>

#include "practice/Answers.h"

/// How far the player is with what a task of the main line asks for.
namespace Practice {

/// By the kind of a condition, its letter or "m_" and a number: how often she has done it so far, or how much
/// of it she has now.
int DoneOf(Reply& reply, std::string_view kind);
bool IsCounted(std::string_view kind);

/// Looks at what has just been answered.
void CountDeeds(Reply& reply);

}  // namespace Practice
