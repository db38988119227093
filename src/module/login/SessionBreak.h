#pragma once

#include "define/Logics.h"
#include "framework/LogicManager.h"
#include "module/mainscene/MainScene.h"

/// A dialog about the session has opened: the main scene below it looks after the connection no more.
inline void LetMainSceneRest() {
  auto* scene = FindLogic<MainScene>();
  if (!scene) return;
  scene->EndHearbeatScheduler();
  scene->HideBlackMask();
}
