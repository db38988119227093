#pragma once

#include "engine/base/Game.h"

/// Leads a new player through the first steps. Here is what other layers ask it.
namespace YRNewUserGuideManager {

struct Progress {
  bool isInGuide = false;
  int step = 0;
};

inline bool GetIsInUserGuideState() { return The<Progress>().isInGuide; }
inline int GetCurStep() { return The<Progress>().step; }

}  // namespace YRNewUserGuideManager
