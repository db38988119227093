#pragma once

#include "practice/Answers.h"

namespace Practice {

/// The player has done something that a task of the main line may count, by the letter of its condition:
/// 'A' a task of the story.
void CountForTask(Reply& reply, char condition);

}  // namespace Practice
