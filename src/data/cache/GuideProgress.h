#pragma once

#include <functional>

#include "engine/base/Game.h"

/// How far the guide for new players has come, for all who behave differently while it runs.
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

}  // namespace YRNewUserGuideManager
