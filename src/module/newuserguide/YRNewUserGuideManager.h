#pragma once

#include <functional>

#include "engine/base/Game.h"

/// Leads a new player through the first steps, and later to features that open. Here is what other layers ask
/// it, and what its own screens call.
namespace YRNewUserGuideManager {

struct Progress {
  bool isInGuide = false;
  int step = 0;
  int type = 0;  // of the step on show
  /// What the guide itself does to show the current step, and to end. It sets both.
  std::function<void()> show, end;
};

/// A step is shown.
inline bool GetIsInUserGuideState() { return The<Progress>().isInGuide; }
inline int GetCurStep() { return The<Progress>().step; }
inline int GetCurGuideType() { return GetIsInUserGuideState() ? The<Progress>().type : 0; }
inline void SetCurStep(int step) { The<Progress>().step = step; }
inline void StartGuide() {
  if (const auto& show = The<Progress>().show) show();
}
/// From outside, when the connection is lost. The next entry into the game takes the guide up again.
inline void StopGuide() {
  if (const auto& end = The<Progress>().end) end();
}

/// The main scene calls this once: from then on there is a guide to start.
void Prepare();

// What a step and the overlay call.
void ShowNextStep();
/// The target is not to be found, or the player has had enough. Nobody stays locked.
void ExitWithException();

}  // namespace YRNewUserGuideManager
