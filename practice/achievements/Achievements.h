#pragma once

#include "practice/Answers.h"

namespace Practice {

/// After something that may have finished an achievement: the player hears of those that are new.
void NoteAchievements(Reply& reply);

}  // namespace Practice
