#pragma once

#include <string_view>

#include "practice/Answers.h"

namespace Practice {

/// The player has done something that a task of the main line may count, by the letter of its condition. Most
/// deeds are known by their request, see `Deeds.cpp`; this is for the others: 'A' a task of the story, 'H' a
/// gate of a raid, 'I' one of a journey, 'T' a practice.
void CountForTask(Reply& reply, std::string_view kind);
/// Tells the player when her task has moved. After each answer that happens by itself, but not when something
/// comes later.
void UpdateMainTask(Reply& reply);

}  // namespace Practice
