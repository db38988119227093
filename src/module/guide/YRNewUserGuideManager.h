#pragma once

#include "data/cache/GuideProgress.h"

/// Leads a new player through the first steps, and later to features that open.
namespace YRNewUserGuideManager {

/// The main scene calls this once: from then on there is a guide to start.
void Prepare();

// What a step and the overlay call.
void ShowNextStep();
/// The target is not to be found, or the player has had enough. Nobody stays locked.
void ExitWithException();

}  // namespace YRNewUserGuideManager
